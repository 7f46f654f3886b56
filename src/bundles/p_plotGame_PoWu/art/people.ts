import { attach } from '#art/figures/attach';
import { CAST, PULLOVER } from '#art/figures/cast';
import { draw, type Figure, figure, type Person } from '#art/figures/figure';
import { MOUSE } from '#art/figures/lodger';
import { icon } from '#art/icons';
import { at, flat, floorShadow, line, oval, shape, soft } from '#art/paint';
import { cloud } from '#art/scenery';
import { dust } from '#art/signs';
import { CLIPS, type Clip } from '#pictures/list';
import { spotlight } from './chosen.ts';
import { burner, hanky, hoop, mop, SILK, sprayCan, wheelStand } from './tools.ts';

const shown = (...slots: string[]): Clip['slots'] => Object.fromEntries(slots.map((name) => [name, { alpha: [0, 1] }]));
const gone = (...slots: string[]): Clip['slots'] => Object.fromEntries(slots.map((name) => [name, { alpha: [0, 0] }]));

// ---------------------------------------------------------------- the hero at work

export const handyman = (): Figure => {
  const hero = figure({ ...CAST.hero, holds: undefined, stance: 'stand' });
  attach(hero, 'burner', burner(), { x: -52, y: -92 });
  attach(
    hero,
    'flame',
    [at(-60, 0, icon('fire', 120), { rotate: -90 }), at(-130, 6, icon('fire', 96), { rotate: -80 })],
    {
      on: 'burner',
      x: -58,
      y: -8,
    },
  );
  attach(hero, 'can', sprayCan(), { x: -56, y: -104 });
  attach(hero, 'mist', [at(-46, 0, cloud(80, '#e6ffe9')), at(-104, -12, cloud(120, '#d3f9d8'))], {
    on: 'can',
    x: -24,
    y: -32,
  });
  attach(hero, 'mop', mop(), { x: 62, y: -140 });
  attach(hero, 'hanky', at(0, 0, hanky(), { scale: 0.8 }), { x: 66, y: -10 });
  return hero;
};
const grin: Clip['slots'] = {
  eyes: { picture: [0, 'happy'] },
  mouth: { picture: [0, 'open'] },
  brows: { picture: [0, 'up'] },
};
/** He stands to the right of the puddle and faces it. */
const beyond = (x: number, y: number): Clip['bones'] => ({ root: { x: [0, x], y: [0, y], scaleX: [0, -1] } });
const toLeft: Clip['bones'] = {
  root: { x: [0, 44] },
  face: { x: [0, -7] },
  armL: { rotation: [0, 34] },
  foreL: { rotation: [0, 8] },
  armR: { rotation: [0, 30] },
  foreR: { rotation: [0, 62] },
};
const pulse = [0, 0.8, 0.1, 1.1, 0.2, 0.9, 0.3, 1.15, 0.4, 0.8];
export const HANDYMAN: Record<string, Clip> = {
  go5: {
    time: 0.4,
    loop: true,
    bones: {
      ...toLeft,
      whole: { x: [0, 0, 0.1, 5, 0.2, 0, 0.3, 5, 0.4, 0], rotation: [0, 3] },
      burner: { rotation: [0, -16] },
      flame: { scaleX: pulse, scaleY: pulse },
    },
    slots: { ...grin, ...shown('burner', 'flame') },
  },
  go6: {
    time: 0.8,
    loop: true,
    bones: {
      ...toLeft,
      can: { y: [0, 0, 0.2, -5, 0.4, 0, 0.6, -5, 0.8, 0] },
      mist: { scaleX: [0, 0.4, 0.4, 1.15, 0.8, 1.3], scaleY: [0, 0.4, 0.4, 1.1, 0.8, 1.2], x: [0, 0, 0.8, -34] },
    },
    slots: {
      ...shown('can'),
      mist: { alpha: [0, 0.9, 0.5, 0.9, 0.8, 0] },
      eyes: { picture: [0, 'angry'] },
      brows: { picture: [0, 'angry'] },
      mouth: { picture: [0, 'smile'] },
    },
  },
  // mops with a dirty mop
  go9: {
    time: 0.9,
    loop: true,
    bones: {
      ...beyond(302, 38),
      whole: { x: [0, -16, 0.45, 46, 0.9, -16], rotation: [0, 4, 0.45, 8, 0.9, 4] },
      face: { x: [0, 6] },
      mop: { rotation: [0, 8, 0.45, -24, 0.9, 8] },
      armR: { rotation: [0, -24, 0.45, -38, 0.9, -24] },
      foreR: { rotation: [0, -30] },
      armL: { rotation: [0, -34, 0.45, -50, 0.9, -34] },
      foreL: { rotation: [0, -50] },
      legL: { rotation: [0, 12, 0.45, -10, 0.9, 12] },
      legR: { rotation: [0, -12, 0.45, 10, 0.9, -12] },
    },
    slots: { ...grin, ...shown('mop') },
  },
  go10: {
    time: 0.6,
    loop: true,
    bones: {
      ...beyond(280, -22),
      whole: { y: [0, 40] },
      legL: { scaleY: [0, 0.5] },
      legR: { scaleY: [0, 0.5] },
      torso: { rotation: [0, 26, 0.3, 34, 0.6, 26] },
      head: { rotation: [0, -18] },
      face: { x: [0, 6], y: [0, 5] },
      armR: { rotation: [0, -30, 0.3, -52, 0.6, -30] },
      foreR: { rotation: [0, -6] },
      armL: { rotation: [0, -44, 0.3, -64, 0.6, -44] },
      foreL: { rotation: [0, -16] },
      hanky: { x: [0, 0, 0.3, 44, 0.6, 0], y: [0, -36], rotation: [0, -10, 0.3, 12, 0.6, -10] },
    },
    slots: {
      ...shown('hanky'),
      eyes: { picture: [0, 'happy'] },
      fx: { picture: [0, 'sweat'], alpha: [0, 1] },
    },
  },
};

