import {
  ClipPlayer,
  figure,
  fillParent,
  handler,
  Label,
  type Node,
  node,
  type Point,
  type Prefab,
  Skeleton,
  Sprite,
  sprite,
  tween,
} from '#engine';
import { BoxCollider, ChainCollider, CircleCollider, type Collider, RigidBody } from '#engine/physics';
import { textButton } from '#game/kit/ButtonFace';
import { CoverScreen } from '#game/kit/CoverScreen';
import { pill, speechBubble } from '#game/kit/panelParts';
import { bright } from '#game/kit/style';
import { RESTOCK } from '#game/TypeManager';
import { AutoResizeCollider } from './AutoResizeCollider.ts';
import { GuaGuaGun } from './GuaGuaGun.ts';
import { GuaguapropItem } from './GuaguapropItem.ts';
import { bomb, MelonLook } from './MelonLook.ts';
import { art, BUNDLE, CHAIR, GIRL_SCALE, HOP, MELON, PLANK, SLOPE, SPEECH, STALL_Y, TRACK } from './places.ts';

const INK = 0x5a1a2a;
const solid = (collider: Collider) => [
  new RigidBody().set({ type: 'static' }),
  collider.set({ friction: 0, bounce: 0.45 }),
];

const plankItem: Prefab = () => {
  const item = new GuaguapropItem();
  const box = new BoxCollider().set({ width: PLANK.w, height: PLANK.h, sensor: true });
  const body = new RigidBody().set({ type: 'static', listen: false });
  const plank = sprite('plank', art('common/bz1'), { use: [body, box, new AutoResizeCollider()] });
  const price = bright('priceLabel', '', INK, { size: 30 });
  item.fillWith({ plank: plank.get(Sprite), priceLabel: price.get(Label) });
  return node('GuaguapropItem', { use: [item] }, [plank, price]);
};

/** The inner edge of the track, with round corners. */
function wall(): Node {
  const { x, top, bottom, corner } = TRACK;
  const centres: [number, number][] = [
    [x - corner, top - corner],
    [corner - x, top - corner],
    [corner - x, bottom + corner],
    [x - corner, bottom + corner],
  ];
  const points: Point[] = centres.flatMap(([cx, cy], quarter) =>
    Array.from({ length: 6 }, (_, i) => {
      const angle = ((quarter + i / 5) * Math.PI) / 2;
      return { x: cx + corner * Math.cos(angle), y: cy + corner * Math.sin(angle) };
    }),
  );
  return node('wall', { use: solid(new ChainCollider().set({ points: [...points, points[0]] })) });
}

function melon(): Node {
  const skin = sprite('skin', art('xigua/xigua2'));
  const look = node('look', {}, [
    sprite('shadow', art('shadow'), { x: 6, y: -10 }),
    skin,
    sprite('shine', art('shine')),
  ]);
  const body = { type: 'static' as const, gravityScale: SLOPE, fixedRotation: true, bullet: true };
  const use = [
    new RigidBody().set(body),
    new CircleCollider().set({ radius: MELON.radius, friction: 0, bounce: 0.45 }),
    new ClipPlayer().set({ clips: { bomb } }),
    new MelonLook().fillWith({ look, skin: skin.get(Sprite) }),
  ];
  // the touch area is larger than the picture: thumbs need room
  return node('guaguaNode', { ...MELON.rest, w: 210, h: 190, use }, [look]);
}

function tip(): Node {
  const finger = sprite('finger', 'communal2/texture/tapHand', { x: 46, y: -40 });
  tween(finger).to(0.3, { scale: 0.82 }).delay(1).to(0.15, { scale: 1.08 }).delay(0.5).forever().start();
  return node('tipNode', { ...MELON.rest }, [
    pill('plate', { y: 100, w: 400, h: 60 }, [
      bright('text', '按住西瓜，松手滚出！', INK, { size: 34, y: 2, shrink: 370 }),
    ]),
    finger,
  ]);
}

export const GuaGuaGunPrefab: Prefab = () => {
  const view = new GuaGuaGun();
  const power = sprite('progressBar', art('power'));
  const girl = figure('girlSpine', `${BUNDLE}/spine/girl`, { ...CHAIR, scale: GIRL_SCALE });
  const count = bright('remainCount', '剩余次数：1', INK, { size: 32, y: 2, shrink: 216 });
  power.get(Sprite).fill = { from: 'bottom', range: 0 };
  const girlCollider = node('girlCollider', {
    x: HOP / GIRL_SCALE,
    y: 40,
    active: false,
    use: solid(new CircleCollider().set({ radius: 48 })),
  });
  girl.addChild(girlCollider);
  const pointer = sprite('pointer', art('pointer'), { ...MELON.rest, active: false }, [power]);
  const guaguaNode = melon();
  const propsParent = node('propsParent', { y: STALL_Y });
  const chair = sprite('chair', art('chair'), { ...CHAIR, scale: 0.94 });
  const say = speechBubble('say', '滚到哪块，\n就拿哪块！', {
    x: CHAIR.x - SPEECH,
    y: 498,
    w: 226,
    tail: 'right',
    active: false,
  });
  const tipNode = tip();
  const restockBtn = textButton('restockBtn', '换奖品', {
    x: -250,
    y: -616,
    w: 216,
    size: 'S',
    tone: 'purple',
    click: handler(view, 'clickRestock'),
  });
  view.fillWith({
    girlCollider,
    pointer,
    guaguaNode,
    propsParent,
    chair,
    say,
    tipNode,
    restockBtn,
    progressBar: power.get(Sprite),
    girlSpine: girl.get(Skeleton),
    remainCount: count.get(Label),
    propPref: plankItem,
  });
  return node('GuaGuaGun', { w: 750, h: 1334, use: [view, fillParent()] }, [
    node('content', { w: 750, h: 1334 }, [
      sprite('beach', art('beach'), { use: [new CoverScreen()] }),
      sprite('track', art('track')),
      sprite('cradle', art('cradle'), { ...MELON.rest }),
      wall(),
      propsParent,
      chair,
      node('chairCollider', {
        x: CHAIR.x,
        y: CHAIR.y + 34,
        use: solid(new BoxCollider().set({ width: 96, height: 44 })),
      }),
      girl,
      pointer,
      guaguaNode,
      sprite('desk', art('desk')),
      restockBtn,
      pill('tries', { y: -616, w: 246, h: 56 }, [count]),
      textButton('repurchaseBtn', `+${RESTOCK}次`, {
        x: 250,
        y: -616,
        w: 216,
        size: 'S',
        tone: 'purple',
        click: handler(view, 'clickRepurchase'),
      }),
      say,
      tipNode,
    ]),
  ]);
};
