import { BlockInput, figure, fillParent, Label, type Node, node, PageView, type Prefab, sprite } from '#engine';
import { eHand, HAND, PointingHand, pointingHand } from '#game/kit/PointingHand';
import { speechBubble } from '#game/kit/panelParts';
import { BUNDLE } from './constants.ts';
import { GameLobby } from './GameLobby.ts';
import { treasureChest } from './layout/chestShelf.ts';
import { hallPages } from './layout/hallPages.ts';
import { menu } from './layout/menu.ts';
import { place } from './layout/place.ts';
import { loopTaskBar } from './menu/loopTaskBar.ts';

export const GameLobbyPrefab: Prefab = () => {
  const lobby = new GameLobby();
  const screen = node('GameLobby', { w: 750, h: 1334, use: [fillParent(), lobby] }, [
    hallPages(lobby),
    pointingHand('guideSpine', { rank: eHand.Forced, ...place(390, 860), play: 'dian2', active: false }),
    leavePrompt(),
    // speech bubbles lie over the flying coins
    node('ladyTipView', { z: 2 }),
    menu(lobby),
    loopTaskBar(),
    node('decorateNode', { active: false }, [figure('show', `${BUNDLE}/spine/decorate`, place(375, 480))]),
    sprite('leaveMask', 'communal2/texture/white', {
      color: 0x2a1c3a,
      opacity: 120,
      active: false,
      use: [fillParent(), new BlockInput()],
    }),
  ]);

  const find = (name: string): Node => screen.childDeep(name);
  /** Most fields of the lobby are called like their nodes. */
  const named = <Name extends string>(...names: Name[]) =>
    Object.fromEntries(names.map((name) => [name, find(name)])) as Record<Name, Node>;
  lobby.fillWith({
    pageView: find('pageView').get(PageView),
    ...named('touchBg', 'touchBg2', 'touchBg3', 'washHall', 'lounge', 'ladyTipView', 'tvNode', 'plotLady'),
    ...named('carGarage', 'carShowPos', 'waterGun', 'foamGarage', 'sewageReservoirGarage', 'watetStains', 'acoustics'),
    ...named('autoMachine', 'daWuWuNode', 'treaboxHall', 'treasureChestsGray', 'progressBar'),
    autoCLickCd: find('robotTime').get(Label),
    treasurnChestsPref: treasureChest,
    ...named('uiList', 'leftUI', 'rightUI', 'bottomUI', 'autoBtn', 'taskTipNode'),
    multipleNode: find('trebleRewardBtn'),
    phoneNode: find('phoneBtn').child('icon'),
    dotterMulitipleLabel: find('dotterBtn').child('times').get(Label),
    dotterMulitipleVideo: find('dotterBtn').child('video'),
    ...named('guideSpine', 'leavePrompt', 'upgradeGuide', 'ladyGuide', 'challengeGuide', 'decorateNode', 'leaveMask'),
  });
  return screen;
};

function leavePrompt(): Node {
  const pointing = new PointingHand().set({ rank: eHand.Idle });
  return node('leavePrompt', { ...place(390, 860), opacity: 0, use: [pointing] }, [
    figure('hand', HAND),
    speechBubble('words', '点我洗车，越洗越亮！', { x: 60, y: 110, w: 340, tail: 'left' }),
  ]);
}
