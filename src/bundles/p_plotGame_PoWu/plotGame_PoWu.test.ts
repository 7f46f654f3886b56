import { afterEach, expect, test } from 'vitest';
import { GameStorage } from '#game/data/GameStorage';
import { PanelDef } from '#game/PanelDef';
import { openPanel } from '#game/panels/testing';
import { UIManager } from '#game/panels/UIManager';
import { GameEvent } from '#game/platform/GameEvent';
import { Player, type PlayerOptions, type Target } from '#play/Player';
import type { plotGame_PoWu } from './plotGame_PoWu.ts';

const HOUSE = PanelDef.P_plotGame_PoWu;
const LOBBY = PanelDef.V_GameLobby;
const THINGS = ['window', 'girl', 'bed', 'heating', 'water', 'mouse'];
const RIGHT = [2, 1, 2, 1, 2, 1];
const wrong = (n: number) => 3 - n;

let player: Player;
afterEach(() => player.close());

const scene = (): plotGame_PoWu => UIManager.Instance.getUIByName(HOUSE)!;
const isOpen = (path: string) => UIManager.Instance.showingUIByName(path);
const sent = () => GameEvent.recorded.map(({ key }) => key).filter((key) => key.startsWith('enter_powu'));

/** Reads lines, and taps on these places in turn. */
const talk = async (lines: number, places: Target[] = ['goonBtn']) => {
  for (let i = 0; i < lines; i++) {
    await player.until(() => player.sees('goonBtn'));
    await player.wait(3);
    await player.tap(places[i % places.length]);
  }
};
const arrive = async (options: PlayerOptions = {}) => {
  player = await Player.open({ ad: 'watched', save: { KOWLgameStep: '2', KOWLisNewPlayer: 'false' }, ...options });
  await player.until(() => isOpen(HOUSE) && !player.sees('TransView'), 20);
};
const moveIn = async (options?: PlayerOptions) => {
  await arrive(options);
  await talk(3, ['window', 'goonBtn', { x: 375, y: 480 }]);
  await player.until(() => player.sees('window/mark'));
  await player.wait(0.6);
};
const repair = async (thing: number, choice: number) => {
  await player.tap(`${THINGS[thing]}/mark`);
  expect(scene().currClickItem).toBe(thing);
  await player.wait(0.8);
  await player.tap(`click${choice}`);
  await player.until(() => scene().isItemClick);
  await player.wait(0.6);
};

test.each([true, false])(
  'four good repairs of six win, and the player goes to the lobby; sound on: %s',
  async (soundOn) => {
    await moveIn({ save: { KOWLgameStep: '2', KOWLisNewPlayer: 'false', KOWLsoundSwitchState: `${soundOn}` } });
    // two mistakes are forgiven
    for (const [i, right] of RIGHT.entries()) await repair(i, i === 1 || i === 5 ? wrong(right) : right);
    expect(scene()).toMatchObject({ completeCount: 6, trueCount: 4, failCount: 2 });
    await talk(3, ['bed']);
    await player.until(() => player.sees('winClose'));
    // who leaves the game now has won all the same
    expect(GameStorage.Instance.getGameStep()).toBe(3);
    await player.wait(0.5);
    await player.tap('winClose');
    await player.until(() => player.sees('levelHomeBtn'));
    await player.wait(0.5);
    await player.tap('levelHomeBtn');
    await player.until(() => isOpen(LOBBY));
    expect(isOpen(HOUSE)).toBe(false);
    expect(sent()).toEqual(['enter_powu', 'enter_powu_win', 'enter_powu_levelHome']);
  },
);

test('three mistakes lose; a new attempt begins with everything broken', async () => {
  await moveIn();
  for (const [i, right] of RIGHT.entries()) await repair(i, [0, 2, 3].includes(i) ? wrong(right) : right);
  expect(player.sees('loseNode')).toBe(true);
  expect(sent()).toEqual(['enter_powu', 'enter_powu_lose']);
  await player.tap('reset');
  await player.until(() => scene()?.completeCount === 0);
  await talk(3);
  await player.wait(0.6);
  await repair(0, 1);
  expect(scene()).toMatchObject({ completeCount: 1, trueCount: 0, failCount: 1 });
});

test('a slow double tap on the girl opens her choice and chooses nothing', async () => {
  await moveIn();
  await player.tapQuickly({ x: 520, y: 680 }, 2, 0.35);
  expect(scene()).toMatchObject({ currClickItem: 1, completeCount: 0 });
});

test('only one choice is open at a time, and none while a repair is under way', async () => {
  await moveIn();
  await player.tap('window');
  await player.wait(0.6);
  await player.tap('girl');
  await player.wait(0.6);
  expect(scene().currClickItem).toBe(0);
  await player.tap('window');
  await player.wait(0.6);
  expect(player.sees('kuang')).toBe(false);
  await player.wait(4);
  expect(player.sees('hand')).toBe(false);

  await player.tap('bed');
  await player.wait(0.8);
  await player.tap('click2');
  await player.wait(0.6);
  await player.tap('window');
  expect(player.sees('kuang')).toBe(false);
  await player.until(() => scene().isItemClick);
  await player.tap('bed');
  expect(player.sees('kuang')).toBe(false);
  await player.until(() => player.sees('hand'), 4);
  expect(player.find('hand')[0].x).toBeCloseTo(scene().itemNodeList[0].x);
});

test.each(['closed', 'watched'] as const)('skipping in the middle of a repair, video %s', async (ad) => {
  await moveIn({ ad });
  await player.tap('water');
  await player.wait(0.8);
  await player.tap('click1');
  await player.wait(1);
  await player.tap('jumpBtn');
  await player.wait(5);
  expect(scene().trueCount).toBe(ad === 'watched' ? 6 : 0);
  expect(player.sees('jumpBtn')).toBe(ad === 'closed');
  if (ad === 'closed') return;
  expect(player.sees('boySp')).toBe(false);
  await talk(3);
  await player.until(() => player.sees('winClose'));
  expect(sent()).toEqual(['enter_powu', 'enter_powu_win']);
});

test('a replay goes back to the lobby and leaves the game step alone', async () => {
  const settled = { plotTask: 1, currEvent: 6 };
  player = await openPanel('V_GameLobby', settled, { ad: 'watched', save: { KOWLgameStep: '3' } });
  void UIManager.Instance.showUI(HOUSE, (house) => house.setOpenTypeIsTrue());
  await player.until(() => isOpen(HOUSE));
  await talk(3);
  await player.wait(0.6);
  await player.tap('jumpBtn');
  await talk(3);
  await player.until(() => player.sees('winClose'));
  await player.wait(0.5);
  await player.tap('winClose');
  await player.until(() => player.sees('levelHomeBtn'));
  await player.wait(0.5);
  await player.tap('levelHomeBtn');
  await player.wait(1);
  expect(isOpen(HOUSE)).toBe(false);
  expect(isOpen(LOBBY)).toBe(true);
  expect(GameStorage.Instance.getGameStep()).toBe(3);
  expect(sent()).not.toContain('enter_powu_levelHome');
});

test('a scene that was closed at any moment starts over at the next start of the game', async () => {
  await arrive();
  for (const seconds of [0.5, 3, 6]) {
    await player.wait(seconds);
    if (player.sees('goonBtn')) await player.tap('goonBtn');
    const { saved } = player;
    UIManager.Instance.closeUI(HOUSE);
    await player.wait(6);
    player.close();
    await arrive({ save: saved });
  }
  await talk(3);
  await player.wait(0.6);
  await repair(5, 2);
  expect(scene().failCount).toBe(1);
});
