import type { HostObjects } from '../../platform/hostServices.ts';
import { type Done, FenxSdk } from './FenxSdk.ts';
import { scramble, unscramble } from './scramble.ts';

const NOBODY = { ret: -2, error: 'id error' };

/** Douyin, where the back end can also store the save. */
export class fenx_tt extends FenxSdk<HostObjects['tt']> {
  protected readonly hostPath = 'toutiao';

  protected override functions(): Partial<HostObjects['tt']> {
    return {
      ...super.functions(),
      fenxSaveData: (game: object, done?: Done) => this.#accessStorage('modifyInteractiveStorage', game, done, done),
      fenxGetData: (request: object = {}, done?: Done) =>
        this.#accessStorage('getInteractiveStorage', request, done, (answer) => {
          const data = answer?.data;
          done?.(data == null ? { ret: -2, error: JSON.stringify(answer) } : { ret: 0, data: unscramble(data) });
        }),
    };
  }
  #accessStorage(event: string, members: object, refused?: Done, done?: Done): void {
    const id = this.config.userinfo?.id ?? 0;
    if (id === 0) {
      this.log(`${event} error id==0`);
      return refused?.({ ...NOBODY });
    }
    this.sendevent(event, scramble({ key: `gamedata_${id}`, ...members }), done);
  }
}
