import { figure, node, type Point, type Prefab, Skeleton, sprite } from '#engine';
import { chatBubble } from '#game/plot/PrologueChatAdapt';
import { animation } from '../common/clips.ts';
import { levelRoot } from '../common/level.prefab.ts';
import type { Direction } from '../common/SlidingDoor.ts';
import { hitArea, roomOf, slidable } from '../common/sceneParts.ts';
import { speaker } from '../common/speaker.ts';
import { stepBar, thing } from '../kinds/tool/tool.prefab.ts';
import { level_guhuazhaocha_huaijiuchuanyue } from './level.ts';

const NAME = 'guhuazhaocha_huaijiuchuanyue';
const part = (name: string) => `${NAME}/texture/${name}`;
const DOOR = { x: -272, y: -34 };
const WINDOW = { x: -60, y: 270 };
const BATH = { x: 215, y: -34 };
const GIRL = { x: -50, y: -380 };
/** Where each thing stands. */
const PLACES: Record<string, Point> = {
  2: { x: 272, y: -172 },
  3: { x: -296, y: -356 },
  4: { x: 96, y: 62 },
  5: { x: 166, y: -170 },
  6: { x: -180, y: -434 },
  7: { x: 0, y: 62 },
  8: { x: -148, y: 0 },
  9: { x: 112, y: 334 },
  10: { x: WINDOW.x, y: WINDOW.y + 10 },
  11: { x: BATH.x, y: BATH.y + 58 },
  12: { x: 130, y: -404 },
};
/** Cloths are wide. These zones are narrow and lie aside, so that a cloth on their neighbour stays out of them. */
const ASIDE: Record<string, number> = { 5: -21, 7: -26, 11: 19 };
/** One for each thing and one for the door: a spare one would be looked a place for, and the door would get it. */
const CLOTHS = 13;

export const levelPrefab: Prefab = () => {
  const level = new level_guhuazhaocha_huaijiuchuanyue();
  const person = (name: string, who: string, nv: string, opacity: number) => {
    const girl = figure(name, `${NAME}/spine/${who}`, { ...GIRL, scale: 1.08, opacity });
    girl.get(Skeleton).setSlot(`${nv}_tou1`, 1);
    return girl;
  };
  const things = (from: number, to: number) =>
    Object.entries(PLACES)
      .filter(([zone]) => +zone >= from && +zone <= to)
      .flatMap(([zone, at]) => [
        sprite(`${zone}a`, part(`${zone}a`), at),
        sprite(`${zone}b`, part(`${zone}b`), { ...at, active: false }),
      ]);
  /** Moves along one axis only. */
  const handle = (name: string, way: Direction, x: number, y: number, active = true, pace = 1) =>
    slidable(level, way, node(name, { x, y, w: 110, h: 110, active }), { pace });
  const girl = person('spine_girl1', 'girl', 'nv1', 255);
  const arrested = person('spine_girl2', 'arrested', 'nv2', 0);
  const boy = figure('spine_boy', `${NAME}/spine/inspector`, DOOR);
  const asking = chatBubble('girlTip', '', { x: GIRL.x, y: GIRL.y + 340, wrap: 330 });
  const knocking = chatBubble('boyTip', '', { x: DOOR.x + 20, y: 262, wrap: 330 });
  const scissors = thing(level, '15', part('15'), { x: 316, y: -420 });
  scissors.add(
    animation('snip', { '': { angle: [0, 0, 0.2, 40, 0.4, -10, 0.6, 40, 0.9, 0], scale: [0, 1, 0.8, 1, 1, 0] } }),
  );

  const spine_girl1 = girl.get(Skeleton);
  spine_girl1.setSlot('1a', 1);
  level.speakers = {
    boy: speaker(knocking, boy.get(Skeleton)),
    girl: speaker(asking, spine_girl1),
  };
  const flower = sprite('flower', part('flower'), { x: DOOR.x + 60, y: DOOR.y + 150, scale: 0.3, active: false });
  const contact = node('contact', {}, [
    // the door gets only what touches nothing else, since opening it too early loses
    hitArea('13', DOOR.x - 18, DOOR.y + 170, 100, 240),
    hitArea('1', GIRL.x, GIRL.y + 250, 110, 100),
    ...Object.entries(PLACES).map(([zone, { x, y }]) =>
      hitArea(zone, x + (ASIDE[zone] ?? 0), y, zone in ASIDE ? 40 : 84, 80, { active: zone !== '10' && zone !== '11' }),
    ),
  ]);
  const root1 = node('root1', {}, [
    ...things(10, 11),
    sprite('14a', part('14a'), WINDOW),
    sprite('14b', part('14b'), { ...WINDOW, active: false }),
    sprite('13', part('13'), BATH),
    ...things(2, 9),
    ...things(12, 12),
    sprite('12c', part('12c'), { ...PLACES[12], active: false }),
  ]);
  const fly = { x: [0, DOOR.x, 0.8, 260], y: [0, DOOR.y, 0.35, 160, 0.8, -1300], angle: [0, 0, 0.8, -300] };
  const hiddenTools = Array.from({ length: CLOTHS }, (_, i) =>
    thing(level, 'drag_1', part('cloth'), { x: -288 + (i % 7) * 96, y: -538 - Math.floor(i / 7) * 82, w: 92, h: 78 }),
  );
  const target = node('target', { w: 750, h: 1000 }, [
    roomOf(part('room')),
    boy,
    root1,
    girl,
    arrested,
    contact,
    hitArea('contact2', GIRL.x, GIRL.y + 150, 130, 280),
    hitArea('overHer', -20, 34, 330, 140),
    handle('drag_window', 'right', WINDOW.x - 30, WINDOW.y),
    handle('drag_door', 'left', BATH.x + 30, BATH.y + 122),
    thing(level, '16', part('16'), { ...PLACES[12], active: false }),
    handle('drag_ditan', 'up', PLACES[12].x, PLACES[12].y + 30, false, 2), // the newspaper is small
    scissors,
    sprite('tray', part('tray'), { y: -579 }),
    ...hiddenTools,
    flower,
    sprite('door2', part('door'), { ...DOOR, active: false, use: [animation('fly', { '': fly })] }),
  ]);
  const [bar, loading] = stepBar(level.max_lv, 400, part('10b'), true);
  level.fillWith({
    chest: { x: GIRL.x, y: GIRL.y + 150 },
    spine_girl2: arrested.get(Skeleton),
    spine_girl1,
    spine_boy: boy.get(Skeleton),
    flower,
    contact,
    root1,
    hiddenTools,
    target,
    loading,
  });
  return levelRoot(NAME, level, [target, bar, asking, knocking]);
};
