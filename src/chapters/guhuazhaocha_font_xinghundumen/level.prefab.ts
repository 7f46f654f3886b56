import { figure, Label, type Node, node, type Prefab, ProgressBar, Skeleton, sprite } from '#engine';
import { CoverScreen } from '#game/kit/CoverScreen';
import { progressBar } from '#game/kit/panelParts';
import { bright } from '#game/kit/style';
import { animation, looping, type Tracks } from '../common/clips.ts';
import { pullSign } from '../common/sceneParts.ts';
import { body, zoomScene } from '../kinds/zoom/scene.ts';
import { Item, level_guhuazhaocha_font_xinghundumen } from './level.ts';

const NAME = 'guhuazhaocha_font_xinghundumen';
const part = (name: string) => `${NAME}/texture/${name}`;
const spine = (name: string) => `${NAME}/spine/${name}`;

const FLOOR = -33;
const TABLE = { x: 0, y: -215 };
const BRIDE = { x: 170, y: -600 };
/** Flies up and away, in another direction for each number. */
const flight = (i: number, x = 0, y = 0): Tracks => {
  const side = i % 2 ? 1 : -1;
  return {
    '': {
      x: [0, x, 0.7, x + side * (260 + ((i * 97) % 240))],
      y: [0, y, 0.35, y + 260 + ((i * 53) % 160), 0.7, y + 120 + ((i * 71) % 300)],
      angle: [0, 0, 0.7, -side * (260 + i * 40)],
      scale: [0, 1, 0.7, 1.25],
      opacity: [0, 255, 0.55, 255, 0.7, 0],
    },
  };
};
const thing = (name: string, x: number, y: number) => sprite(name, part(name), { x, y });
const person = (name: string, who: string, x: number, y: number, size = 0.92, w = 90) =>
  body(name, spine(who), { x, y, size, w, play: 'idle' })[0];

/** All things that can be piled up, at the places where they are found. */
const findings = () => ({
  kuangquanshui: thing('kuangquanshui', -300, -625),
  liuliang: thing('liuliang', BRIDE.x, BRIDE.y - 6),
  yaling: thing('yaling', BRIDE.x, BRIDE.y - 6),
  jinggubang: thing('jinggubang', BRIDE.x, BRIDE.y - 10),
  jiazhuang: thing('jiazhuang', -165, -625),
  yijia: thing('yijia', -212, -75),
  xingniangmama: person('xingniangmama', 'mother', 300, -270),
  bannuiang2: person('bannuiang2', 'maid2', -138, -470),
  banniang1: person('banniang1', 'maid1', -275, -500),
  didi: person('didi', 'brother', 205, -245, 0.92, 80),
  change: node('change', { x: 232, y: 118, w: 100, h: 180 }, [
    figure('who', spine('goddess'), { y: -94, scale: 0.6, play: 'idle1' }),
  ]),
  banlang: person('banlang', 'groomsman', -290, -250, 0.92, 110),
  yueliang: thing('yueliang', -235, 262),
  chuanglian: node('chuanglian', { x: 232, y: 118, w: 180, h: 200 }, [
    sprite('closed', part('curtainClosed'), {}, [pullSign('left')]),
    sprite('open', part('curtainOpen'), { active: false }),
  ]),
  // a weapon below the dress pricks through now and then
  qunzi: sprite('qunzi', part('qunzi'), { x: BRIDE.x, y: BRIDE.y - 12 }, [
    sprite('spikes', part('spikes'), {
      y: 64,
      use: [
        looping({
          '': { opacity: [0, 0, 4, 0, 4.15, 255, 4.7, 255, 5, 0], scale: [0, 0.7, 4, 0.7, 4.15, 1.05, 5, 0.8] },
        }),
      ],
    }),
  ]),
});

/** It takes what is dropped on it or on the door behind it. */
const table = () =>
  node('zuozi', { x: TABLE.x, y: TABLE.y + 195, w: 250, h: 570, anchor: [0.5, 0.35] }, [
    sprite('look', part('table'), {
      y: -195,
      use: [
        animation('zuozifei', {
          '': {
            y: [0, -195, 0.35, 75, 0.7, -65],
            x: [0, 0, 0.7, -420],
            angle: [0, 0, 0.7, 320],
            opacity: [0, 255, 0.55, 255, 0.7, 0],
          },
        }),
      ],
    }),
  ]);
const plate = () =>
  node('panzi', { x: -6, y: TABLE.y + 112 }, [
    sprite('look', part('plate'), { use: [animation('feipang', flight(6))] }),
  ]);
