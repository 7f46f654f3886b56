// What the levels are built of. All places are relative to the middle of the screen, y up.
import { app, button, figure, handler, Label, type Node, node, ProgressBar, Skeleton, Sprite, sprite } from '#engine';
import { BoxCollider, CircleCollider, RigidBody } from '#engine/physics';
import { progressBar } from '#game/kit/panelParts';
import { bright, COLOR } from '#game/kit/style';
import { chazhen_MonsterAttack } from '../items/chazhen_MonsterAttack.ts';
import { moveItem_MonsterAttack } from '../items/moveItem_MonsterAttack.ts';
import { trigger } from '../items/prefabs.ts';
import { Sway } from '../items/Sway.ts';
import { LANES, MECHA_FEET } from '../items/tubes.ts';
import {
  addForceZone_MonsterAttack,
  addRang_MonsterAttack,
  attackRange_MonsterAttack,
  countRang_MonsterAttack,
  hitRange_MonsterAttack,
  skillRang_MonstAttack,
  waterPoolCollider_MonsterAttack,
} from '../items/zones.ts';
import { art, BUNDLE, GROUP } from '../kinds.ts';
import { MonsterAttack_levelBase } from './MonsterAttack_levelBase.ts';

const still = () => new RigidBody().set({ type: 'static' });
const solid = (fields: Partial<BoxCollider> = {}) => new BoxCollider().set({ friction: 0.02, ...fields });

/** Inner edges of the machine. */
export const INSIDE = { left: -352, right: 352, top: 380, water: -96 };

/** Has round ends, so that no drop rests on an upright one. */
export function bar(x: number, y: number, w: number, angle = 0): Node {
  const end = (side: number) =>
    new CircleCollider().set({ radius: 8, offset: { x: side * (w / 2 - 8), y: 0 }, friction: 0 });
  return sprite('bar', art('bar'), { x, y, w, angle, use: [still(), solid({ width: w - 16 }), end(-1), end(1)] });
}
/** An upright bar. */
export const post = (x: number, top: number, bottom: number): Node => bar(x, (top + bottom) / 2, top - bottom, 90);
/** Slightly off its place, so that no drop that falls straight stays on top. */
export const peg = (x: number, y: number): Node =>
  sprite('peg', art('peg'), {
    x: x + 0.37,
    y,
    use: [still(), new CircleCollider().set({ radius: 11, bounce: 0.5, friction: 0 })],
  });
export const pegs = (...places: [number, number][]): Node[] => places.map(([x, y]) => peg(x, y));

const toneOf = (factor: number) => (factor < 3 ? 'blue' : factor < 5 ? 'green' : factor < 8 ? 'purple' : 'yellow');
/** Multiplies each drop. The tag must be unique in its level. */
export function gate(tag: number, factor: number, x: number, y: number, w = 170): Node {
  const sign = bright('factor', `x${factor}`, 0x1c2260, { size: 36, y: 2 });
  const zone = trigger({ w: w - 26, h: 30 }, 'zone', [GROUP.drop]).set({ tag });
  return sprite(
    `gate${tag}`,
    art(`gate/${toneOf(factor)}`),
    { x, y, w, use: [zone, new addRang_MonsterAttack().fillWith({ addCount: factor - 1, sign })] },
    [sign],
  );
}
/** Opens its lane when enough drops lie on it. */
export function lock(count: number, x: number, y: number, w: number): Node {
  const label = bright('count', String(count), 0x6a2a08, { size: 38, x: 18, y: -2, color: COLOR.gold });
  const suo = sprite('suo', art('bolt'), { w, use: [still(), solid()] }, [
    sprite('padlock', art('padlock'), { x: -22, y: -4 }),
    label,
  ]);
  const zone = new countRang_MonsterAttack().fillWith({ count, label: label.get(Label), suo });
  return node('lock', { x, y, use: [trigger({ y: 50, w: w - 10, h: 74 }, 'zone', [GROUP.drop]), zone] }, [suo]);
}
export function pickup(x: number, y: number): Node {
  const icon = sprite('icon', art('pickup'), { x, y });
  const zone = new skillRang_MonstAttack().fillWith({ icon });
  return node('pickup', {}, [icon, node('zone', { x, y, use: [trigger({ radius: 44 }, 'zone', [GROUP.drop]), zone] })]);
}
/** A rubber duck that swims to and fro, and sends drops aside. */
export const duck = (y: number, reach: number, moveSpeed: number, dicRight = true): Node =>
  sprite('duck', art('duck'), {
    y,
    use: [
      new RigidBody().set({ type: 'kinematic' }),
      solid({ width: 148, height: 22, bounce: 0.5 }),
      new CircleCollider().set({ radius: 30, offset: { x: 0, y: 34 }, bounce: 0.6 }),
      new moveItem_MonsterAttack().set({ moveSpeed, dicRight, minX: -reach, maxX: reach }),
    ],
  });

