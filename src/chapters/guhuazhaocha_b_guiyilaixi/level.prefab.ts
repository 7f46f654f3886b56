import {
  clip,
  figure,
  label,
  type Node,
  type NodeOptions,
  node,
  type Prefab,
  particles,
  Skeleton,
  sprite,
} from '#engine';
import { bright, COLOR } from '#game/kit/style';
import { animation, clips } from '../common/clips.ts';
import { draggable, hitArea, roomOf } from '../common/sceneParts.ts';
import { dragScene } from '../kinds/dragtarget/scene.ts';
import { level_guhuazhaocha_b_guiyilaixi } from './level.ts';
import { LINES } from './lines.ts';

const NAME = 'guhuazhaocha_b_guiyilaixi';
const part = (name: string) => `${NAME}/texture/${name}`;
const spine = (name: string) => `${NAME}/spine/${name}`;
const AT = {
  door: { x: 0, y: -35 },
  window: { x: -235, y: 170 },
  wall: { x: 156, y: 160 },
  sofa: { x: -176, y: -196 },
  tv: { x: 178, y: -150 },
  fridge: { x: -316, y: -76 },
  cellar: { x: -30, y: -293 },
  lamp: { x: 150, y: 356 },
  plant: { x: 300, y: -344 },
  bath: { x: 300, y: -40 },
  fish: { x: -280, y: -344 },
  roof: { x: -75, y: 435 },
};
const BILLS = 10;

const dust = (name: string, place: { x: number; y: number }, colors = [0xd8cbe8, 0xb5a5d6]) =>
  particles(name, {
    ...place,
    active: false,
    picture: 'communal2/texture/light/dust',
    burst: 14,
    speed: [90, 300],
    size: [30, 70],
    grow: 1.6,
    life: [0.5, 1],
    colors,
  });

const now = (name: string, place: { x: number; y: number }, picture = name) => sprite(name, part(picture), place);
const later = (name: string, place: NodeOptions, picture = name) =>
  sprite(name, part(picture), { ...place, active: false });
/** A thing before and after its repair. */
const better = (n: number, place: { x: number; y: number }) => [now(`${n}a`, place), later(`${n}b`, place)];

/** Everything that can be repaired, before and after. */
function damage(): Node {
  const hammered = { scale: [0, 1.5, 0.2, 1, 0.4, 1.06, 0.6, 1, 0.8, 1.06, 1, 1, 1.2, 1.06, 1.4, 1] };
  const nailing = clips({ play: clip({ tracks: { '': hammered } }) }, true);
  return node('root2', {}, [
    now('2', AT.window, 'glass'),
    later('fail_2', AT.window, 'inWindow'),
    later('ani_2', { ...AT.window, use: [nailing] }, 'boards'),
    later('2c', AT.window, 'shutter'),
    later('fail_13', { x: AT.roof.x, y: AT.roof.y + 30 }, 'inRoof'),
    now('13a_1', AT.roof, 'planks'),
    later('13b', AT.roof, 'steelRoof'),
    dust('lizi_13', AT.roof),
    now('3a', AT.wall, 'crack'),
    later('3b', { ...AT.wall, scale: 0.8 }, 'poster'),
    later('4a', AT.wall, 'oldMeter'),
    later('4b', AT.wall, 'newMeter'),
    later('fail_4', AT.wall, 'burntMeter'),
    dust('lizi_4', AT.wall, [0xffe27a, 0xff9a3c]),
    dust('lizi_wall', AT.wall),
    ...better(9, AT.lamp),
    ...better(7, AT.fridge),
    later('11a', AT.bath),
    later('11b', AT.bath),
    now('11aa', AT.bath, 'curtain'),
    later('11bb', AT.bath, 'openCurtain'),
    later('1a_1', { x: -110, y: -70 }, 'brokenBoard'),
    sprite('1a_2', part('brokenBoard'), { x: 112, y: -78, scale: [-1, 1], active: false }),
    ...better(6, AT.tv),
    ...better(5, AT.sofa),
    now('8a', AT.cellar),
    later('8b', AT.cellar),
    dust('lizi_8', AT.cellar),
    figure('fail_8', spine('monster'), { ...AT.cellar, scale: 0.62, play: 'fail', active: false }),
    ...better(12, AT.fish),
    ...better(10, AT.plant),
  ]);
}

export const levelPrefab: Prefab = () => {
  const level = new level_guhuazhaocha_b_guiyilaixi();
  const monster = figure('monster', spine('monster'), { x: 0, y: -24, scale: 0.8, play: 'idle', slots: { tou2: 0 } });
  const door = figure('door', spine('door'), { ...AT.door, slots: { '1b': 0 } });
  const owner = figure('owner', spine('owner'), { x: 128, y: -340, scale: 0.74, play: 'waits' });

  const root2 = damage();
  const hammer = sprite('drag_chui', part('hammer'), { x: 282, y: -510 });
  hammer.add(
    animation('play', { '': { angle: [0, 0, 0.2, -50, 0.32, 24, 0.5, -50, 0.62, 24, 0.8, -50, 0.92, 24, 1, 0] } }),
  );
  level.fillWith({
    spine_monster: monster.get(Skeleton),
    spine_door: door.get(Skeleton),
    talkers: { owner: { x: 128, y: -128, figure: owner.get(Skeleton) } },
    owner: owner.get(Skeleton),
  });

  return dragScene(NAME, level, [
    roomOf(part('house')),
    monster,
    door,
    root2,
    owner,
    hitArea('1', 0, 75, 110, 170),
    hitArea('2', AT.window.x, AT.window.y, 110, 110),
    // wall and fridge are narrow, so that they don't take money meant for the door or the window beside them
    hitArea('3', AT.wall.x + 10, AT.wall.y, 30, 80),
    hitArea('4', AT.wall.x + 10, AT.wall.y, 30, 80, { active: false }),
    hitArea('5', AT.sofa.x, AT.sofa.y + 44, 110, 50),
    hitArea('6', AT.tv.x, AT.tv.y + 50, 80, 60),
    hitArea('7', AT.fridge.x, AT.fridge.y + 75, 60, 60),
    hitArea('8', AT.cellar.x, AT.cellar.y, 110, 30),
    hitArea('9', AT.lamp.x, AT.lamp.y - 56, 70, 60),
    hitArea('10', AT.plant.x, AT.plant.y + 50, 60, 70),
    hitArea('11', AT.bath.x, AT.bath.y + 50, 90, 80, { active: false }),
    hitArea('12', AT.fish.x, AT.fish.y + 30, 60, 40),
    hitArea('13', AT.roof.x, AT.roof.y, 130, 70),
    draggable(level, sprite('drag_11', part('carton'), { x: AT.bath.x, y: -92 })),
    ...Array.from({ length: BILLS }, (_, i) =>
      draggable(level, sprite('drag_1', part('bill'), { x: -300 + (i % 5) * 112, y: i < 5 ? -452 : -566 })),
    ),
    draggable(level, hammer),
    sprite('single', 'communal2/texture/speechBubble', { y: 60, w: 620, h: 250 }, [
      bright('title', '晚间新闻', 'coral', { size: 46, y: 76 }),
      label('text', LINES['00'][1].replace('晚间新闻：', ''), {
        y: -24,
        size: 34,
        font: 'text',
        color: COLOR.brown,
        wrap: 540,
        line: 50,
        align: 'center',
      }),
    ]),
  ]);
};
