import type { LevelLines } from '../common/lines.ts';

export const LINES = {
  tc_1: ['girl', '家里乱成这样，十四个你一起睡？都起来干活！'],
  tc_2: ['girl', '捶背、倒茶、扇风，一样都别少！'],
  tc_3: ['girl', '别光站着，把两袋垃圾都带下去！'],
  tc_4: ['girl', '这还差不多，下一个！'],
  tc_5: ['girl', '扫帚不咬人，用力往下扫！'],
  tc_6: ['girl', '垃圾要从大门出去！先开门，派人去门口！'],
  tc_7: ['girl', '慢点慢点！碗都堆得比你高了！'],
  tc_8: ['girl', '这袜子，脱下来都能自己站着！'],
  tc_9: ['girl', '猫窝乱成这样，先派人去收拾！'],
  tc_10: ['girl', '太阳从西边出来啦！今晚奖励你……再睡五分钟！'],
  tc_11: ['girl', '歪了三年，总算正了！'],
} satisfies LevelLines;

/** A job in the flat. Each man who comes shows one more part of it. */
export interface Job {
  curr: number;
  max: number;
  view: string[];
  hide: string[];
  mp3: keyof typeof LINES;
}
const job = (mp3: Job['mp3'], view: string[], hide: string[] = []): Job => ({
  curr: 0,
  max: view.length,
  view,
  hide,
  mp3,
});
export const jobs = (): Record<string, Job> => ({
  1: job('tc_2', ['1a1', '1a2', '1a3']),
  2: job('tc_3', ['3a']),
  4: job('tc_5', ['4a']),
  5: job('tc_4', ['5a'], ['UI_5a']),
  6: job('tc_7', ['6a'], ['UI_6a']),
  7: job('tc_4', ['7a']),
  8: job('tc_4', ['8a'], ['UI_8a']),
  9: job('tc_4', ['9a']),
  10: job('tc_11', ['10a'], ['UI_10a']),
  11: job('tc_4', ['11a'], ['UI_11a']),
  12: job('tc_8', ['12a'], ['UI_12a']),
  13: job('tc_4', ['13a'], ['UI_13a']),
});

/** Hints by the names of the places. The garbage and the cat have no place of their own. */
export const HINTS: Record<string, string> = {
  1: '先把三个懒汉拖到老婆身边：捶背、倒茶、扇风',
  2: '点开大门，让懒汉站到门口',
  3: '把两袋垃圾都交给门口的懒汉',
  4: '让懒汉去右下角扫落叶，再把扫帚往下一扫',
  5: '楼上的窗户该擦了',
  6: '让懒汉去水池边洗碗',
  7: '洗衣机前还缺一个人',
  8: '楼上的书架积灰了',
  9: '地上有一滩水，让懒汉去拖',
  10: '楼上的画歪了，让懒汉扶正',
  11: '楼上的灯泡坏了，让懒汉去换',
  12: '地上的臭袜子该收了',
  13: '让懒汉整理猫窝',
  14: '把橱柜的门往右推，再把猫抱给猫窝边的懒汉',
};
