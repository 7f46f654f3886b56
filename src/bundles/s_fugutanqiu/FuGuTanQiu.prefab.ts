import { figure, fillParent, handler, Label, node, type Prefab, row, Skeleton, sprite, tween, Widget } from '#engine';
import { textButton } from '#game/kit/ButtonFace';
import { CoverScreen } from '#game/kit/CoverScreen';
import { twinkle } from '#game/kit/celebration';
import { pill } from '#game/kit/panelParts';
import { bright, COLOR } from '#game/kit/style';
import { ComBreathe } from '#game/motion/ComBreathe';
import { RESTOCK } from '#game/TypeManager';
import { art, BURST, CLUB, LEDGE, POCKET_FLOOR, PRICE, pocketMiddle, RIGHT } from './board.ts';
import { ClubLook, DARK } from './ClubLook.ts';
import { DragWithSpring } from './DragWithSpring.ts';
import { FuGuTanQiu } from './FuGuTanQiu.ts';
import { KeepSpinning } from './KeepSpinning.ts';
import { luckyBall } from './luckyBall.prefab.ts';
import { clubHead, pocketFloors, solids, vortex } from './solids.ts';

const INK = 0x3a2213;
const LAMPS = 8;

const pockets = () =>
  [1, 2, 3, 4, 5, 6].map((pocket) =>
    node(`pocket${pocket}`, { x: pocketMiddle(pocket), y: POCKET_FLOOR }, [
      row('price', { y: PRICE, gap: -5 }),
      node('xyuanbao', { y: 20 }),
      pocket === 1 && twinkle('glitter', { y: 44, w: 56, h: 70, rate: 4 }),
    ]),
  );

/** A finger that pulls the knob down and lets it go. */
function pullHint() {
  const finger = sprite('finger', 'communal2/texture/tapHand', { x: 24, y: -30 });
  tween(finger).to(0.9, { y: -150 }, 'sineInOut').delay(0.25).to(0.15, { y: -30 }).delay(0.5).forever().start();
  return node('hint', { x: CLUB.x, y: CLUB.rest - 60 }, [
    pill('plate', { x: -206, y: 66, w: 290, h: 60 }, [
      bright('text', '往下拉，再松手！', INK, { size: 32, y: 2, shrink: 262 }),
    ]),
    finger,
  ]);
}

export const FuGuTanQiuPrefab: Prefab = () => {
  const view = new FuGuTanQiu();
  const girl = figure('billiardsGirl', 's_fugutanqiu/spine/girl', { x: -8, scale: 1.5 });
  const count = bright('ballCount', 'X5', INK, { size: 46, x: 62, color: COLOR.gold });
  const drag = new DragWithSpring();
  const spring = sprite('spring', art('spring'), { x: CLUB.x });
  const lamps = Array.from({ length: LAMPS }, (_, i) =>
    sprite('lamp', art('lamp/off'), { x: RIGHT + 21, y: LEDGE - 170 + i * 32, color: DARK }),
  );
  const hint = pullHint();
  const rewardList = node('rewardList', {}, pockets());
  const floors = pocketFloors();
  const burst = node('burst', BURST);
  const ballParent = node('ballParent');
  const colliderEffect = sprite('colliderEffect', art('strike'), { x: CLUB.x, y: LEDGE + 4, active: false });
  const vortexNode = vortex([sprite('look', art('whirl'), { use: [new KeepSpinning()] })]);
  const ballCountNode = sprite('ballCountNode', art('balls'), { x: -46 });
  // the touch area is larger than the picture: thumbs need room
  const ballClub = node('ballClub', { x: CLUB.x, y: CLUB.rest, w: 170, h: 330, anchor: [0.5, 0.72], use: [drag] }, [
    clubHead(),
    sprite('look', art('club')),
  ]);
  const scene = node('FuGuTanQiu', { w: 750, h: 1334, use: [view, fillParent()] }, [
    node('content', { w: 750, h: 1334, use: [fillParent()] }, [
      sprite('fair', art('fair'), { use: [new CoverScreen()] }),
      // her head and shoulders look over the table
      node('behind', { y: 34 }, [girl]),
      node(
        'table',
        {
          w: 750,
          h: 1334,
          use: [new Widget({ bottom: 0 }), new ClubLook().fillWith({ club: drag, spring, lamps, hint })],
        },
        [
          sprite('cabinet', art('cabinet')),
          ...lamps,
          ...floors,
          ...solids(),
          burst,
          vortexNode,
          rewardList,
          spring,
          ballParent,
          ballClub,
          colliderEffect,
          node('stock', { x: -226, y: -591 }, [ballCountNode, count]),
          textButton('purchaseBtn', `+${RESTOCK}球`, {
            x: 56,
            y: -591,
            tone: 'purple',
            w: 240,
            use: [new ComBreathe()],
            click: handler(view, 'clickPurchase'),
          }),
          hint,
        ],
      ),
    ]),
  ]);
  view.fillWith({
    rewardList,
    floors,
    burst,
    ballParent,
    colliderEffect,
    vortexNode,
    ballCountNode,
    ballClub,
    billiardsGirl: girl.get(Skeleton),
    ballCount: count.get(Label),
    ballPref: luckyBall,
  });
  drag.fillWith({ LuckyNode: scene });
  return scene;
};
