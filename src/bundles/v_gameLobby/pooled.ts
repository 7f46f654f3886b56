// Short-lived objects of the hall, which come from pools.
import { ClipPlayer, clip, LightSweep, node, type Prefab, particles, Sprite, sprite, tween } from '#engine';
import { BUNDLE } from './constants.ts';
import { CarWash } from './hall/CarWash.ts';
import { FluxayTexture } from './hall/FluxayTexture.ts';
import { REACH, WaterCenter } from './hall/WaterCenter.ts';

const art = (name: string) => `${BUNDLE}/texture/${name}`;

/** Where the mud sticks, relative to the car's middle. */
const MUD = [
  [-205, -40],
  [-62, -66],
  [36, 26],
  [122, -34],
  [228, -44],
];
export const carWash: Prefab = () => {
  const made = sprite('CarWash', art('washcar/car/car1'), { use: [new LightSweep(), new FluxayTexture()] }, [
    ...MUD.map(([x, y], i) => node('dirt', { x, y }, [sprite('mud', art(`washcar/dirt/${i + 1}`)), clods(), glints()])),
    flies(),
  ]);
  made.add(new CarWash().fillWith({ car: made.get(Sprite), carBlot: made.child('flies') }));
  return made;
};
/** Bits of mud that fly off. */
const clods = () =>
  particles('clods', {
    picture: art('washcar/clod'),
    burst: 9,
    active: false,
    life: [0.35, 0.6],
    speed: [180, 460],
    spread: 220,
    gravity: -1500,
    size: [14, 36],
    spin: [-300, 300],
  });
/** Shine of clean paint. */
const glints = () =>
  particles('glints', {
    picture: 'communal2/texture/light/glitter',
    burst: 3,
    active: false,
    w: 110,
    h: 70,
    everywhere: true,
    life: [0.3, 0.5],
    speed: 0,
    size: [34, 60],
    grow: 0.3,
  });
const flies = () => {
  const made = node(
    'flies',
    {},
    [-90, 10, 120].map((x, i) => sprite('fly', art('fly'), { x, y: i * 22, scale: i % 2 ? 0.8 : 1 })),
  );
  made.children.forEach((fly, i) => {
    const direction = i % 2 ? -1 : 1;
    tween(fly)
      .by(0.3 + i * 0.05, { x: 40 * direction, y: 22 }, 'sineInOut')
      .by(0.35, { x: 20 * direction, y: -34 }, 'sineInOut')
      .by(0.3, { x: -44 * direction, y: 30 }, 'sineInOut')
      .by(0.4, { x: -16 * direction, y: -18 }, 'sineInOut')
      .forever()
      .start();
  });
  return made;
};

/** Ring at the touched place. */
export const ripple: Prefab = () => sprite('ripple', art('ripple'));
export const waterStart: Prefab = () => sprite('waterStart', art('water/flash'), { scale: 1.2 });
export const waterCenter: Prefab = () => {
  const stream = sprite('stream', art('water/jet'), { y: REACH, w: 48, h: REACH, anchor: [0.5, 1] });
  return node('waterCenter', { use: [new WaterCenter().fillWith({ stream })] }, [stream]);
};

/** Bursts and falls down. */
export const waterdrop: Prefab = () => {
  const drop = clip({
    tracks: { splash: { scale: [0, 0.3, 0.1, 1.05, 0.35, 1.2], opacity: [0, 255, 0.15, 255, 0.35, 0] } },
  });
  return node('waterdrop', { use: [new ClipPlayer().set({ clips: { waterdrop: drop }, auto: true })] }, [
    sprite('splash', art('water/splash')),
    particles('drops', {
      picture: art('water/drop'),
      burst: 9,
      life: [0.2, 0.35],
      speed: [260, 560],
      spread: 200,
      gravity: -1500,
      size: [16, 30],
    }),
  ]);
};

export const paomo: Prefab = () => sprite('paomo', art('water/foam'));
export const paopao: Prefab = () => sprite('paopao', art('water/bubble'), { scale: 0.7 });
