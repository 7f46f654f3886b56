import { beforeEach, expect, test } from 'vitest';
import { app, node } from '#engine';
import { input } from '#engine/input/Input';
import { down, frames, move, openGame, up } from '#engine/input/testTouches';
import { BallHeap } from './BallHeap.ts';
import { GemBlock } from './GemBlock.ts';
import { GemBoard } from './GemBoard.ts';
import { COLUMNS, GemGrid, type Place, ROWS } from './GemGrid.ts';
import { gemBall, gemBlock } from './prefabs.ts';

beforeEach(async () => {
  await openGame();
});

/** Colours of the upper left corner, row by row; no two neighbours of the rest can make a run. */
function colors(...rows: string[]): number[] {
  return Array.from({ length: ROWS * COLUMNS }, (_, id) => {
    const [row, column] = [Math.floor(id / COLUMNS), id % COLUMNS];
    return Number(rows[row]?.[column] ?? (column + 2 * row) % 4);
  });
}

test('a new grid has no three of a colour in a line', () => {
  const grid = new GemGrid();
  for (let i = 0; i < 20; i++) {
    grid.fill();
    const rows = grid.geziszs.map((slots) => slots.map(([color]) => color).join(''));
    const columns = [...rows[0]].map((_, column) => rows.map((row) => row[column]).join(''));
    expect([...rows, ...columns].filter((line) => /(\d)\1\1/.test(line))).toEqual([]);
    expect(new Set(rows.join(''))).toEqual(new Set('0123'));
  }
});

test.each<[string, string[], Place, Place, number]>([
  ['a row', ['0012', '2203'], [0, 2], [1, 2], 3],
  ['both arms of an L', ['1011', '3132', '2123'], [0, 0], [0, 1], 5],
  ['runs through both gems', ['0012', '1103'], [0, 2], [1, 2], 6],
  ['nothing without a run', ['0012', '2203'], [0, 1], [0, 2], 0],
  ['nothing of one colour', ['1122'], [0, 0], [0, 1], 0],
])('a swap removes %s', (_, rows, one, other, gone) => {
  const grid = new GemGrid();
  grid.fill(colors(...rows));
  const before = structuredClone(grid.geziszs);
  expect(grid.swap(one, other)).toHaveLength(gone);
  if (!gone) expect(grid.geziszs).toEqual(before);
  else expect(grid.geziszs.flat().filter(([color]) => color < 0)).toHaveLength(gone);
});

test('holes do not count as a run', () => {
  const grid = new GemGrid();
  grid.fill(colors('0012', '2203'));
  grid.swap([0, 2], [1, 2]);
  expect(grid.swap([0, 3], [1, 3])).toEqual([]);
  expect(grid.getPosById(0)).toBeNull();
});

test('four suggested swaps open a new board', () => {
  const made = new GemBoard().set({ gezi: () => gemBlock(new GemBlock(), 'test') });
  app.scene.addChild(node('childs', { use: [made] }));
  for (let game = 0; game < 12; game++) {
    made.deal();
    const { grid } = made;
    for (let swaps = 0; swaps < 4 && grid.thickness; swaps++) grid.swap(...grid.bestSwap()!);
    expect(grid.thickness).toBe(0);
  }
});

// ------------------------------------------------------------ under the finger

function board(...rows: string[]): GemBoard {
  const made = new GemBoard();
  made.gezi = () => gemBlock(new GemBlock(), 'test');
  // the first gem at (100, 700)
  app.scene.addChild(node('childs', { x: 395, y: 870, use: [made] }));
  made.deal(colors(...rows));
  return made;
}
const place = ([row, column]: Place) => [100 + 65 * column, 700 - 65 * row] as const;
/** From a gem, by so much. */
function drag(from: Place, dx: number, dy: number, hold = false): void {
  const [x, y] = place(from);
  down(x, y);
  for (const part of [0.5, 0.75, 1]) move(x + dx * part, y + dy * part);
  if (!hold) up(x + dx, y + dy);
}
const gems = (one: GemBoard) => one.CanMoveNodeArrs.filter((gem) => gem).length;
const spot = (one: GemBoard, id: number) => {
  const { x, y } = one.CanMoveNodeArrs[id]!.toWorld();
  return [Math.round(x), Math.round(y)];
};
const SWAP = ['0012', '2203'];

test.each([
  ['far enough removes a run', -31, 107],
  ['a little too short changes nothing', -30, 110],
  ['that makes no run changes nothing', 0, 110],
])('a drag %s', (_, dy, left) => {
  const one = board(...SWAP);
  drag([0, 2], dy ? 0 : 50, dy);
  frames(60);
  expect(gems(one)).toBe(left);
  if (left === 110) expect(spot(one, 2)).toEqual([...place([0, 2])]);
  expect(one.isCanMove).toBe(true);
});

