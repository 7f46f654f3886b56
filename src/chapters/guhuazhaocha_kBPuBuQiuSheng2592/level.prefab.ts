import { figure, mask, type Node, node, type Prefab, Skeleton, sprite } from '#engine';
import { CoverScreen } from '#game/kit/CoverScreen';
import { chatBubble } from '#game/plot/PrologueChatAdapt';
import { animation, looping, type Tracks } from '../common/clips.ts';
import { levelRoot } from '../common/level.prefab.ts';
import { hitArea, slidable } from '../common/sceneParts.ts';
import { speaker } from '../common/speaker.ts';
import { gauge, item, restingItem } from '../kinds/gauge/gauge.prefab.ts';
import { blackOverlay, failCurtain } from '../kinds/runner/scene.ts';
import { level_guhuazhaocha_kBPuBuQiuSheng2592 } from './level.ts';

const NAME = 'guhuazhaocha_kBPuBuQiuSheng2592';
const part = (name: string) => `${NAME}/texture/${name}`;
const spine = (name: string) => `${NAME}/spine/${name}`;
const view = (name: string) => sprite(name, part(name), { use: [new CoverScreen()] });
const HER = { x: 10, y: -160 };
const SIZE = 1.2;
const SURFACE = -290;
const POOL = { x: 70, y: 420 };

/** An arc out of the boat, into the water. */
const overboard = (x: number, y: number, far: number) => ({
  '': { x: [0, x, 0.8, x + far], y: [0, y, 0.3, y + 190, 0.8, y - 560], angle: [0, 0, 0.8, far > 0 ? -400 : 400] },
});
const capsize = (x: number, y: number, angle: number) => ({
  '': { x: [0, x, 1, x + angle / 3], y: [0, y, 0.25, y + 40, 1, y - 620], angle: [0, 0, 0.5, angle, 1, angle * 1.2] },
});
const falling = (name: string, picture: string): Node =>
  sprite(name, part(picture), {
    x: HER.x,
    y: 40,
    active: false,
    use: [looping({ '': { y: [0, 40, 0.8, -360], angle: [0, 0, 0.8, 220] } })],
  });
const stuck = (name: string, picture: string, x: number): Node =>
  sprite(name, part(picture), {
    x,
    y: 400,
    active: false,
    use: [looping({ '': { angle: [0, -5, 0.3, 5, 0.6, -5] } })],
  });
const splash = (name: string, x: number, y: number): Node =>
  sprite(name, part('drops'), {
    x,
    y,
    active: false,
    use: [animation('ani_xiaShui', { '': { scale: [0, 0.4, 0.3, 1.1], opacity: [0, 255, 0.2, 255, 0.3, 0] } })],
  });
/** A jaw that comes up from below, waits, and bites. */
const jaw = (name: string, clip: string, waits: number, bites: number): Node =>
  sprite(name, part(name), {
    x: HER.x,
    active: false,
    use: [animation(clip, { '': { y: [0, waits - 700, 0.7, waits, 0.95, waits, 1.1, bites, 3, bites] } })],
  });

type Level = level_guhuazhaocha_kBPuBuQiuSheng2592;

function opening(): Node {
  const one = { x: -120, y: -150 };
  const two = { x: 150, y: -40 };
  const canoe = (name: string, at: object, more: object = {}) => sprite(name, part('canoe'), { ...at, ...more });
  const lady = () => {
    const made = figure('lady', spine('lady'), { y: -30, scale: 0.9, play: 'wave' });
    made.get(Skeleton).setSlot('shadow', 0); // it would fly through the air with her
    return made;
  };
  const luggage = (name: string, more: object = {}) =>
    sprite(name, part('luggage'), { x: two.x, y: two.y + 46, ...more });
  const hidden = (clip: string, tracks: Tracks) => ({
    active: false,
    use: [animation(clip, tracks)],
  });
  return node('preBg', {}, [
    view('river'),
    node('chuanAll', { x: -760 }, [
      luggage('bags'),
      canoe('boat2', two),
      node('girl', one, [lady()]),
      canoe('boat1', one),
    ]),
    luggage('shiti', hidden('ani_renFan2', overboard(two.x, two.y + 46, 120))),
    canoe('chuan2', two, hidden('ani_chuanFan2', capsize(two.x, two.y, -150))),
    node('preGirl', { ...one, ...hidden('ani_renFan', overboard(one.x, one.y, -60)) }, [lady()]),
    canoe('chuan1', one, hidden('ani_chuanFan', capsize(one.x, one.y, 150))),
  ]);
}

