import { guarded } from '#engine';
import { oneOf } from '../../common/chance.ts';
import { GameStorage } from '../../data/GameStorage.ts';
import { UIHelp } from '../../panels/UIHelp.ts';
import { hostObject, launchOptions } from '../../platform/hostObject.ts';
import type { HostObjects } from '../../platform/hostServices.ts';
import { type AdAnswer, type MiniBase, NO_AD } from '../../platform/MiniBase.ts';
import { PlatformConfig } from '../../platform/PlatformConfig.ts';
import { ServerConfig } from '../../platform/ServerConfig.ts';
import { Tool } from '../../platform/Tool.ts';
import { adUnit } from '../ads/adUnit.ts';
import type { Style } from '../ads/BannerAds.ts';
import { HostAdapter } from '../HostAdapter.ts';
import type { Jump, User } from '../sdk/FenxSdk.ts';
import { BannerMgr } from './BannerMgr.ts';
import { CustomAdMgr } from './CustomAdMgr.ts';
import { GridAdMgr } from './GridAdMgr.ts';
import { InterstitialMgr } from './InterstitialMgr.ts';
import { ShareMgr } from './ShareMgr.ts';
import settings from './settings.json';
import { WX_VideoMgr } from './WX_VideoMgr.ts';

type Done<T> = (value: T) => void;
/** Another game of the host, as listed in the remote configuration. */
interface OtherGame extends Jump {
  appId: string;
}
interface LoginButton {
  rect: { left: number; top: number; width: number; height: number };
  createbutton?: unknown;
}
const CHANNEL = '3616';

export class Wx_Mini extends HostAdapter<HostObjects['wx']> {
  constructor() {
    super(hostObject('wx')!);
    Tool.log('微信小游戏');
    guarded('share card', () => this.host?.onShareAppMessage?.(() => this.#card()));
  }
  /** The card for the host's own share menu, which has a default. */
  #card(): object | undefined {
    const share = this.host.fenxapi?.data?.gameconfig?.config?.share;
    const card = Array.isArray(share) ? oneOf(share) : share;
    return card ? { title: card.title, imageUrl: card.imageUrl ?? '' } : undefined;
  }

  // ------------------------------------------------------------ starting

  override init(options: Parameters<MiniBase['init']>[0]): void {
    const edition = PlatformConfig.fenxconfig();
    const onLoginned = (user: User) => {
      this.#loginned(user, edition.APPID);
      options.onLoginned?.(user);
    };
    const menus = ['shareAppMessage', 'shareTimeline'];
    this.startServices(
      () => edition.FENXAPPKEY && this.host.fenxapi?.init({ ...edition, onLoginned }),
      () => this.keepScreenOn(),
      () => this.host.showShareMenu?.({ withShareTicket: true, menus }),
      () => this.watchLifecycle((launch) => this.chechLaunchOption(launch)),
      () => this.updateVersion(),
      () => this.fenxInit(),
      () => edition.APPID && edition.APPID === settings.partnerSdkAppId && this.wxsdkinit(),
    );
  }
  updateVersion(): void {
    this.watchUpdates();
  }
  fenxInit(): void {
    const judgeShares = () => ShareMgr.Instance.PreInit([]);
    // needed even if the back end can't be reached
    judgeShares();
    this.watchRemoteConfig(judgeShares);
  }
  chechLaunchOption(options: unknown): void {
    Tool.log('验证启动信息:', options);
  }
  #loginned({ uid = '' }: User, appId: string): void {
    GameStorage.Instance.openId ||= uid;
    const api = this.host.fenxapi;
    if (appId === settings.partnerReportAppId) {
      api?.sendCpUseInfo?.(appId, CHANNEL);
      api?.sendgameInfo?.('login', '', '');
    }
    this.fetchSave();
  }
  /** Starts the statistics of a partner, in the edition that has them. */
  wxsdkinit(): void {
    const sdk = hostObject('wxsdk');
    if (!sdk) return;
    Tool.log('wxsdkinit');
    const { appid, secret, sharePicture } = settings.partner;
    sdk.onInit = () => Tool.log('wxsdkonInit');
    sdk.onLoginComplete = () => {
      if (sdk.getLoginStatus() === 'success') Tool.log('login success!');
    };
    sdk.init({ version: '1.0.0', appid, secret, share: { title: '你能过得了这一关吗？', image: sharePicture } });
    sdk.login();
  }

