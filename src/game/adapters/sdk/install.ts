import { hostObject } from '../../platform/hostObject.ts';
import type { HostObjects } from '../../platform/hostServices.ts';
import { HOST_IDS, type HostId } from '../../platform/PlatformConfig.ts';
import { fenx_ks } from './fenx_ks.ts';
import { fenx_wx } from './fenx_wx.ts';
import { vandu_fenx } from './vandu_fenx.ts';

type BackEnd = HostObjects[HostId]['fenxapi'];
const VARIANTS: { [Id in HostId]: new (host: HostObjects[Id]) => NonNullable<BackEnd> } = {
  tt: vandu_fenx,
  ks: fenx_ks,
  wx: fenx_wx,
};

/** Adds the client of the back end to the host's global object, unless the package contains another one. */
export function installSdk(): void {
  for (const hostId of HOST_IDS) installOn(hostId);
}
function installOn<Id extends HostId>(hostId: Id): void {
  const host = hostObject(hostId);
  if (host) host.fenxapi ??= new VARIANTS[hostId](host);
}
