import {
  BlockInput,
  Button,
  type ClipOptions,
  figure,
  fillParent,
  handler,
  handlers,
  type Node,
  node,
  type Prefab,
  Skeleton,
  sprite,
  Widget,
} from '#engine';
import { textButton } from '#game/kit/ButtonFace';
import { CoverScreen } from '#game/kit/CoverScreen';
import { pill } from '#game/kit/panelParts';
import { BEYOND, bright, COLOR } from '#game/kit/style';
import { ComBreathe } from '#game/motion/ComBreathe';
import { ChangeMaterial } from '#game/widgets/ChangeMaterial';
import { backStrip } from '#game/widgets/UIHudBack';
import { CameraShake } from './CameraShake.ts';
import { art, BUNDLE, eWashCardType, TIERS } from './cards.ts';
import { cardButton, deck } from './decks.ts';
import { boom, clips, spit } from './effects.ts';
import { garage } from './garage.ts';
import { MiniGameJSGGW } from './MiniGameJSGGW.ts';

const spine = (name: string) => `${BUNDLE}/spine/${name}`;
const INK = 0x3a2213;
const VIOLET = 0x40158f;
/** Pavement on the other side, where the dancer stands between his loudspeakers. */
const PAVEMENT = 152;

function loudspeakers(): Node {
  const beat = (seconds: number, swell: number): ClipOptions => ({
    loop: true,
    ease: 'sineInOut',
    tracks: Object.fromEntries(
      ['left', 'right'].map((side) => [
        side,
        { scaleY: [0, 1, seconds / 2, swell, seconds, 1], scaleX: [0, 1, seconds / 2, 2 - swell, seconds, 1] },
      ]),
    ),
  });
  return node(
    'soundboxNode',
    { y: PAVEMENT, use: [clips({ soundboxIdle: beat(1.04, 1.03), soundbox: beat(0.26, 1.14) })] },
    [sprite('left', art('speaker'), { x: -132 }), sprite('right', art('speaker'), { x: 132 })],
  );
}

