import { figure, label, type Node, type NodeOptions, node, type Prefab, sprite } from '#engine';
import { CoverScreen } from '#game/kit/CoverScreen';
import { bright } from '#game/kit/style';
import { levelRoot } from '../common/level.prefab.ts';
import { level_pingtu_jia } from './level.ts';

const NAME = 'pingtu_jia';
const part = (name: string) => `${NAME}/texture/${name}`;
const spine = (name: string) => `${NAME}/spine/${name}`;

const TILE = 96;
const PIECES = {
  xi: '喜',
  huo: '火',
  ding: '丁',
  hua: '花',
  zao: '枣',
  sheng: '生',
  mu: '木',
  tu: '土',
  nv: '女',
  hong: '红',
};
type Piece = keyof typeof PIECES;

const EVENTS: Record<number, string> = {
  1: 'r1_to_r2',
  2: 'deng1_to_deng2',
  3: 'kuang1_to_kuang2|h|zhuwang_to_',
  4: 'x1_to_x2',
  5: '1',
  6: '2',
  7: '3',
  8: '4',
  10: 'neh|zhuo1_to_zhuo2|spine_to_',
  11: 'ww|bg1_to_bg2',
};
/** Two characters beside each other, or a wide one with two small ones on its right. */
const pair = (step: number, x: number, y: number, left: Piece, right: Piece, size = 0.7): Slot[] => [
  [step, left, x - 50 * size, y, size],
  [step, right, x + 50 * size, y, size],
];
const stack = (step: number, x: number, y: number, left: Piece, right: Piece, size = 0.8): Slot[] => [
  [step, left, x - 38 * size, y, size],
  [step, right, x + 43 * size, y + 30 * size, 0.6 * size],
  [step, right, x + 43 * size, y - 30 * size, 0.6 * size],
];
/** Plates on the table, from left to right. */
const PLATES = [5, 106, 220, 322];
type Slot = [step: number, piece: Piece, x: number, y: number, scale: number];
const SLOTS: Slot[] = [
  [1, 'xi', -230, -150, 0.7],
  ...pair(2, 0, 262, 'huo', 'ding'),
  ...pair(3, 190, 160, 'xi', 'hua'),
  [4, 'hong', -215, 105, 0.6],
  [5, 'zao', PLATES[0] - 4, -76, 0.6],
  ...pair(6, PLATES[1] - 4, -76, 'hua', 'sheng', 0.6),
  ...stack(7, PLATES[2] + 5, -76, 'mu', 'tu', 0.67),
  [8, 'ding', PLATES[3] + 6, -76, 0.6],
  ...pair(10, -30, -330, 'nv', 'hong'),
  ...stack(11, 250, -330, 'nv', 'tu'),
];
/** Nothing tells which plate is whose: what belongs on the table finds its own. */
const PLATED = [5, 6, 7, 8];
const TABLE = { left: PLATES[0] - 55, w: PLATES[3] - PLATES[0] + 110 };
const onTable = (x: number): NodeOptions => ({ w: TABLE.w, h: 150, anchor: [(x - TABLE.left) / TABLE.w, 0.76] });
/**
 * By step: characters can also be dropped on what they are for, such as the couple, the lantern or the window, and on the
 * outline beside their own, since nothing tells which is whose.
 */
const WIDER: Record<number, NodeOptions> = {
  1: { w: 250, h: 320 },
  2: { w: 200, h: 210, anchor: [0.5, 0.2] },
  3: { w: 220, h: 150 },
  4: { w: 180, h: 270, anchor: [0.5, 0.14] },
  10: { w: 200, h: 100 },
  11: { w: 200, h: 110 },
};
const slot = ([step, piece, x, y, scale]: Slot): Node =>
  node(piece, { x, y, ...(PLATED.includes(step) ? onTable(x) : WIDER[step]) }, [
    node(`${step},${EVENTS[step]}`, { w: TILE, h: TILE, scale }, [sprite('empty', part('empty'))]),
  ]);
const tile = (piece: Piece, i: number): Node =>
  node(piece, { x: ((i % 5) - 2) * 122, y: i < 5 ? -478 : -590, w: TILE, h: TILE }, [
    sprite('tile', part('tile')),
    label('word', PIECES[piece], { font: 'title', size: 62, color: 0xd8283c }),
  ]);

const shown = (name: string, x: number, y: number, more: NodeOptions = {}) =>
  sprite(name, part(name), { x, y, ...more });
const hidden = (name: string, x: number, y: number) => shown(name, x, y, { opacity: 0 });
const couple = (name: string, clothes: string, opacity: number, scale = 1.05): Node =>
  node(name, { x: -232, y: -300, opacity }, [
    figure('groom', spine(`groom${clothes}`), { x: -58, scale, play: 'idle' }),
    figure('bride', spine(`bride${clothes}`), { x: 62, scale, play: 'idle' }),
  ]);
const room = (name: string, picture: string, opacity = 255) =>
  sprite(name, part(picture), { opacity, use: [new CoverScreen()] });

export const levelPrefab: Prefab = () => {
  const level = new level_pingtu_jia();
  const happy = couple('couple', '2', 255, 1.25);
  happy.setPosition(0, -196);
  const closing = node('picture', {}, [
    sprite('card', part('closing')),
    happy,
    bright('wish', '百年好合', 'yellow', { size: 64, y: -258 }),
  ]);
  const flynode = sprite('fly', null, { opacity: 0 });
  const dropRoot = node('dropRoot', {}, [
    room('plain', 'bg1'),
    room('bg1', 'bg1'),
    room('bg2', 'bg2', 0),
    shown('x1', -215, 240),
    hidden('x2', -215, 240),
    shown('kuang1', 190, 160),
    hidden('kuang2', 190, 160),
    hidden('h', 190, 76),
    shown('zhuwang', 262, 222),
    shown('deng1', 0, 372),
    hidden('deng2', 0, 372),
    shown('deng2_2', 0, 372, { active: false }),
    couple('r1', '1', 255),
    couple('r2', '2', 0),
    node('spine', { x: 163, y: -158, opacity: 0 }, [figure('child', spine('wish'), {})]),
    shown('zhuo1', 168, -290),
    hidden('zhuo2', 168, -290),
    ...PLATES.map((x) => shown('plate', x, -150)),
    ...PLATES.map((x, i) => hidden(`${i + 1}`, x, -150)),
    hidden('neh', -30, -385),
    hidden('ww', 250, -392),
    flynode,
  ]);
  const emptyctrl = node('emptyctrl', {}, SLOTS.map(slot));
  const dragRoot = node('dragRoot', {}, (Object.keys(PIECES) as Piece[]).map(tile));
  const tray = sprite('tray', part('tray'), { y: -534 });
  dropRoot.addChild(node('end', { z: 50, active: false }, [room('veil', 'veil'), closing]));
  level.fillWith({ flynode, dropRoot, emptyctrl, dragRoot, tray });
  return levelRoot(NAME, level, [dropRoot, emptyctrl, tray, dragRoot]);
};
