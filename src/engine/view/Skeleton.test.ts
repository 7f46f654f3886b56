import { Matrix } from 'pixi.js';
import { beforeEach, expect, test, vi } from 'vitest';
import { assets } from '../assets/assets.ts';
import { colorAt, openWith } from '../assets/fakeAssets.ts';
import type { ClipData, SkeletonData } from '../assets/manifest.ts';
import type { HeadlessHost } from '../host/headless.ts';
import { app } from '../scene/app.ts';
import { clone } from '../scene/build.ts';
import { errorListeners } from '../scene/log.ts';
import { motionOf, POSE_SIZE, poseAt, valueAt } from './figures/Pose.ts';
import { Rig } from './figures/Rig.ts';
import { figure, Skeleton } from './Skeleton.ts';

const part = (image: string, x = 0) => ({ image, x, y: 0, w: 40, h: 40 });
const bone = (name: string, parent: string | null, x = 0) => ({ name, parent, x, y: 0, rotation: 0, scale: 1 });
const slot = (name: string, pictures: SkeletonData['slots'][number]['pictures'], alpha = 1) => ({
  name,
  bone: 'arm',
  picture: 'main',
  alpha,
  pictures,
});
const clips: Record<string, ClipData> = {
  idle: { time: 1, loop: true, bones: { arm: { x: [0, 0, 1, 0] } } },
  strike: {
    time: 0.5,
    bones: { arm: { x: [0, 0, 0.5, 100] } },
    slots: { mouth: { alpha: [0, 1] } },
    events: [
      [0.1, 'raise'],
      [0.3, 'attack'],
      [0.5, 'back'],
    ],
  },
  leaning: { time: 1, bones: { arm: { rotation: [0, 90] } } },
};
const doll: SkeletonData = {
  bones: [bone('root', null), bone('arm', 'root')],
  slots: [
    slot('hair', { main: part('red'), hat: part('blue') }),
    slot('hair.bun', { main: part('red', 200) }),
    slot('mouth', { main: part('lime', -200) }),
    slot('cap', { main: part('lime', 100) }, 0),
  ],
  fullHats: ['cap'],
  animations: { idle: 'idle', strike: 'strike' },
  slotNames: { zui: ['mouth'] },
  idle: 'idle',
};
const pair: SkeletonData = {
  ...doll,
  slots: [slot('skin', { main: part('lime') }), slot('dress', { main: part('red') })],
};
const alive: SkeletonData = {
  ...doll,
  bones: [...doll.bones, bone('head', 'arm'), bone('face', 'head')],
  slots: [{ ...slot('eyes', { main: part('red') }), bone: 'face' }],
};
const image = (color: string) => ({ image: `${color} 40x40`, w: 40, h: 40 });

let host: HeadlessHost;
let heard: string[];
const hear = (what: string) => () => void heard.push(what);
beforeEach(async () => {
  heard = [];
  const images = { red: image('red'), blue: image('blue'), lime: image('lime') };
  host = await openWith(
    {
      a: { skeletons: { doll, pair, alive }, images },
      late: {
        skeletons: { other: { ...doll, idle: 'strike', animations: { ...doll.animations, leap: 'leaning' } } },
        images,
      },
    },
    clips,
  );
  await assets.load('a');
});
const run = (seconds: number) => {
  for (let i = Math.round(seconds / 0.05); i > 0; i--) app.frame(0.05);
};
const make = (path = 'a/doll') => app.screen.addChild(figure('doll', path)).get(Skeleton);
async function colors(...xs: number[]): Promise<string[]> {
  for (let i = 0; i < 2; i++) {
    app.frame(0);
    host.picture();
    await assets.settled();
  }
  const names: Record<string, string> = { '255,0,0': 'red', '0,0,255': 'blue', '0,255,0': 'lime', '0,0,0': '' };
  return xs.map((x) => names[colorAt(host, x, 0)]);
}

test('values between keys are eased, and a clip moves a bone in place of the stance unless that lies over it', () => {
  expect([0, 0.5, 1, 2].map((time) => Math.round(valueAt([0, 0, 1, 10], time, 0)))).toEqual([0, 5, 10, 10]);
  // no stop at a key on the way
  expect(valueAt([0, 0, 1, 10, 2, 20], 1.1, 0)).toBeGreaterThan(10.7);
  const at = (data: SkeletonData) => {
    const pose = new Float64Array(2 * POSE_SIZE);
    const arm = new Matrix();
    poseAt(motionOf(data, clips.strike, clips.leaning), 0.5, pose);
    Rig.of(data).placeBones(pose, [new Matrix(), arm]);
    return [arm.a, arm.b, arm.c, arm.d, arm.tx, arm.ty].map((value) => Math.round(value) || 0);
  };
  expect(at({ ...doll, stance: { clip: 'leaning' } })).toEqual([1, 0, 0, 1, 100, 0]);
  expect(at({ ...doll, stance: { clip: 'leaning', over: true } })).toEqual([0, 1, -1, 0, 0, 0]);
});

test('fetched ahead, a figure is whole from its first picture on', async () => {
  await assets.preload('a/doll');
  expect([image('red'), image('blue'), image('lime')].map((part) => !!assets.texture(part))).toEqual([
    true,
    true,
    true,
  ]);
});

test('plays its idle animation by itself, then what it is told; both kinds of listener hear events', () => {
  const shown = make();
  expect(shown.current).toBe('idle');
  shown.onEvent((name) => heard.push(`all ${name}`));
  shown.onComplete((name) => heard.push(`end ${name}`));
  shown.play('strike', false).on(['attack', 'back'], hear('own')).complete(hear('own end'));
  shown.queue('idle');
  run(0.5);
  expect(heard).toEqual(['all raise', 'own', 'all attack', 'own', 'all back', 'own end', 'end strike']);
  expect(shown.current).toBe('idle');
  shown.onComplete(hear('new'));
  heard = [];
  run(2);
  expect(heard).toEqual(['new', 'new']);
  shown.play('strike', false);
  run(1);
  shown.queue('idle'); // nothing is left to wait for
  expect(shown.current).toBe('idle');
});

