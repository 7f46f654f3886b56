import { change, row, type Turn } from '../kinds/choice/tools.ts';

const nothing = [change()];
/** The hair depends on the first turn, the skin on the figure of the fourth. */
export const CHANGES: Turn[] = [
  { a: [change('face1', 'face2')], b: [change('face1', 'face3')], c: [change('face1', 'face4')] },
  { a: [change('hair1', 'hair2')], b: [change('', 'hair3')], c: [change('hair1', 'hair5'), change('hair1', 'hair6')] },
  { a: [change('mao1', 'mao2')], b: nothing, c: [change('mao1')] },
  { a: nothing, b: [change('body1 dress1', 'body2 dress2')], c: [change('body1 dress1', 'body3 dress3')] },
  {
    a: [change('body1', 'body4'), change('body2', 'body5'), change('body3', 'body6')],
    b: [change('', 'bao1'), change('', 'bao2'), change('', 'bao3')],
    c: [change('body1', 'body7'), change('body2', 'body8'), change('body3', 'body9')],
  },
];
export const DRESSES = [change('dress1', 'dress4'), change('dress2', 'dress5'), change('dress3', 'dress6')];

export const HIDDEN = [
  ...['hair2', 'hair3', 'hair5', 'hair6', 'hair7'],
  ...row('face', 2, 4),
  ...row('mao', 2, 4),
  ...row('body', 2, 9),
  ...row('bao', 1, 3),
  ...row('dress', 2, 6),
  'jiaodai',
];
export const FOX = change('face1 hair1', 'head1 mao1 dress1 body1');
export const HUMAN = change('head1', 'face1 hair1 mao1 dress1 body1');
