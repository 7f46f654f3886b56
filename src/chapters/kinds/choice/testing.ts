import type { Playthrough } from '../../common/testing.ts';
import type { ChoiceLevel } from './ChoiceLevel.ts';

/** Presses one tool a turn: "baa". */
export async function choose({ player, level }: Playthrough<ChoiceLevel>, letters: string, each?: () => unknown) {
  for (const letter of letters) {
    await player.until(() => level.can_click, 40);
    await player.wait(0.4); // he looks at the new tools
    await player.tap(`root1/${letter}`);
    await player.until(() => !level.can_click);
    await each?.();
  }
  // counts earlier answers as right, so that only one mistake is tested
  if (level.currlevel === level.max_comp - 1) level.comp_num = Math.max(level.comp_num, level.max_comp - 1);
}
