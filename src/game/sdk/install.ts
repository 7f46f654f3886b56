import { hostObject } from '../platform/hostObject.ts';
import type { FenxSdk } from './FenxSdk.ts';
import { fenx_ks } from './fenx_ks.ts';
import { fenx_wx } from './fenx_wx.ts';
import { vandu_fenx } from './vandu_fenx.ts';

const VARIANTS: Record<string, new (host: any) => FenxSdk> = { tt: vandu_fenx, ks: fenx_ks, wx: fenx_wx };

/** Puts the way to the back end on the global object of the host, unless the host's package brought one. */
export function installSdk(): void {
  for (const [name, Sdk] of Object.entries(VARIANTS)) {
    const host = hostObject(name as 'tt');
    if (host) host.fenxapi ??= new Sdk(host);
  }
}
