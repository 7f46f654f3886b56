import { change, row, type Turn } from '../kinds/choice/tools.ts';

/** Three changes for one tool: by the face of the first turn, later by the figure of the third. */
export const CHANGES: Turn[] = [
  {
    a: [change('head1', 'head4', 'tc_16')],
    b: [change('head1 hair1', 'head3 hair3', 'tc_17')],
    c: [change('head1 hair1', 'head2 hair2', 'tc_18')],
  },
  {
    a: [change('hair1', 'hair13', 'tc_19'), change('hair3', 'hair12', 'tc_19'), change('hair2', 'hair11', 'tc_19')],
    b: [change('hair1', 'hair7', 'tc_20'), change('hair3', 'hair6', 'tc_20'), change('hair2', 'hair5', 'tc_20')],
    c: [change('hair1', 'hair10', 'tc_21'), change('hair3', 'hair9', 'tc_21'), change('hair2', 'hair8', 'tc_21')],
  },
  {
    a: [change('body2 leg1 mao', 'body5 leg2 mao1', 'tc_22')],
    b: [change('body2 mao', 'body3 mao2', 'tc_23')],
    c: [change('body2', 'body4', 'tc_24', 'yanwu')],
  },
  {
    a: [change('leg2', '', 'tc_25'), change('leg1', '', 'tc_25'), change('leg1', '', 'tc_25')],
    b: [change('leg2', 'zhi2', 'tc_26'), change('leg1', 'zhi1', 'tc_26'), change('leg1', 'zhi1', 'tc_26')],
    c: [change('leg2', 'tui2', 'tc_27'), change('leg1', 'tui1', 'tc_27'), change('leg1', 'tui1', 'tc_27')],
  },
  {
    a: [
      change('mao1 body5', 'body8', 'tc_28'),
      change('mao2 body3', 'body6', 'tc_28'),
      change('mao body4', 'body7', 'tc_28'),
    ],
    b: [
      change('', 'bao1', 'tc_29', 'yanwu'),
      change('', 'bao2', 'tc_29', 'yanwu'),
      change('', 'bao', 'tc_29', 'yanwu'),
    ],
    c: [change('', 'dog1', 'tc_30'), change('', 'dog2', 'tc_30'), change('', 'dog', 'tc_30')],
  },
  {
    a: [change('chi', '', 'tc_31')],
    b: [change('chi', 'chi2', 'tc_32', 'yanwu')],
    c: [change('chi', 'chi1', 'tc_33', 'yanwu')],
  },
];
/** The gown from the sky, by her figure. */
export const GOWNS = [change('dress1', 'dress5'), change('dress1', 'dress6'), change('dress1', 'dress4')];
/** The girl's first look: half a caterpillar. */
export const FIRST = change('', 'head1 body2 hair1 leg1 dress1 mao chi');

export const HIDDEN = [
  ...row('head', 1, 4),
  ...row('hair', 1, 3),
  ...row('hair', 5, 13),
  ...row('body', 2, 8),
  ...row('dress', 4, 6),
  ...['leg1', 'leg2', 'zhi1', 'zhi2', 'tui1', 'tui2', 'chi', 'chi1', 'chi2', 'chi3'],
  ...['mao', 'dog', 'bao', 'mao1', 'dog1', 'bao1', 'mao2', 'dog2', 'bao2'],
];
