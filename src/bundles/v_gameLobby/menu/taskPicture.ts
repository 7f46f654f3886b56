import { eTaskLoopType as Task } from '#game/data/TaskLoopManager';
import { BUNDLE } from '../constants.ts';

/** Pictures of the menu's buttons stand for the places where the tasks are done. */
const PLACES: Record<string, Task[]> = {
  moneyTree: [Task.Type2, Task.Type18],
  ladyInteract: [Task.Type3, Task.Type6],
  minigame: [Task.Type4, Task.Type5, Task.Type20],
  employ: [Task.Type8, Task.Type17],
  challenge: [Task.Type9],
  trade: [Task.Type10],
  timesReward: [Task.Type11],
  phone: [Task.Type12],
  city: [Task.Type13, Task.Type14],
  // the sign on the roof of the city's shop: the task calls it by another name
  shop: [Task.Type15],
};

export function taskPicture(task: Task): string {
  if (task === Task.Type1 || task === Task.Type16) return 'communal2/texture/up';
  if (task === Task.Type7 || task === Task.Type19) return `${BUNDLE}/texture/sponge`;
  const place = Object.keys(PLACES).find((key) => PLACES[key].includes(task));
  return `${BUNDLE}/texture/menu/${place ?? 'task'}`;
}
