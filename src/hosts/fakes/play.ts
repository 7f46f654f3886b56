import { app, label } from '#engine';
import { connectHost } from '#game/adapters/connectHost';
import { HOST_IDS, HOSTS } from '#game/platform/PlatformConfig';
import { ePlatformType } from '#game/TypeManager';
import { FakeHost } from './FakeHost.ts';

/** Installs a fake host for the headless player. Null: there is none of this kind. */
export function installFakeHost(kind: string, ad: 'watched' | 'closed' | 'none' = 'watched'): FakeHost | null {
  const id = HOST_IDS.find((id) => ePlatformType[HOSTS[id]] === kind);
  if (!id) return null;
  const fake = new FakeHost(id, { ad: ad === 'none' ? 1004 : ad });
  connectHost();
  app.screen.addChild(
    label('fakeHost', `fake host\n${kind}`, { size: 22, x: 275, y: 611, z: 20000, stroke: 0x000000 }),
  );
  return fake;
}
