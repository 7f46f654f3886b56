import {
  BlockInput,
  button,
  figure,
  fillParent,
  handler,
  type Node,
  node,
  type Prefab,
  row,
  Skeleton,
  sprite,
} from '#engine';
import { CoverScreen } from '#game/kit/CoverScreen';
import { twinkle } from '#game/kit/celebration';
import { card } from '#game/kit/panelParts';
import { bright, heading, type Tone } from '#game/kit/style';
import { hintHand } from '#game/plot/HintHand';
import { moveTitle } from '#game/plot/moveTitle';
import { shopName } from '#game/plot/shopName';
import { KEYS } from './keys.ts';
import { plotGame_chezhengNext } from './plotGame_chezhengNext.ts';

const art = (name: string) => `p_plotGame_chezhengNext/texture/${name}`;
/** Backdrop, car and people come from the scene before this one. */
const scene = (name: string) => `p_plotGame_chezheng/${name}`;

const PAD: Record<(typeof KEYS)[number], [x: number, y: number]> = {
  up: [-190, 94],
  down: [-190, -86],
  left: [-282, 4],
  right: [-98, 4],
  a: [132, -42],
  b: [256, 42],
};
const GROUND = -262;
const SIZE = 1.3;

function car() {
  const goose = figure('goose', scene('spine/goose'), { x: 40, y: -10, scale: 0.9 });
  const place = { x: -6, y: -96, scale: 1.1 };
  const girlHead = figure('girlHead', scene('spine/girlHand'), { ...place, play: 'bye', active: false });
  const cheNi = sprite('cheNi', scene('texture/car/mud'));
  const shine = twinkle('shine', { y: 20, w: 600, h: 240, rate: 16, active: false });
  const carNode = node('carNode', { y: -96 }, [
    node('facing', { scale: [-1.12, 1.12] }, [
      sprite('seats', scene('texture/car/seats')),
      goose,
      girlHead,
      sprite('body', scene('texture/car/body')),
      cheNi,
    ]),
    shine,
  ]);
  return { carNode, girlHead, cheNi, shine, goose: goose.get(Skeleton) };
}

function choice(view: plotGame_chezhengNext): Node {
  const move = (name: 'nomal' | 'good', title: string, keys: number, tone: Tone, x: number) =>
    button(name, { x, y: -40, w: 316, h: 240, click: handler(view, 'click', name) }, [
      card('card', { w: 316, h: 240 }),
      sprite('icon', art(`move/${name}`), { y: 52, scale: 0.76 }),
      heading('title', title, { y: -36, size: 36 }),
      sprite('plate', `communal2/texture/buttonS/${tone}`, { y: -84, w: 236, h: 60 }, [
        tone === 'purple' && sprite('video', 'communal2/texture/video', { x: -80, y: 3, h: 36 }),
        bright('keys', `按对 ${keys} 个键`, tone, { x: tone === 'purple' ? 20 : 0, y: 3, size: 28 }),
      ]),
    ]);
  return node('uiNode', { y: -480, w: 710, h: 356 }, [
    sprite('panel', 'communal2/texture/panel', { w: 710, h: 356 }),
    heading('question', '用哪一招洗？', { y: 124, size: 40 }),
    move('nomal', '双龙取水', 4, 'green', -168),
    move('good', '神水天征', 6, 'purple', 168),
  ]);
}

function pad(view: plotGame_chezhengNext) {
  const selectList = KEYS.map((key) =>
    sprite(`icon_${key}`, art(`order/${key}`), { active: false }, [
      sprite('light', art(`lit/${key}`), { active: false }),
    ]),
  );
  const keys = KEYS.map((key) => {
    const [x, y] = PAD[key];
    const size = key.length === 1 ? 128 : 104;
    return button(key, { x, y, w: size, h: size, click: handler(view, 'click', key) }, [
      sprite('face', art(`key/${key}`)),
    ]);
  });
  const layout = row('layout', { y: 208, gap: 12, fit: true });
  const joyStickNode = node('joyStickNode', { y: -490, active: false }, [
    sprite('strip', 'communal2/texture/pill', { y: 208, w: 620, h: 104 }),
    layout,
    node('spare', {}, selectList),
    sprite('console', art('console')),
    ...keys,
  ]);
  return { joyStickNode, layout, selectList, keys };
}

export const plotGame_chezhengNextPrefab: Prefab = () => {
  const view = new plotGame_chezhengNext();
  const moves = { y: GROUND - 12, scale: SIZE, active: false };
  const girl = figure('girlSp', scene('spine/gir'), { x: 187, y: -62 });
  const boy = figure('boySp', scene('spine/boy'), { x: -116, y: -49 });
  const [dragons, lake] = [1, 2].map((n) => figure(`bg${n}Sp`, `p_plotGame_chezhengNext/spine/bg${n}Sp`, moves));
  const titles = ['双龙取水', '神水天征'].map((name) => moveTitle(name, 84));
  const banner = figure('effectSp', 'p_plotGame_chezhengNext/spine/effectSp', { y: 60, active: false }, titles);
  const dusk = sprite('dusk', 'communal2/texture/white', { w: 1500, h: 2100, color: 0x140c48, active: false });
  const hand = hintHand([]);
  const { carNode, ...onCar } = car();
  const uiNode = choice(view);
  const { joyStickNode, ...keyPad } = pad(view);
  view.fillWith({
    carNode,
    ...onCar,
    uiNode,
    joyStickNode,
    ...keyPad,
    titles,
    dusk,
    hand,
    girlSp: girl.get(Skeleton),
    boySp: boy.get(Skeleton),
    bg1Sp: dragons.get(Skeleton),
    bg2Sp: lake.get(Skeleton),
    effectSp: banner.get(Skeleton),
  });
  return node('plotGame_chezhengNext', { w: 750, h: 1334, use: [view, fillParent(), new BlockInput()] }, [
    sprite('forecourt', scene('texture/forecourt'), { use: [new CoverScreen()] }, [shopName()]),
    dusk,
    carNode,
    node('roles', { y: GROUND, scale: SIZE }, [girl, boy]),
    dragons,
    lake,
    uiNode,
    joyStickNode,
    banner,
    hand,
  ]);
};
