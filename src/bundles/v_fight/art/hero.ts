import { attach } from '#art/figures/attach';
import { CAST } from '#art/figures/cast';
import { mood } from '#art/figures/clips';
import { draw, type Figure, figure, wear } from '#art/figures/figure';
import { GUNS, MUZZLE } from '#art/guns';
import { type Art, at } from '#art/paint';
import type { Clip } from '#pictures/list';

/** The guns of the kit lean to the upper left; in the fight they point level to the right. */
const LEAN = (Math.atan2(-MUZZLE[1], -MUZZLE[0]) * 180) / Math.PI;
const level = (gun: Art, scale = 0.29) => at(0, 0, at(0, 0, gun, { rotate: -LEAN }), { flip: true, scale });
export const WEAPONS = [GUNS.gun1, GUNS.gun3, GUNS.gun7].map((gun) => () => level(gun()));

/** In the fist: under the fingers, over everything else. */
function put(doll: Figure, name: string, art: Art, side: 'L' | 'R'): void {
  attach(doll, name, art, { on: `hand${side}`, y: -12, alpha: 1 });
  const slot = doll.slots.pop()!;
  doll.slots.splice(
    doll.slots.findIndex((one) => one.name === `fore${side}`),
    0,
    slot,
  );
}

export function hero(): Figure {
  const doll = figure({
    ...CAST.hero,
    holds: undefined,
    stance: 'stand',
    spare: {
      plate: { kind: 'armour', color: '#ffcf5a', trim: '#ffffff', inner: '#e8453c' },
      cloak: { kind: 'cape', color: '#3f8ce8' },
      helm: { kind: 'helmet', color: '#ffcf5a', trim: '#e8453c' },
    },
  });
  WEAPONS.forEach((gun, i) => {
    put(doll, `wuqi0${i + 1}`, gun(), 'R');
    put(doll, `wuqi0${i + 4}`, gun(), 'L');
    // the second gun is drawn only in the quick attack
    const twin = doll.slots.find(({ name }) => name === `wuqi0${i + 4}`)!;
    twin.pictures = { twin: twin.pictures.main };
  });
  return doll;
}
const suited = () => ['plate', 'cloak', 'helm'].reduce((doll, name) => wear(doll, name), hero());
/** What the third win brings. */
export const armour = () => {
  const doll = suited();
  const only = (...garments: string[]) => draw(doll, { only: ({ name }) => garments.includes(name.split('.')[0]) });
  return [only('cloak', 'plate'), at(0, 44, only('helm'))];
};
export const HERO_SLOTS = { skin1: ['cap'], skin2: ['plate', 'cloak', 'helm'] };

const aim: Clip['bones'] = {
  face: { x: [0, 8] },
  armR: { rotation: [0, -36] },
  foreR: { rotation: [0, -46] },
  handR: { rotation: [0, 90] },
};
const twins: Clip['slots'] = Object.fromEntries([4, 5, 6].map((i) => [`wuqi0${i}`, { picture: [0, 'twin'] }]));

export const HERO: Record<string, Clip> = {
  idle: {
    time: 1.6,
    loop: true,
    bones: {
      ...aim,
      torso: { scaleY: [0, 1, 0.8, 1.03, 1.6, 1], rotation: [0, 3] },
      head: { rotation: [0, -1, 0.8, 2, 1.6, -1] },
      armR: { rotation: [0, -36, 0.8, -32, 1.6, -36] },
      armL: { rotation: [0, 30] },
      foreL: { rotation: [0, -80] },
      legL: { rotation: [0, 12] },
      legR: { rotation: [0, -12] },
    },
    slots: { ...mood('open', 'angry', 'smile'), eyes: { picture: [0, 'open', 1.2, 'closed', 1.3, 'open'] } },
  },
  attack: {
    time: 0.25,
    bones: {
      ...aim,
      whole: { x: [0, 0, 0.05, -12, 0.25, 0], rotation: [0, 0, 0.05, -5, 0.25, 0] },
      armR: { rotation: [0, -36, 0.05, -52, 0.25, -36] },
      armL: { rotation: [0, 30] },
      foreL: { rotation: [0, -80] },
      legL: { rotation: [0, 14] },
      legR: { rotation: [0, -14] },
    },
    slots: mood('angry', 'angry', 'open'),
  },
  attack2: {
    time: 0.25,
    bones: {
      ...aim,
      whole: { x: [0, 4, 0.05, -10, 0.25, 4], y: [0, 0, 0.08, -12, 0.25, 0], rotation: [0, 6, 0.05, -4, 0.25, 6] },
      armR: { rotation: [0, -10, 0.05, -26, 0.25, -10] },
      armL: { rotation: [0, -86, 0.05, -102, 0.25, -86] },
      foreL: { rotation: [0, -2] },
      handL: { rotation: [0, 90] },
      legL: { rotation: [0, 22] },
      legR: { rotation: [0, -22] },
    },
    slots: { ...mood('angry', 'angry', 'teeth'), ...twins },
  },
  win: {
    time: 0.8,
    loop: true,
    bones: {
      whole: { y: [0, 0, 0.3, -46, 0.6, 0, 0.8, 0], scaleY: [0, 0.92, 0.15, 1.06, 0.6, 1, 0.7, 0.9, 0.8, 0.92] },
      shadow: { scaleX: [0, 1, 0.3, 0.7, 0.6, 1] },
      armL: { rotation: [0, 130, 0.4, 110, 0.8, 130] },
      armR: { rotation: [0, -92, 0.4, -76, 0.8, -92] },
      foreR: { rotation: [0, -30] },
      handR: { rotation: [0, 70] },
    },
    slots: mood('happy', 'up', 'open'),
  },
  fail: {
    time: 1.6,
    loop: true,
    bones: {
      torso: { rotation: [0, 5], scaleY: [0, 0.92, 0.8, 0.88, 1.6, 0.92] },
      head: { y: [0, 10, 0.8, 12, 1.6, 10], rotation: [0, 6, 0.8, 9, 1.6, 6] },
      face: { y: [0, 7] },
      armL: { rotation: [0, -14] },
      armR: { rotation: [0, 10] },
      handR: { rotation: [0, 50] },
    },
    slots: { ...mood('sad', 'sad', 'sad'), fx: { picture: [0, 'gloom'], alpha: [0, 1] } },
  },
};
