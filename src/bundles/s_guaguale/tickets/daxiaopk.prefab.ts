import type { Prefab } from '#engine';
import { bright, COLOR } from '#game/kit/style';
import { ScratchDaxiao } from '../ScratchDaxiao.ts';
import { line, mark, numbered, plate, ticket } from './ticket.ts';

const SIZE = { w: 136, gap: 20 };
/** The numbers to beat are printed above the cover. */
const OPEN = line(4, 236, { ...SIZE, h: 116 });
const OWN = line(4, 0, { ...SIZE, h: 184 });

export const daxiaopk: Prefab = () =>
  ticket('daxiaopk', new ScratchDaxiao(), {
    title: '大小pk',
    rule: '你的数字比上面的大，就赢下这一局！',
    ink: 0x154c8c,
    plates: [
      ...OPEN.map((place) => plate(place, 'cardChosen')),
      ...OWN.map((place) => plate(place)),
      ...OPEN.map(({ x }) => bright('vs', 'VS', 'coral', { x, y: 146, size: 40 })),
    ],
    winning: numbered('zjhm', OPEN, COLOR.red),
    own: numbered('myhm', OWN),
    marks: OWN.map((place) => mark(place, '刮', 46)),
  });
