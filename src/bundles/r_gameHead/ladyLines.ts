import { type SoundClip, voice } from '#engine';
import type { Lady } from '#game/tables/rows';

/** The bubble closes with the voice: it must last for reading. */
const seconds = (line: string) => Math.max(3, 1 + line.length * 0.13);

/** What the ladies say on a date; each clip is named by its words. */
export function ladyLines(ladies: Lady[]): Record<string, SoundClip> {
  const clips: Record<string, SoundClip> = {};
  for (const { group, name, ...lady } of ladies) {
    const pools = [lady.taici1, lady.taici2, lady.taici3, lady.taici4, lady.taici5, lady.taici6, lady.taici7];
    for (const line of pools.flatMap((pool) => pool.split('|')))
      if (line) clips[`ladySound/${group}/${line}`] = voice(name, line, seconds(line));
  }
  return clips;
}
