import { BundleManager } from '#game/common/BundleManager';
import type { LevelLines } from '../../common/lines.ts';
import type { ZoomLevel } from './ZoomLevel.ts';

/** After a task: bubble, voice, text, thing. */
interface Remark {
  playerid: string;
  soundid?: string;
  soundStr?: string;
  soundidTiMu?: string;
  soundTiMuStr?: string;
  itemname: string;
}
/** The two files of a level: a hint for each task, and what is said after it. */
export const levelFiles = (hints: readonly string[], remarks: readonly string[], lines: LevelLines) => ({
  shangyehuaconfig: hints,
  audioconfig: remarks.map(
    (soundid): Remark => ({ playerid: '0', soundid, soundStr: lines[soundid]?.[1] ?? '', itemname: '' }),
  ),
});

/** Loads both files. Without them the level works with fewer lines. */
export function loadFiles(level: ZoomLevel): void {
  const load = <T>(file: string, use: (content: readonly T[]) => void) =>
    BundleManager.Instance.loadJsonSync<readonly T[]>(`${level.bundleName}/${file}`).then(use, (error) =>
      console.warn(file, error),
    );
  void load<string>('shangyehuaconfig', (hints) => {
    level.daans = [...hints];
    level.setStartShangyehua();
  });
  void load<Remark>('audioconfig', (remarks) => {
    level.remarks = remarks.map(({ soundid, soundidTiMu = '' }) => soundid ?? soundidTiMu);
    const lines = { ...level.lines };
    for (const [i, { soundStr, soundTiMuStr }] of remarks.entries()) {
      const voice = level.remarks[i];
      if (lines[voice]) lines[voice] = [lines[voice][0], soundStr ?? soundTiMuStr ?? ''];
    }
    level.lines = lines;
  });
}
