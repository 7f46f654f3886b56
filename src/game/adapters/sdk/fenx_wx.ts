import { isPlain, safeCopy } from '../../common/collections.ts';
import type { HostObjects } from '../../platform/hostServices.ts';
import { servers } from '../../platform/servers.ts';
import { Tool } from '../../platform/Tool.ts';
import { type Done, FenxSdk, type Jump, type LoginOptions, RECORD, type User } from './FenxSdk.ts';

/** WeChat, which tells the name only after a tap on its own button. */
export class fenx_wx extends FenxSdk<HostObjects['wx']> {
  protected readonly hostPath = 'wechat';
  protected override readonly forcesLogin = false;
  readonly #buttons: WechatMinigame.UserInfoButton[] = [];

  protected override functions(): Partial<HostObjects['wx']> {
    return { ...super.functions(), fenxIsAuthoried: () => this.isAuthoried() };
  }
  protected override readUser(done: Done<User | null>): void {
    super.readUser((stored: { userinfo?: unknown } | null) => done(isPlain(stored?.userinfo) ? stored.userinfo : null));
  }
  protected override writeUser(userinfo: User): void {
    super.writeUser({ userinfo });
  }
  protected override isKnown = (user: User) => !!user.uid;
  protected override hasName = (user: User) => !!user.nickName;
  protected override identify(user: User): void {
    user.openId = user.uid;
    this.host.aldSendOpenid?.(user.uid);
  }
  isAuthoried(): boolean {
    return !!this.config.userinfo?.nickName;
  }

  protected override askForName(options: LoginOptions, _user: User, answer: unknown): void {
    if (this.host.createUserInfoButton) this.showuserinfobutton(options);
    else options.success?.(answer);
  }
  showuserinfobutton(options: LoginOptions): void {
    const button = this.host.createUserInfoButton!(options as WechatMinigame.CreateUserInfoButtonOption);
    this.#buttons.push(button);
    options.createbutton?.(button);
    button.onTap((told) => {
      for (const made of this.#buttons.splice(0)) made.destroy();
      const result = { ...told, fromuserbutton: true };
      if (!isPlain(told?.userInfo)) return options.fail?.(result);
      const user = (this.config.userinfo ??= {});
      Object.assign(user, safeCopy(told.userInfo));
      if (options.openid) user.openId = options.openid;
      if (told.rawData) user.rawData = told.rawData;
      this.host.setStorage({
        key: RECORD,
        data: { userinfo: user },
        success: () => options.success?.(user),
        fail: (error: object) => options.fail?.({ ...error, fromuserbutton: true }),
      });
      this.sendevent('updateuserinfo', user);
    });
  }
  override setuserinfo(fields: User): void {
    if (this.config.userinfo) return super.setuserinfo(fields);
    this.config.userinfo = safeCopy(fields);
    this.syncdata();
    this.writeUser(this.config.userinfo);
  }

  /** Also reports to the host's statistics kit, if that is installed. */
  protected override touched(options: Jump, ok: boolean): void {
    super.touched(options, ok);
    const { aldSendEvent } = this.host;
    if (!aldSendEvent) return;
    const result = ok ? 'success' : 'fail';
    aldSendEvent(ok ? '跳转成功回调' : '跳转失败回调', { [result]: options.name });
    aldSendEvent('跳转', { [result]: `${options.fromkey}_${options.name}` });
  }

  // ------------------------------------------------------------ other servers

  #send(url: string, data: unknown, header: object, done: Done): void {
    const fail = (error: unknown) => this.log('syncdata err=', error);
    const success = ({ data: answer }: { data: unknown }) => done(answer);
    this.host.request({ url, data, header, method: 'POST', dataType: 'json', success, fail });
  }
  /** Tells a partner where the player came from. */
  sendCpUseInfo(appid: string, secondId: string): void {
    if (!servers.partnerReport) return;
    Tool.log('发送CP  appid:', appid);
    Tool.log('发送CP  app-id:', secondId);
    const { scene, query = {}, referrerInfo } = this.config.launcheroption ?? {};
    const origin = { channel_id: query.channel_id, source_appid: referrerInfo?.appId, scene_id: scene, query };
    const header = { 'content-type': 'application/json', appid, 'app-id': secondId };
    const data = { uid: this.config.userinfo?.uid, ...origin };
    this.#send(`${servers.partnerReport}/stat/index/initV2`, data, header, (answer) =>
      Tool.log('友商SDK上报:', answer?.msg),
    );
  }
  #askPlayerData(path: string, data: unknown, done: Done): void {
    if (!servers.playerData) return;
    const { platform, system, brand, model } = this.config.sysinfo ?? {};
    this.#send(
      `${servers.playerData}/api/user/${path}`,
      data,
      {
        'content-type': 'application/json',
        AppVersion: '1.0',
        Platform: 'wx',
        AppName: 'plmoq',
        UniqueId: this.config.userinfo?.uid,
        ClientOs: platform,
        ClientVer: system,
        DeviceName: `${brand}:${model}`,
      },
      done,
    );
  }
  sendSaveUserInfo(data: unknown): void {
    this.#askPlayerData('saveData', data, () => Tool.log('返回数据222222:'));
  }
  getUserInfo(done: Done): void {
    this.#askPlayerData('getData', {}, (answer) => done(answer?.data?.data?.user));
  }
}
