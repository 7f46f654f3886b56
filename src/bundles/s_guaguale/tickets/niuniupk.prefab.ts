import { label, type Node, type Prefab, sprite } from '#engine';
import { bright, COLOR, heading, small } from '#game/kit/style';
import { art } from '../artPath.ts';
import { ScratchNiu } from '../ScratchNiu.ts';
import { line, mark, plate, type Rect, ticket } from './ticket.ts';

/** Placed on the squares of the foil's grid, so that rubbing one row clears no other. */
const ROWS = [230, 118, 14, -106, -226].flatMap((y) => line(1, y, { w: 612, h: 92, gap: 0 }));
const CARDS = line(5, 0, { w: 58, h: 80, gap: 5, x: -92 });
const NAMES = ['店', '1', '2', '3', '4'];

const cell = ({ x, y, w, h }: Rect, player: number): Node =>
  label(
    player ? `myhm${player}` : 'zjhm0',
    '',
    { x, y, w: w - 28, h, size: 42, font: 'title', align: 'right', anchor: 0.5, color: COLOR.brown },
    [
      ...CARDS.map((card) => heading('card', '10', { x: card.x, y: card.y, size: 42 })),
      player > 0 && small('prize', '100亿', { x: 142, size: 27, shrink: 142, color: COLOR.red }),
    ],
  );
const row = (place: Rect, player: number): Node[] => [
  plate(place, player ? 'card' : 'cardChosen'),
  bright('who', NAMES[player], player ? 'blue' : 'coral', { x: -279, y: place.y, size: 36 }),
  ...CARDS.map(({ x, w, h }) => sprite('face', art('card'), { x, y: place.y, w, h })),
];

export const niuniupk: Prefab = () => {
  const [banker, ...players] = ROWS.map(cell);
  return ticket('niuniupk', new ScratchNiu(), {
    title: '牛牛大比拼',
    rule: '牌比店家大就赢：牛牛最大，没牛比单张！',
    ink: 0x7a3a10,
    plates: ROWS.flatMap(row),
    winning: [banker],
    own: players,
    marks: ROWS.map((place, player) => mark(place, player ? `第${player}手牌` : '店家的牌', 36)),
  });
};
