import { hostObject } from '../platform/hostObject.ts';
import type { HostObjects } from '../platform/hostServices.ts';
import { HOST_IDS, type HostId } from '../platform/PlatformConfig.ts';
import { fenx_ks } from './fenx_ks.ts';
import { fenx_wx } from './fenx_wx.ts';
import { vandu_fenx } from './vandu_fenx.ts';

type BackEnd = HostObjects[HostId]['fenxapi'];
const VARIANTS: { [Id in HostId]: new (host: HostObjects[Id]) => NonNullable<BackEnd> } = {
  tt: vandu_fenx,
  ks: fenx_ks,
  wx: fenx_wx,
};

/** Puts the way to the back end on the global object of the host, unless the host's package brought one. */
export function installSdk(): void {
  for (const hostId of HOST_IDS) installOn(hostId);
}
function installOn<Id extends HostId>(hostId: Id): void {
  const host = hostObject(hostId);
  if (host) host.fenxapi ??= new VARIANTS[hostId](host);
}
