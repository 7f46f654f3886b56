import { guarded } from '#engine';
import { Tool } from '../common/Tool.ts';

/** Another firm's client, where the host's package brings it: it learns which ad brought a player. */
export interface VanduSdk {
  reportActive(who: { openId?: string; anonymousOpenId?: string }): void;
  reportAd(ad: { adUnitId: string; isEnded: boolean; count?: number }): void;
}

/** Its failures stay here: they must not cost a player the start of the game or the reward for a video. */
export function vanduClient(appKey = ''): VanduSdk | undefined {
  const Client = (globalThis as any).VanduSdk;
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
