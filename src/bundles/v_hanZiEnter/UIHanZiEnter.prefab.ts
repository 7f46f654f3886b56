import {
  BlockInput,
  figure,
  fillParent,
  grid,
  handler,
  Label,
  node,
  type Prefab,
  ProgressBar,
  Skeleton,
  sprite,
  Widget,
} from '#engine';
import { textButton } from '#game/kit/ButtonFace';
import { CoverScreen } from '#game/kit/CoverScreen';
import { closeButton, progressBar, titleRibbon } from '#game/kit/panelParts';
import { ComBreathe } from '#game/motion/ComBreathe';
import { UIHanZiEnter } from './UIHanZiEnter.ts';

const STACKS = 11;

export const UIHanZiEnterPrefab: Prefab = () => {
  const view = new UIHanZiEnter();
  const storyteller = figure('ssr', 'v_hanZiEnter/spine/ssr', { y: -530, scale: 2.3 });
  const bar = progressBar('progress', { y: -366, w: 460, h: 44, text: '10/100', tone: 'yellow' });
  // mirrored, so that the pile grows upwards
  const wan = node('wan', { w: 62, h: 40, active: false }, [
    sprite('look', 'v_hanZiEnter/texture/bowl', { scale: [0.9, -0.9] }),
  ]);
  const layout = grid('layout', {
    columns: STACKS,
    gap: -2,
    rowGap: -24,
    anchor: [0.5, 1],
    w: 660,
    y: -324,
    scale: [1, -1],
  });
  view.fillWith({
    ssr: storyteller.get(Skeleton),
    progress: bar.get(ProgressBar),
    progressText: bar.child('text').get(Label),
    wan,
    layout,
  });
  return node('UIHanZiEnter', { w: 750, h: 1334, use: [view, fillParent()] }, [
    sprite('theatre', 'hanzi_chapters/texture/theatre', { use: [new CoverScreen(), new BlockInput()] }),
    titleRibbon('说书人的戏台', { y: 470, w: 520 }),
    storyteller,
    sprite('table', 'v_hanZiEnter/texture/table', { y: -330 }),
    layout,
    wan,
    bar,
    textButton('enterBtn', '进入', {
      tone: 'green',
      size: 'L',
      y: -470,
      w: 380,
      use: [new ComBreathe()],
      click: handler(view, 'click', 'enterBtn'),
    }),
    closeButton(handler(view, 'click', 'close'), { use: [new Widget({ left: 16, top: 16 })] }),
  ]);
};
