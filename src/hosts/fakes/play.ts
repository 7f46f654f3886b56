import { app, label } from '#engine';
import { connectHost } from '#game/platform/adapters';
import { HOST_IDS, HOSTS } from '#game/platform/PlatformConfig';
import { ePlatformType } from '#game/TypeManager';
import { FakeHost } from './FakeHost.ts';

/** For the headless player: a fake of that kind of host, if there is one, whose videos end so. */
export function playOn(kind: string, ad: 'watched' | 'closed' | 'none' = 'watched'): FakeHost | null {
  const word = HOST_IDS.find((word) => ePlatformType[HOSTS[word]] === kind);
  if (!word) return null;
  const fake = new FakeHost(word, { ad: ad === 'none' ? 1004 : ad });
  connectHost();
  app.canvas.addChild(label('fakeHost', `fake host\n${kind}`, { size: 22, x: 275, y: 611, z: 20000, edge: 0x000000 }));
  return fake;
}
