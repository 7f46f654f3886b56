import { hostObject } from '../platform/hostObject.ts';
import type { HostObjects } from '../platform/hostServices.ts';
import { HOST_WORDS, type HostWord } from '../platform/PlatformConfig.ts';
import { fenx_ks } from './fenx_ks.ts';
import { fenx_wx } from './fenx_wx.ts';
import { vandu_fenx } from './vandu_fenx.ts';

type BackEnd = HostObjects[HostWord]['fenxapi'];
const VARIANTS: { [Word in HostWord]: new (host: HostObjects[Word]) => NonNullable<BackEnd> } = {
  tt: vandu_fenx,
  ks: fenx_ks,
  wx: fenx_wx,
};

/** Puts the way to the back end on the global object of the host, unless the host's package brought one. */
export function installSdk(): void {
  for (const word of HOST_WORDS) installOn(word);
}
function installOn<Word extends HostWord>(word: Word): void {
  const host = hostObject(word);
  if (host) host.fenxapi ??= new VARIANTS[word](host);
}
