import { label } from '#engine';
import { HOST_IDS, HOSTS } from '#game/platform/PlatformConfig';
import { ePlatformType } from '#game/TypeManager';
import { FakeHost } from './FakeHost.ts';

/** Installs a fake host for the headless player. Null: there is none of this kind. */
export function fakeHostFor(kind?: string, ad: 'watched' | 'closed' | 'none' = 'watched'): FakeHost | null {
  const id = HOST_IDS.find((id) => ePlatformType[HOSTS[id]] === kind);
  return id ? new FakeHost(id, { ad: ad === 'none' ? 1004 : ad }) : null;
}
/** Tells pictures of a fake host from real ones. */
export const fakeHostSign = ({ id }: FakeHost) =>
  label('fakeHost', `fake host\n${ePlatformType[HOSTS[id]]}`, { size: 22, x: 275, y: 611, z: 20000, stroke: 0x000000 });
