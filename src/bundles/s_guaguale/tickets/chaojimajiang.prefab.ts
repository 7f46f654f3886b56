import { type Node, node, type Prefab, sprite } from '#engine';
import { bright, COLOR, small } from '#game/kit/style';
import { art } from '../artPath.ts';
import { HAND, LINES } from '../chance/mahjong.ts';
import { HEAD, PAPERS, paperHeight } from '../papers.ts';
import { ScratchMajing } from '../ScratchMajing.ts';
import { line, mark, plate, type Rect, ticket } from './ticket.ts';

const { w: WIDE } = PAPERS.chaojimajiang.area;
const TILE = { w: 55, h: 73, gap: 2 };
const OWN_TILE = { w: 74, h: 98, gap: 3 };
/** The lines, row by row. */
const ROWS = [[1, 2, 3, 4], [5, 6, 7], [8, 9, 10], [11]];
const TOP = 320;
const STEP = 110;

const width = (tiles: number) => tiles * (TILE.w + TILE.gap);
/** Lines of a row with even gaps between them. */
function rowOf(numbers: number[], row: number): Rect[] {
  const tiles = numbers.map((number) => LINES[number - 1][0]);
  const gap = (WIDE - tiles.reduce((sum, count) => sum + width(count), 0)) / (tiles.length + 1);
  let x = -WIDE / 2;
  return tiles.map((count) => {
    x += gap + width(count);
    return { x: x - width(count) / 2, y: TOP - row * STEP, w: width(count), h: TILE.h };
  });
}
const PLACES = ROWS.flatMap(rowOf);
const HAND_PLACE: Rect = { x: 0, y: -244, w: 7 * (OWN_TILE.w + OWN_TILE.gap), h: 2 * OWN_TILE.h + 6 };

const tile = ({ x, y, w, h }: Rect) => sprite('tile', art('tile/bai'), { x, y, w, h, keepSize: true });
const lineCell = (place: Rect, i: number): Node => node(`zjhm${i + 1}`, place, line(LINES[i][0], 0, TILE).map(tile));
const prize = ({ x, y }: Rect, i: number): Node =>
  small(`reward${i + 1}`, '', { x, y: y - 53, size: 25, color: COLOR.red });
const sign = (name: string, text: string, x: number): Node => {
  const y = paperHeight(PAPERS.chaojimajiang) / 2 - HEAD / 2 + 14;
  return sprite(name, art('seal'), { x, y }, [bright('text', text, 0x8e1b20, { size: 46, y: 2 })]);
};

export const chaojimajiang: Prefab = () => {
  const half = OWN_TILE.h / 2 + 1;
  return ticket('chaojimajiang', new ScratchMajing().set({ iconSpriteAtlas: art('tile') }), {
    title: '超级麻将',
    rule: '手牌里凑齐一组牌，那组下面的奖金归你！',
    ink: 0x17632a,
    video: true,
    surface: { needCheckChild: true, checkRatio: 0.8 },
    plates: [...PLACES.map((place) => plate(place)), plate(HAND_PLACE, 'cardChosen')],
    winning: PLACES.map(lineCell),
    amounts: PLACES.map(prize),
    own: [node('myhm1', HAND_PLACE, [...line(HAND / 2, half, OWN_TILE), ...line(HAND / 2, -half, OWN_TILE)].map(tile))],
    marks: [...PLACES.map((place) => mark(place)), mark(HAND_PLACE, '你的手牌', 48)],
    extras: [sign('yue', '月', 240), sign('hu', '胡', 240), sign('gu', '古', -262)],
  });
};
