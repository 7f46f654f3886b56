import { type ButtonOptions, type Component, type Node, node, sprite } from '#engine';
import { ButtonFace, textButton } from '../kit/ButtonFace.ts';
import { cover } from '../kit/cover.ts';
import { popupFrame, well } from '../kit/panelParts.ts';
import { heading } from '../kit/style.ts';
import { appear } from '../motion/appear.ts';
import { askForVideo } from './videos.ts';

export type Hint = readonly [picture: string, words: string];

/** A list of hints that covers the scene. */
export function hintPanel(hints: readonly Hint[], close: ButtonOptions['click']): Node {
  const row = hints.length > 4 ? 104 : 122;
  const step = row + 14;
  const list = hints.length * step;
  const line = ([picture, words]: Hint, i: number) =>
    well({ y: (list - step) / 2 + 14 - i * step, w: 620, h: row }, [
      sprite('icon', picture, { x: -246, w: 84, h: 84, anchor: [0.5, 0.5] }),
      heading('words', words, { x: 44, size: 32, wrap: 450, line: 42 }),
    ]);
  return node('tipNode', { z: 40, active: false }, [
    cover('mask', { opacity: 178 }),
    popupFrame('提示', { h: list + 232, close }, [
      ...hints.map(line),
      textButton('know', '知道了', { y: 10 - (list + 82) / 2, tone: 'green', click: close }),
    ]),
  ]);
}

interface HintedScene extends Component {
  /** The hints have been paid for. */
  isVideo: boolean;
  /** The sign on the hint button. */
  tipVideo: Node;
  tipNode: Node;
}
/** Opens the hints, the first time for a video. */
export function askForHints(scene: HintedScene, adKey: string): void {
  if (scene.isVideo) return show(scene.tipNode);
  askForVideo(adKey, () => {
    if (!scene.isValid) return false;
    scene.isVideo = true;
    scene.tipVideo.active = false;
    scene.tipVideo.parent!.get(ButtonFace).arrange();
    show(scene.tipNode);
  });
}
function show(panel: Node): void {
  panel.active = true;
  appear(panel.child('content'), { from: 0.6 });
}
