import { guarded } from '#engine';
import { hostObject } from '../../platform/hostObject.ts';
import { Tool } from '../../platform/Tool.ts';

/** Client of a service that finds out which ad brought a player, if the host's package contains it. */
export interface VanduSdk {
  reportActive(who: { openId?: string; anonymousOpenId?: string }): void;
  reportAd(ad: { adUnitId: string; isEnded: boolean; count?: number }): void;
}

/** Creates the client and catches all of its errors, which must not stop the start of the game or a reward. */
export function vanduClient(appKey = ''): VanduSdk | undefined {
  const Client = hostObject('VanduSdk');
  Tool.log(Client ? 'init vandusdk' : '!!!!can not init vandusdk');
  const client: VanduSdk | undefined = Client && guarded('attribution', () => new Client({ appKey }));
  return (
    client && {
      reportActive: (who) => guarded('attribution', () => client.reportActive(who)),
      reportAd: (ad) => guarded('attribution', () => client.reportAd(ad)),
    }
  );
}

/** The report of a rewarded video that has ended; nothing for other events. */
export function finishedVideo(key: string, payload: any): { adUnitId: string; isEnded: boolean } | null {
  if (key !== 'adevent' || payload?.type !== 'video' || payload.action !== 'finish') return null;
  return { adUnitId: payload.adid, isEnded: payload.result === 'success' };
}
