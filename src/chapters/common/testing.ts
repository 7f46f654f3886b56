import { app } from '#engine';
import { PanelDef } from '#game/PanelDef';
import { UIManager } from '#game/panels/UIManager';
import { Player, type PlayerOptions } from '#play/Player';
import type { levelbase } from './levelbase.ts';

export interface Played<T extends levelbase> {
  player: Player;
  /** The one that is played now: after a loss it is a new one. */
  readonly level: T;
  /** "level_game_win" or "level_game_fail", as the level reported them. */
  ends: string[];
}
/** Opens a level on its stage, ready to be touched. */
export async function playLevel<T extends levelbase>(name: string, options: PlayerOptions = {}): Promise<Played<T>> {
  const player = await Player.open({ panel: name, ad: 'watched', ...options });
  const host = () => UIManager.Instance.getUIByName(PanelDef.V_ChapterMain);
  await player.until(() => host()?.curLevel);
  const ends: string[] = [];
  for (const end of ['level_game_win', 'level_game_fail']) app.canvas.on(end, () => ends.push(end), ends);
  await player.until(() => !player.sees('UILoading'));
  await player.wait(0.05); // it begins in the frame after
  return {
    player,
    ends,
    get level() {
      return host()!.curLevel as T;
    },
  };
}

/** Waits for the end: how it ended. */
export async function ending({ player, ends }: Played<levelbase>): Promise<string[]> {
  await player.until(() => ends.length, 40);
  return ends;
}
/** The lines that the level speaks from now on. */
export function linesFromNow(level: levelbase): string[] {
  const said: string[] = [];
  const say = level.say.bind(level);
  level.say = (voice) => {
    said.push(voice);
    return say(voice);
  };
  return said;
}
