import { BlockInput, figure, type Node, node, type Prefab, particles, Skeleton, sprite } from '#engine';
import { bright, heading } from '#game/kit/style';
import { chatBubble } from '#game/plot/PrologueChatAdapt';
import { looping } from '../common/clips.ts';
import { levelRoot } from '../common/level.prefab.ts';
import { draggable, tappable } from '../common/sceneParts.ts';
import { speaker } from '../common/speaker.ts';
import { MAP, mapWindow, toolBar } from '../kinds/choice/choice.prefab.ts';
import { level_guhuazhaocha_b_hTaoLiWanJu2487 } from './level.ts';

const NAME = 'guhuazhaocha_b_hTaoLiWanJu2487';
const part = (name: string) => `${NAME}/texture/${name}`;
const spine = (name: string) => `${NAME}/spine/${name}`;
const CLOWN = { x: 0, y: 265 };
const HER = { x: 0, y: -265 };
const BOX = { x: 255, y: -365 };
const TOYS = [
  { x: -262, y: -190, scale: 1.15 },
  { x: 262, y: -190, scale: 1.15 },
  { x: 165, y: -60, scale: 0.95 },
];

/** Balloons rise all over the room. */
const PARTY = {
  y: -700,
  w: 800,
  h: 20,
  everywhere: true,
  rate: 5,
  life: 5,
  speed: [260, 380],
  spread: 8,
  size: [120, 180],
} satisfies Parameters<typeof particles>[1];

export const levelPrefab: Prefab = () => {
  const level = new level_guhuazhaocha_b_hTaoLiWanJu2487();
  const girl = figure('spine_girl', spine('girl'), { scale: 1.25 });
  const smoke = figure('spine_yanWu', spine('smoke'), { ...HER, scale: 0.9, active: false });
  const back = figure('spine_xiaoChouTou', spine('clown'), CLOWN);
  const says: Record<string, Node> = {
    girl: chatBubble('qiPao0', '', { wrap: 300 }),
    clown: chatBubble('qiPao1', '', { wrap: 280 }),
    both: chatBubble('qipao', '', { x: 0, y: 195, wrap: 320 }),
  };
  const captive = figure('captive', spine('girl'), { y: -310, scale: 1.6, play: 'fail' });
  const face = sprite('houXiaoChouOn', part('watches'), { x: CLOWN.x, y: CLOWN.y + 85, active: false });
  level.speakers = {
    girl: speaker(says.girl, girl.get(Skeleton)),
    clown: speaker(says.clown, face),
    both: speaker(says.both),
  };
  const npcNodeArrs = TOYS.map(({ x, y, scale }, i) =>
    node(`npc${i + 1}`, { x, y: y + 120, w: 150, h: 260 }, [
      figure('toy', spine(`toy${i + 1}`), { y: -120, scale, play: 'idle1' }),
    ]),
  );
  const hands = TOYS.map(({ x, y }, i) => figure(`zhua${i}`, spine('grab'), { x, y: y + 150, active: false }));

  const balloon = (name: string, x: number, y: number, active = true) =>
    draggable(level, sprite(name, part('balloon'), { x, y, active }));
  const balloons = [balloon('qiQiu1', -290, -350), balloon('qiQiu2', -210, -366), balloon('qiQiu3', -130, -350)];
  const [toy1, toy2, toy3] = npcNodeArrs;
  const root1 = toolBar(level, true);
  const target = node('bg', MAP, [
    sprite('room', part('room')),
    back,
    face,
    sprite('wall', part('wall')),
    toy3,
    sprite('yan1', part('gaze'), { x: CLOWN.x - 34, y: CLOWN.y + 55, angle: -12, active: false }),
    sprite('yan2', part('gaze'), { x: CLOWN.x + 34, y: CLOWN.y + 55, angle: 12, active: false }),
    toy1,
    toy2,
    node('girlNode', { ...HER, w: 190, h: 350, anchor: [0.5, 0] }, [girl]),
    smoke,
    particles('party', { ...PARTY, pictures: [part('balloon')], active: false }),
    tappable(
      level,
      node('boxClick', { ...BOX, w: 200, h: 190, active: false }, [
        sprite('shine', part('shine')),
        sprite('tip', part('balloon'), { y: 92, use: [looping({ '': { y: [0, 86, 0.5, 100, 1, 86] } })] }),
      ]),
    ),
    sprite('box', part('box'), BOX),
    sprite('chuiZiOn', part('hammer'), { x: 125, y: -352, active: false }),
    draggable(level, sprite('chuiDrag', part('hammer'), { x: 125, y: -352 })),
    ...balloons,
    balloon('boxQiQiu', BOX.x, BOX.y + 90, false),
    ...hands,
    sprite('zhuaShouOn', part('glove'), { x: 0, y: 100, active: false }),
    tappable(
      level,
      // else a drag that begins as the card appears would move balloons out of the screen behind it
      node('tishiTu', { ...MAP, active: false, use: [new BlockInput()] }, [
        sprite('card', 'communal2/texture/panel', { w: 560, h: 420 }, [
          sprite('face', part('watches'), { x: 0, y: 74, scale: 0.62 }),
          heading('text', '小丑看过来的时候\n千万不要动！', { size: 40, y: -70, line: 54, align: 'center' }),
          bright('go', '点击继续', 'yellow', { size: 28, y: -160, active: false }),
        ]),
      ]),
    ),
    sprite('kongBuJS', part('laugh'), { active: false }),
    sprite('jieSuanBg', part('cell'), { active: false }),
    node('failJS', { active: false }, [captive, sprite('zheZhao', part('bars'), { x: 0, y: 1200 })]),
    ...Object.values(says),
  ]);
  level.fillWith({
    spine_yanWu: smoke.get(Skeleton),
    spine_xiaoChouTou: back.get(Skeleton),
    captive: captive.get(Skeleton),
    spine_girl: girl.get(Skeleton),
    allXiaoChou_dl: ['catches', 'watches', 'watches', 'fooled'].map((face) => part(face)),
    npcNodeArrs,
    balloons,
    grabs: hands.map((hand) => hand.get(Skeleton)),
    root1,
    target,
  });
  return levelRoot(NAME, level, [mapWindow(target), root1]);
};
