import { clip, figure, type Node, type NodeOptions, node, type Prefab, Skeleton, sprite } from '#engine';
import { clips, looping } from '../common/clips.ts';
import { draggable, hitArea, roomOf, slidable, tappable } from '../common/sceneParts.ts';
import { dragScene } from '../kinds/dragtarget/scene.ts';
import { level_guhuazhaocha_b_lanhantaohuanxin } from './level.ts';

const NAME = 'guhuazhaocha_b_lanhantaohuanxin';
const part = (name: string) => `${NAME}/texture/${name}`;
const spine = (name: string) => `${NAME}/spine/${name}`;
const SIZE = 0.56;
const UPSTAIRS = 202;
const FRONT = -366;
const SINK = { x: -262, y: -168 };

const MEN = 14;
const bed = (i: number) => (i < 7 ? { x: (i - 3) * 96, y: -446 } : { x: (i - 10) * 96, y: -566 });
const numbers = (from: number, make: (name: string, i: number) => Node) =>
  Array.from({ length: MEN + 1 - from }, (_, i) => make(`${i + from}`, i + from - 1));

const HEIGHT = 15;
const BOWLS = Array.from({ length: 11 }, (_, i) => `${i + 1}`);
function bowls(options: NodeOptions): Node {
  const falls = BOWLS.map((name, i) => {
    const side = i % 2 ? 1 : -1;
    return [
      name,
      {
        x: [0, 0, 0.2, side * i * 2, 0.9, side * (20 + i * 7)],
        y: [0, i * HEIGHT, 0.3, i * HEIGHT, 0.9, -90 - (i % 3) * 14],
        angle: [0, 0, 0.2, -side * 8, 0.9, -side * (90 + i * 22)],
        opacity: [0, 255, 0.9, 255, 1.5, 0],
      },
    ];
  });
  const fall = clip({ tracks: Object.fromEntries(falls), ease: 'quadIn' });
  return node(
    'wan2',
    { active: false, ...options, use: [clips({ fall })] },
    BOWLS.map((name, i) => sprite(name, part('bowl'), { y: i * HEIGHT, active: false })),
  );
}

export const levelPrefab: Prefab = () => {
  const level = new level_guhuazhaocha_b_lanhantaohuanxin();
  /** A man, hidden until he has come to his place. */
  const man = (name: string, play: string, x: number, y: number, who = 'man') =>
    figure(name, spine(who), { x, y, scale: SIZE, play, active: false });

  const doorman = man('3a', 'waits', 290, -48, 'doorman');
  const sweeper = man('4a', 'waits', 262, FRONT, 'sweeper');
  const catman = man('13a', 'idle', -292, FRONT, 'catman');
  catman.addChild(sprite('bed', part('catBed'), { scale: 1 / SIZE }));
  const girl = figure('girl', spine('girl'), { x: 20, y: -164, scale: 0.68, play: 'idle1' });

  // as large as what the hints name: the sofa's surroundings, the corner, the whole counter, the lamp. Their order keeps
  // a man at the edge of one from the next
  const contact = node('contact', {}, [
    hitArea('1', 20, -90, 300, 170),
    hitArea('2', 290, 60, 90, 190, { active: false }),
    hitArea('4', 290, -300, 170, 110),
    hitArea('11', -130, 385, 80, 300),
    hitArea('5', -278, 315, 154, 200),
    hitArea('6', -260, -45, 230, 160),
    hitArea('7', -150, -300, 80, 110),
    hitArea('8', 190, 290, 110, 170),
    hitArea('10', 40, 290, 80, 130),
    hitArea('12', 126, -300, 80, 110),
    hitArea('9', -10, -300, 70, 110),
    hitArea('13', -292, -300, 90, 110),
  ]);
  const root2 = node(
    'root2',
    {},
    numbers(2, (name, i) => sprite(name, part('sleeper'), bed(i))),
  );

  const bag = (x: number, y: number) => draggable(level, sprite('drag_lj1', part('bag'), { x, y }));
  level.fillWith({
    spine_3a: doorman.get(Skeleton),
    spine_4a: sweeper.get(Skeleton),
    spine_13a: catman.get(Skeleton),
    talkers: { girl: { x: 20, y: 30, figure: girl.get(Skeleton) } },
    spine_girl: girl.get(Skeleton),
  });
  return dragScene(NAME, level, [
    roomOf(part('home')),
    // upstairs
    sprite('UI_5a', part('grime'), { x: -263, y: 345 }),
    sprite('UI_11a', part('deadBulb'), { x: -130, y: 432 }),
    sprite('UI_8a', part('cobweb'), { x: 204, y: 322 }),
    man('5a', 'wipe', -270, UPSTAIRS),
    node('11a', { x: -130, y: UPSTAIRS, active: false }, [
      sprite('ladder', part('ladder')),
      figure('who', spine('man'), { y: 62, scale: SIZE, play: 'bulb' }),
    ]),
    sprite('UI_10a', part('crooked'), { x: 40, y: 330 }),
    man('10a', 'picture', 40, UPSTAIRS),
    man('8a', 'dust', 196, UPSTAIRS),
    // downstairs
    doorman,
    tappable(level, sprite('click_door', part('frontDoor'), { x: 290, y: -35 })),
    man('6a', 'wash', -300, -140),
    sprite('counter', part('counter'), SINK),
    sprite('UI_6a', part('dirtyBowls'), { x: -270, y: -40 }),
    sprite('wan1', part('suds'), { x: -300, y: -42, active: false }),
    bowls({ x: -214, y: -36 }),
    draggable(level, sprite('drag_cat', part('cat'), { x: -210, y: -148, scale: 0.56, active: false })),
    sprite('guimen', part('darkCupboard'), { x: -210, y: -116 }),
    slidable(
      level,
      'right',
      // its place is that of its right edge, which needn't go farther than the door is wide
      sprite('drag_guimen', part('cupboardDoor'), { x: -167, y: -116, anchor: [1, 0.5] }, [
        sprite('tail', part('tail'), {
          x: -83,
          y: -30,
          z: -1,
          use: [looping({ '': { angle: [0, -8, 0.9, 10, 1.8, -8] } })],
        }),
      ]),
      { sign: { x: -43 } },
    ),
    man('1a1', 'massage', 74, -150),
    sprite('sofa', part('sofa'), { x: 20, y: -196 }),
    girl,
    man('1a2', 'tea', -92, -214),
    man('1a3', 'fan', 140, -214),
    bag(214, -196),
    bag(-160, -222),
    // in front
    sprite('UI_13a', part('messyBed'), { x: -292, y: FRONT }),
    catman,
    man('7a', 'laundry', -124, FRONT),
    man('9a', 'mop', -10, FRONT),
    sprite('UI_12a', part('socks'), { x: 126, y: FRONT }),
    man('12a', 'sock', 126, FRONT),
    sprite('UI_4a', part('litter'), { x: 292, y: FRONT + 4 }),
    sweeper,
    slidable(level, 'down', sprite('drag_4a', part('broom'), { x: 318, y: -268, active: false })),
    contact,
    root2,
    ...numbers(1, (name, i) =>
      draggable(
        level,
        figure(name, spine('man'), { x: bed(i).x, y: bed(i).y - 56, scale: 0.5, play: 'yawns', active: name === '1' }),
      ),
    ),
  ]);
};
