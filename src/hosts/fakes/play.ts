import { app, label } from '#engine';
import { connectHost } from '#game/platform/adapters';
import { FakeHost, type HostWord } from './FakeHost.ts';

const WORDS: Record<string, HostWord> = { TTGame: 'tt', KWaiGame: 'ks', WXGame: 'wx' };

/** For the headless player: a fake of that kind of host, if there is one, whose videos end so. */
export function playOn(kind: string, ad: 'watched' | 'closed' | 'none' = 'watched'): FakeHost | null {
  if (!Object.hasOwn(WORDS, kind)) return null;
  const fake = new FakeHost(WORDS[kind], { ad: ad === 'none' ? 1004 : ad });
  connectHost();
  app.canvas.addChild(label('fakeHost', `fake host\n${kind}`, { size: 22, x: 275, y: 611, z: 20000, edge: 0x000000 }));
  return fake;
}
