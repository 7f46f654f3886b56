import { finishedVideo, type VanduSdk, vanduClient } from './Attribution.ts';
import type { Done, User } from './FenxSdk.ts';
import { fenx_tt } from './fenx_tt.ts';

/** Douyin, with reports for the ad attribution. */
export class vandu_fenx extends fenx_tt {
  vanduSdk?: VanduSdk;

  protected override begin(): void {
    super.begin();
    this.vanduSdk = vanduClient(this.config.VADNU_APPKEY);
    if (this.vanduSdk) this.config.vandu_sdk_init = true;
    else this.config.vandu_sdk = 'no';
  }
  protected override onLogin({ openId, uid, userinfo }: User): void {
    const anonymousOpenId = openId ? undefined : userinfo?.anonymous_openid;
    if (!this.vanduSdk) return;
    if (anonymousOpenId) this.config.vandu_active_anonymous = anonymousOpenId;
    else this.config.vandu_active_openId = uid;
    this.vanduSdk.reportActive(anonymousOpenId ? { anonymousOpenId } : { openId: uid });
  }
  override sendevent(key: string, payload?: unknown, done?: Done): void {
    const ended = this.vanduSdk && finishedVideo(key, payload);
    if (!ended) return super.sendevent(key, payload, done);
    const vandu_report_ad = { ...ended, count: (payload as { count?: number }).count || 1 };
    this.vanduSdk!.reportAd(vandu_report_ad);
    super.sendevent(key, { ...(payload as object), vandu_report_ad }, done);
  }
}
