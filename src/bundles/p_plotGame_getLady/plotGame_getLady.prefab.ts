import {
  BlockInput,
  button,
  figure,
  fillParent,
  handler,
  Label,
  type Node,
  node,
  Particles,
  type Prefab,
  ProgressBar,
  particles,
  Skeleton,
  sprite,
} from '#engine';
import { textButton } from '#game/kit/ButtonFace';
import { CoverScreen } from '#game/kit/CoverScreen';
import { card, pill, progressBar } from '#game/kit/panelParts';
import { bright, heading } from '#game/kit/style';
import { hintHand } from '#game/plot/HintHand';
import { chatBubble } from '#game/plot/PrologueChatAdapt';
import { ConfigMgr } from '#game/tables/ConfigMgr';
import { Hose, WATER_SPEED } from './Hose.ts';
import { HELP, THANKS } from './lines.ts';
import { GIRL, HOSE, MUZZLE } from './places.ts';
import { plotGame_getLady } from './plotGame_getLady.ts';

const art = (name: string) => `p_plotGame_getLady/texture/${name}`;
const SCREEN = { w: 1450, h: 2100 };
const OVER_HER = { x: 10, y: 286 };
const inTwoLines = (text: string) => text.replace('！', '！<br/>');

export const plotGame_getLadyPrefab: Prefab = () => {
  const view = new plotGame_getLady();
  const girl = figure('girl', 'p_plotGame_getLady/spine/girl', { ...GIRL, play: 'idle1' });
  const rainbow = sprite('rainbow', art('rainbow'), { y: -40, scale: 0.4, opacity: 0, active: false }, [
    sprite('left', art('cloud'), { x: -286, y: 6 }),
    sprite('right', art('cloud'), { x: 286, y: 6, scale: [-1, 1] }),
  ]);
  const puddle = sprite('puddle', art('puddle'), { y: -380 });
  const girlDown = node('girlDown', {}, [
    chatBubble('say', inTwoLines(HELP), { ...OVER_HER, active: true, wrap: 440 }),
    namePlate(),
  ]);
  const selectPanel = choice(view);
  const qipaoNode = node('qipaoNode', { active: false }, [
    chatBubble('say', inTwoLines(THANKS), { ...OVER_HER, active: true, wrap: 440 }),
    textButton('overTalk', '欢迎入伙！', {
      y: -540,
      size: 'L',
      tone: 'green',
      click: handler(view, 'click', 'overTalk'),
    }),
  ]);
  const hand = hintHand([]);
  const { doPanel, ...tools } = playArea();
  view.fillWith({
    girl: girl.get(Skeleton),
    rainbow,
    puddle,
    girlDown,
    doPanel,
    ...tools,
    selectPanel,
    qipaoNode,
    hand,
  });
  return node('plotGame_getLady', { w: 750, h: 1334, use: [view, fillParent(), new BlockInput()] }, [
    sprite('gate', art('gate'), { use: [new CoverScreen()] }),
    rainbow,
    sprite('clearPuddle', art('clearPuddle'), { y: -380, opacity: 210 }),
    puddle,
    girl,
    girlDown,
    doPanel,
    selectPanel,
    qipaoNode,
    hand,
  ]);
};

const namePlate = () =>
  pill('plate', { x: -130, y: 452, w: 140, h: 52 }, [
    bright('name', ConfigMgr.Instance.getLadyInfoById(1)?.name ?? '', 0x3a2213, { size: 34 }),
  ]);

const hint = (text: string) => pill('hint', { y: 372, w: 420, h: 52 }, [bright('text', text, 0x3a2213, { size: 30 })]);

/** Hose and balloons, of which she gets one, and how clean she is. */
function playArea() {
  const bar = progressBar('progressBar', { z: 5, y: 434, w: 430, h: 46, tone: 'blue' });
  const hoseHint = hint('长按人物冲水');
  const waterBall = node(
    'waterBall',
    { active: false },
    [1, 2, 3].map((i) => sprite(`balloon${i}`, art(`balloon${i}`), { scale: 1.2 })),
  );
  const waterBoom = figure('waterBoom', 'p_plotGame_getLady/spine/boom', { active: false });
  const aixin = sprite('aixin', 'communal2/texture/heart', { z: 6, x: 222, y: 436 });
  const shootNode = node('shootNode', { ...SCREEN, z: 5 }, [hoseHint]);
  const paopaoNode = node('paopaoNode', { ...SCREEN, z: 5 }, [hint('点击人物发射水球')]);
  const hose = hoseAndWater();
  const doPanel = node('doPanel', { active: false }, [bar, aixin, shootNode, paopaoNode, hose, waterBall, waterBoom]);
  return {
    doPanel,
    progressBar: bar.get(ProgressBar),
    aixin,
    shootNode,
    hoseHint: hoseHint.child('text').get(Label),
    paopaoNode,
    hose: hose.get(Hose),
    waterParticle: hose.child('nozzle/waterParticle'),
    waterBall,
    waterBoom,
  };
}

function hoseAndWater(): Node {
  const hose = new Hose();
  const stream = sprite('stream', art('stream'));
  const flow = particles('flow', { rate: 60, speed: WATER_SPEED, direction: 90, spread: 3, size: [8, 18] });
  const water = node('waterParticle', { y: MUZZLE - 8, scale: 0 }, [stream, flow]);
  const nozzle = node('nozzle', HOSE, [water, sprite('brass', art('nozzle'))]);
  const hit = sprite('hit', art('splash'), { active: false });
  const drops = particles('drops', {
    pictures: [art('drop'), art('drop'), art('bubble')],
    rate: 46,
    life: [0.4, 0.8],
    speed: [200, 520],
    direction: 90,
    spread: 220,
    gravity: -1100,
    size: [16, 40],
    spin: [-200, 200],
    trail: true,
    emitting: false,
  });
  hose.fillWith({ nozzle, water, stream, flow: flow.get(Particles), hit, drops: drops.get(Particles) });
  return node('hose', { use: [hose] }, [nozzle, hit, drops]);
}

function choice(view: plotGame_getLady): Node {
  const tool = (name: 'left' | 'right', caption: string, picture: string, x: number) =>
    button(name, { x, y: -40, w: 300, h: 210, click: handler(view, 'click', name) }, [
      card('card', { w: 300, h: 210 }),
      sprite('icon', art(`tool/${picture}`), { y: 26 }),
      heading('caption', caption, { y: -72, size: 36 }),
    ]);
  return node('selectPanel', { y: -480, w: 690, h: 340, active: false }, [
    sprite('panel', 'communal2/texture/panel', { w: 690, h: 340 }),
    heading('question', '你打算给她什么物品？', { y: 112, size: 38 }),
    tool('left', '水球', 'balloons', -160),
    tool('right', '消防水管', 'hose', 160),
  ]);
}