export const MiniGameJSGGWPrefab: Prefab = () => {
  const view = new MiniGameJSGGW();
  const press = handlers(view, 'click');
  const hero = figure('ultimateSpine', spine('ultimate'), { active: false });
  const soundboxNode = loudspeakers();
  const dageNode = figure('dageNode', spine('dage'), { y: PAVEMENT, scale: 0.82 });
  const carGarage = garage();
  const ultimateCards = deck(
    'ultimateCards',
    [-2, -1, 0, 1, 2].map((i) => ({ x: i * 74, y: -Math.abs(i) * 22, angle: -i * 17 })),
    { y: 112, scale: 0.4, active: false },
  );
  const dageSoul = sprite('dageSoul', art('soul'), { active: false });
  const flyCar = sprite('flyCar', art('car/car3'), { y: 170, angle: -6, active: false });
  const street = node('street', { use: [new CameraShake()] }, [
    // larger than the screen, so that no edge shows when the camera shakes
    node('ground', { scale: 1.03 }, [sprite('road', art('road'), { use: [new CoverScreen()] })]),
    soundboxNode,
    dageNode,
    carGarage,
    node('hero', { y: 70, scale: 1.16 }, [hero, ultimateCards]),
    dageSoul,
    flyCar,
  ]);

  const flick = { x: [0, 0, 0.05, -46, 0.16, 22, 0.28, 0], y: [0, 0, 0.05, -26, 0.14, 74, 0.28, 0] };
  const dealerHand = node(
    'dealerHand',
    {
      x: 26,
      y: 26,
      use: [clips({ slide: { tracks: { hand: { ...flick, angle: [0, 0, 0.05, 8, 0.14, -12, 0.28, 0] } } } })],
    },
    [sprite('hand', art('hand/flick'))],
  );
  const handCards = deck('handCards', [
    { x: -14, angle: 13 },
    { x: -8, angle: 8 },
    { x: 0, angle: 2 },
  ]);
  const ultimateBtn = sprite('ultimateBtn', art('ultimate'), { x: 284, y: 336 }, [
    bright('text', '传单风暴', VIOLET, { y: -52, size: 32 }),
    sprite('video', 'communal2/texture/video', { x: 52, y: 46, scale: 0.8 }),
  ]);
  ultimateBtn.add(new Button().set({ click: [press('ultimate')] }));
  ultimateBtn.add(new ChangeMaterial().set({ includeChild: true }));
  ultimateBtn.add(new ComBreathe());

  const { BasicCard, EliteCard, LegendaryCard } = eWashCardType;
  const card1 = cardButton(BasicCard, { title: '普通传单', x: -246, tone: 'green', click: press('stayCard1') });
  const card2 = cardButton(EliteCard, { title: '精英传单', x: 0, tone: 'green', click: press('stayCard2') }, [
    node('text', { y: -52 }, [
      pill('back', { w: 204, h: 62 }),
      bright('count', '', INK, { size: 32, color: COLOR.gold, shrink: 180 }),
    ]),
  ]);
  const card3 = cardButton(LegendaryCard, { title: '传奇传单', x: 246, tone: 'green', click: press('stayCard3') }, [
    textButton('lockBtn', '解锁', { y: -52, w: 204, tone: 'purple', click: press('loakCard3') }),
    bright('bonus', '10倍收益', 0xa3201f, { x: 46, y: 106, size: 30, angle: 4, color: 0xffe27a }),
  ]);
  const gameMask = node('gameMask', { w: 750, h: 1334, active: false, use: [fillParent(), new BlockInput()] });
  const hint = pill('hint', { y: 470, w: 420, h: 60 }, [
    bright('text', '点屏幕，把传单甩上车！', INK, { size: 34, y: 2, shrink: 380 }),
  ]);
  const palmEffect = figure('palmEffect', spine('palm'), { y: 60, active: false });
  const spitEffect = spit();
  const boomEffect = boom();
  const shout = bright('shout', '', 0xa3201f, { y: 330, size: 150, angle: 7, color: 0xffe27a, strokeWidth: 12 });
  const ultimateAnn = sprite('ultimateAnn', art('banner'), { y: 120, active: false }, [
    bright('text', '传单风暴！', VIOLET, { x: -150, y: 6, size: 104, angle: 4, color: 0xffe27a, strokeWidth: 9 }),
  ]);
  view.fillWith({
    headCardFrames: Object.values(TIERS).map(({ look }) => art(`flyer/${look}`)),
    ultimateSpine: hero.get(Skeleton),
    soundboxNode,
    dageNode,
    carGarage,
    ultimateCards,
    dageSoul,
    flyCar,
    street,
    dealerHand,
    handCards,
    ultimateBtn,
    card1,
    card2,
    card3,
    gameMask,
    hint,
    palmEffect,
    spitEffect,
    boomEffect,
    shout,
    ultimateAnn,
  });

  return node('MiniGameJSGGW', { w: 750, h: 1334, use: [view, fillParent()] }, [
    node('content', { w: 750, h: 1334, use: [fillParent()] }, [
      street,
      gameMask,
      node('dealer', { w: 750, h: 0, use: [new Widget({ bottom: 0 })] }, [
        node('hands', { x: -36, y: 340 }, [
          sprite('palm', art('hand/palm')),
          handCards,
          sprite('grip', art('hand/grip')),
          dealerHand,
        ]),
        hint,
        // continues the desk below the content, behind the phone's own bar
        sprite('front', 'communal2/texture/white', { y: -BEYOND / 2, w: 1000, h: BEYOND + 8, color: 0x3e72de }),
        sprite('desk', art('desk'), { y: 112 }),
        card1,
        card2,
        card3,
        ultimateBtn,
      ]),
      palmEffect,
      spitEffect,
      boomEffect,
      shout,
      ultimateAnn,
      backStrip(handler(view, 'closeGame')),
    ]),
  ]);
};
