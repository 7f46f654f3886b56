import type { Playthrough } from '../../common/testing.ts';
import type { ButtonQuiz } from './ButtonQuiz.ts';
import type { QuizLevel } from './QuizLevel.ts';

/** Seconds in which a player reads the answers. */
const READING = 0.8;

/** Waits for the question to be over, and presses a button. */
export async function answer({ player, level }: Playthrough<QuizLevel>, button: string): Promise<void> {
  await player.until(() => level.isCanMove && player.sees(button));
  await player.wait(READING);
  await player.tap(button);
}

/** Waits for the next question of a quiz with three buttons. */
export const question = ({ player, level }: Playthrough<ButtonQuiz>): Promise<unknown> =>
  player.until(() => !level.is_clickbtn && player.sees('btnbase/0'), 40);
export async function press(game: Playthrough<ButtonQuiz>, button: number): Promise<void> {
  await question(game);
  await game.player.wait(READING);
  await game.player.tap(`btnbase/${button}`);
}
