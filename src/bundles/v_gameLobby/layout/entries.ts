// The menu's buttons: node name, the key that the button sends, caption.
import { handler, type Node, sprite } from '#engine';
import { eRedDotType } from '#game/data/eRedDotType';
import { badge, dockButton, menuButton } from '#game/kit/panelParts';
import { RedDotReceiving } from '#game/widgets/RedDotReceiving';
import { BUNDLE } from '../constants.ts';
import type { GameLobby } from '../GameLobby.ts';
import type { MenuKey } from '../menu/MenuClicks.ts';
import { RedDotListReceiving } from '../menu/RedDotListReceiving.ts';

export interface Entry {
  name: string;
  key: MenuKey;
  caption: string;
  dot?: eRedDotType | 'trade';
}
const entry = (name: string, key: MenuKey, caption: string, dot?: Entry['dot']): Entry => ({ name, key, caption, dot });

export const LEFT = [
  entry('signInBtn', 'signIn', '签到', eRedDotType.SignIn),
  entry('trebleRewardBtn', 'timesReward', '多倍收益'),
  entry('rankingBtn', 'ranking', '排行榜', eRedDotType.Ranking),
  entry('phoneBtn', 'phone', '消息'),
  entry('taskBtn', 'task', '当前任务'),
  entry('moneyTreeBtn', 'moneyTree', '摇钱树'),
  entry('AssisInterBtn', 'ladyInteract', '互动'),
];
export const RIGHT = [
  entry('cityBtn', 'city', '去惊海'),
  entry('minigameBtn', 'minigame', '小游戏'),
  entry('onLineRewardBtn', 'onLine', '在线奖励', eRedDotType.OnLine),
  entry('autoBtn', 'auto', '自动'),
  entry('dotterBtn', 'dotter', '连点器'),
  entry('quickBtn', 'quickMoney', '快速赚钱'),
  entry('mainLineBtn', 'mainLinePlot', '主线剧情'),
];
export const DOCK = {
  build: entry('houseBtn', 'build', '建造'),
  employ: entry('employBtn', 'employ', '助理', eRedDotType.Employ),
  challenge: entry('challengeBtn', 'challenge', '挑战'),
  trade: entry('workBtn', 'trade', '产业', 'trade'),
};

const icon = (key: string) => `${BUNDLE}/texture/menu/${key}`;

/** A red dot that shows and hides itself. */
export function redDot(kind: Entry['dot'], x: number, y: number): Node | null {
  if (kind === undefined) return null;
  const dot = kind === 'trade' ? new RedDotListReceiving() : new RedDotReceiving().set({ redDotType: kind });
  return badge({ x, y, use: [dot] });
}
/** In a side column. */
export const sideEntry = (lobby: GameLobby, { name, key, caption, dot }: Entry, children: (Node | null)[] = []): Node =>
  menuButton(name, caption, icon(key), { click: handler(lobby, 'click', key) }, [redDot(dot, 38, 28), ...children]);
/** In the bottom bar. */
export const dockEntry = (lobby: GameLobby, { name, key, caption, dot }: Entry): Node =>
  dockButton(name, caption, icon(key), { click: handler(lobby, 'click', key) }, [redDot(dot, 46, 50)]);

/** The mark of a button that shows a video first. */
export const videoMark = (active: boolean): Node =>
  sprite('video', 'communal2/texture/video', { x: 34, y: 34, scale: 0.72, active });
