import { eTaskLoopType, TaskLoopManager } from '#game/data/TaskLoopManager';

/** A wash counts for the little tasks. */
export function countForTasks(): void {
  TaskLoopManager.Instance.syncLTaskState(eTaskLoopType.Type7);
  TaskLoopManager.Instance.syncLTaskState(eTaskLoopType.Type19);
}
