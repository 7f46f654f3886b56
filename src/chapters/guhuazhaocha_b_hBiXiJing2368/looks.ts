import { change, LETTERS, row, type Turn } from '../kinds/choice/tools.ts';

/** The last one depends on the body of the fourth turn. */
export const CHANGES: Turn[] = [
  { a: [change('leg1', 'leg2')], b: [change('leg1', 'leg3')], c: [change('leg1', 'leg4')] },
  { a: [change('head1', 'head2')], b: [change('head1', 'head3')], c: [change('head1', 'head4')] },
  { a: [change('arm1', 'arm2')], b: [change('arm1', 'arm3')], c: [change('arm1', 'arm4')] },
  { a: [change('body1', 'body3 dress1')], b: [change('body1', 'body4 dress2')], c: [change('body1', 'body5 dress3')] },
  {
    a: [change('dress1', 'dress4'), change('dress2', 'dress5'), change('dress3', 'dress6')],
    b: [change('dress1', 'dress7'), change('dress2', 'dress8'), change('dress3', 'dress9')],
    c: [change('dress1', 'dress10'), change('dress2', 'dress11'), change('dress3', 'dress12')],
  },
];
/** Arms with sleeves, by what they are made of. */
export const SLEEVES = [change('arm2', 'arm5 arm5_1'), change('arm3', 'arm6 arm6_1'), change('arm4', 'arm7 arm7_1')];
/** Food inside the fridge. */
export const FOOD = [1, 2, 3, 4].flatMap((turn) => LETTERS.map((letter) => `${turn}${letter}`));

export const HIDDEN = [
  ...row('head', 2, 4),
  ...row('body', 2, 5),
  ...row('leg', 2, 4),
  ...row('arm', 2, 7),
  ...['arm5_1', 'arm6_1', 'arm7_1'],
  ...row('dress', 1, 12),
  ...FOOD,
];