// ---------------------------------------------------------------- the girl in the cold

const warm = ['warm.top', 'warm.sleeveL', 'warm.sleeveR', 'warm.cuffL', 'warm.cuffR', 'neck.scarf'];
const silk = ['silk.dress', 'silk.sleeveL', 'silk.sleeveR', 'silk.collar'];
const SHIVERING: Person = {
  ...CAST.xs,
  stance: 'stand',
  spare: {
    warm: { kind: 'shirt', ...PULLOVER.shirt },
    neck: { kind: 'scarf', ...PULLOVER.scarf },
    silk: { kind: 'qipao', color: '#e8304a' },
  },
};
export const girl = (): Figure => {
  const made = figure(SHIVERING);
  attach(made, 'frost', soft(flat(oval(0, 0, 11, 9), '#ff6f7f')), { on: 'face', y: -42 });
  return attach(made, 'guang', spotlight(150, 300), { on: 'root', behind: true });
};
const cold = (clip: Clip): Clip => ({ ...clip, slots: { ...clip.slots, ...shown('frost') } });
const inWool = (clip: Clip): Clip => ({
  ...clip,
  slots: { ...clip.slots, ...shown(...warm), ...gone('stole.stole') },
});
const gasp = { ...CLIPS.gasp, time: 1.6 }; // for once
export const GIRL: Record<string, Clip> = {
  gasp: cold(gasp),
  cheer: cold(CLIPS.jump),
  sigh: cold(CLIPS.fail),
  gasp5: inWool(gasp),
  cheer5: inWool(CLIPS.jump),
  sigh5: inWool(CLIPS.fail),
  walk: cold(CLIPS.walk),
  idle4: cold(CLIPS.shiver),
  idle4_1: cold({ ...CLIPS.idle, slots: { ...CLIPS.idle.slots, brows: { picture: [0, 'sad'] } } }),
  idle5: inWool({
    ...CLIPS.stroked,
    slots: { ...CLIPS.stroked.slots, fx: { picture: [0, 'hearts'], alpha: [0, 1] } },
  }),
  // a pose, until the wind comes
  idle6: {
    time: 1.8,
    bones: {
      whole: {
        scaleX: [0, 1, 0.1, 0.1, 0.2, -1, 0.3, -0.1, 0.4, 1],
        x: [0, 0, 1.2, 0, 1.25, -3, 1.3, 3, 1.35, -3, 1.4, 3, 1.45, -3, 1.5, 3, 1.55, -3, 1.6, 0],
      },
      armR: { rotation: [0, 0, 0.4, -104, 1.1, -104, 1.3, -10] },
      foreR: { rotation: [0, 0, 0.4, -40, 1.1, -40, 1.3, -110] },
      armL: { rotation: [0, 0, 0.4, 36, 1.1, 36, 1.3, 10] },
      foreL: { rotation: [0, 0, 0.4, -92, 1.1, -92, 1.3, -110] },
    },
    slots: {
      ...shown(...silk),
      ...gone('dress.top', 'dress.skirt', 'dress.belt', 'stole.stole'),
      eyes: { picture: [0, 'happy', 1.15, 'wide'] },
      mouth: { picture: [0, 'open', 1.15, 'wavy'] },
      brows: { picture: [0, 'up', 1.15, 'sad'] },
      fx: { picture: [0, 'sparkle', 1.15, 'sweat'], alpha: [0, 1] },
      frost: { alpha: [0, 0, 1.15, 0, 1.4, 1] },
    },
  },
};
const FROZEN: Clip = {
  time: 1,
  bones: {
    armR: { rotation: [0, -10] },
    foreR: { rotation: [0, -110] },
    armL: { rotation: [0, 10] },
    foreL: { rotation: [0, -110] },
  },
  slots: { eyes: { picture: [0, 'wide'] }, mouth: { picture: [0, 'wavy'] }, brows: { picture: [0, 'sad'] } },
};
/** The block of ice round her. */
export const iceBlock = (): Figure => {
  const block = figure({});
  block.bones = block.bones.slice(0, 3);
  block.slots = [];
  attach(block, 'inside', draw(figure(SILK), { clip: FROZEN }));
  attach(
    block,
    'ice',
    [
      shape('M-92 -300Q-60 -330 0 -322Q66 -332 92 -298L98 -12Q60 10 0 4Q-66 12 -98 -10Z', '#9fdcff', {
        depth: 14,
      }).replace('<g ', '<g opacity=".62" '),
      flat('M-72 -286L-40 -294L-56 -60L-78 -70Z', '#ffffff', 0.6),
      flat('M-26 -296L-14 -298L-34 -120L-42 -120Z', '#ffffff', 0.45),
      line('M40 -40l20 -30l-8 -24M52 -250l-18 22l10 24', '#ffffff', 4, 0.8),
      [-70, -36, 2, 44, 78].map((x, i) =>
        flat(`M${x - 11} -8L${x} ${22 + (i % 2) * 12}L${x + 11} -8Z`, '#d9f4ff', 0.9),
      ),
    ],
    { alpha: 1 },
  );
  return attach(block, 'puff', [at(-40, 0, dust(110)), at(40, 4, dust(120))]);
};
export const ICE: Record<string, Clip> = {
  appear: {
    time: 0.6,
    bones: {
      ice: { scaleX: [0, 0.3, 0.2, 1.15, 0.35, 0.96, 0.5, 1], scaleY: [0, 0.1, 0.2, 1.12, 0.35, 0.97, 0.5, 1] },
    },
    events: [[0.08, 'chu']],
  },
  idle: { time: 0.4, loop: true, bones: { whole: { rotation: [0, -1, 0.2, 1, 0.4, -1] } } },
  go: {
    time: 2.2,
    bones: {
      whole: {
        rotation: [0, 0, 0.3, -14, 0.6, 12, 0.8, 0, 1, 0, 1.1, -8, 2.2, -8],
        x: [0, 0, 1, 0, 2.2, 620],
        y: [0, 0, 0.8, 0, 0.9, -26, 1, 0],
      },
      puff: { scaleX: [0, 0.4, 1, 0.4, 1.5, 1.5], scaleY: [0, 0.4, 1, 0.4, 1.5, 1.3], x: [0, 0, 1, 0, 2.2, -560] },
    },
    slots: { ...shown('inside'), puff: { alpha: [0, 0, 0.99, 0, 1, 1, 1.5, 0] } },
    events: [
      [0.05, 'attack'],
      [1, 'po'],
    ],
  },
};

