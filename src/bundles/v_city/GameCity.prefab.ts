import {
  BlockInput,
  button,
  Component,
  figure,
  fillParent,
  handler,
  type Node,
  node,
  type Prefab,
  particles,
  sprite,
  tween,
  Widget,
} from '#engine';
import { CoverScreen } from '#game/kit/CoverScreen';
import { badge } from '#game/kit/panelParts';
import { BEYOND, bright } from '#game/kit/style';
import { rattle } from '#game/motion/rattle';
import { backStrip } from '#game/widgets/UIHudBack';
import { GameCity } from './GameCity.ts';
import { hanziItem } from './hanziItem.prefab.ts';
import { BLOCK, depthOf, onMap, PARKS, PLACES, type Place, type PlaceName } from './map.ts';
import { Traffic } from './Traffic.ts';

const art = (name: string) => `v_city/texture/${name}`;
const SIZE = { w: 750, h: 1334 };
const STRIP = 144;
/** Streets with cars, and the speeds of their two directions in cells a second. */
const LANES: [street: number, down: number, up: number][] = [
  [-2, 1.5, 0],
  [4, 1.8, -1.3],
  [10, 1.2, -1.7],
  [16, 2, -1.4],
  [22, 1.4, -1.9],
];

/** Scales a building with its button, which is another node because buttons lie above all buildings. */
class ScaleWithButton extends Component {
  button!: Node;
  override lateUpdate(): void {
    this.node.scale = this.button.scaleX;
  }
}

const nameSign = (title: string, locked = false, options: { x?: number; y?: number } = {}) => {
  const words = bright('title', title, locked ? 'grey' : 'coral', {
    size: 28,
    strokeWidth: 2,
    x: locked ? 13 : 0,
    y: 1,
  });
  const w = words.width + (locked ? 70 : 44);
  const lock = locked && sprite('lock', 'communal2/texture/lock', { h: 27, x: 25 - w / 2 });
  return sprite('sign', art(`sign/${locked ? 'locked' : 'open'}`), { w, h: 52, ...options }, [lock, words]);
};

function storyteller(): Node[] {
  const desk = onMap(0.4, 0.4);
  const origin = onMap(0, 0);
  return [
    figure('ssr', 'v_city/spine/ssr', { y: -4, scale: 0.56 }),
    sprite('desk', art('desk'), { y: desk.y - origin.y }),
  ];
}
const bubbles = () =>
  particles('bubbles', {
    picture: 'resources/texture/loading/bubble',
    x: 30,
    y: 96,
    w: 90,
    h: 20,
    everywhere: true,
    rate: 2,
    life: [1.6, 2.6],
    speed: [24, 48],
    direction: 90,
    spread: 40,
    size: [10, 26],
    grow: 1.2,
  });

export const GameCityPrefab: Prefab = () => {
  const view = new GameCity();
  const on = ([gx, gy]: Place['block']) => ({ ...onMap(gx, gy), z: depthOf(gx, gy) });

  const mark = badge({ x: 62, y: 92 });
  tween(mark).to(0.45, { scale: 1.18 }, 'sineInOut').to(0.45, { scale: 1 }, 'sineInOut').forever().start();
  const ssrjth = node('ssrjth', {}, [mark]);

  const things: Node[] = PARKS.map(({ block, kind }) => sprite(kind, art(kind), on(block)));
  const buttons: Node[] = [];
  for (const [name, place] of Object.entries<Place>(PLACES) as [PlaceName, Place][]) {
    const { title, key, block, locked } = place;
    const { x, y, z } = on(block);
    const sign = nameSign(title, locked, { y: -99 });
    const click = handler(view, 'click', key);
    const made = button(name, { x, y: y + 28, w: 240, h: 248, click }, [sign, key === 'ssr' && ssrjth]);
    buttons.push(made);
    if (locked) rattle(sign.child('lock'), made);
    things.push(
      sprite('corners', art('corners'), { x, y, z: z - 1 }),
      node(name, { x, y, z, use: [new ScaleWithButton().fillWith({ button: made })] }, [
        sprite('look', art(`place/${name}`)),
        ...(name === 'storyteller' ? storyteller() : []),
        name === 'carwash' && bubbles(),
      ]),
    );
  }

  const traffic = new Traffic();
  const town = node('town', { use: [traffic] }, things);
  for (const [street, ...speeds] of LANES)
    for (const speed of speeds.filter((one) => one)) {
      const color = (traffic.cabs.length % BLOCK) + 1;
      traffic.join(town.addChild(sprite('cab', art(`cab/${color}`))), street, speed);
    }

  const quickEnter = node('quickEnter', { y: -8, use: [new Widget({ left: 52 })] });
  const strip = node(
    'strip',
    { ...SIZE, h: STRIP, use: [new Widget({ left: 0, right: 0, bottom: 0 }), new BlockInput()] },
    [
      sprite('edge', 'communal2/texture/white', { w: 1500, h: 8, y: STRIP / 2, color: 0x174b94 }),
      sprite('band', 'communal2/texture/white', { w: 1500, h: STRIP + BEYOND, y: -4 - BEYOND / 2, color: 0x2f78d6 }),
      quickEnter,
      node('all', { y: STRIP / 2 - 2, use: [new Widget({ left: 104 })] }, [
        button('hanzi', { w: 190, h: 80, click: handler(view, 'click', 'hanzi') }, [nameSign('趣味关卡')]),
      ]),
    ],
  );

  const head = backStrip(handler(view, 'click', 'close'));
  view.fillWith({ ssrjth, hanziItemPref: hanziItem, quickEnter, hudBack: head.child('backBtn') });
  return node('GameCity', { ...SIZE, use: [view, fillParent()] }, [
    node('content', { ...SIZE, use: [fillParent()] }, [
      sprite('plan', art('plan'), { use: [new CoverScreen()] }, [town, node('buttons', {}, buttons)]),
      node('air', { ...SIZE, h: 200, use: [new Widget({ left: 0, right: 0, top: 0 })] }, [
        sprite('haze', art('haze'), { y: BEYOND / 2, w: 1500, h: 200 + BEYOND }),
      ]),
      strip,
      head,
    ]),
  ]);
};