  // ------------------------------------------------------------ the player

  override login(done: (ok: boolean, user: unknown) => void, button?: LoginButton): void {
    if (!button) return this.host.fenxLogin?.({});
    Tool.log('授权按钮登录');
    const { left, top, width, height } = button.rect;
    const look = {
      lineHeight: 40,
      backgroundColor: '',
      color: '',
      textAlign: 'center' as const,
      fontSize: 30,
      borderRadius: 4,
    };
    this.host.fenxLogin?.({
      type: 'text',
      text: '',
      style: { left, top, width, height, ...look },
      success: (user) => {
        Tool.log('同意授权');
        done(true, user);
      },
      fail: (result) => {
        Tool.log('拒绝授权:');
        if (result?.fromuserbutton) done(false, this.host.fenxGetConfig?.());
      },
      createbutton: (made) => {
        button.createbutton = made;
      },
    });
  }
  override loginCallBack(): void {
    Tool.log(' shareId: ', this.getTargetId());
  }
  getTargetId(): string | undefined {
    return launchOptions(this.host)?.query?.targetID;
  }
  override addShortcut(done: Done<boolean>): void {
    done(true);
  }

  // ------------------------------------------------------------ sharing and other games

  override share(done: Done<boolean>, options?: { title?: string; image?: string }): void {
    ShareMgr.Instance.share(done, options);
  }
  override shareAppMessage(done: Done<boolean>, options?: Record<string, unknown>): void {
    ShareMgr.Instance.shareAppMessage(done, options);
  }

  // ------------------------------------------------------------ ads

