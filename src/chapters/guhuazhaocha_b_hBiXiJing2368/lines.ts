import type { LevelLines } from '../common/lines.ts';

export const LINES = {
  '0': ['owner', '新冰箱到啦！旧的，走你！', 2],
  '1': ['old', '别丢下我，我还能制冷……', 1.4],
  '2': ['old', '咦？有什么要觉醒了！', 1.6],
  '3': ['spirit', '我要变成人！', 1.4],
  '4': ['spirit', '先来两条腿，又白又直的！'],
  '5': ['spirit', '再来一个聪明的头！', 1.55],
  '6': ['spirit', '胳膊要白白嫩嫩，一节一节的！'],
  '7': ['spirit', '我不想再又绿又方啦！'],
  '8': ['spirit', '电不够，打不起精神！'],
  '9': ['spirit', '走回去太累，有车就好了。', 1.6],
  '10': ['spirit', '出发！回去叫醒新来的！', 1.6],
  '11': ['new', '谢谢你叫醒我，我们一起走吧！', 1.8],
  '12': ['alarm', '嘀嘀嘀！不像人，是小偷！', 1.8],
  '13': ['owner', '敢偷我的冰箱？吃我一扫帚！', 2],
  early: ['spirit', '等我变完，再上车！', 1.4],
  '14': ['spirit', '兄弟，醒醒！', 1.2],
} satisfies LevelLines;

export const HINTS = {
  stick: '拖动地上的u盘给冰箱',
  radish: '选择萝卜',
  walnut: '选择核桃',
  lotus: '选择藕',
  papaya: '选择木瓜',
  cable: '选择电线',
  robot: '拖动扫地机器人给冰箱精',
};
