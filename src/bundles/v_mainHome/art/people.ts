import { attach } from '#art/figures/attach';
import { CAST } from '#art/figures/cast';
import { type Figure, figure, type Person } from '#art/figures/figure';
import { icon } from '#art/icons';
import { at, box, line, oval, shape } from '#art/paint';
import { CLIPS, type Clip } from '#pictures/list';

const UNIFORM = {
  overalls: { color: '#1fa89a', inner: '#fff3dc' },
  cap: { color: '#ff9a3d', sign: 'droplet' },
} as const;

const surprise: Clip = {
  time: 2,
  loop: true,
  bones: {
    whole: { y: [0, 0, 0.12, -26, 0.26, 0, 2, 0] },
    armL: { rotation: [0, 30] },
    armR: { rotation: [0, -30] },
    foreL: { rotation: [0, 124] },
    foreR: { rotation: [0, -124] },
    head: { rotation: [0, 4, 1, -2, 2, 4] },
  },
  slots: { eyes: { picture: [0, 'wide'] }, brows: { picture: [0, 'up'] }, mouth: { picture: [0, 'o'] } },
};
const smile: Clip = {
  ...CLIPS.stroked,
  slots: { ...CLIPS.stroked.slots, fx: { picture: [0, 'hearts'], alpha: [0, 1] } },
};
const faces = { idle: CLIPS.idle, smile, angry: CLIPS.angry, surprise };

export const XS = { idle: CLIPS.idle, idle7: smile };

// ---------------------------------------------------------------- she has work clothes to give away

const parcel = () => [
  box(-30, -16, 60, 32, UNIFORM.overalls.color, { r: 8, depth: 8 }),
  line('M-30 2H30', '#fff3dc', 5),
  at(0, -20, shape('M-26 0Q-24 -22 0 -22Q24 -22 26 0L38 6H-26Z', UNIFORM.cap.color, { depth: 6 })),
  at(0, -12, icon('droplet', 16)),
];
export const lry = (): Figure => attach(figure(CAST.lry), 'parcel', parcel(), { x: 60, y: -130 });
export const LRY: Record<string, Clip> = {
  ...faces,
  walk: CLIPS.walk,
  // throws it to her right
  attack: {
    time: 1.1,
    bones: {
      torso: { rotation: [0, 0, 0.3, -10, 0.45, 10, 1.1, 0] },
      armR: { rotation: [0, -10, 0.3, -30, 0.45, -100, 0.8, -90, 1.1, 0] },
      foreR: { rotation: [0, -90, 0.3, -120, 0.45, -10, 0.8, -10, 1.1, 0] },
      parcel: {
        x: [0, 0, 0.3, -10, 0.45, 30, 0.85, 210],
        y: [0, 0, 0.3, -10, 0.65, -130, 0.85, -50],
        rotation: [0, 0, 0.4, 0, 0.85, 350],
      },
    },
    slots: {
      parcel: { alpha: [0, 1, 0.84, 1, 0.85, 0] },
      eyes: { picture: [0, 'open', 0.4, 'happy'] },
      brows: { picture: [0, 'up'] },
      mouth: { picture: [0, 'open'] },
    },
    events: [[0.85, 'attack']],
  },
};

// ---------------------------------------------------------------- and she puts them on

const NEWCOMER: Person = {
  ...CAST.xs,
  spare: {
    work: { kind: 'overalls', ...UNIFORM.overalls },
    workCap: { kind: 'cap', ...UNIFORM.cap },
  },
};
export const xia = (): Figure => {
  const made = figure(NEWCOMER);
  return attach(
    made,
    'spin',
    [line(oval(0, 0, 120, 34), '#fff0b0', 9, 0.9), line(oval(0, -50, 96, 26), '#ffffff', 7, 0.9)],
    {
      y: -90,
    },
  );
};
const owned = (...garments: string[]) =>
  figure(NEWCOMER)
    .slots.map(({ name }) => name)
    .filter((name) => garments.includes(name.split('.')[0]));
/** From `seconds` on she wears the uniform. */
const working = (clip: Clip, seconds = 0): Clip => {
  const turn = (from: number, to: number) => ({
    alpha: seconds ? [0, from, seconds - 0.01, from, seconds, to] : [0, to],
  });
  return {
    ...clip,
    slots: {
      ...clip.slots,
      ...Object.fromEntries(owned('work', 'workCap').map((name) => [name, turn(0, 1)])),
      ...Object.fromEntries(owned('dress', 'stole').map((name) => [name, turn(1, 0)])),
    },
  };
};
const whirl: Clip = {
  time: 1.1,
  bones: {
    whole: {
      scaleX: [0, 1, 0.1, -1, 0.2, 1, 0.3, -1, 0.4, 1, 0.5, -1, 0.6, 1],
      y: [0, 0, 0.3, -40, 0.6, 0, 0.75, -16, 0.9, 0],
    },
    spin: { scaleX: [0, 0.3, 0.3, 1.1, 0.6, 1.3], scaleY: [0, 0.6, 0.3, 1.2, 0.6, 1] },
    armR: { rotation: [0, 0, 0.6, 0, 0.75, -110, 1.1, -110] },
    foreR: { rotation: [0, 0, 0.6, 0, 0.75, -30] },
  },
  slots: {
    spin: { alpha: [0, 0, 0.05, 1, 0.55, 1, 0.65, 0] },
    eyes: { picture: [0, 'wide', 0.6, 'happy'] },
    mouth: { picture: [0, 'o', 0.6, 'open'] },
    brows: { picture: [0, 'up'] },
    fx: { picture: [0, 'sparkle'], alpha: [0, 0, 0.59, 0, 0.6, 1] },
  },
};
export const XIA: Record<string, Clip> = {
  ...Object.fromEntries(Object.entries(faces).map(([name, clip]) => [name, working(clip)])),
  walk: CLIPS.walk,
  stand: { ...CLIPS.idle, slots: { ...CLIPS.idle.slots, brows: { picture: [0, 'sad'] } } },
  idle_wm2: CLIPS.cry,
  change: working(whirl, 0.3),
};
