import type { LINES } from './lines.ts';

/** One of three things that a turn offers, and what becomes of her. */
export interface Choice {
  name: string;
  /** How the thing is used. */
  act: 'pour' | 'knock' | 'rub' | 'show';
  show?: readonly string[];
  hide?: readonly string[];
  line?: keyof typeof LINES;
  /** Heard while it is used, and afterwards. */
  sound?: string;
  after?: string;
}
/** Choices that do more than change her looks. */
export const THINGS = {
  can: { name: '洒水壶', act: 'pour', show: ['hair1'], line: 'tc_4', sound: '浇水' },
  camera: {
    name: '美颜相机',
    act: 'show',
    show: ['face3'],
    hide: ['head1', 'dirt', 'hair1', 'hair2', 'hair3'],
    after: '拍照',
  },
  bath: { name: '泡澡', act: 'pour', line: 'tc_7' },
  plasters: { name: '胶布', act: 'rub', show: ['hurt1'], hide: ['mao1'] },
  mirror: { name: '镜子', act: 'show', line: 'tc_10' },
  heels: {
    name: '高跟鞋',
    act: 'show',
    show: ['body2'],
    hide: ['body3', 'mao1', 'body4', 'body5', 'body1', 'hurt1'],
    line: 'tc_9',
  },
  melon: { name: '大西瓜', act: 'show' },
} satisfies Record<string, Choice>;
/** By turn and button. */
export const CHOICES: readonly (readonly Choice[])[] = [
  [THINGS.can, { name: '扫帚', act: 'rub', show: ['hair2'] }, { name: '花盆', act: 'knock', show: ['hair3', 'dirt'] }],
  [
    { name: '锤子', act: 'knock', show: ['face1'], hide: ['head1'], sound: '砸头' },
    { name: '口红', act: 'rub', show: ['face2'], hide: ['head1'], line: 'tc_5' },
    THINGS.camera,
  ],
  [
    { name: '气球', act: 'show', show: ['body3'], hide: ['body1'], line: 'tc_6' },
    { name: '擀面杖', act: 'rub', show: ['body4'], hide: ['body1'] },
    { name: '沙漏', act: 'show', show: ['body5'], hide: ['body1'] },
  ],
  [THINGS.bath, THINGS.plasters, { name: '剪刀', act: 'rub', hide: ['mao1'], sound: '剪刀剪东西' }],
  [THINGS.mirror, THINGS.heels, THINGS.melon],
];
/** Her wish in each turn. */
export const WISHES = [
  '头上干巴巴的，不长头发！',
  '脸还是黄的，一键变白多好！',
  '腰呢？我要两头宽、中间细！',
  '毛都快拖地了，可我怕疼！',
  '个子矮，够不着橘子！',
];
export const RIGHT = [0, 2, 2, 2, 1];

const parts = (name: string, count: number, from = 1) => Array.from({ length: count }, (_, i) => `${name}${from + i}`);
export const SLOTS = [
  'head1',
  ...parts('face', 3),
  'dirt',
  ...parts('hair', 6),
  ...parts('mao', 2),
  ...parts('body', 4),
  ...parts('hurt', 2),
  'body5',
  ...parts('dress', 4),
];
/** Her first look: a capybara on two legs. */
export const FIRST_LOOK = ['head1', 'mao1', 'body1'];
