import { type Playthrough, playLevel } from '../../common/testing.ts';
import type { RunnerLevel } from './RunnerLevel.ts';

const LANE = 180;

/** Opens a level when its first turn begins. */
export async function playRun<T extends RunnerLevel>(name: string): Promise<Playthrough<T>> {
  const game = await playLevel<T>(name);
  await game.player.until(() => game.level.startToMoveWuPinFlag, 60);
  return game;
}

interface Plan {
  /** Which half to take: -1 left, 0 neither, 1 right. Usually the right answer; where there is none, the left. */
  side?: (turn: number) => -1 | 0 | 1;
  /** Plays until this turn begins. */
  until?: number;
  /** Called while the board comes. */
  meanwhile?: (turn: number) => Promise<void>;
}
/** Plays without a mistake: catches all that is good, dodges the rest, stands under the right half. */
export async function runPerfectly(
  game: Playthrough<RunnerLevel>,
  { side, until = 99, meanwhile }: Plan = {},
): Promise<void> {
  const { player, level } = game;
  const girl = level.bg2GirlNode;
  const steer = async (x: number) => {
    if (Math.abs(x - girl.x) > 4) await player.slide('steer', x - girl.x, 0, 0.2);
    else await player.wait(0.1);
  };
  const rightSide = () => {
    const turn = level.huaBanMoveIndex;
    if (side) return side(turn);
    if (!level.rightAnswerArr.length) return -1;
    const right = level.movePaiZi.shown.findIndex(({ picture }) => `girl${picture}` === level.rightAnswerArr[turn]);
    return ([0, -1, 1] as const)[right + 1];
  };
  let helped = -1;
  while (!level.onJieSuanFlag && level.huaBanMoveIndex < until) {
    if (!level.startToMoveWuPinFlag) {
      await player.wait(0.1);
      continue;
    }
    const coming = level.items.filter(({ node }) => node.active).sort((a, b) => a.node.y - b.node.y);
    const next = coming.find(({ good }) => good);
    if (next) await steer(next.lane * LANE);
    else if (meanwhile && level.movePaiZi.moving && helped < level.huaBanMoveIndex) {
      helped = level.huaBanMoveIndex;
      await meanwhile(helped);
    } else if (coming.some(({ lane }) => lane === rightSide() || lane === 0)) await player.wait(0.1);
    else await steer(rightSide() * LANE);
  }
}