// ---------------------------------------------------------------- the lodger

const R = 84;
export const mouse = (): Figure => {
  const made = figure(MOUSE);
  attach(made, 'cheese', icon('cheese-wedge', 46), { y: -40, alpha: 1 });
  attach(made, 'stand', [at(0, R * 1.3, floorShadow(150)), wheelStand(R)], { on: 'root', y: -R * 1.3, behind: true });
  attach(made, 'hoop', hoop(R), { on: 'root', y: -R * 1.3, behind: true });
  return attach(made, 'guang', spotlight(120, 130), { on: 'root', behind: true });
};
const run = CLIPS.walk;
export const MOUSE_CLIPS: Record<string, Clip> = {
  idle: {
    time: 0.5,
    loop: true,
    bones: {
      whole: { y: [0, 0, 0.12, -7, 0.25, 0, 0.37, -7, 0.5, 0] },
      armL: { rotation: [0, -50] },
      armR: { rotation: [0, 50] },
      cheese: { rotation: [0, -6, 0.25, 6, 0.5, -6] },
    },
    slots: { mouth: { picture: [0, 'small', 0.12, 'open', 0.25, 'small', 0.37, 'open'] } },
  },
  idle2: {
    time: 0.8,
    loop: true,
    bones: {
      ...run.bones,
      whole: { y: [0, -42, 0.1, -48, 0.2, -42, 0.3, -48, 0.4, -42, 0.5, -48, 0.6, -42, 0.7, -48, 0.8, -42] },
      hoop: { rotation: [0, 0, 0.8, -360] },
    },
    slots: {
      ...shown('hoop', 'stand'),
      ...gone('cheese', 'shadow'),
      eyes: { picture: [0, 'happy'] },
      mouth: { picture: [0, 'open'] },
      fx: { picture: [0, 'sparkle'], alpha: [0, 1] },
    },
  },
};
