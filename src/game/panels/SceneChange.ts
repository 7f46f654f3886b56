import { guarded, type Node, node, Snapshot } from '#engine';
import { LayerType } from '../TypeManager.ts';
import type { BaseUI } from './BaseUI.ts';
import { fadeAway } from './fadeAway.ts';
import { NodeManager } from './NodeManager.ts';
import type { UIManager } from './UIManager.ts';

/** Seconds of the fade. */
const CHANGE = 0.2;

/** Fades between scenes: a picture of the old one fades out over the new one, which takes touches at once. */
export class SceneChange {
  constructor(readonly ui: UIManager) {}
  /** `change` shows the scene. */
  to(scene: BaseUI, change: () => void): void {
    this.#fade(scene, !!this.ui.scene, change);
  }
  /** `change` hides or closes the panel. */
  from(panel: BaseUI, change: () => void): void {
    this.#fade(panel, panel === this.ui.scene, change);
  }
  #fade({ PanelName, node: scene }: BaseUI, isSeen: boolean, change: () => void): void {
    const layer = Math.max(this.ui.getLayertype(PanelName), LayerType.OnHook);
    const picture = isSeen && !NodeManager.Instance.isCovered && this.#pictureUpTo(layer);
    change();
    if (!picture) return;
    picture.zIndex = scene.zIndex;
    fadeAway(this.ui.layerNodeList[layer].addChild(picture), CHANGE);
  }
  #pictureUpTo(layer: LayerType): Node | undefined {
    const { uiRoot, layerNodeList } = this.ui;
    const shown = layerNodeList.slice(0, layer + 1);
    const others = uiRoot.children.filter((one) => one.drawn && !shown.includes(one));
    for (const one of others) one.drawn = false;
    const picture = guarded('drawing the old scene', () => node('', { use: [new Snapshot(uiRoot)] }));
    for (const one of others) one.drawn = true;
    return picture;
  }
}
