import { Component } from '#engine';
import { GameStorage } from '#game/data/GameStorage';
import { PanelDef } from '#game/PanelDef';
import { UIManager } from '#game/panels/UIManager';
import { GameEvent } from '#game/platform/GameEvent';
import { hostObject, launchOptions } from '#game/platform/hostObject';
import { inDouyin, SHORTCUT_SINCE } from '#game/platform/inDouyin';
import { PlatformConfig } from '#game/platform/PlatformConfig';
import { Tool } from '#game/platform/Tool';
import { clickSound } from '#game/sound/clickSound';
import { ePlatformType } from '#game/TypeManager';

const FROM_DESKTOP = 1036;
const UNSUPPORTED = -10005;

/** On the lobby's button for the desktop rewards: shows it where the host can put games on the phone's desktop. */
export class Desktop extends Component {
  override onEnable(): void {
    const { PlatformType } = PlatformConfig;
    if (PlatformType === ePlatformType.KWaiGame) this.#askKuaishou();
    else if (PlatformType === ePlatformType.TTGame) this.node.active = inDouyin(SHORTCUT_SINCE);
    else this.node.active = PlatformType === ePlatformType.Pc;
  }

  /** Kuaishou: hides the button if there is neither a shortcut to add nor, in its Android app, a daily reward. */
  #askKuaishou(): void {
    const ks = hostObject('ks');
    const hide = () => {
      if (this.isValid) this.node.active = false;
    };
    ks?.getSystemInfoAsync?.({
      response: (info) => {
        const android = /android/i.test(`${info?.platform} ${info?.system}`);
        if (!android || !ks.checkShortcut) {
          if (GameStorage.Instance.getAddDesktopState()) hide();
          return;
        }
        ks.checkShortcut({
          fail: ({ code, msg }) => {
            if (code !== UNSUPPORTED) return Tool.log('检查快捷方式失败', msg);
            Tool.log('暂不支持该功能');
            hide();
          },
        });
      },
    });
  }

  @clickSound()
  click(_event: unknown, name: 'open'): void {
    if (name !== 'open') return;
    GameEvent.sendEvent('open_desktopCount');
    const tt = PlatformConfig.PlatformType === ePlatformType.TTGame ? hostObject('tt') : null;
    const fromDesktop = Number(launchOptions(tt)?.scene) === FROM_DESKTOP;
    if (fromDesktop) Tool.log('用户是从桌面图标进入的');
    void UIManager.Instance.showUI(PanelDef.P_Desktop, false, (popup) =>
      popup.setData((added: boolean) => Tool.log('添加桌面：', added), fromDesktop),
    );
  }
}
