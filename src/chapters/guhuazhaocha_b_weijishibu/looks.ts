import { change, row, type Turn } from '../kinds/choice/tools.ts';

/** The man's slots before he eats anything. */
const POOR = 'face12 leg20 body16';
const nothing = [change()];
/** Three changes for one food: by the colour of the first turn, for the clothes by his figure. */
export const CHANGES: Turn[] = [
  {
    a: [change(POOR, 'body3 leg3 face3')],
    b: [change(POOR, 'body2 leg2 face2')],
    c: [change(POOR, 'body1 leg1 face1')],
  },
  { a: nothing, b: nothing, c: nothing },
  {
    a: [change('body3', 'body9'), change('body2', 'body8'), change('body1', 'body7')],
    b: [change('body3', 'body6'), change('body2', 'body5'), change('body1', 'body4')],
    c: [change('body3', 'body12 face3 b'), change('body2', 'body11 face2 b'), change('body1', 'body10 face1 b')],
  },
  {
    a: [change('leg3', 'leg12'), change('leg2', 'leg11'), change('leg1', 'leg10')],
    b: [change('leg3', 'leg9'), change('leg2', 'leg9'), change('leg1', 'leg7')],
    c: [change('leg3', 'leg14'), change('leg2', 'leg15'), change('leg1', 'leg13')],
  },
  {
    a: [change('face3', 'face9'), change('face2', 'face8'), change('face1', 'face7')],
    b: [change('face3', 'face6'), change('face2', 'face5'), change('face1', 'face4')],
    c: [change('', 'face3 j'), change('', 'face2 j'), change('', 'face1 j')],
  },
  {
    a: [change('', 'o4'), change('', 'o7'), change('', 'o1')],
    b: nothing,
    c: [change('', 'p7'), change('', 'p4'), change('', 'p1')],
  },
];

export const HIDDEN = [
  ...['leg1', 'leg2', 'leg3', 'leg7', 'leg9', ...row('leg', 10, 15)],
  ...row('body', 1, 12),
  ...row('face', 1, 9),
  ...['p1', 'p4', 'p7', 'o1', 'o4', 'o7', 'j', 'b'],
];