/** The pile on the table; everything lies on a node of its own, which flies. */
function pile(goddess: Node, groomsman: Node): Node {
  const small = (who: string, size: number) => figure('who', spine(who), { scale: size, play: 'idle' });
  const piled: [number: number, look: Node, x: number, y: number][] = [
    [4, sprite('staff', part('jinggubang'), { scale: 0.85, angle: 6 }), -112, 0],
    [6, sprite('rack', part('yijia'), { scale: 0.8 }), 118, 0],
    [7, small('mother', 0.58), -92, 0],
    [8, small('maid2', 0.58), -30, 0],
    [9, small('maid1', 0.58), 34, 14],
    [10, small('brother', 0.66), 96, 0],
    [11, goddess, 44, 142],
    [12, groomsman, -56, 146],
    [13, sprite('moon', part('yueliang'), { scale: 0.9 }), 4, 322],
  ];
  return node(
    'zuozishang',
    { x: TABLE.x, y: TABLE.y + 116 },
    piled.map(([number, look, x, y]) =>
      node(`${number}`, { x, y, active: false }, [
        node('look', { use: [animation(`fei${number}`, flight(number))] }, [look]),
      ]),
    ),
  );
}
function atFoot(): Node {
  const lying = (number: number, picture: string, x: number, y: number) =>
    sprite(`${number}`, part(picture), { x, y, active: false, use: [animation(`fei${number}`, flight(number, x, y))] });
  return node('zuozidi', { x: TABLE.x, y: TABLE.y - 14 }, [
    lying(5, 'jiazhuang', 96, 4),
    lying(1, 'kuangquanshui', -98, 0),
    lying(2, 'liuliang', -32, -10),
    lying(3, 'yaling', 30, -16),
  ]);
}

const door = () =>
  sprite('men', part('men'), {
    x: 0,
    y: FLOOR,
    use: [
      animation('menfei', {
        '': {
          x: [0, 0, 0.6, 430],
          y: [0, FLOOR, 0.3, 260, 0.6, 180],
          angle: [0, 0, 0.6, -330],
          opacity: [0, 255, 0.45, 255, 0.6, 0],
        },
      }),
    ],
  });

function wedding(): Node {
  const couple = (name: string, who: string, x: number) =>
    figure(name, spine(who), { x, y: -250, scale: 1.5, play: 'win' });
  const appears = { '': { opacity: [0, 0, 0.2, 255] }, front: { scale: [0, 0.2, 0.3, 1.06, 0.4, 1] } };
  return node(
    'jiesuan',
    { z: 400, active: false, w: 750, h: 1334, use: [animation('jiesuan', appears, { length: 2.4 })] },
    [
      sprite('shine', part('shine'), { use: [new CoverScreen()] }),
      node('front', {}, [
        sprite('heart', part('heart')),
        couple('groom', 'groomEnd', -105),
        couple('bride', 'brideEnd', 110),
        bright('text', '新婚快乐', 'coral', { size: 96, y: 330 }),
      ]),
    ],
  );
}

export const levelPrefab: Prefab = () => {
  const level = new level_guhuazhaocha_font_xinghundumen();
  const [groomBody, groom] = body('laogong', spine('groom'), { x: -48, y: FLOOR, size: 0.9, play: 'idle' });
  const [brideBody, bride] = body('laopo', spine('bride'), { ...BRIDE, play: 'idle1' });
  const goddess = figure('who', spine('goddess'), { scale: 0.56, play: 'idle1' });
  const groomsman = figure('who', spine('groomsman'), { scale: 0.52, play: 'idle' });
  const items = findings();
  // the stool goes with her: left behind, it would be dragged to the door in vain
  items.banniang1.addChild(sprite('stool', part('stool'), { y: -5 }), 0);
  const top = pile(goddess, groomsman);
  const foot = atFoot();
  const dish = plate();
  const end = wedding();
  const exit = door();
  const desk = table();
  const bar = progressBar('jdt', { x: -40, y: 452, w: 320, h: 42, tone: 'yellow', text: '0/13' });
  level.fillWith({
    talkers: { bride, groom, change: goddess.get(Skeleton), banlang: groomsman.get(Skeleton) },
    SpineArrs: [bride, groom],
    CanMoveNodeArrs: Array.from({ length: Item.max }, (_, i) => items[Item[i] as keyof typeof items]),
    ScensNodeArrs: [top, foot, brideBody, groomBody, dish, end, exit, desk],
    jdt: bar.get(ProgressBar),
    jdLab: bar.child('text').get(Label),
  });
  return zoomScene(NAME, level, [
    sprite('room', part('room'), { use: [new CoverScreen()] }),
    sprite('moonWindow', part('moonWindow'), { x: -235, y: 262 }),
    items.yueliang,
    sprite('window', part('window'), { x: 232, y: 118 }),
    items.change,
    items.chuanglian,
    sprite('doorway', part('doorway'), { x: 0, y: FLOOR + 190 }),
    groomBody,
    sprite('jamb', part('jamb'), { x: 0, y: FLOOR }),
    exit,
    items.yijia,
    desk,
    dish,
    top,
    foot,
    items.didi,
    items.banlang,
    items.xingniangmama,
    items.banniang1,
    items.bannuiang2,
    items.jiazhuang,
    items.kuangquanshui,
    brideBody,
    items.liuliang,
    items.yaling,
    items.jinggubang,
    items.qunzi,
    bar,
    end,
  ]);
};
