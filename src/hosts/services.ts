import { HOST_IDS } from '#game/platform/PlatformConfig';

const GLOBALS = [...HOST_IDS, 'AndroidShell'];

/** Inside a mini-game host or the Android shell: brings the code that speaks to it. A plain browser never loads it. */
export async function openServices(): Promise<void> {
  if (!GLOBALS.some((name) => name in globalThis)) return;
  const { connectHost } = await import('#game/platform/adapters');
  connectHost();
}
