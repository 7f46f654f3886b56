import { eTaskLoopType as Task } from '#game/data/TaskLoopManager';
import { BUNDLE } from '../constants.ts';
import { DOCK, LEFT, RIGHT } from '../layout/entries.ts';

/** Tasks show the picture of the menu button where they are done. */
const PLACES: Record<string, Task[]> = {
  moneyTree: [Task.Type2, Task.Type18],
  ladyInteract: [Task.Type3, Task.Type6],
  minigame: [Task.Type4, Task.Type5, Task.Type20],
  employ: [Task.Type8, Task.Type17],
  challenge: [Task.Type9],
  trade: [Task.Type10],
  timesReward: [Task.Type11],
  phone: [Task.Type12],
  city: [Task.Type13, Task.Type14, Task.Type15],
};

const placeOf = (task: Task) => Object.keys(PLACES).find((key) => PLACES[key].includes(task));
const isLevelUp = (task: Task) => task === Task.Type1 || task === Task.Type16;

export function taskPicture(task: Task): string {
  if (isLevelUp(task)) return 'communal2/texture/up';
  if (task === Task.Type7 || task === Task.Type19) return `${BUNDLE}/texture/sponge`;
  // the cart on the roof of the city's shop
  if (task === Task.Type15) return `${BUNDLE}/texture/menu/shop`;
  return `${BUNDLE}/texture/menu/${placeOf(task) ?? 'task'}`;
}
/** The menu button that leads to the task; none for washing. */
export function taskButton(task: Task): string | undefined {
  if (isLevelUp(task)) return 'upgradeBtn';
  const place = placeOf(task);
  return [...LEFT, ...RIGHT, ...Object.values(DOCK)].find(({ key }) => key === place)?.name;
}
