import { guarded } from '#engine';
import { isPlain } from '../../common/collections.ts';
import type { HostObjects } from '../../platform/hostServices.ts';
import { finishedVideo, type VanduSdk, vanduClient } from './Attribution.ts';
import { type Done, FenxSdk, RECORD, type User } from './FenxSdk.ts';

/** Kuaishou, with asynchronous storage, and a profile that isn't wrapped in an object. */
export class fenx_ks extends FenxSdk<HostObjects['ks']> {
  protected readonly hostPath = 'ks';
  protected override readonly asksAgain = true;
  vanduSdk?: VanduSdk;

  protected override begin(): void {
    const { config, host } = this;
    const { APPID } = config;
    this.vanduSdk = vanduClient(config.VANDU_APPKEY);
    guarded('init error:', () => host.init?.({ appid: APPID, appId: APPID }));
    host.getSystemInfoAsync?.({ response: (info) => Object.assign(config, { sysinfo: info }) });
  }
  protected override readUser(done: Done<User | null>): void {
    this.host.getStorage({
      key: RECORD,
      success: (told) => done(isPlain(told?.data) ? told.data : null),
      fail: (error) => {
        this.log('no stored player', error);
        done(null);
      },
    });
  }
  protected override writeUser(user: User): void {
    this.host.setStorage({ key: RECORD, data: user });
  }
  protected override maySee = (granted?: WechatMinigame.AuthSetting) => !granted || !!granted['scope.userInfo'];
  protected override profileOf = (told?: User) => told ?? undefined;

  protected override onLogin({ uid }: User): void {
    this.vanduSdk?.reportActive({ openId: uid });
  }
  override sendevent(key: string, payload?: unknown, done?: Done): void {
    const ended = finishedVideo(key, payload);
    if (ended) this.vanduSdk?.reportAd(ended);
    super.sendevent(key, payload, done);
  }
}
