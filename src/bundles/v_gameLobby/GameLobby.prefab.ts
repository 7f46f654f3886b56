import { BlockInput, Button, figure, fillParent, handler, type Node, node, type Prefab, sprite } from '#engine';
import { BoxCollider, CircleCollider, RigidBody } from '#engine/physics';
import { ComBreathe } from '#game/common/ComBreathe';
import { eHand, HAND, PointingHand, pointingHand } from '#game/guide/PointingHand';
import { speechBubble } from '#game/kit/furniture';
import { BUNDLE } from './constants.ts';
import { GameLobby } from './GameLobby.ts';
import { hallPages } from './layout/hallPages.ts';
import { menu } from './layout/menu.ts';
import { place } from './layout/place.ts';
import { loopTaskBar } from './menu/loopTaskBar.ts';
import { AdaptDawuwuWall } from './scene/AdaptDawuwuWall.ts';
import { DaWuWuMove } from './scene/DaWuWuMove.ts';

export const gameLobby: Prefab = () => {
  const lobby = new GameLobby();
  return node('GameLobby', { w: 750, h: 1334, use: [fillParent(), lobby] }, [
    hallPages(lobby),
    mascot(lobby),
    (lobby.guideSpine = pointingHand('guideSpine', {
      rank: eHand.Forced,
      ...place(390, 860),
      play: 'dian2',
      active: false,
    })),
    (lobby.leavePrompt = leavePrompt()),
    // words over the coins that fly
    (lobby.ladyTipView = node('ladyTipView', { z: 2 })),
    menu(lobby),
    loopTaskBar(),
    (lobby.decorateNode = node('decorate', { active: false }, [
      figure('show', `${BUNDLE}/spine/decorate`, place(375, 480)),
    ])),
    (lobby.leaveMask = sprite('leaveMask', 'communal2/texture/white', {
      ...{ color: 0x2a1c3a, opacity: 120, active: false, use: [fillParent(), new BlockInput()] },
    })),
  ]);
};

function leavePrompt(): Node {
  const pointing = Object.assign(new PointingHand(), { rank: eHand.Idle });
  return node('leavePrompt', { ...place(390, 860), opacity: 0, use: [pointing] }, [
    figure('hand', HAND),
    speechBubble('words', '点我洗车，越洗越亮！', { x: 60, y: 110, w: 340, tail: 'left' }),
  ]);
}

/**
 * The god of wealth bounces between four walls at the screen's edges. They are thick: he stays clear of the buttons, of
 * faces and of the car, where a quick finger would hit him by mistake.
 */
function mascot(lobby: GameLobby): Node {
  const body = () => Object.assign(new RigidBody(), { gravityScale: 0 });
  const solid = () => Object.assign(new RigidBody(), { type: 'static' });
  const wall = (name: string, w: number, h: number) =>
    node(name, { w, h, use: [solid(), Object.assign(new BoxCollider(), { friction: 0 })] });
  const button = new Button();
  button.click = [handler(lobby, 'click', 'dawuwu')];
  lobby.daWuWuNode = node('dawuwu', {
    ...{ y: 250, w: 110, h: 110, active: false },
    use: [
      body(),
      Object.assign(new CircleCollider(), { radius: 50, friction: 0, bounce: 1 }),
      new DaWuWuMove(),
      button,
    ],
  });
  lobby.daWuWuNode.addChild(
    sprite('picture', `${BUNDLE}/texture/dawuwu`, { use: [Object.assign(new ComBreathe(), { around: 1.06 })] }),
  );
  return node('dawuwuWall', { use: [new AdaptDawuwuWall()] }, [
    wall('topwall', 1200, 2 * 126),
    wall('bottomwall', 1200, 2 * 880),
    wall('leftwall', 2 * 116, 2000),
    wall('rightwall', 2 * 116, 2000),
    lobby.daWuWuNode,
  ]);
}
