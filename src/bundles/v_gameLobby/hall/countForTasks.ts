import { eTaskLoopType, TaskLoopManager } from '#game/data/TaskLoopManager';

/** Counts a wash for the tasks in the task bar. */
export function countForTasks(): void {
  TaskLoopManager.Instance.syncLTaskState(eTaskLoopType.Type7);
  TaskLoopManager.Instance.syncLTaskState(eTaskLoopType.Type19);
}