test('a listener can start the next animation, which begins at its beginning; the replaced one never completes', () => {
  const shown = make();
  shown.onComplete((name) => heard.push(name));
  const next = () => shown.play('strike', false).on('raise', hear('raise'));
  shown.play('strike', false).on('attack', next).complete(hear('never'));
  run(0.35);
  expect(heard).toEqual([]);
  run(0.5);
  expect(heard).toEqual(['raise', 'strike']);
  run(1);
  expect(heard).toHaveLength(2);
});

test('speed: frozen, fast with every loop told, and backwards from the end to the beginning', () => {
  const shown = make();
  shown.speed = 0;
  const track = shown.play('strike').complete(hear('end'));
  run(1);
  expect(track.time).toBeNull();
  expect(heard).toHaveLength(0);
  shown.speed = 15;
  run(0.1);
  expect(heard).toHaveLength(3);
  shown.speed = -1;
  const back = shown.play('strike', false).complete(hear('start'));
  run(0.2);
  expect(back.time).toBeCloseTo(0.3);
  run(1);
  expect(back.time).toBe(0);
  expect(back.ended).toBe(true);
  expect(heard.pop()).toBe('start');
});

test('stands still while its node is hidden, and goes on from there', () => {
  const shown = make();
  const track = shown.play('strike', false);
  run(0.2);
  shown.node.active = false;
  run(1);
  expect(track.time).toBeCloseTo(0.2);
  shown.node.active = true;
  run(0.1);
  expect(track.time).toBeCloseTo(0.3);
});

test('what code sets about a slot holds against animations, other figures and in clones', async () => {
  const shown = make();
  shown.setSlot('zui', 0);
  shown.play('strike');
  expect(await colors(-200)).toEqual(['']);
  shown.figure = 'late/other';
  await assets.settled();
  expect(await colors(-200)).toEqual(['']);
  expect(shown.current).toBe('strike');
  const twin = clone(shown.node).get(Skeleton);
  expect(twin.figure).toBe('late/other');
  expect(twin.slot('zui')).toBe(0);
  twin.setSlot('hair.bun', 1);
  twin.setSlot('hair', 0);
  expect(twin.slot('hair.bun')).toBe(0);
});

test('hair lies flat under a hat, and its bun is gone', async () => {
  const shown = make();
  expect(await colors(0, 200, 100)).toEqual(['red', 'red', '']);
  shown.setSlot('cap', 1);
  expect(await colors(0, 200, 100)).toEqual(['blue', '', 'lime']);
});

test('a figure that comes late neither replaces a newer one nor forgets what was asked of it', async () => {
  const shown = make('late/other');
  const track = shown.play('strike', false).on('attack', hear('attack'));
  run(1);
  expect(track.time).toBeNull();
  await assets.settled();
  run(0.5);
  expect(heard).toEqual(['attack']);
  const changed = make();
  assets.reset();
  await assets.load('a');
  changed.figure = 'late/other';
  changed.play('leap');
  await assets.settled();
  expect(changed.current).toBe('leap');
  expect(changed.length('leap')).toBe(1);
  assets.reset();
  await assets.load('a');
  shown.figure = 'late/other2';
  shown.figure = 'a/doll';
  await assets.settled();
  expect(shown.figure).toBe('a/doll');
  expect(shown.has('idle')).toBe(true);
  expect(shown.current).toBe('idle');
});

test('what a figure lacks changes nothing', () => {
  const shown = make();
  shown.play('dance').complete(hear('never'));
  shown.setSlot('wings', 1);
  run(2);
  expect(shown.current).toBe('idle');
  expect(heard).toHaveLength(0);
  expect(make('a/nobody').current).toBeNull();
});

test('a fading figure does not show what lies under its clothes', async () => {
  const shown = make('a/pair');
  shown.node.opacity = 128;
  await colors(0);
  expect(colorAt(host, 0, 0)).toBe('128,0,0');
  shown.node.opacity = 255;
  expect(await colors(0)).toEqual(['red']);
});

test('an event that never comes is reported, whenever the figure arrives; of several each may be missing', async () => {
  const report = vi.fn();
  errorListeners.add(report);
  for (const shown of [make(), make('late/other')]) {
    report.mockClear();
    shown.play('strike', false).on('attack', hear('')).on('sing', hear('')).on(['sing1', 'sing2'], hear(''));
    await assets.settled();
    expect(report.mock.calls).toEqual([['animation "strike" has no event "sing"']]);
  }
  errorListeners.delete(report);
});

test('who has eyes moves on from where the last clip left him', async () => {
  const shown = make('a/alive');
  shown.play('strike');
  run(0.25);
  expect(await colors(0, 50)).toEqual(['', 'red']);
  shown.play('idle');
  expect(await colors(0, 50)).toEqual(['', 'red']);
  run(0.2);
  expect(await colors(0, 50)).toEqual(['red', '']);
});

test('who looks aside turns his face there, also in another clip, and back', () => {
  const shown = make('a/alive');
  const face = () => {
    run(1);
    const { x, width } = shown.boxOf(() => true)!;
    return x + width / 2;
  };
  shown.lookAside(-1);
  expect(face()).toBeCloseTo(-8, 0);
  shown.play('leaning');
  shown.play('idle');
  expect(face()).toBeCloseTo(-8, 0);
  shown.lookAside(0);
  expect(face()).toBeCloseTo(0, 0);
});
