import { eIntimacy, HaremDataMgr, type IntimacyState } from '#game/data/HaremDataMgr';

/** By level of intimacy: its name, the points to the next one, and what each interaction adds. */
export const IntimacyConfig = [
  { name: '暧昧', max: 100, weChat: 2, mo: 5, kiss: 10 },
  { name: '恋爱', max: 500, weChat: 10, mo: 25, kiss: 50 },
  { name: '同居', max: 5000, weChat: 100, mo: 250, kiss: 500 },
  { name: '结合', max: 10000, weChat: 200, mo: 500, kiss: 1000 },
];

export const intimacyOf = (group: number): IntimacyState =>
  HaremDataMgr.Instance.getIntimacyListStateById(group) ?? { level: 0, intimacy: 0 };

/** Returns whether the points fill the level. The next one then begins with what is left over. */
export function gainIntimacy(group: number, points: number): boolean {
  const { level, intimacy } = intimacyOf(group);
  const { max } = IntimacyConfig[level];
  const sum = intimacy + points;
  const isFull = sum >= max;
  const state =
    isFull && level === eIntimacy.highest
      ? { level, intimacy: max }
      : isFull
        ? { level: level + 1, intimacy: sum - max }
        : { level, intimacy: sum };
  HaremDataMgr.Instance.setIntimacyListState(group, state);
  return isFull;
}
