import { figure, fillParent, handlers, node, type Prefab, particles, Skeleton, sprite } from '#engine';
import { cover } from '#game/kit/cover';
import { bright } from '#game/kit/style';
import { Camera } from '#game/plot/Camera';
import { hintHand } from '#game/plot/HintHand';
import { moveTitle } from '#game/plot/moveTitle';
import { chatBubble, PrologueChatAdapt } from '#game/plot/PrologueChatAdapt';
import { tapTarget } from '#game/plot/tapTarget';
import { GamePrologueNext } from './GamePrologueNext.ts';
import { LINES } from './lines.ts';

const SIZE = 1.3;
const art = (name: string) => `v_gamePrologueNext/texture/${name}`;
const spine = (name: string) => `v_gamePrologueNext/spine/${name}`;
const SPLATS = [
  [-340, 560, 0.95, 20],
  [330, 520, 0.8, -30],
  [-330, -560, 0.9, 70],
  [340, -560, 1, 140],
  [30, -640, 0.7, 10],
  [-366, 130, 0.5, -80],
  [366, 200, 0.55, 60],
  [-216, -215, 0.42, 0],
  [-168, -290, 0.3, 120],
];

export const GamePrologueNextPrefab: Prefab = () => {
  const view = new GamePrologueNext();
  const press = handlers(view, 'click');
  const roles = [
    figure('boy', spine('boy'), { x: -200, y: -412, scale: SIZE, z: 3 }),
    figure('girl', spine('girl'), { x: -10, y: -372, scale: SIZE * 0.94, z: 1 }),
    figure('man', spine('man'), { x: 212, y: -412, scale: SIZE, z: 2 }),
  ];
  const bubbles = [
    chatBubble('boySay', LINES[7][1], { x: -180, y: -16, z: 20, lean: 70, wrap: 350 }),
    chatBubble('girlSay', LINES[8][1], { x: -10, y: 10, z: 20, wrap: 350 }),
    chatBubble('manSay', LINES[9][1], { x: 190, y: 6, z: 20, lean: -80, wrap: 350 }),
  ];
  const roleClick = [
    tapTarget(press('boyClick'), { x: -200, y: -240, z: 25 }),
    tapTarget(press('girl'), { x: -10, y: -200, z: 25 }),
    tapTarget(press('man'), { x: 212, y: -240, z: 25 }),
  ];
  const banner = figure('dazhao', spine('dazhao'), { z: 40, active: false }, [moveTitle('高压水枪 · 洗心革面')]);
  const wave = figure('efx', spine('efx'), { z: 45, active: false });
  const camera = new Camera();
  const ni = node(
    'ni',
    { z: 15 },
    SPLATS.map(([x, y, scale, angle], i) => sprite(`ni${i + 1}`, art(`mud${1 + (i % 2)}`), { x, y, scale, angle })),
  );
  const hand = hintHand(['点他，去应聘', '点老板，听他怎么说']);
  const black = cover('black', { color: 0x0d0a20, z: 55, active: false }, [
    particles('snow', {
      y: 700,
      w: 900,
      h: 40,
      everywhere: true,
      rate: 26,
      life: [5, 8],
      speed: [160, 280],
      direction: -95,
      spread: 24,
      size: [8, 20],
    }),
    sprite('moon', art('moon'), { x: 0, y: 150 }),
    bright('evening', '当天晚上……', 0x0d0a20, { size: 52 }),
  ]);
  const skips = GamePrologueNext.skips(view);
  view.fillWith({
    roleList: roles.map((role) => role.get(Skeleton)),
    roleClick,
    sayNodeList: bubbles.map((bubble) => bubble.get(PrologueChatAdapt)),
    lastWords: LINES[10][1],
    dazhao: banner.get(Skeleton),
    efx: wave.get(Skeleton),
    camera,
    ni,
    hand,
    black,
    ...skips,
  });
  return node('GamePrologueNext', { w: 750, h: 1334, use: [view, fillParent()] }, [
    node('set', { use: [camera] }, [
      sprite('yard', art('yard'), { z: -5 }),
      ...roles,
      ni,
      ...roleClick,
      ...bubbles,
      hand,
    ]),
    banner,
    wave,
    black,
    skips.jumpBtn,
    skips.jumpPrologueBtn,
  ]);
};
