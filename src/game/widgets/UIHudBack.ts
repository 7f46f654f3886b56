import { button, handler, type Node, node, Widget } from '#engine';
import { UIConfig } from '../data/UIConfig.ts';
import { EventCenter } from '../events/EventCenter.ts';
import { EventController } from '../events/EventController.ts';
import { backButton } from '../kit/panelParts.ts';
import { PanelDef } from '../PanelDef.ts';
import { BaseUIHud } from '../panels/BaseUIHud.ts';
import { UIManager } from '../panels/UIManager.ts';
import { clickSound } from '../sound/clickSound.ts';
import { DebugGate } from './DebugGate.ts';
import { cashCounter } from './GemItem.ts';
import { WorldTargetName } from './WorldNodeMgr.ts';

/** Cash and back button over the side views. Some screens contain this strip and handle the button themselves. */
export class UIHudBack extends BaseUIHud {
  /** The view that the button closes. */
  closePanel = '';
  /** The lobby is told that the player comes back. */
  informToGLobby = false;
  readonly gate = new DebugGate(this);

  setData(viewName: string): void {
    this.getChild('gold')!.active = !UIConfig.HudBackHideYuanBao.includes(viewName);
    this.closePanel = PanelDef.getPanelByName(viewName) ?? '';
    this.informToGLobby = !UIConfig.HudBackSyncGLobbyList.includes(viewName);
  }

  @clickSound()
  clickBack(): void {
    if (this.closePanel) UIManager.Instance.closeUI(this.closePanel);
    if (this.informToGLobby) EventCenter.postEvent(EventController.GAME_BACK_TO_LOBBY_STATE);
    console.log('返回：', this.closePanel);
    // inside another screen's strip there is no bar to close
    if (this.PanelName) this.close();
  }
  @clickSound(100)
  openGmTool(): void {
    this.gate.tap();
  }
}

/** Back button, cash and debug spot along the upper edge. A screen with a strip of its own says what going back means. */
export function backStrip(goBack?: Parameters<typeof backButton>[0]): Node {
  const view = new UIHudBack();
  const edge = new Widget({ left: 0, right: 0, top: 0 });
  return node('UIHudBack', { w: 750, h: 120, anchor: [0.5, 1], use: [edge, view] }, [
    backButton(goBack ?? handler(view, 'clickBack'), { use: [new Widget({ left: 14, top: 12 })] }),
    cashCounter('gold', { x: 36, y: -48, target: WorldTargetName.UITopBarMoney }),
    button('touchOffGm', { x: -140, y: -52, w: 90, h: 80, press: false, click: handler(view, 'openGmTool') }),
  ]);
}
