export const PRIZE = 1_000_000;

/** The first win of a level pays more the more levels were won before. */
export const prizeOf = (completed: boolean, completedCount: number): number =>
  completed ? PRIZE : PRIZE * (completedCount + 1);
