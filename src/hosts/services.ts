import { HOST_IDS } from '#game/platform/PlatformConfig';

const GLOBALS = [...HOST_IDS, 'AndroidShell'];

/** Loads the code for a mini-game host or the Android shell, if the game runs in one. */
export async function openServices(): Promise<void> {
  if (!GLOBALS.some((name) => name in globalThis)) return;
  const { connectHost } = await import('#game/adapters/connectHost');
  connectHost();
}