/** Blows drops to the left. */
export const wind = (x: number, y: number, w: number, h: number): Node =>
  sprite('wind', 'communal2/texture/light/soft', {
    x,
    y,
    w,
    h,
    opacity: 150,
    use: [trigger({ w, h }, 'zone', [GROUP.drop]), new addForceZone_MonsterAttack()],
  });
/** A bar that a tap on its knob pulls out. */
export function pin(x: number, y: number, w: number): Node {
  const box = solid();
  const long = sprite('long', art('bar'), { w, anchor: [0, 0.5], use: [still(), box] });
  const startPointNode = sprite('startPoint', art('padlock'));
  const pulled = new chazhen_MonsterAttack().fillWith({ startPointNode, longPhysicsCollider: box });
  const knob = button('knob', { w: 90, h: 90, click: handler(pulled, 'startActivity') }, [startPointNode]);
  return node('pin', { x, y, use: [pulled] }, [long, knob]);
}

// ------------------------------------------------------------ what every level has

const HERO = { x: -258, y: -372 };
const FEET = -104;
/** Monsters come from beyond the edge of the screen, however wide it is. */
const BEYOND = 76;

const wall = (x: number) => node('wall', { x, y: 150, w: 60, h: 900, use: [still(), solid()] });

/** From the rail down to the middle of the cup. */
const HANG = 72;
const RAIL = 536;

function cup() {
  const waterCount = bright('count', '100', 0x0f4f94, { size: 34, y: 2 - HANG });
  const water = sprite('water', art('cup/water'), { y: -HANG, fill: { from: 'bottom', range: 1 } });
  const drip = node('drip', { y: -HANG - 78 });
  const glass = node('cup', { y: HANG, use: [new Sway()] }, [
    sprite('back', art('cup/back'), { y: -HANG }),
    water,
    sprite('front', art('cup/front'), { y: -HANG }),
    waterCount,
    drip,
  ]);
  const role = node('role', { y: RAIL - HANG }, [glass]);
  return { role, drip, waterCountLabel: waterCount.get(Label), cupWater: water.get(Sprite) };
}

/** The cup, the pool, the hero and the road; `field` is what the drops meet between cup and pool. */
export function levelLayout(name: string, monsterScale: number, field: Node[]): Node {
  const { role, drip, ...water } = cup();
  const edge = app.visibleWidth / 2 + BEYOND;
  const lanes = node(
    'lanes',
    { x: edge },
    LANES.map((y, i) => node(`lane${i + 1}`, { y })),
  );
  const hero = figure('playerSp', `${BUNDLE}/spine/hero`, { y: FEET, scale: 0.74 });
  const muzzle = node('muzzle', { x: 118, y: -6 });
  const hp = progressBar('hp', { y: 158, w: 150, h: 30, tone: 'green' });
  const ammo = bright('bulletCount', '0', 0x0f4f94, { size: 42, x: -34, y: 2, align: 'left' });
  const level = new MonsterAttack_levelBase().fillWith({
    monsterScale,
    role,
    ...water,
    playerSp: hero.get(Skeleton),
    hpProgress: hp.get(ProgressBar),
    hpLabel: hp.child('text').get(Label),
    bulletCountLabel: ammo.get(Label),
    itemStartList: [drip, lanes, muzzle],
    skillPosNode: node('skillPos', { x: -10, y: MECHA_FEET - HERO.y }),
  });
  return node(name, { w: 750, h: 1334, use: [level] }, [
    wall(INSIDE.left - 30),
    wall(INSIDE.right + 30),
    ...field,
    node('pool', {
      y: INSIDE.water - 20,
      use: [trigger({ w: 760, h: 40 }, 'zone', [GROUP.drop]), new waterPoolCollider_MonsterAttack()],
    }),
    role,
    lanes,
    node('attackRange', {
      x: 70,
      y: -404,
      use: [trigger({ w: 520, h: 420 }, 'zone', [GROUP.monster]), new attackRange_MonsterAttack()],
    }),
    node('hitRange', {
      x: HERO.x + 84,
      y: -404,
      use: [trigger({ w: 40, h: 420 }, 'zone', [GROUP.monster]), new hitRange_MonsterAttack()],
    }),
    sprite('car', art('car'), { x: -330, y: -330, scale: 0.44 }),
    sprite('hose', art('hose'), { x: -300, y: -166 }),
    node('hero', HERO, [hero, level.skillPosNode, muzzle, hp]),
    node('ammo', { y: -132 }, [sprite('drop', art('drop'), { x: -62, scale: 1.7 }), ammo]),
  ]);
}
