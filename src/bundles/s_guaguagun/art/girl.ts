// The keeper of the stall sits on her chair until a melon knocks it.
import { figure } from '#art/figures/figure';
import { CLIPS, type Clip } from '#pictures/list';
import { GIRL_SCALE, HOP } from '../places.ts';

export const girl = () =>
  figure({
    build: 'woman',
    eyes: '#3f7a4a',
    lips: '#ff6a7a',
    wear: {
      hair: { style: 'braid', color: '#6a3a2a', trim: '#ff6259' },
      skirt: { color: '#ff6259', trim: '#fff6e3' },
      shirt: { color: '#fff6e3', print: 'stripes', inner: '#58c04e', sleeve: 'short' },
      straw: { color: '#f7cf6e', trim: '#2f9a4c' },
      shoes: { color: '#2f9a4c' },
    },
  });

const aside = HOP / GIRL_SCALE;
const over = (clip: Clip): Clip => ({ ...clip, bones: { ...clip.bones, root: { x: [0, aside] } } });
const { sit } = CLIPS;

/** She bounces on her chair. */
const seated = { y: [0, 27, 0.3, 17, 0.6, 27, 0.9, 17, 1.2, 27] };

const hop: Clip = {
  time: 0.97,
  bones: {
    root: { x: [0, 0, 0.12, 0, 0.72, aside, 0.97, aside] },
    whole: {
      y: [0, 27, 0.12, 34, 0.42, -120, 0.72, 0, 0.97, 0],
      rotation: [0, 0, 0.12, 6, 0.42, -14, 0.72, 0],
      scaleY: [0, 1, 0.72, 1, 0.8, 0.84, 0.97, 1],
      scaleX: [0, 1, 0.72, 1, 0.8, 1.1, 0.97, 1],
    },
    legL: { scaleY: [0, 0.45, 0.24, 1], rotation: [0, 0, 0.42, 24, 0.72, 0] },
    legR: { scaleY: [0, 0.45, 0.24, 1], rotation: [0, 0, 0.42, -24, 0.72, 0] },
    shinL: { scaleY: [0, 2.2, 0.24, 1] },
    shinR: { scaleY: [0, 2.2, 0.24, 1] },
    armL: { rotation: [0, 0, 0.3, 115, 0.72, 100, 0.97, 0] },
    armR: { rotation: [0, 0, 0.3, -115, 0.72, -100, 0.97, 0] },
  },
  slots: { eyes: { picture: [0, 'wide'] }, brows: { picture: [0, 'up'] }, mouth: { picture: [0, 'open'] } },
};

export const girlClips: Record<string, Clip> = {
  idle1: { ...CLIPS.idle, bones: { ...CLIPS.idle.bones, ...sit.bones } },
  idle2: over(CLIPS.idle),
  win1: { ...CLIPS.win, bones: { ...CLIPS.win.bones, ...sit.bones, whole: seated } },
  win2: over(CLIPS.win),
  go2: hop,
  touch: over({ ...CLIPS.hit, time: 0.43 }),
};
