import { figure, node, type Prefab, particles, Skeleton, sprite } from '#engine';
import { CoverScreen } from '#game/kit/CoverScreen';
import { animation, looping } from '../common/clips.ts';
import { draggable, hitArea, slidable } from '../common/sceneParts.ts';
import { atWork } from '../kinds/choice/choice.prefab.ts';
import { dragScene } from '../kinds/dragtarget/scene.ts';
import { level_guhuazhaocha_xiyucuozao2 } from './level.ts';

const NAME = 'guhuazhaocha_xiyucuozao2';
const part = (name: string) => `${NAME}/texture/${name}`;
const spine = (name: string) => `${NAME}/spine/${name}`;
const SIZE = 1.12;
const DAMA = { x: -296, y: -200 };
const GUEST = { x: DAMA.x + 122 * SIZE, y: 0 };
const DOORWAY = { x: 30, y: 85 };
const MAT = { x: 200, y: -330 };
const SHELF = -512;

export const levelPrefab: Prefab = () => {
  const level = new level_guhuazhaocha_xiyucuozao2();
  const dama = figure('dama', spine('dama'), { ...DAMA, scale: SIZE, play: 'idle' });
  const crust = figure('ni_1', spine('crust'), { x: GUEST.x, y: -122, scale: 1.06, play: 'still' });
  const clean = figure('clean', spine('girl'), { x: -20, y: -440, scale: 1.7, play: 'kissed' });
  const contact_1 = hitArea('contact_1', GUEST.x, -10, 120, 150);
  const contact_2 = hitArea('contact_2', GUEST.x, -40, 170, 210, { active: false });
  const talkers = {
    dama: { x: DAMA.x, y: 96, figure: dama.get(Skeleton) },
    girl: { x: -20, y: 110, figure: clean.get(Skeleton) },
  };

  const tool = (name: string, picture: string, x: number, y: number, more = {}) =>
    draggable(level, sprite(name, part(picture), { x, y, ...more }));
  const hidden = { active: false };
  const hammer = tool('7', 'hammer', 142, SHELF);
  const blows = animation('strike', { '': { angle: [0, 0, 0.25, -40, 0.4, 30, 0.6, 0] } }, { loop: true });
  hammer.add(blows);
  level.fillWith({ ni_1: crust.get(Skeleton), spine_dama: dama.get(Skeleton), contact_1, contact_2, talkers });

  return dragScene(NAME, level, [
    sprite('house', part('house'), { use: [new CoverScreen()] }),
    tool('5', 'plunger', -2, 44, hidden),
    tool('9', 'pistol', 58, 140, hidden),
    sprite('8a', part('dim'), DOORWAY),
    sprite('8b', part('gathered'), { ...DOORWAY, active: false }),
    particles('steam', {
      picture: 'communal2/texture/light/soft',
      x: DOORWAY.x - 70,
      y: DOORWAY.y - 60,
      rate: 2.5,
      life: [1.6, 2.4],
      speed: [30, 60],
      direction: 90,
      spread: 40,
      size: [50, 90],
      grow: 1.8,
      colors: [0xffffff],
    }),
    slidable(level, 'right', sprite('8', part('curtain'), DOORWAY), { sign: { y: -74 } }), // below its emblem
    sprite('10a', part('matShadow'), { x: MAT.x, y: MAT.y - 6 }),
    sprite('10b', part('rolled'), { x: MAT.x, y: MAT.y + 72, active: false }),
    tool('11', 'corn', MAT.x, MAT.y, hidden),
    // its place is that of its upper edge, which needn't go farther than the mat is long
    slidable(level, 'up', sprite('10', part('mat'), { x: MAT.x, y: MAT.y + 31, anchor: [0.5, 1] }), {
      sign: { y: -31 },
    }),
    dama,
    crust,
    atWork('ani_3', part('brushing'), { x: GUEST.x + 30, y: 0 }),
    atWork('ani_9', part('spraying'), { x: GUEST.x + 120, y: 10, turn: 4, move: 5 }),
    atWork('ani_12', part('pouring'), { x: GUEST.x + 10, y: 90, turn: 5, move: 6 }),
    contact_1,
    contact_2,
    tool('12', 'bottle', DAMA.x - 20 * SIZE, DAMA.y + 82 * SIZE, { active: false, opacity: 0 }),
    tool('3', 'toothbrush', -284, SHELF),
    tool('4', 'sponge', -142, SHELF),
    tool('6', 'broom', 0, SHELF),
    draggable(
      level,
      sprite('13', part('polisher'), { x: 272, y: SHELF, use: [looping({ wool: { angle: [0, 0, 1.2, -360] } })] }, [
        sprite('wool', part('wool'), { y: 24 }),
      ]),
    ),
    hammer,
    node('endview', { active: false }, [
      sprite('sky', part('end'), { use: [new CoverScreen()] }),
      figure('tired', spine('tired'), { x: 230, y: -500, scale: 1.1, play: 'sleep' }),
      clean,
    ]),
  ]);
};
