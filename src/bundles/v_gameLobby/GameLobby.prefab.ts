import { BlockInput, figure, fillParent, type Node, node, type Prefab, sprite } from '#engine';
import { eHand, HAND, PointingHand, pointingHand } from '#game/kit/PointingHand';
import { speechBubble } from '#game/kit/panelParts';
import { BUNDLE } from './constants.ts';
import { GameLobby } from './GameLobby.ts';
import { hallPages } from './layout/hallPages.ts';
import { menu } from './layout/menu.ts';
import { place } from './layout/place.ts';
import { loopTaskBar } from './menu/loopTaskBar.ts';

export const GameLobbyPrefab: Prefab = () => {
  const lobby = new GameLobby();
  return node('GameLobby', { w: 750, h: 1334, use: [fillParent(), lobby] }, [
    hallPages(lobby),
    (lobby.guideSpine = pointingHand('guideSpine', {
      rank: eHand.Forced,
      ...place(390, 860),
      play: 'dian2',
      active: false,
    })),
    (lobby.leavePrompt = leavePrompt()),
    // speech bubbles lie over the flying coins
    (lobby.ladyTipView = node('ladyTipView', { z: 2 })),
    menu(lobby),
    loopTaskBar(),
    (lobby.decorateNode = node('decorate', { active: false }, [
      figure('show', `${BUNDLE}/spine/decorate`, place(375, 480)),
    ])),
    (lobby.leaveMask = sprite('leaveMask', 'communal2/texture/white', {
      color: 0x2a1c3a,
      opacity: 120,
      active: false,
      use: [fillParent(), new BlockInput()],
    })),
  ]);
};

function leavePrompt(): Node {
  const pointing = new PointingHand().set({ rank: eHand.Idle });
  return node('leavePrompt', { ...place(390, 860), opacity: 0, use: [pointing] }, [
    figure('hand', HAND),
    speechBubble('words', '点我洗车，越洗越亮！', { x: 60, y: 110, w: 340, tail: 'left' }),
  ]);
}
