import { type Node, node, type Prefab, sprite } from '#engine';
import { CoverScreen } from '#game/kit/CoverScreen';
import { bright } from '#game/kit/style';
import { animation } from '../common/clips.ts';
import { body, zoomScene } from '../kinds/zoom/scene.ts';
import { level_guhuazhaocha_font_nannvxiangqing } from './level.ts';

const NAME = 'guhuazhaocha_font_nannvxiangqing';
const part = (name: string) => `${NAME}/texture/${name}`;
const spine = (name: string) => `${NAME}/spine/${name}`;

const FLOOR = -33;
const DOOR = { x: -207, y: FLOOR };
const GIRL = { x: 115, y: -290 };
const TOWEL = { x: 275, y: -585 };
const SAFE = { x: 278, y: -395 };
const STANDS: [number, number] = [0.5, 0];
const HANGS: [number, number] = [0.5, 1];
/** Rich things and what is left of them, at the same place. The size is that of the thing without its glow. */
const THINGS: Record<string, { x: number; y: number; w: number; h: number; anchor?: [number, number] }> = {
  nd6: { x: 0, y: 259, w: 640, h: 570 },
  nd10: { x: 226, y: 115, w: 150, h: 90 },
  nd3: { x: 25, y: 551, w: 190, h: 150, anchor: HANGS },
  nd4: { x: 135, y: 292, w: 130, h: 130 },
  nd5: { x: 25, y: 108, w: 170, h: 90 },
  nd9: { x: 248, y: -118, w: 150, h: 90, anchor: STANDS },
  nd2: { x: -296, y: -175, w: 90, h: 100, anchor: STANDS },
  nd7: { x: -175, y: -175, w: 90, h: 100, anchor: STANDS },
};
const pair = (name: string): Node[] =>
  [2, 1].map((side) =>
    node(`${name}_${side}`, { ...THINGS[name], active: side === 1 }, [sprite('look', part(`${name}_${side}`))]),
  );
const leaf = (name: string, x: number, side: 1 | -1) => {
  const shaken = { angle: [0, 0, 0.05, side, 0.1, -side, 0.16, 0], x: [0, x, 0.05, x + 3, 0.1, x - 2, 0.16, x] };
  return node(name, { x, use: [animation('sf', { '': shaken })] }, [
    sprite('look', part('leaf'), { scale: [side, 1] }),
  ]);
};
const flap = (name: string, motion: string, x: number, side: 1 | -1) => {
  const opens = animation(motion, { look: { scaleX: [0, 1, 0.06, 0.12, 0.24, 0.12, 0.4, 1] } });
  return node(name, { x, scale: [side, 1], use: [opens] }, [sprite('look', part('flap'))]);
};

/** The safe. While it is held its dial turns, and a ring closes until it has been held long enough. */
const safe = () =>
  node(
    'baoxianxiang',
    {
      ...SAFE,
      w: 130,
      h: 130,
      anchor: STANDS,
      use: [animation('dial', { closed: { angle: [0, 0, 0.06, 1.5, 0.18, -1.5, 0.24, 0] } }, { loop: true })],
    },
    [
      sprite('closed', part('safe')),
      sprite('open', part('safeOpen'), { active: false }),
      node(
        'ring',
        { y: 65, active: false },
        Array.from({ length: 12 }, (_, i) => {
          const angle = Math.PI / 2 - (i * Math.PI) / 6;
          const at = { x: 74 * Math.cos(angle), y: 74 * Math.sin(angle) };
          return sprite('dot', 'communal2/texture/light/soft', { ...at, w: 34, h: 34, color: 0xffd23d });
        }),
      ),
    ],
  );
