import type { Played } from '../common/testing.ts';
import type { QuizLevel } from './QuizLevel.ts';

/** Waits for the question to be over, and presses a button. */
export async function answer({ player, level }: Played<QuizLevel>, button: string): Promise<void> {
  await player.until(() => level.isCanMove && player.sees(button));
  await player.wait(0.3);
  await player.tap(button);
}
