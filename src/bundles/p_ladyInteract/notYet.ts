import { DATE_LEVEL } from '#game/data/HaremDataMgr';

/** Tips that say why something is still locked. */
export const NOT_YET = {
  date: `助理满${DATE_LEVEL}级解锁约会`,
  live: `助理满${DATE_LEVEL}级解锁直播`,
  dressing: '助理正在梳妆',
  together: '好感度达到同居才能使用',
  closest: '好感度达到结合才能使用',
};
