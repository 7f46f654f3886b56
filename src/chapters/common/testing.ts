import { afterEach, expect } from 'vitest';
import { app, Component } from '#engine';
import { PanelDef } from '#game/PanelDef';
import { UIManager } from '#game/panels/UIManager';
import { bubbleFaults } from '#game/plot/bubbleFaults';
import { Player, type PlayerOptions } from '#play/Player';
import type { levelbase } from './levelbase.ts';

export interface Played<T extends levelbase> {
  player: Player;
  /** The one that is played now: after a loss it is a new one. */
  readonly level: T;
  /** "level_game_win" or "level_game_fail", as the level reported them. */
  ends: string[];
}
const GLANCE = 0.1;
/** Whoever moves quickly is only a moment under his bubble. */
const MOMENTS = 3;
const misplaced = new Set<string>();
afterEach(() => {
  const faults = [...misplaced];
  misplaced.clear();
  expect(faults).toEqual([]);
});
/** Wherever a test plays, it sees to it that the bubbles leave free what they must. */
class BubbleWatch extends Component {
  #seen = new Map<string, number>();

  override start(): void {
    this.schedule(this.#look, GLANCE);
  }
  #look = (): void => {
    const host = UIManager.Instance.getUIByName(PanelDef.V_ChapterMain);
    const { tipBtn, timeBtn, resetBtn, backBtn, commitBtn } = host ?? {};
    const buttons = [tipBtn, timeBtn, resetBtn, backBtn, commitBtn].filter((one) => !!one?.activeInHierarchy);
    const faults = bubbleFaults(buttons.map((one) => ({ ...one!.worldBox(), name: one!.name })));
    this.#seen = new Map(faults.map((fault) => [fault, (this.#seen.get(fault) ?? 0) + 1]));
    for (const [fault, times] of this.#seen) if (times >= MOMENTS) misplaced.add(fault);
  };
}

/** Opens a level on its stage, ready to be touched. `SIZE=1000x1334` plays it on another screen. */
export async function playLevel<T extends levelbase>(name: string, options: PlayerOptions = {}): Promise<Played<T>> {
  const [width, height] = (process.env.SIZE ?? '750x1334').split('x').map(Number);
  const player = await Player.open({ panel: name, ad: 'watched', size: { width, height }, ...options });
  const host = () => UIManager.Instance.getUIByName(PanelDef.V_ChapterMain);
  await player.until(() => host()?.curLevel);
  app.canvas.add(new BubbleWatch());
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
