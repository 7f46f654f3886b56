import { type ClipPlayer, figure, type Node, node, type Point, type Prefab, Skeleton, sprite } from '#engine';
import { animation, looping, type Tracks } from '../common/clips.ts';
import { draggable, hitArea, roomOf, slidable, tappable } from '../common/sceneParts.ts';
import { dragScene } from '../kinds/dragtarget/scene.ts';
import { level_guhuazhaocha_b_morebaby } from './level.ts';

const NAME = 'guhuazhaocha_b_morebaby';
const part = (name: string) => `${NAME}/texture/${name}`;
const spine = (name: string) => `${NAME}/spine/${name}`;

const WINDOW = { x: -215, y: 175 };
const GOURD = { x: 115, y: 138 };
/** The middle of the dancer's face, in the picture of her mask: once it is above the fur, she is known. */
const FACE: [x: number, y: number] = [0.47, 0.65];
/** Places of the carers: their feet, or the middle of what hangs on the wall. */
const AT = {
  father: { x: -160, y: -150 },
  mother: { x: -15, y: -150 },
  cat: { x: -265, y: -345 },
  portrait: { x: 20, y: 300 },
  grandpa: { x: -305, y: -130 },
  web: { x: 190, y: 350 },
  grandma: { x: 285, y: -28 },
  vacuum: { x: -90, y: -335 },
  hen: { x: 120, y: -190 },
  plant: { x: 262, y: -340 },
};
const SIZE = 0.85;

/** Places of the babies: seven and six in two rows. */
const bed = (i: number) => (i < 7 ? { x: (i - 3) * 98, y: -448 } : { x: (i - 9.5) * 98, y: -568 });
const babies = (make: (name: string, i: number) => Node) => Array.from({ length: 13 }, (_, i) => make(`${i + 1}`, i));
const look = (i: number) => part(`baby/${(i % 6) + 1}`);
/** A baby in somebody's arms, shown once it was given there. */
const inArms = (x: number, y: number, scale = 0.72) => sprite('1', part('baby/1'), { x, y, scale, active: false });

/** Begins when the carer gets a baby. */
const carrying = (tracks: Tracks) => animation('move', tracks, { loop: true });
const sway = (angle = 4) => carrying({ '': { angle: [0, 0, 0.5, angle, 1.5, -angle, 2, 0] } });

const person = (name: string, who: string, place: Point, play: string, more = {}) =>
  figure(name, spine(who), { ...place, scale: SIZE, play, ...more });
/** A carer with a baby, who takes the place of the same carer without one. */
const holding = (name: string, place: Point, children: Node[], player?: ClipPlayer) =>
  node(name, { ...place, active: false, use: player ? [player] : [] }, children);
const above = ({ x, y }: Point, height: number) => ({ x, y: y + height });

