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
  view.girl = girl.get(Skeleton);
  return node('plotGame_getLady', { w: 750, h: 1334, use: [view, fillParent(), new BlockInput()] }, [
    sprite('gate', art('gate'), { use: [new CoverScreen()] }),
    (view.rainbow = sprite('rainbow', art('rainbow'), { y: -40, scale: 0.4, opacity: 0, active: false }, [
      sprite('left', art('cloud'), { x: -286, y: 6 }),
      sprite('right', art('cloud'), { x: 286, y: 6, scale: [-1, 1] }),
    ])),
    sprite('clearPuddle', art('clearPuddle'), { y: -380, opacity: 210 }),
    (view.puddle = sprite('puddle', art('puddle'), { y: -380 })),
    girl,
    (view.girlDown = node('girlDown', {}, [
      chatBubble('say', inTwoLines(HELP), { ...OVER_HER, active: true, wrap: 440 }),
      namePlate(),
    ])),
    playArea(view),
    (view.selectPanel = choice(view)),
    (view.qipaoNode = node('qipaoNode', { active: false }, [
      chatBubble('say', inTwoLines(THANKS), { ...OVER_HER, active: true, wrap: 440 }),
      textButton('overTalk', '欢迎入伙！', {
        y: -540,
        size: 'L',
        tone: 'green',
        click: handler(view, 'click', 'overTalk'),
      }),
    ])),
    (view.hand = hintHand([])),
  ]);
};

const namePlate = () =>
  pill('plate', { x: -130, y: 452, w: 140, h: 52 }, [
    bright('name', ConfigMgr.Instance.getLadyInfoById(1)?.name ?? '', 0x3a2213, { size: 34 }),
  ]);

const hint = (text: string) => pill('hint', { y: 372, w: 420, h: 52 }, [bright('text', text, 0x3a2213, { size: 30 })]);

function playArea(view: plotGame_getLady): Node {
  const bar = progressBar('progressBar', { z: 5, y: 434, w: 430, h: 46, tone: 'blue' });
  view.progressBar = bar.get(ProgressBar);
  const hoseHint = hint('长按人物冲水');
  view.hoseHint = hoseHint.child('text').get(Label);
  view.waterBall = node(
    'waterBall',
    { active: false },
    [1, 2, 3].map((i) => sprite(`balloon${i}`, art(`balloon${i}`), { scale: 1.2 })),
  );
  view.waterBoom = figure('waterBoom', 'p_plotGame_getLady/spine/boom', { active: false });
  return (view.doPanel = node('doPanel', { active: false }, [
    bar,
    (view.aixin = sprite('aixin', 'communal2/texture/heart', { z: 6, x: 222, y: 436 })),
    (view.shootNode = node('shootNode', { ...SCREEN, z: 5 }, [hoseHint])),
    (view.paopaoNode = node('paopaoNode', { ...SCREEN, z: 5 }, [hint('点击人物发射水球')])),
    hoseAndWater(view),
    view.waterBall,
    view.waterBoom,
  ]));
}

function hoseAndWater(view: plotGame_getLady): Node {
  const hose = new Hose();
  hose.stream = sprite('stream', art('stream'));
  const flow = particles('flow', { rate: 60, speed: WATER_SPEED, direction: 90, spread: 3, size: [8, 18] });
  view.waterParticle = hose.water = node('waterParticle', { y: MUZZLE - 8, scale: 0 }, [hose.stream, flow]);
  hose.flow = flow.get(Particles);
  hose.nozzle = node('nozzle', HOSE, [hose.water, sprite('brass', art('nozzle'))]);
  hose.hit = sprite('hit', art('splash'), { active: false });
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
  });
  hose.drops = drops.get(Particles);
  hose.drops.emitting = false;
  view.hose = hose;
  return node('hose', { use: [hose] }, [hose.nozzle, hose.hit, drops]);
}

function choice(view: plotGame_getLady): Node {
  const tool = (name: string, caption: string, picture: string, x: number) =>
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
