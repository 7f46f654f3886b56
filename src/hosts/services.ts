import { hostObject } from '#game/platform/hostObject';
import { HOST_IDS } from '#game/platform/PlatformConfig';

/** Loads the code for a mini-game host or the Android shell, if the game runs in one. */
export async function openServices(): Promise<void> {
  if (![...HOST_IDS, 'AndroidShell' as const].some((name) => hostObject(name))) return;
  const { connectHost } = await import('#game/adapters/connectHost');
  connectHost();
}