/** A towel that goes to the girl's face and wipes it. */
function towel(): Node {
  const [x, y] = [GIRL.x - TOWEL.x, GIRL.y + 205 - TOWEL.y];
  const wiping = {
    x: [0, x - 30, 0.2, x + 30, 0.4, x - 30, 0.6, x + 30, 0.8, x - 30, 1, x],
    y: [0, y + 20, 0.5, y - 10, 1, y + 10],
    angle: [0, -12, 0.2, 12, 0.4, -12, 0.6, 12, 0.8, -12],
  };
  return node('maojing', { ...TOWEL, w: 84, h: 76, z: 6, use: [animation('cha', { look: wiping })] }, [
    sprite('look', part('towel')),
  ]);
}
const sacks = () =>
  node(
    'fangdajings',
    { z: 5 },
    Array.from({ length: 11 }, (_, i) =>
      sprite('fangdajing', part('sack'), { x: -275 + (i % 6) * 110, y: i < 6 ? -494 : -576 }, [
        bright('sign', '藏', 0x6a3f1d, { size: 34, y: -8 }),
      ]),
    ),
  );
const flyingDoor = () =>
  sprite('nd12_2', part('nd12_2'), {
    ...DOOR,
    z: 3,
    active: false,
    use: [
      animation('menfei', {
        '': {
          x: [0, DOOR.x, 0.5, 420],
          y: [0, DOOR.y, 0.25, 250, 0.5, 120],
          angle: [0, 0, 0.5, -300],
          scale: [0, 1, 0.5, 1.3],
          opacity: [0, 255, 0.4, 255, 0.5, 0],
        },
      }),
    ],
  });

export const levelPrefab: Prefab = () => {
  const level = new level_guhuazhaocha_font_nannvxiangqing();
  const [girlBody, girl] = body('girl', spine('girl'), { ...GIRL, play: 'idle', z: 4 });
  const [womanBody, woman] = body('woman', spine('woman'), { x: -250, y: FLOOR, size: 0.9, play: 'idle', z: 1 });
  const [manBody, man] = body('man', spine('man'), { x: -160, y: FLOOR, size: 0.9 });
  const comes = { x: [0, -250, 0.3, -250, 1, -105], y: [0, FLOOR, 0.3, FLOOR, 1, -165], scale: [0, 1, 1, 1.1] };
  womanBody.add(animation('nvdaiji', { '': comes }, { ease: 'sineInOut' }));
  const men1 = leaf('men1', -100, 1);
  const men2 = leaf('men2', 100, -1);
  const di1 = flap('di1', 'xian1', -78, 1);
  const di2 = flap('di2', 'xian2', 78, -1);
  const box = safe();
  const cloth = towel();
  const tokens = sacks();

  level.fillWith({
    SpineArrs: [girl, woman, man],
    talkers: { mother: woman, girl },
    SceneArrs: [tokens, di1, di2, men1, men2],
    CanMoveNodeArrs: [box, cloth],
  });
  return zoomScene(NAME, level, [
    sprite('room', part('room'), { use: [new CoverScreen()] }),
    sprite('doorway', part('doorway'), { x: DOOR.x, y: DOOR.y + 190 }),
    sprite('tray', part('tray'), { y: -536 }),
    ...pair('nd6'),
    sprite('window', part('window'), { x: THINGS.nd10.x, y: THINGS.nd10.y }),
    ...['nd10', 'nd3', 'nd4', 'nd5', 'nd9'].flatMap(pair),
    node('cellar', { x: -65, y: -325 }, [sprite('hole', part('hole')), di1, di2]),
    womanBody,
    manBody,
    sprite('jamb', part('jamb'), { ...DOOR, z: 3 }),
    // smaller than the door: a sack on the wallpaper beside it must not let the guests in
    node('nd12_1', { ...DOOR, w: 140, h: 350, anchor: [0.5, 0], z: 3 }, [men1, men2]),
    flyingDoor(),
    sprite('table', part('table'), { x: -240, y: -300, z: 3 }),
    ...['nd2', 'nd7'].flatMap(pair).map((thing) => thing.set({ zIndex: 3 })),
    box,
    sprite('nd8_2', part('nd8_2'), { x: SAFE.x, y: SAFE.y + 56, active: false }),
    sprite('nd8_1', part('nd8_1'), { x: SAFE.x, y: SAFE.y + 56, active: false }),
    girlBody,
    node('nd1_1', { x: GIRL.x, y: GIRL.y + 95, w: 100, h: 130, z: 4 }, [
      sprite('gown', part('gown'), { active: false }),
    ]),
    tokens,
    cloth,
  ]);
};
