import type { LevelLines } from '../common/lines.ts';

const TEXTS = {
  girl: {
    tc_2: '哥，我还是条毛毛虫，够不着门把手！',
    tc_3: '好暖和！快把地上的书给我！',
    tc_34: '阳光没照到我呀！',
    tc_10: '听，天上掉东西了！',
    tc_12: '放开我哥！蝴蝶变身！',
    tc_35: '哥！等等我！',
    tc_16: '滋溜一下，白白净净！',
    tc_17: '我的脸，像一盘凉菜……',
    tc_18: '脸要飘起来啦！',
    tc_19: '托尼老师，永远的神！',
    tc_20: '头发太多，看不见路！',
    tc_21: '好……好热烈的发型……',
    tc_22: '油全抽走啦！',
    tc_23: '再来一份！',
    tc_24: '谁要跟我掰手腕？',
    tc_25: '多出来的腿，刮掉！',
    tc_26: '怎么成树桩了？',
    tc_27: '擀成宽面了！',
    tc_28: '滑溜溜的！',
    tc_29: '过敏了，全是包！',
    tc_30: '汪！咦，我怎么汪了？',
    tc_31: '洗得闪闪发亮！',
    tc_32: '翅膀吹开叉了！',
    tc_33: '闻起来……有点饿了。',
  },
  boy: {
    tc_1: '妹妹快开门！蜘蛛精来抓我啦！',
    tc_11: '妹妹，救我！',
    tc_13: '妹妹，你真是太美了！',
  },
  spider: { tc_14: '走，陪我织毛衣去！', tc_15: '织不完不许吃饭！' },
  ask: {
    tc_4: '这张绿脸怎么办？',
    tc_5: '头发怎么弄？',
    tc_6: '腰在哪儿呢？',
    tc_7: '腿也太多了吧！',
    tc_8: '身上还毛茸茸的！',
    tc_9: '翅膀皱巴巴的！',
  },
};
/** Short, since every line stays for two seconds after its voice. */
const SYLLABLE = 0.13;
export const LINES: LevelLines = Object.fromEntries(
  Object.entries(TEXTS).flatMap(([who, texts]) =>
    Object.entries(texts).map(([clip, text]) => [clip, [who, text, 0.3 + text.length * SYLLABLE]]),
  ),
);

export const HINTS = {
  sun: '拖动太阳使阳光直射毛毛虫',
  book: '拖动地上的书给女主',
  gun: '点击水枪',
  barber: '点击tony老师',
  hood: '点击抽油烟机',
  razor: '点击刮胡刀',
  laser: '点击激光',
  washer: '点击洗衣机',
  box: '点击掉下的空投',
  gown: '拖动衣服给女主',
};
export const CAPTIONS = {
  '1a': '水枪',
  '1b': '黄瓜拉皮',
  '1c': '打气筒',
  '2a': '托尼老师',
  '2b': '生发水',
  '2c': '火柴盒',
  '3a': '抽油烟机',
  '3b': '快餐',
  '3c': '大力丸',
  '4a': '刮胡刀',
  '4b': '电锯',
  '4c': '擀面杖',
  '5a': '激光',
  '5b': '美白霜',
  '5c': '狗皮膏药',
  '6a': '洗衣机',
  '6b': '电风扇',
  '6c': '鸡翅',
};