test('a phone call in the middle of a swap puts both gems back', () => {
  const one = board(...SWAP);
  drag([0, 2], 0, -60, true);
  input.cancelAll();
  frames(60);
  expect(gems(one)).toBe(110);
  expect(spot(one, 2)).toEqual([...place([0, 2])]);
  expect(spot(one, 13)).toEqual([...place([1, 2])]);
});

test('both gems follow the finger by up to 60 units, and the neighbour returns when the finger does', () => {
  const one = board(...SWAP);
  const [x, y] = place([0, 2]);
  drag([0, 2], 0, -90, true);
  expect([spot(one, 2), spot(one, 13)]).toEqual([
    [x, y - 60],
    [x, y - 5],
  ]);
  move(x, y + 5);
  expect(spot(one, 13)).toEqual([x, y - 65]);
  expect(one.isgb).toBe(false);
  up(x, y + 5);
  frames(30);
  expect(spot(one, 2)).toEqual([x, y]);
  expect(gems(one)).toBe(110);
});

test('gems cannot be dragged beyond the edge, into holes, by a second finger, or while others vanish', () => {
  const one = board(...SWAP);
  drag([0, 0], -50, 0);
  expect(spot(one, 0)).toEqual([...place([0, 0])]);
  frames(12);
  drag([0, 2], 0, -50);
  expect(one.isCanMove).toBe(false);
  drag([5, 5], 50, 0, true);
  expect(spot(one, 60)).toEqual([...place([5, 5])]);
  up(...place([5, 5]));
  frames(36);
  drag([0, 3], -50, 0); // towards a hole
  frames(12);
  expect(spot(one, 3)).toEqual([...place([0, 3])]);
  drag([4, 4], 50, 0, true);
  down(...place([8, 8]), 1);
  move(place([8, 8])[0] + 50, place([8, 8])[1], 1);
  expect(spot(one, 96)).toEqual([...place([8, 8])]);
  expect(one.movend?.id).toBe(48);
});

test.each([
  ['is still held', true],
  ['is over', false],
])('a swipe that begins while other gems vanish counts once they are gone, also if it %s by then', (_, held) => {
  const one = board(...SWAP, '', '', '', ...SWAP);
  drag([0, 2], 0, -50);
  frames(20);
  drag([5, 2], 0, -50, held);
  expect(gems(one)).toBe(107);
  frames(15);
  const [x, y] = place([5, 2]);
  if (held) up(x, y - 50);
  expect(gems(one)).toBe(104);
});

test('the tool removes one gem, which supports the balls but cannot be dragged until it has vanished', () => {
  const one = board(...SWAP);
  let used = 0;
  one.toolUsed = () => used++;
  drag([4, 4], 50, 0, true);
  one.onChoose();
  expect(spot(one, 48)).toEqual([...place([4, 4])]);
  up(...place([4, 4]));
  const gem = one.CanMoveNodeArrs[60]!;
  down(...place([5, 5]));
  up(...place([5, 5]));
  expect(gems(one)).toBe(109);
  expect(used).toBe(1);
  expect(one.isOnchoose).toBe(false);
  expect(gem.isValid).toBe(true);
  down(...place([5, 5]));
  frames(36);
  up(...place([5, 5]));
  expect(gem.isValid).toBe(false);
  expect(one.grid.color(5, 5)).toBe(-1);
  expect(one.IsStartClick).toBe(false);
});

test('half of the balls come at once, the others one by one; fallen balls are removed', () => {
  const heap = new BallHeap().set({ yuan: () => gemBall('test'), max_qiu: 120 });
  app.scene.addChild(node('qius', { x: 375, y: 667, use: [heap] }));
  let done = 0;
  heap.pour(() => done++);
  expect(heap.qius).toHaveLength(60);
  expect(heap.threshold).toBe(39);
  expect(heap.qius.every(({ scale }) => scale >= 0.8 && scale <= 1.5)).toBe(true);
  frames(74); // one every 0.02 s
  expect(heap.qius).toHaveLength(120);
  expect(done).toBe(1);
  for (const ball of heap.qius) ball.y = -700;
  const left = heap.sweep();
  heap.qius[0].y = -701;
  expect(left).toBe(81);
  expect(heap.sweep()).toBe(80);
  expect(heap.progress(81)).toBe(0);
  expect(heap.progress(0)).toBe(1);
});
