import { attach } from '#art/figures/attach';
import { CAST } from '#art/figures/cast';
import { type Figure, figure } from '#art/figures/figure';
import { GUNS } from '#art/guns';
import { at } from '#art/paint';
import { CLIPS, type Clip } from '#pictures/list';

/** The guns are drawn as they lie in the player's own hand; here they are level and point to the right. */
const level = (gun: string) => at(0, 0, at(0, 0, gun, { rotate: -55.8 }), { flip: true, scale: 0.42 });

export function gunner(): Figure {
  const hero = figure({ ...CAST.hero, holds: undefined, stance: 'stand' });
  for (const [i, gun] of [GUNS.gun1, GUNS.gun2, GUNS.gun3, GUNS.gun4].entries())
    attach(hero, `wuqi${i + 1}`, level(gun()), { x: 52, y: -112, alpha: i ? 0 : 1 });
  return hero;
}

const aims: Clip['bones'] = {
  face: { x: [0, 8] },
  armR: { rotation: [0, -30] },
  foreR: { rotation: [0, -30] },
  armL: { rotation: [0, -22] },
  foreL: { rotation: [0, -66] },
};
const guns = (move: NonNullable<Clip['bones']>[string]) =>
  Object.fromEntries([1, 2, 3, 4].map((i) => [`wuqi${i}`, move]));

export const GUNNER: Record<string, Clip> = {
  idle: {
    ...CLIPS.idle,
    bones: { ...CLIPS.idle.bones, ...aims, ...guns({ y: [0, 0, 1.2, 3, 2.4, 0], rotation: [0, 6] }) },
  },
  attack: {
    time: 0.16,
    loop: true,
    bones: {
      ...aims,
      whole: { x: [0, 0, 0.05, -5, 0.16, 0], rotation: [0, -3] },
      head: { rotation: [0, 3, 0.08, 5, 0.16, 3] },
      ...guns({ x: [0, 0, 0.05, -9, 0.16, 0], rotation: [0, 0, 0.05, -4, 0.16, 0] }),
    },
    slots: { eyes: { picture: [0, 'open'] }, brows: { picture: [0, 'angry'] }, mouth: { picture: [0, 'open'] } },
  },
  // the gun stays in his hands
  win: {
    ...CLIPS.win,
    bones: { ...CLIPS.win.bones, armL: aims.armL, foreL: aims.foreL, ...guns({ rotation: [0, 6] }) },
  },
  fail: {
    ...CLIPS.fail,
    bones: { ...CLIPS.fail.bones, ...aims, face: { y: [0, 7] }, ...guns({ y: [0, 14], rotation: [0, 30] }) },
  },
};
