import { icon } from '#art/icons';
import { at, box, fade, flat, GOLD, line, oval, raised, rect, shape } from '#art/paint';
import { coin } from '#art/signs';
import { card, SLICE } from '#art/ui';
import { frame, pictures, piece } from '#pictures/list';

const row = (edge: string, fill: string) =>
  frame(100, 100, () => card(100, 100, { edge, fill }), { slice: SLICE.card });
const medal = (place: '1st' | '2nd' | '3rd') => piece(() => raised(icon(`${place}-place-medal`, 70)));

/** The letter comes out of it: its front covers the letter's lower part. */
const [W, H] = [460, 300];
const front = () => [
  shape(
    `M${-W / 2} -150L0 -20L${W / 2} -150V${H / 2}Q${W / 2} 170 ${W / 2 - 24} 170H${24 - W / 2}Q${-W / 2} 170 ${-W / 2} ${H / 2}Z`,
    '#e8392f',
    { depth: 12 },
  ),
  line(`M${8 - W / 2} -138L0 -10L${W / 2 - 8} -138`, GOLD, 6),
  at(0, 44, [flat(oval(0, 4, 62), '#a81f1c'), coin(112)]),
];
const back = () => [
  box(-W / 2, -170, W, 340, '#b8231f', { r: 24 }),
  shape(`M${16 - W / 2} -160L0 -300L${W / 2 - 16} -160Z`, '#d43a30', { depth: 8 }),
];
const letter = () => [
  box(-200, -190, 400, 380, '#fff6e3', { r: 20, depth: 6 }),
  line(rect(-184, -174, 368, 348, 12), '#f2b84b', 3, 0.7),
  flat(rect(-200, 60, 400, 130), fade('down', '#8a3a1000', '#8a3a1040')),
];

export default pictures({
  'texture/row/1': row('#e0a020', '#fff0b0'),
  'texture/row/2': row('#a3b0c8', '#edf3fb'),
  'texture/row/3': row('#d08f5e', '#ffe8d4'),
  'texture/medal/1': medal('1st'),
  'texture/medal/2': medal('2nd'),
  'texture/medal/3': medal('3rd'),
  'texture/envelope/front': piece(front),
  'texture/envelope/letter': piece(letter),
  'texture/envelope/back': piece(back),
});
