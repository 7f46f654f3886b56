import type { LevelLines } from '../common/lines.ts';

export const LINES = {
  tc_1: ['boy', '嬛嬛，听说你过得很苦？'],
  tc_2: ['girl', '糟糕，胖橘怎么来了！'],
  tc_3: ['boy', '好啊，你过得比朕还滋润！'],
  tc_4: ['hengfu', '圣旨：罚嬛嬛给朕梳毛一百年！'],
  tc_5: ['boy', '躺在床上装可怜？骗猫呢！'],
  tc_6: ['boy', '你受苦了……朕的罐头分你一半！'],
  tc_7: ['girl', '臣妾不苦，只是三天没吃肉了……'],
  tc_8: ['boy', '咦？你的衣服怎么变回去了？'],
  tc_9: ['girl', '哎呀，露馅了！'],
  tc_10: ['girl', '罐头才分一半？终究是错付了！'],
  tc_11: ['girl', '小乐师，委屈你当会儿稻草人！'],
  tc_12: ['girl', '软床收起来，硬板床才叫苦！'],
  tc_13: ['girl', '地上裂几条缝，有那味了！'],
  tc_14: ['girl', '金的太扎眼，换破木头的！'],
  tc_15: ['girl', '什么熏香？这是蚊香！'],
  tc_16: ['girl', '水晶灯换油灯，还省油！'],
  tc_17: ['girl', '大鱼大肉，变！咸菜一碟！'],
  tc_18: ['girl', '腰上掉的金窗花，差点忘了！'],
  tc_19: ['girl', '琵琶？没有，只有苍蝇拍！'],
  tc_20: ['girl', '粗布衣裳，扎得真够惨！'],
  tc_21: ['girl', '胭脂没有，锅底灰管够！'],
  tc_22: ['girl', '皇上……门没锁，我饿得开不动……'],
  tc_23: ['girl', '东西变破！我躺床上！最后再开门！'],
  tc_24: ['girl', '躺好了！还得换身破衣裳！'],
  ready: ['girl', '够惨了！把破布拖到门上，给皇上开门！'],
} satisfies LevelLines;

/** Hints by the names of the places. The clothes count as the eleventh. */
export const HINTS: Record<string, string> = {
  1: '用破布盖住窗边的小乐师',
  2: '用破布盖住大床',
  3: '用破布盖住地板',
  4: '用破布盖住柜子',
  5: '用破布盖住香炉',
  6: '用破布盖住水晶灯',
  7: '用破布盖住桌上的大餐',
  8: '用破布盖住饭桌',
  9: '把她腰上的金窗花往上一划，等它掉下来，再用破布盖住',
  10: '用破布盖住琵琶',
  11: '把她拖到床上，向右划开柜子，再把粗布衣裳给她',
  12: '用破布盖住床角边的胭脂水粉',
  13: '都藏好以后，把破布拖到门上，给皇上开门',
};

interface Luxury {
  says: keyof typeof LINES;
  hide?: readonly string[];
  view?: string;
}
export const LUXURIES: Record<string, Luxury> = {
  1: { says: 'tc_11', hide: ['1a'], view: '1b' },
  2: { says: 'tc_12', hide: ['2a'], view: '2b' },
  3: { says: 'tc_13', view: '3b' },
  4: { says: 'tc_14', hide: ['4a'], view: '4b' },
  5: { says: 'tc_15', hide: ['5a'], view: '5b' },
  6: { says: 'tc_16', hide: ['6a'], view: '6b' },
  7: { says: 'tc_17', hide: ['7a'], view: '7b' },
  8: { says: 'tc_14', hide: ['8a'], view: '8b' },
  9: { says: 'tc_18', hide: ['9a1', '9a2'], view: '9b' },
  10: { says: 'tc_19', hide: ['10a'], view: '10b' },
  12: { says: 'tc_21', hide: ['12a'], view: '12b' },
  13: { says: 'tc_22' },
};
export const DOOR = '13';
export const CLOTHES = '11';
