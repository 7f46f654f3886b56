// What the lady does for each gift: she sings, tastes, twirls, flies.
import { CAST } from '#art/figures/cast';
import { type Figure, figure, type Person } from '#art/figures/figure';
import { flat, line, oval } from '#art/paint';
import { type Clip, type Skeleton, skeleton } from '#pictures/list';

const { hair, shoes } = CAST.lady01.wear!;
const she = (change: Person): Person => ({ ...CAST.lady01, holds: undefined, stance: 'stand', ...change });
const dressed = (wear: Person['wear']): Person => she({ wear: { hair, shoes, ...wear } });

const both = (bone: string, ...keys: number[]) => ({
  [`${bone}L`]: { rotation: keys },
  [`${bone}R`]: { rotation: keys.map((value, i) => (i % 2 ? -value : value)) },
});
const SINGING = [0, 'open', 0.25, 'o', 0.5, 'open', 0.75, 'small', 0.9, 'open', 1.2, 'smile', 1.4, 'o'];
const face = (effect: string, mouth: (number | string)[] = SINGING): Clip['slots'] => ({
  mouth: { picture: mouth },
  eyes: { picture: [0, 'happy', 0.8, 'open', 1.5, 'happy'] },
  brows: { picture: [0, 'up'] },
  fx: { picture: [0, effect], alpha: [0, 1] },
});
/** From one foot to the other in time. */
const sway = (angle: number, hop: number) => ({
  whole: { rotation: [0, -angle, 0.8, angle, 1.6, -angle], y: [0, 0, 0.4, -hop, 0.8, 0, 1.2, -hop, 1.6, 0] },
  head: { rotation: [0, 6, 0.8, -6, 1.6, 6] },
  tail: { rotation: [0, -14, 0.8, 14, 1.6, -14] },
});

type Keys = (number | string)[];
/** The same three times in a row, then it rests. */
function thrice({ time, bones = {}, slots = {} }: Clip): Clip {
  const again = (keys: Keys) =>
    [0, 1, 2].flatMap((turn) => keys.map((key, i) => (i % 2 ? key : (key as number) + turn * time)));
  const each = <T extends object>(moves: Record<string, T>) =>
    Object.fromEntries(
      Object.entries(moves).map(([name, move]) => [
        name,
        Object.fromEntries(Object.entries(move).map(([key, keys]) => [key, again(keys as Keys)])) as T,
      ]),
    );
  return { time: 3 * time, bones: each(bones), slots: each(slots) };
}

const song: Clip = {
  time: 1.6,
  loop: true,
  bones: {
    ...sway(3, 6),
    armL: { rotation: [0, 40, 0.8, 78, 1.6, 40] },
    foreL: { rotation: [0, 20, 0.8, 48, 1.6, 20] },
  },
  slots: face('hearts'),
};
const tasting: Clip = {
  time: 1.6,
  loop: true,
  bones: { ...sway(2, 3), armL: { rotation: [0, 30] }, foreL: { rotation: [0, -104] } },
  slots: face('hearts', [
    0,
    'open',
    0.3,
    'small',
    0.5,
    'smile',
    0.7,
    'small',
    0.9,
    'smile',
    1.1,
    'small',
    1.3,
    'smile',
  ]),
};
/** Two turns on her toes. */
const twirl: Clip = {
  time: 1.8,
  bones: {
    whole: {
      scaleX: [0, 1, 0.2, -1, 0.4, 1, 0.6, -1, 0.8, 1, 1.05, -1, 1.4, 1],
      y: [0, 0, 0.3, -26, 1.2, -26, 1.5, 0],
    },
    ...both('arm', 0, 10, 0.3, 104, 1.2, 104, 1.6, 24),
    skirt: { scaleX: [0, 1, 0.4, 1.25, 1.2, 1.25, 1.6, 1] },
  },
  slots: face('sparkle', [0, 'open', 1.5, 'smile']),
};
const fragrant: Clip = {
  time: 1.6,
  bones: { ...sway(3, 4), ...both('arm', 0, 24, 0.8, 34, 1.6, 24), ...both('fore', 0, 30, 0.8, 12, 1.6, 30) },
  slots: face('sparkle'),
};
const flying: Clip = {
  time: 1.6,
  loop: true,
  bones: { ...sway(11, 20), ...both('arm', 0, 78), ...both('fore', 0, 4) },
  slots: face('sparkle'),
};
const floating: Clip = {
  time: 3.2,
  loop: true,
  bones: {
    whole: { y: [0, -20, 1.6, -64, 3.2, -20], rotation: [0, -7, 1.6, 7, 3.2, -7] },
    ...both('arm', 0, 44, 1.6, 80, 3.2, 44),
    ...both('fore', 0, 30, 1.6, 8, 3.2, 30),
    legL: { rotation: [0, 18, 1.6, -4, 3.2, 18] },
    legR: { rotation: [0, 4, 1.6, -18, 3.2, 4] },
  },
  slots: face('sparkle'),
};
const carnival: Clip = {
  ...song,
  time: 3.2,
  bones: {
    whole: {
      rotation: [0, -5, 0.8, 5, 1.6, -5, 2.4, 5, 3.2, -5],
      y: [0, 0, 0.4, -30, 0.8, 0, 1.2, -30, 1.6, 0, 2, -30, 2.4, 0, 2.8, -30, 3.2, 0],
    },
    head: { rotation: [0, 7, 0.8, -7, 1.6, 7, 2.4, -7, 3.2, 7] },
    armL: { rotation: [0, 60, 0.8, 130, 1.6, 60, 2.4, 130, 3.2, 60] },
    foreL: { rotation: [0, 20] },
    tail: { rotation: [0, -20, 0.8, 20, 1.6, -20, 2.4, 20, 3.2, -20] },
  },
  slots: face('sparkle'),
  events: [
    [0.8, 'attack1'],
    [2.4, 'attack2'],
  ],
};

function astronaut(): Figure {
  const suit = { color: '#f4f6ff', trim: '#ff8a3c' };
  const made = figure(
    dressed({
      trousers: suit,
      jacket: { ...suit, inner: '#5fb8f0' },
      gloves: {},
      shoes: { cut: 'boot', color: '#ff8a3c' },
    }),
  );
  const glass = [flat(oval(0, -58, 104, 100), '#ffffff', 0.1), line(oval(0, -58, 104, 100), '#ffffff', 8, 0.9)];
  const shine = line('M-74 -96Q-58 -132 -24 -142', '#ffffff', 9, 0.8);
  made.slots.push({
    name: 'visor',
    bone: 'head',
    pictures: { main: glass.join('') + shine },
    picture: 'main',
    alpha: 1,
  });
  return made;
}

const show = (who: Person | (() => Figure), animations: Skeleton['animations']) =>
  skeleton(who, animations, { scale: 3 });
export const SHOWS: Record<number, Skeleton> = {
  1: show(she({ holds: 'rose', stance: 'hold' }), { idle: song }),
  2: show(she({ holds: 'chocolate-bar', stance: 'hold' }), { idle: tasting }),
  3: show(she({}), { idle: thrice(fragrant), go: twirl }),
  4: show(
    dressed({
      trousers: { color: '#f4e3c8' },
      jacket: { color: '#8a5230', inner: '#fff3dc' },
      scarf: { color: '#ff5a5f' },
      goggles: {},
    }),
    { idle: flying },
  ),
  5: show(astronaut, { idle: floating }),
  6: show(
    { ...dressed({ gown: { color: '#ff5f9e', trim: '#ffd23d' }, tiara: {} }), holds: 'microphone', stance: 'hold' },
    { idle: carnival },
  ),
};
