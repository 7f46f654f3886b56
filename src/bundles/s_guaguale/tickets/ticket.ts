import { label, type Node, node, PaintedMask, sprite } from '#engine';
import { ButtonFace, textButton } from '#game/kit/ButtonFace';
import { closeButton } from '#game/kit/panelParts';
import { bright, COLOR, heading, small } from '#game/kit/style';
import { art } from '../artPath.ts';
import { FoilDust } from '../FoilDust.ts';
import { areaMiddle, PAPER_WIDTH, PAPERS, paperHeight, type TicketName } from '../papers.ts';
import { cellOf, type ScratchBase } from '../ScratchBase.ts';
import { ScratchTicket } from '../ScratchTicket.ts';

export interface Rect {
  x: number;
  y: number;
  w: number;
  h: number;
}
interface Design {
  title: string;
  /** One line that says what wins. */
  rule: string;
  /** Edge of the title's letters. */
  ink: number;
  video?: boolean;
  /** Printed under the cells. */
  plates: Node[];
  /** The cells with the winning numbers, and with the player's own. */
  winning: Node[];
  own: Node[];
  /** Printed under the cover, beside the cells. */
  amounts?: Node[];
  /** Shown on the cover, over the cells. */
  marks: Node[];
  /** Lies on the paper, beside the area. */
  extras?: Node[];
  surface?: Partial<ScratchTicket>;
}

const quan = () => sprite('quan', art('quan'), { keepSize: true });

/** A ticket: paper, cells, and the cover over them. */
export function ticket(name: TicketName, rules: ScratchBase, design: Design): Node {
  const paper = PAPERS[name];
  const { w, h } = paper.area;
  const place = { y: areaMiddle(paper), w, h };
  const high = paperHeight(paper);
  const dust = new FoilDust();
  dust.quiet = !!design.video;
  const maskNode = node('maskNode', { ...place, use: [new PaintedMask()] }, [
    sprite('cover', art(`foil/${h}`), { w, h }),
    ...design.marks,
  ]);
  const ticketNode = node('ticketNode', { ...place, use: [dust] }, [
    ...design.winning,
    ...design.own,
    ...(design.amounts ?? []),
  ]);
  const againBtn = textButton('againBtn', '再玩一次', {
    y: 76 - high / 2,
    size: 'L',
    w: 470,
    tone: design.video ? 'purple' : 'yellow',
    sign: design.video ? undefined : 'communal2/texture/coin',
  });
  if (design.video) againBtn.get(ButtonFace).sign!.name = 'shipin';
  const closeBtn = closeButton([], { x: 326, y: high / 2 - 18 });
  rules.fillWith({
    ticketNode,
    quanPrefab: quan,
    winning: design.winning.map(cellOf),
    own: design.own.map(cellOf),
    againBtn,
    closeBtn,
  });
  const surface = new ScratchTicket().fillWith({ ...design.surface, maskNode, ticketNode });
  return node(name, { w: PAPER_WIDTH, h: high, use: [surface, rules] }, [
    sprite('paper', art(`paper/${name}`)),
    bright('title', design.title, design.ink, { size: 72, y: high / 2 - 62, shrink: 400 }),
    small('rule', design.rule, { size: 25, y: high / 2 - 132, color: COLOR.white, shrink: 620 }),
    node('plates', place, design.plates),
    ticketNode,
    maskNode,
    dust.crumbs,
    bright('hint', '用手指刮开银色涂层', design.ink, { size: 30, y: 76 - high / 2 }),
    ...(design.extras ?? []),
    againBtn,
    closeBtn,
  ]);
}

// ------------------------------------------------------------ numbers

/** Cells side by side, centred on `x`. */
export function line(
  count: number,
  y: number,
  { w, h, gap, x = 0 }: { w: number; h: number; gap: number; x?: number },
) {
  return Array.from({ length: count }, (_, i): Rect => ({ x: x + (i - (count - 1) / 2) * (w + gap), y, w, h }));
}
/**
 * The places of the winning numbers. They lie on so few squares of the foil's grid that a number counts once it can be
 * read: a player who scratches off no more would see himself win, and get nothing.
 */
export const luckyPlaces = (count: number) => line(count, 186, { w: 156, h: 130, gap: 54 });
/** Two rows of own numbers. Each ends just before a line of the grid, or it would have to be scratched beyond its edge. */
export const OWN_PLACES = [14, -172].flatMap((y) => line(4, y, { w: 128, h: 150, gap: 22 }));
export const plate = ({ x, y, w, h }: Rect, look = 'card') =>
  sprite('plate', `communal2/texture/${look}`, { x, y, w: w + 8, h: h + 10 });
/** Frame of the winning numbers. Its caption stays when the cover is scratched off. */
export const luckyPlate = (place: Rect, caption: string) => [
  plate(place, 'cardChosen'),
  small('caption', caption, { x: place.x, y: place.y - place.h / 2 + 20, size: 22, color: COLOR.green }),
];
/** A label on the cover that tells what lies below. */
export const mark = ({ x, y, w, h }: Rect, text = '', size = 26) =>
  sprite('mark', art('spot'), { x, y, w: w + 8, h: h + 10 }, [
    text !== '' && heading('text', text, { size, color: 0x6d7590, shrink: w - 8, y: 2 }),
  ]);

/** A number; an own one moves up for its prize. */
const numberCell = (name: string, { x, y, w, h }: Rect, prize: boolean, color = COLOR.brown) =>
  label(name, '', { x, y, w, h, anchor: [0.5, prize ? 0.38 : 0.5], size: prize ? 54 : 70, font: 'title', color }, [
    prize && small('prize', '1000万', { y: 26 - h / 2, size: 30, color: COLOR.red, shrink: w - 4 }),
  ]);

export const numbered = (kind: 'zjhm' | 'myhm', places: Rect[], color?: number) =>
  places.map((place, i) => numberCell(`${kind}${i}`, place, kind === 'myhm', color));