/** The part of the scene above the water. Its lower edge cuts off what is under water. */
function air(girl: Node): Node {
  const y = HER.y - SURFACE - 600;
  const falls = animation('ani_nvDiao', { '': { y: [0, y, 0.6, -1100], angle: [0, 0, 0.6, 20] } });
  return mask('air', { y: SURFACE + 600, w: 1100, h: 1200 }, [
    jaw('shaYuOn', 'ani_shaYuChi', -350, -350),
    node('girlSc', { x: HER.x, y, w: 100, h: 330, anchor: [0.5, 0], use: [falls] }, [girl]),
    jaw('shaYuZui', 'ani_shaYuChi2', -514, -302),
  ]);
}
/** Falling things, and the crow. */
const coming = () => [
  falling('jiaFaLuo', 'jiaFa'),
  falling('lajiLuo', 'laJi'),
  falling('siYuLuo', 'siYu'),
  falling('shiLuo', 'shiKuai'),
  sprite('wuYaFei', part('wuYa'), {
    x: HER.x,
    y: 200,
    active: false,
    use: [looping({ '': { x: [0, -60, 0.2, 40, 0.4, -60], y: [0, 200, 0.1, 150, 0.2, 210, 0.3, 150, 0.4, 200] } })],
  }),
];
/** The waterfall with the woman, and all that can be thrown into it. Returns it, and what is hidden at first. */
function ravine(level: Level, girl: Node, water: Node): [Node, Node[]] {
  const thing = (name: string, x: number, y: number, more = {}) => item(level, name, part(name), { x, y, ...more });
  const resting = (name: string, rest: string, x: number, y: number) =>
    restingItem(level, name, part(name), sprite(rest, part(name), { x, y }));

  const protein = resting('danBaiFen', 'dBaiFenOn', -285, -470);
  const hiddenTools = [
    protein[0],
    thing('siWa', -125, -580),
    thing('jiaFa', 5, -470),
    thing('laJi', 145, -580),
    thing('qiqiu', -270, -605),
  ];
  const scene = node('mainBg', { active: false }, [
    view('ravine'),
    water,
    hitArea('puBuSc', HER.x, 80, 420, 680),
    node(
      'gaps',
      { y: 408 },
      [-110, HER.x, 130].map((x) => sprite('gap', part('gap'), { x })),
    ),
    stuck('jiaFaOnPu', 'jiaFa', -110),
    stuck('lajiOnPu', 'laJi', 130),
    stuck('siYuOn', 'siYu', 10),
    thing('tengMan', 300, 130, { scale: 1.15 }),
    thing('zhiZhuWang', 305, -60),
    sprite('tree', part('branch'), { x: HER.x - 80, y: HER.y + 192, scale: SIZE, active: false }),
    node('pool', POOL, [
      sprite('yu1', part('yu'), { x: -235, y: -763 }),
      splash('xiaShui1', -235, -745),
      splash('xiaShui2', 26, -692),
    ]),
    sprite('sleeper', part('sleeper'), {
      x: -215,
      y: -352,
      use: [looping({ '': { y: [0, -352, 1.4, -346, 2.8, -352], scaleX: [0, 1, 1.4, 1.03, 2.8, 1] } })],
    }),
    thing('siYu', 235, -345, { active: false }),
    slidable(level, 'left', sprite('huaDongChuan', part('canoe'), { x: 235, y: -345 })),
    ...resting('shiKuai', 'shiKuaiOn', 290, -490),
    ...hiddenTools,
    protein[1],
    ...resting('wuYa', 'wuYaOnGirl', -150, 92),
    air(girl),
    sprite('surf', part('surf'), { x: HER.x, y: SURFACE, active: false }),
    ...coming(),
    sprite('win', part('win'), {
      x: HER.x,
      y: -30,
      active: false,
      use: [looping({ '': { y: [0, -30, 0.8, -6, 1.6, -30], angle: [0, -2, 0.8, 2, 1.6, -2] } })],
    }),
  ]);
  return [scene, hiddenTools];
}

export const levelPrefab: Prefab = () => {
  const level = new level_guhuazhaocha_kBPuBuQiuSheng2592();
  const girl = figure('spine_girl', spine('girl'), { scale: SIZE });
  const water = figure('spine_puBu', spine('puBu'), { x: HER.x, y: -262 });
  const says = {
    girl: chatBubble('qiPao0', '', { x: HER.x, y: 245, wrap: 320 }),
    rescuer: chatBubble('qipao', '', { x: HER.x + 30, y: 335, wrap: 340 }),
    ashore: chatBubble('qipaoAshore', '', { x: 110, y: 75, wrap: 340 }),
  };
  const rescuer = figure('rescuer', spine('rescuer'), { x: 110, y: -400, scale: 1.4, play: 'win' });
  level.speakers = {
    girl: speaker(says.girl, girl.get(Skeleton)),
    rescuer: speaker(says.rescuer),
    ashore: speaker(says.ashore, rescuer.get(Skeleton)),
  };
  const preBg = opening();
  const [mainBg, hiddenTools] = ravine(level, girl, water);
  const cgJieSuan = node('cgJieSuan', { active: false }, [
    view('beach'),
    figure('lady', spine('lady'), { x: -110, y: -400, scale: 1.4, play: 'win' }),
    rescuer,
  ]);
  const [bars, gaugeParts] = gauge(part('buoy'));
  const heiTu = blackOverlay();
  const [curtain, curtainParts] = failCurtain(part('face'));
  level.fillWith({
    spine_puBu: water.get(Skeleton),
    spine_girl: girl.get(Skeleton),
    preBg,
    hiddenTools,
    mainBg,
    cgJieSuan,
    ...gaugeParts,
    heiTu,
    ...curtainParts,
  });
  return levelRoot(NAME, level, [preBg, mainBg, cgJieSuan, ...bars, heiTu, ...Object.values(says), ...curtain]);
};
