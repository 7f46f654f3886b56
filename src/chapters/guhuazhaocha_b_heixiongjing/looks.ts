import { change, row, type Turn } from '../kinds/choice/tools.ts';

const says = (line: string) => change('', '', line);

/** What each tool does to him; see `get_index` of the level for the order of the variants. */
export const CHANGES: Turn[] = [
  {
    a: [change('head1', 'face1 hair1')],
    b: [change('head1 body1', 'face1 hair1 body2 dress1', '', 'yanwu')],
    c: [change('head1 body1', 'face1 hair1 body3 dress2', '4', 'yanwu')],
  },
  {
    a: [change('dress11', '', '6'), change('body2 dress1 dress11', 'body4 dress3'), change('dress11', '', '6')],
    b: [says('6'), change('body2 dress1', 'body5 dress11', '7'), says('6')],
    c: [says('8'), says('8'), change('body3 dress2', 'body6 dress4', '8')],
  },
  {
    a: [change('face1', 'face2'), change('face1', 'face2'), change('face1', 'face2', '10')],
    b: [change('face1 hair1', 'hair2 face3', '11')],
    c: [change('face1', 'face4'), change('face1', 'face4'), change('face1 hair1', 'head2', '10')],
  },
  {
    a: [change('hair1', 'hair3'), change('hair2', 'hair4'), says('13')],
    b: [change('hair1', 'hair7'), change('hair2', 'hair8'), says('13')],
    c: [change('hair1', 'hair5'), change('hair2', 'hair6'), says('13')],
  },
  {
    a: [
      says('15'),
      change('dress1', 'dress5'),
      change('dress11', 'dress5'),
      change('dress3', 'dress6'),
      change('dress2', 'dress9'),
      change('dress4', 'dress10'),
    ],
    b: [
      says('15'),
      change('dress1', 'dress7'),
      change('dress11', 'dress7'),
      change('dress3', 'dress8'),
      change('dress2', 'dress12'),
      change('dress4', 'dress13'),
    ],
    c: [change('dress1 dress2 dress3 dress4 dress11 body2 body3 body4 body5 body6', 'body1')],
  },
];

/** Slots that are hidden at first. */
export const HIDDEN = [
  ...row('face', 1, 4),
  ...row('hair', 1, 8),
  ...row('body', 2, 6),
  ...row('dress', 1, 13),
  ...['head2', 'gua', 'ya'],
];
