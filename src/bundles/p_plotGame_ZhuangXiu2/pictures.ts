import { attach } from '#art/figures/attach';
import { grow } from '#art/figures/clips';
import { draw, type Figure, figure } from '#art/figures/figure';
import { MOUSE, monkeyKing } from '#art/figures/lodger';
import { puppet } from '#art/figures/props';
import { icon, standing as stands } from '#art/icons';
import { at, flat, line, oval, ring } from '#art/paint';
import { cloud } from '#art/scenery';
import { coin } from '#art/signs';
import { CLIPS, type Clip, pictures, piece, skeleton, standing } from '#pictures/list';

const mouse = (): Figure => attach(figure(MOUSE), 'coin', coin(54), { x: 40, y: -60 });
const cheer = { eyes: { picture: [0, 'happy'] }, mouth: { picture: [0, 'open'] } } satisfies Clip['slots'];
const MICE: Record<string, Clip> = {
  idle: CLIPS.idle,
  walk: CLIPS.walk,
  cheer: CLIPS.jump,
  throw: {
    time: 0.5,
    bones: {
      whole: { y: [0, 0, 0.2, 0, 0.3, -26, 0.5, 0], rotation: [0, -10, 0.25, 12, 0.5, 0] },
      armR: { rotation: [0, 40, 0.2, -120, 0.5, 0] },
      coin: { y: [0, 0, 0.2, -50] },
    },
    slots: { ...cheer, coin: { alpha: [0, 1, 0.19, 1, 0.2, 0] } },
  },
};

const puff = (x: number, y: number, w: number, color: string) => ({ x, y, art: cloud(w, color) });
const smoke = () =>
  puppet({
    c: puff(0, -130, 260, '#e6d9f2'),
    a: puff(-90, -60, 240, '#f3e9fa'),
    b: puff(90, -66, 250, '#efe2f7'),
    e: puff(30, -90, 230, '#fff6ff'),
    d: puff(-20, -16, 270, '#ffffff'),
  });
const rising = (from: number) => ({ ...grow(0, 0.2, 0.25 + from, 1.25, 0.9, 1.35, 1.5, 1.8), y: [0, 0, 1.5, -60] });
const fading = { alpha: [0, 1, 0.8, 1, 1.5, 0] };
const SMOKE: Clip = {
  time: 1.5,
  bones: { a: rising(0), b: rising(0.08), c: rising(0.04), d: rising(0.1), e: rising(0.02) },
  slots: { a: fading, b: fading, c: fading, d: fading, e: fading },
  events: [[0.4, 'attack']],
};

const CHEERING: Clip = {
  time: 1,
  bones: { armL: { rotation: [0, 110] }, armR: { rotation: [0, -70] }, staff: { rotation: [0, -24] } },
  slots: cheer,
};
const king = () => draw(monkeyKing(), { clip: CHEERING });
/** The monkey king and his big brother fly away. */
const somersault = () =>
  puppet({
    trail: {
      alpha: 0,
      art: [30, 64, 98].map((y, i) => line(`M${-200 - i * 26} ${y - 40}H${-60 - i * 10}`, '#fff6cf', 9, 0.8)),
    },
    big: { x: 58, y: -56, art: at(0, 0, king(), { scale: 1.3 }) },
    small: { x: -74, y: -44, art: at(0, 0, king(), { scale: 0.92 }) },
    cloud: { y: 16, art: [at(0, 0, cloud(330, '#ffeeb8')), at(-20, 14, cloud(220, '#fffaf0'))] },
  });
const bob = (phase: number) => [0, 0, 0.2 + phase, -30, 0.45 + phase, 0, 0.7 + phase, -22, 0.95 + phase, 0];
const FLIGHT: Clip = {
  time: 2.6,
  bones: {
    root: {
      x: [0, 0, 1.3, 0, 1.6, -50, 2.6, 900],
      y: [0, 0, 1.3, -20, 1.6, 0, 2.6, -900],
      rotation: [0, 0, 1.4, 0, 1.7, -12],
    },
    big: { y: bob(0) },
    small: { y: bob(0.12) },
    cloud: {
      scaleX: [0, 1, 0.6, 1.06, 1.3, 1, 1.6, 0.9, 1.9, 1.14],
      scaleY: [0, 1, 0.6, 0.94, 1.3, 1, 1.6, 1.1, 1.9, 0.92],
    },
  },
  slots: { trail: { alpha: [0, 0, 1.6, 0, 1.75, 1] } },
};

export default pictures(
  {
    'texture/spot': piece(() => [
      flat(oval(0, 0, 50), '#fff6e3', 0.5),
      ring(12, line('M-9 -48Q0 -50 9 -48', '#ffb020', 9)),
      at(0, 0, coin(52)).replace('<g', '<g opacity=".55"'),
    ]),
    'texture/cheese': piece(() => icon('cheese-wedge', 104)),
    'texture/maozi': standing(() => stands('top-hat', 170)),
  },
  {
    'spine/mouse': skeleton(mouse, MICE),
    'spine/yan': skeleton(smoke, { go: SMOKE }),
    'spine/yun': skeleton(somersault, { go: FLIGHT }),
  },
);
