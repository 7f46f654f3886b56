import type { Skeleton, TouchEvent } from '#engine';
import { PanelDef } from '../PanelDef.ts';
import { BaseUI } from '../panels/BaseUI.ts';
import { UIManager } from '../panels/UIManager.ts';
import { LayerType } from '../TypeManager.ts';
import { Mouth } from './Mouth.ts';
import type { Stage } from './Stage.ts';

/** A scene of the story. */
export abstract class BaseUIPlotView extends BaseUI {
  static override layertype = LayerType.PlotView;

  /** Opened as a replay: the story doesn't move on when it closes. */
  openType = false;
  /** Each scene makes its own when it loads. */
  declare stage: Stage;
  #mouth = new Mouth(this);

  override onLoad(): void {
    super.onLoad();
    this.node.on('touch-start', this.#touched, this);
  }
  /** For touches that hit none of the scene's nodes. */
  #touched({ target }: TouchEvent): void {
    if (target === this.node) this.stage.goOn();
  }

  setOpenTypeIsTrue(): void {
    this.openType = true;
  }

  /** One line in the dialogue box. */
  syncTalk(text: string, speakerId: number, done?: () => void, soundName = '', soundDir = ''): void {
    void UIManager.Instance.showUI(PanelDef.P_PlotInteract, false, (panel) =>
      panel.setString(text, speakerId, () => done?.(), true, soundName, soundDir),
    );
  }

  /** Moves the mouth of a figure that speaks. */
  showzui(skeleton: Skeleton): void {
    this.#mouth.talk(skeleton);
  }
  stopzui(): void {
    this.#mouth.stop();
  }
}