  override play_AD(answer: AdAnswer, extra?: object | number): void {
    const unit = adUnit('video', extra);
    if (unit === undefined) answer(NO_AD);
    else if (unit === '') answer(true);
    else WX_VideoMgr.Instance().playvideo(unit, typeof extra === 'object' ? extra : undefined, answer);
  }
  #with(kind: Parameters<typeof adUnit>[0], index: number, act: (unit: string) => unknown): void {
    const unit = adUnit(kind, index);
    if (unit) void act(unit);
  }
  override interstitialShow(index: number): void {
    this.#with('Interstitial', index, (unit) => InterstitialMgr.Instance.show(unit));
  }
  override bannerCreate(index: number, style?: Style): void {
    this.#with('banner', index, (unit) => BannerMgr.Instance.Create(unit, style));
  }
  override bannerShow(index: number, style?: Style): void {
    this.#with('banner', index, (unit) => BannerMgr.Instance.Show(unit, style));
  }
  override bannerrefreshAD(index: number, style?: Style): void {
    this.#with('banner', index, (unit) => BannerMgr.Instance.refreshAD(unit, style));
  }
  override bannerHide(index: number): void {
    this.#with('banner', index, (unit) => BannerMgr.Instance.Hide(unit));
  }
  override bannerDestroy(index: number): void {
    this.#with('banner', index, (unit) => BannerMgr.Instance.Destroy(unit));
  }
  override bannertempHide(): void {
    BannerMgr.Instance.tempHide();
  }
  override bannertempShow(): void {
    BannerMgr.Instance.tempShow();
  }
  override loadCustomAd(index: number, style?: Style, seconds = 60): void {
    this.#with('Custom', index, (unit) => CustomAdMgr.Instance.Create(unit, style, seconds));
  }
  override showCustomAd(index: number, style?: Style, seconds = 60): void {
    this.#with('Custom', index, (unit) => CustomAdMgr.Instance.Show(unit, style, seconds));
  }
  override hideCustomAd(index: number): void {
    this.#with('Custom', index, (unit) => CustomAdMgr.Instance.Hide(unit));
  }
  override destroyCustomAd(index: number): void {
    this.#with('Custom', index, (unit) => CustomAdMgr.Instance.Destroy(unit));
  }
  override loadGridAd(index: number, style: Style, count: number, theme = 'black'): void {
    this.#with('GridAd', index, (unit) => GridAdMgr.Instance.Create(unit, style, count, theme));
  }
  override showGridAd(index: number, style: Style, count: number, theme = 'black'): void {
    this.#with('GridAd', index, (unit) => GridAdMgr.Instance.Show(unit, style, count, theme));
  }
  override hideGridAd(index: number): void {
    this.#with('GridAd', index, (unit) => GridAdMgr.Instance.Hide(unit));
  }
  override destroyGridAd(index: number): void {
    this.#with('GridAd', index, (unit) => GridAdMgr.Instance.Destroy(unit));
  }

  // ------------------------------------------------------------ no screen uses these at present

  /** 0 before the first jump to another game. */
  clickTime = 0;
  localData: FENXLocalData | null = null;

  HasClicked(appId: string): boolean {
    return this.localData?.clickedAppList.includes(appId) ?? false;
  }
  override uploadCloudStorage(key: string, value: unknown): void {
    this.host.setUserCloudStorage({
      KVDataList: [{ key, value: String(value) }],
      success: () => Tool.log('uploadScore success:res=>'),
      fail: (error) => Tool.log('uploadScore fail:res=>', error),
    });
  }
  override shareDiyMap(map: Record<string, unknown>, done: Done<boolean>): void {
    const { nickname, mapid, mapUrl, shareindex } = map;
    ShareMgr.Instance.shareAppMessage(done, { _nickname: nickname, mapid, mapUrl, share_index: shareindex });
  }
  /** Opens another game. The first time a second one is offered that the player doesn't know yet. */
  override appClick(done: Done<boolean>, chosen: OtherGame): void {
    const servers = ServerConfig.Instance;
    const game: OtherGame = (this.host.clickedApp?.(chosen.appId) && servers.getNewApp()) || chosen;
    const success = (result: unknown) => {
      if (!result) return;
      Tool.log('跳转成功回调');
      this.host.addclickApp?.(game.appId);
      done(true);
    };
    const fail = (error: unknown) => {
      Tool.log('跳转失败回调', error);
      done(false);
    };
    if (this.clickTime === 0) {
      this.clickTime = 1;
      const other = servers.getNewApp(game.appId);
      if (other) this.appClick(done, other);
    }
    this.host.fenxTouch?.({ ...game, extraData: {}, success, fail });
  }
  getbannerid(index: number): string | undefined {
    const unit = adUnit('banner', index);
    Tool.log('getbannerid:', unit);
    return unit;
  }
  override checkSession(done: Done<boolean>): void {
    done(true);
  }
  override checkFollowAwemeState(done: Done<boolean>): void {
    done(true);
  }
  override openAwemeUserProfile(done: Done<boolean>): void {
    done(true);
  }

  protected override copied(): void {
    UIHelp.showTip('复制成功');
  }
  override showLoading(): void {
    super.showLoading('请求中，请稍后...');
  }
  override createImage(source: string, done: Done<unknown>): void {
    const image = this.host.createImage();
    image.onload = () => done(image);
    image.src = source;
  }
}

// ------------------------------------------------------------ no screen uses these at present

/** What the context that draws the friends' ranking can be told. */
export enum WXMSG {
  INITFRIENDLIST = 0,
  SHOWFIREND = 1,
}
/** Other games that the player has looked at. */
export class FENXLocalData {
  clickedAppList: string[] = [];
}
