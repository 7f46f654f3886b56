import { type Node, Sprite } from '#engine';
import { PlotDataMgr } from '#game/data/PlotDataMgr';
import { PanelDef } from '#game/PanelDef';
import { BaseUIPopup } from '#game/panels/BaseUIPopup';
import { UIHelp } from '#game/panels/UIHelp';
import { UIManager } from '#game/panels/UIManager';
import { clickSound } from '#game/sound/clickSound';
import { EaseType, OpenType } from '#game/TypeManager';
import { eEventNum } from '#game/tables/PlotTask';

/** Scenes that can be seen again, each once the story is past its event. Their icons are in `pictures.ts`. */
export const SCENES = [
  { plotId: -1, url: PanelDef.V_GamePrologue, title: '一棵白菜' },
  { plotId: 0, url: PanelDef.P_plotGame_PoWu, title: '漏风的家' },
  { plotId: eEventNum.Task1_5, url: PanelDef.P_plotGame_getLady, title: '泡泡救援' },
  { plotId: eEventNum.Task3_1, url: PanelDef.V_plotGame_chezheng, title: '大白松口' },
  { plotId: eEventNum.Task3_2, url: PanelDef.V_plotGame_YueDing, title: '一个约定' },
  { plotId: eEventNum.Task4_2, url: PanelDef.V_plotGame_DestroyHome, title: '谁砸的家' },
  { plotId: eEventNum.Task5_2, url: PanelDef.V_plotGame_DefeatWFG, title: '物理超度' },
] as const;

/** Replays scenes of the story. */
export class UIPlotRout extends BaseUIPopup {
  override openType = OpenType.FromBottom;
  override easeType = EaseType.EasebackOut;

  /** "Step1", "Step2" … */
  stepList1!: Node;
  #confirmed: (() => void) | null = null;

  setData(onConfirm: () => void): void {
    this.#confirmed = onConfirm;
  }

  override onEnable(): void {
    const reached = SCENES.findLastIndex((_, i) => this.isOpen(i));
    for (const [i, step] of this.stepList1.children.entries()) {
      const open = this.isOpen(i);
      step.child('suo').active = !open;
      step.child('title').active = open;
      step.child('jqhgtb').active = open;
      step.child('icon').get(Sprite).grey = !open;
      step.child('select').active = i === reached;
    }
  }
  isOpen(index: number): boolean {
    return PlotDataMgr.Instance.CurrEvent > SCENES[index].plotId;
  }

  @clickSound()
  showPlotStroy(_event: unknown, step: `${number}`): void {
    const place = Number(step) - 1;
    if (!SCENES[place]) return;
    if (!this.isOpen(place)) return UIHelp.showTip('剧情未开启');
    this.close();
    void UIManager.Instance.showUI(SCENES[place].url, true, (scene) => scene.setOpenTypeIsTrue());
  }
  @clickSound()
  closeRoute(): void {
    const confirmed = this.#confirmed;
    this.#confirmed = null;
    confirmed?.();
    this.close();
  }
  @clickSound()
  override click(_event: unknown, name: 'close'): void {
    if (name === 'close') this.close();
  }
}
