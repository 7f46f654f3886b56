import { change, type Turn } from '../kinds/choice/tools.ts';

const SMOKE = 'yanwu';
const same = change();
/** What each tool does to him; see `get_index` of the level for the order of the variants. */
export const CHANGES: Turn[] = [
  {
    a: [change('', 'head1 body1 dress1', 'tc_4', SMOKE)],
    b: [change('', '', 'tc_5')],
    c: [change('', 'head2 body1 dress1 hair6', 'tc_6', SMOKE)],
  },
  {
    a: [change('body1 dress1', 'body2 dress2 body2_1', 'tc_7', SMOKE), change('', '', 'tc_8', SMOKE)],
    b: [change('body1', 'body4', 'tc_9', SMOKE), change('body1', 'body5', 'tc_10', SMOKE)],
    c: [change('', '', 'tc_11', SMOKE), change('body1 dress1 hair6', 'body3 dress4 hair7', '', SMOKE)],
  },
  {
    a: [change('head1', 'head3', 'tc_13'), change('head2', 'head4', 'tc_14')],
    b: [change('', 'mo head1', 'tc_15'), change('', 'mo head2')],
    c: [change('', 'cong head1'), change('', 'cong head2')],
  },
  {
    a: [change('', 'hair2'), change('hair7', 'hair5'), change('', 'hair1'), change('hair6', 'hair4')],
    b: [same, change('hair7 hair6'), same, change('hair7 hair6')],
    c: [change('', 'bao2'), change('head2', 'head5'), change('', 'bao1'), change('head2', 'head6')],
  },
  {
    a: [change('dress1', 'dress7 dress7_1'), same],
    b: [change('all', 'head1 body1 dress1', 'tc_20', SMOKE)],
    c: [change('dress4', 'dress5'), change('dress1', 'dress6'), same],
  },
];

const words = (text: string) => text.split(' ');
export const ALL = [
  ...words('head1 head2 head3 head4 head5 head6 biaoqing bao1 bao2 hair1 hair2 hair4 hair5 hair6 hair7 mo cong pa'),
  ...words('body1 body2 body2_1 body3 body4 body5 dress1 dress2 dress4 dress5 dress6 dress7 dress7_1'),
];
