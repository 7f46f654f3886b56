import { change, row, type Turn } from '../kinds/choice/tools.ts';

/** Three changes for one tool: by what she ate in the third turn. */
export const CHANGES: Turn[] = [
  {
    a: [change('head1', 'head4', 'tc_12')],
    b: [change('head1', 'head2', 'tc_13')],
    c: [change('head1', 'head3', 'tc_14', 'fist')],
  },
  {
    a: [change('hair1', 'hair4', 'tc_15')],
    b: [change('hair1', 'hair3', 'tc_16')],
    c: [change('hair1', 'hair2', 'tc_17', 'yanwu')],
  },
  {
    a: [change('body2 xi dress1', 'body5 xi1 dress2', 'tc_18', 'yanwu')],
    b: [change('body2 xi dress1', 'body3 xi2 dress3', 'tc_26', 'yanwu')],
    c: [change('body2', 'body4', 'tc_27', 'yanwu')],
  },
  {
    a: [change('xi1', '', 'tc_19'), change('xi2', '', 'tc_19'), change('xi', '', 'tc_19')],
    b: [change('', 'le1', 'tc_20'), change('', 'le2', 'tc_20'), change('', 'le', 'tc_20')],
    c: [change('', 'bao1', 'tc_21'), change('', 'bao2', 'tc_21'), change('', 'bao', 'tc_21')],
  },
  {
    a: [
      change('body5', 'body14', 'tc_24', 'yanwu'),
      change('body3', 'body8', 'tc_24', 'yanwu'),
      change('body4', 'body11', 'tc_24', 'yanwu'),
    ],
    b: [
      change('body5', 'body12', 'tc_22', 'yanwu'),
      change('body3', 'body6', 'tc_22', 'yanwu'),
      change('body4', 'body9', 'tc_22', 'yanwu'),
    ],
    c: [
      change('body5', 'body13', 'tc_23', 'yanwu'),
      change('body3', 'body7', 'tc_23', 'yanwu'),
      change('body4', 'body10', 'tc_23', 'yanwu'),
    ],
  },
];
/** The coat over what she wears, by the same meal. */
export const COATS = [change('dress2', 'dress5'), change('dress3', 'dress6'), change('dress1', 'dress4')];
/** The girl's first look: half an octopus. */
export const FIRST = change('', 'head1 body1 hair1 dress1 xi');

export const HIDDEN = [
  ...row('head', 1, 4),
  ...row('hair', 1, 4),
  ...row('body', 1, 14),
  ...row('dress', 1, 6),
  ...['xi', 'le', 'bao', 'xi1', 'le1', 'bao1', 'xi2', 'le2', 'bao2', 'shoe1'],
];
