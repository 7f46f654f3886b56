import { assets, type Node, type Sprite } from '#engine';
import { EventCenter } from '#game/events/EventCenter';
import { EventController } from '#game/events/EventController';
import { pulse } from '#game/motion/pulse';
import { PanelDef } from '#game/PanelDef';
import { BaseUIHud } from '#game/panels/BaseUIHud';
import { UIManager } from '#game/panels/UIManager';
import { GameEvent } from '#game/platform/GameEvent';
import { clickSound } from '#game/sound/clickSound';
import { DebugGate } from '#game/widgets/DebugGate';
import { ownHead } from '#game/widgets/SyncProtagonistHead';

/** The bar over the lobby: who the player is, and what he has and earns. */
export class UIHudHead extends BaseUIHud {
  headIcon!: Sprite;
  headView!: Node;
  ui!: Node;
  readonly gate = new DebugGate(this);

  override onLoad(): void {
    super.onLoad();
    EventCenter.regisEvent(EventController.GAME_UI_PROTAGONIST_HEAD_UPDATE, this.syncProtagonistHead, this);
  }
  override onEnable(): void {
    void this.syncProtagonistHead();
  }
  override onDestroy(): void {
    EventCenter.removeEvent(EventController.GAME_UI_PROTAGONIST_HEAD_UPDATE, this.syncProtagonistHead, this);
  }

  async syncProtagonistHead(): Promise<void> {
    const picture = ownHead();
    await assets.load('r_gameHead');
    if (this.isValid && assets.picture(picture)) this.headIcon.picture = picture;
  }

  @clickSound()
  override click(_event: unknown, key: 'head'): void {
    // the bar lies above a guide's darkness, which doesn't block it
    if (key !== 'head' || UIManager.Instance.isGuide) return;
    GameEvent.sendEvent('open_settingCount');
    void UIManager.Instance.showUI(PanelDef.P_Setting);
  }
  @clickSound(100)
  openGmTool(): void {
    this.gate.tap();
    pulse(this.headView, 1.08); // who taps the name mostly means the button beside it
  }
}
