/** One turn: what the boy holds up on either side, which side is right, the hint, and his face after each choice. */
export interface Pair {
  items: readonly [left: string, right: string];
  right: 0 | 1;
  hint: string;
  faces: readonly [left: string, right: string];
}
const pair = (turn: number, right: 0 | 1, hint: string, wrong = 'head3'): Pair => ({
  items: [`${turn}a`, `${turn}b`],
  right,
  hint,
  faces: right ? [wrong, 'head1'] : ['head1', wrong],
});
/** Hair, glasses, top, skirt, make-up; the shoes come last. */
export const PAIRS = [
  pair(1, 0, '点击黑色长发'),
  pair(2, 1, '点击眼镜'),
  pair(3, 1, '点击西装白衬衫'),
  pair(4, 0, '点击包臀裙黑丝'),
  pair(5, 1, '点击管装化妆品', 'head2'),
  pair(6, 0, '点击高跟鞋'),
];
export const FACES = ['head1', 'head2', 'head3'];

/** Her arms: hanging left and right, pointing left and right. Bare, then in the sleeves of either top. */
export const ARMS = ['hand', '3a', '3b'].map((sleeve) =>
  sleeve === 'hand'
    ? ['hand1', 'hand2', 'hand11', 'hand22']
    : [`${sleeve}1`, `${sleeve}2`, `${sleeve}11`, `${sleeve}22`],
);
export const REST = [1, 1, 0, 0];
export const POINTING = [
  [0, 1, 1, 0],
  [1, 0, 0, 1],
];
/** Her eyes while she chooses: without make-up, with either one. */
export const GLANCES = ['5ab', '5a1', '5b1'];