/** Everybody who can take a baby. Returns them, and what the level is filled with. */
function carers(level: level_guhuazhaocha_b_morebaby) {
  const father = person('boy', 'boy', AT.father, 'idle');
  const mother = person('5a', 'mother', AT.mother, 'idle');
  const grandma = person('11a', 'grandma', AT.grandma, 'idle');
  const cat = person('mao', 'mao', AT.cat, 'sleep', { scale: 1.15 });
  const plant = figure('lvluo', spine('lvluo'), { ...AT.plant, scale: 0.85, play: 'idle' });
  const grandpa = figure('8a1', spine('grandpa'), { x: -275, y: WINDOW.y, scale: 0.8, play: 'dance' });
  const ride = node('ride', { w: 150, h: 180, anchor: [0.5, 0.2] }, [
    sprite('robot', part('vacuum')),
    inArms(0, 78, 0.82),
  ]);
  const grows = { y: [0, 0, 0.5, 104], scale: [0, 0.2, 0.5, 0.75], opacity: [0, 0, 0.12, 255] };
  const boy = father.get(Skeleton);
  const mao = cat.get(Skeleton);
  const lvluo = plant.get(Skeleton);
  const baby10 = node(
    'baby10',
    { w: 80, h: 110, opacity: 0, use: [animation('ani_10', { '': grows }, { ease: 'backOut' })] },
    [inArms(0, 0, 1)],
  );
  tappable(level, baby10);
  const talkers = {
    mother: { ...above(AT.mother, 232), figure: mother.get(Skeleton) },
    father: { ...above(AT.father, 240), figure: boy },
    cat: { ...above(AT.cat, 120), figure: mao },
    lady: above(AT.portrait, 84),
    grandpa: { x: -275, y: 345, figure: grandpa.get(Skeleton) },
    spider: above(AT.web, -10),
    gourd: above(GOURD, 168),
    grandma: { ...above(AT.grandma, 215), figure: grandma.get(Skeleton) },
    robot: { ...above(AT.vacuum, 130), thing: ride },
    plant: above(AT.plant, 190),
  };
  const root1 = node('root1', {}, [
    // the dancers outside the window
    grandpa,
    figure('8a2', spine('partner'), { x: -155, y: WINDOW.y, scale: 0.7, play: 'dance' }),
    figure('8b1', spine('partner'), { x: -155, y: WINDOW.y, scale: 0.7, play: 'caught', active: false }),
    sprite('flowerBox', part('flowerBox'), { x: WINDOW.x, y: WINDOW.y + 8 }),
    tappable(level, hitArea('click_old', -280, 270, 100, 190)),

    sprite('7a', part('portrait'), AT.portrait),
    holding('7', AT.portrait, [sprite('scroll', part('portraitHolds')), inArms(0, -20, 0.62)]),
    sprite('9a', part('web'), AT.web),
    holding('9', AT.web, [sprite('web', part('web')), inArms(0, -34, 0.78)], sway(7)),
    sprite('10a', part('gourd'), GOURD),
    holding('10', GOURD, [baby10, sprite('gourd', part('gourd'))]),
    tappable(level, hitArea('click_10', GOURD.x, GOURD.y, 110, 140, { active: false })),
    grandma,
    holding('11', AT.grandma, [person('who', 'grandma', { x: 0, y: 0 }, 'carry'), inArms(0, 92)], sway(3)),
    holding('8', AT.grandpa, [person('who', 'grandpa', { x: 0, y: 0 }, 'carry'), inArms(0, 92)]),
    father,
    mother,
    holding('5', AT.mother, [person('who', 'mother', { x: 0, y: 0 }, 'carry'), inArms(0, 100)], sway(3)),
    sprite('13a', part('hen'), AT.hen),
    holding('13', AT.hen, [inArms(48, 74, 0.66), sprite('hen', part('hen'))]),
    cat,
    sprite('12a', part('vacuum'), AT.vacuum),
    holding(
      '12',
      AT.vacuum,
      [ride],
      carrying({
        ride: { x: [0, 0, 1, -70, 2, 0, 3, 130, 4, 0], angle: [0, 0, 0.5, 4, 1.5, -4, 2.5, -4, 3.5, 4, 4, 0] },
      }),
    ),
    plant,
  ]);
  return [root1, { boy, mao, lvluo, baby10, talkers }] as const;
}

/** Where babies can be put, by the number of the step. */
const places = () =>
  node('contact', {}, [
    hitArea('2', AT.father.x, AT.father.y + 110, 76, 190),
    hitArea('3', AT.father.x, AT.father.y + 110, 76, 190, { active: false }),
    hitArea('4', AT.father.x, AT.father.y + 140, 76, 250, { active: false }), // also above his helmet
    hitArea('5', AT.mother.x, AT.mother.y + 110, 76, 190),
    hitArea('6', AT.cat.x, AT.cat.y + 60, 90, 80),
    hitArea('7', AT.portrait.x, AT.portrait.y, 90, 150),
    hitArea('8', AT.grandpa.x, AT.grandpa.y + 100, 76, 170, { active: false }),
    hitArea('9', AT.web.x, AT.web.y, 110, 110),
    hitArea('10', GOURD.x, GOURD.y, 80, 110),
    hitArea('11', AT.grandma.x, AT.grandma.y + 120, 100, 190, { active: false }),
    hitArea('12', AT.vacuum.x, AT.vacuum.y + 30, 110, 50),
    hitArea('13', AT.hen.x, AT.hen.y + 60, 100, 90),
    hitArea('14', AT.plant.x, AT.plant.y + 110, 100, 120),
    hitArea('15', WINDOW.x, 270, 200, 150),
  ]);

export const levelPrefab: Prefab = () => {
  const level = new level_guhuazhaocha_b_morebaby();
  const [root1, carerParts] = carers(level);
  const root2 = node(
    'root2',
    {},
    babies((_, i) => sprite(`${13 - i}`, look(12 - i), { active: false })),
  );
  level.fillWith(carerParts);

  return dragScene(NAME, level, [
    roomOf(part('room')),
    root1,
    tappable(level, sprite('door', part('door'), { x: AT.grandma.x, y: 106 })),
    // now and then the mask slips and shows the fur below
    slidable(
      level,
      'up',
      node('drag_8', { x: -155, y: 327, w: 155, h: 211, anchor: FACE, scale: 0.74 }, [
        sprite('look', part('mask'), {
          anchor: FACE,
          use: [looping({ '': { y: [0, 0, 3.3, 0, 3.5, 30, 3.7, 24, 4, 0] } })],
        }),
      ]),
      { sign: null },
    ),
    places(),
    ...babies((name, i) => draggable(level, sprite(name, look(i), { ...bed(i), active: false }))),
    root2,
  ]);
};
