import { afterEach, expect, test, vi } from 'vitest';
import { Label, type Node } from '#engine';
import { DataCtrl } from '#game/actions/DataCtrl';
import { GameDataMgr } from '#game/data/GameDataMgr';
import { PlayerDataMgr } from '#game/data/PlayerDataMgr';
import { EventCenter } from '#game/events/EventCenter';
import { EventController } from '#game/events/EventController';
import { PanelDef } from '#game/PanelDef';
import { GameManager } from '#game/panels/GameManager';
import { openPanel, type Saved } from '#game/panels/testing';
import { UIManager } from '#game/panels/UIManager';
import { AudioManager } from '#game/sound/AudioManager';
import type { Player, PlayerOptions } from '#play/Player';
import { eWashCardType } from './cards.ts';
import { DealerCard } from './DealerCard.ts';
import type { MiniGameJSGGW } from './MiniGameJSGGW.ts';
import type { CarNumber } from './Traffic.ts';

let player: Player;
let view: MiniGameJSGGW;
afterEach(() => player.close());

const STREET = { x: 375, y: 620 };
const cash = () => PlayerDataMgr.Instance.getGemCount();
const findView = () => UIManager.Instance.getUIByName(PanelDef.S_MiniGameJSGGW)!;
async function open(records: Saved = {}, options: PlayerOptions = {}) {
  player = await openPanel('S_MiniGameJSGGW', { GemCount: 0, ...records }, { ad: 'watched', ...options });
  view = findView();
}
async function taps(count: number) {
  for (let i = 0; i < count; i++) await player.tap(STREET);
}
/** Leaves only this car on the road, in the middle, where its driver can take revenge. */
function only(number: CarNumber, x = 0): Node {
  const car = view.traffic.car(number);
  view.traffic.movingCarList = [number];
  vi.spyOn(view.traffic, 'addCarToMovingList').mockImplementation(() => {});
  car.x = x;
  return car;
}
const stuckOn = (car: Node) => car.child('carBox').children.filter(({ children }) => children.length);
const faces = () =>
  [view.card1, view.card2, view.card3].map((card) =>
    ['usingText', 'stayBtn', 'text', 'lockBtn'].find((name) => card.find(name)?.active),
  );

test('every tap throws a flyer that is paid; the twentieth unlocks better ones', async () => {
  await open();
  only(1);
  await player.tap(STREET);
  expect(cash()).toBe(0);
  await player.wait(0.8);
  expect(cash()).toBe(100);
  expect(view.card2.child('text').getBelow(Label).text).toBe('19次解锁');
  only(1);
  await taps(18);
  expect(faces()).toEqual(['usingText', 'text', 'lockBtn']);
  await player.tap(STREET);
  expect(faces()).toEqual(['stayBtn', 'usingText', 'lockBtn']);
  expect(GameDataMgr.Instance.getEliteCardUnlockState()).toBe(true);
  expect(GameDataMgr.Instance.getCardGameUsingType()).toBe('card2');
  await player.wait(0.8);
  const before = cash();
  await player.tap(STREET);
  await player.wait(0.8);
  expect(cash() - before).toBe(500);
});

test('legendary flyers stay in use when the elite ones are unlocked', async () => {
  await open({ legendaryCardUnlocked: true, usingCardType: 'card3' });
  await taps(20);
  expect(faces()).toEqual(['stayBtn', 'stayBtn', 'usingText']);
  expect(view.choice.curCardType).toBe(eWashCardType.LegendaryCard);
  await player.tap('card1/stayBtn');
  expect(faces()).toEqual(['usingText', 'stayBtn', 'stayBtn']);
});

test('a video unlocks the legendary flyers, but not if the player closes it early', async () => {
  await open();
  const video = vi.spyOn(DataCtrl, 'watchVideo').mockImplementation((answer) => answer(false));
  await player.tap('lockBtn');
  expect(faces()[2]).toBe('lockBtn');
  await player.wait(0.5);
  await player.tap('ultimateBtn');
  await player.wait(0.6);
  expect(view.ultimate.playingUltimate).toBe(false);
  video.mockImplementation((answer) => answer(true));
  await player.tap('lockBtn');
  expect(faces()[2]).toBe('usingText');
  expect(GameDataMgr.Instance.getLegendaryCardUnlockState()).toBe(true);
  expect(video.mock.calls.map(([, key]) => key)).toEqual([
    'video_lockLegendaryCard',
    'video_minigame_card_ultimate',
    'video_lockLegendaryCard',
  ]);
});

test('at most two cars drive, the second comes later; each begins slowly', async () => {
  await open();
  const { traffic } = view;
  expect(traffic.movingCarList).toHaveLength(1);
  const speeds = new Map<CarNumber, number[]>();
  let most = 0;
  for (let second = 0; second < 200; second++) {
    const before = new Map(traffic.movingCarList.map((car) => [car, traffic.car(car).x]));
    await player.wait(0.1);
    for (const car of traffic.movingCarList)
      if (before.has(car)) {
        const speed = Math.round(Math.abs(traffic.car(car).x - before.get(car)!) * 10);
        const known = speeds.get(car) ?? [];
        if (Math.abs(speed - (known.at(-1) ?? 0)) > 40) speeds.set(car, [...known, speed]);
      }
    most = Math.max(most, traffic.movingCarList.length);
    await player.wait(0.4);
  }
  expect(most).toBe(2);
  for (const [car, [first]] of speeds) expect(Math.abs(first - (car === 6 ? 1000 : 200))).toBeLessThan(40);
});

test('a car sounds only when it drives in, not while it passes off the screen', async () => {
  await open();
  await player.wait(3);
  const { traffic } = view;
  for (const car of [2, 3, 4, 5] as const) traffic.car(car).x = -1000;
  traffic.movingCarList = [];
  const heard = vi.spyOn(AudioManager.prototype, 'playSound');
  traffic.addCarToMovingList();
  await player.wait(1);
  expect(heard).toHaveBeenCalledOnce();
});

test('a car that drives by again still has its flyers, at most the newest sixty', async () => {
  await open();
  const car = only(1);
  await taps(3);
  await player.wait(0.6);
  car.x = -700;
  await player.wait(0.5);
  expect(car.x).toBeGreaterThan(700);
  expect(stuckOn(car)).toHaveLength(3);
  only(1);
  view.traffic.epicycleSpeedCar1 = 1e-9;
  for (let i = 0; i < 70; i++) void view.fling(view.handCards, { angle: 0, scale: 0.7 });
  await player.wait(1);
  expect(stuckOn(car)).toHaveLength(60);
  expect(cash()).toBe(7300);
});

interface Case {
  name: string;
  car: CarNumber;
  window?: boolean;
  x?: number;
  /** Seconds of revenge, 0 for none. */
  seconds: number;
}
test.each<Case>([
  { name: 'a face in the pink car', car: 2, seconds: 1.5 },
  { name: 'a face in the red car', car: 3, seconds: 1.5 },
  { name: 'tea behind an open window', car: 4, window: true, seconds: 2 },
  { name: 'granny behind an open window', car: 5, window: true, seconds: 1 },
  { name: 'a closed window', car: 4, seconds: 0 },
  { name: 'a car that has only begun to come', car: 4, window: true, x: 330, seconds: 0 },
  { name: 'the baker', car: 1, seconds: 0 },
])('$name: revenge of $seconds s', async ({ car: number, window, x = 60, seconds }) => {
  await open();
  const car = only(number, x);
  const { traffic } = view;
  if (number === 4 || number === 5) traffic[`car${number}WindowOpening`] = !!window;
  vi.spyOn(traffic, 'getRandomPointInPolygon').mockImplementation(([first]) => ({ x: first.x + 20, y: first.y + 15 }));
  const sendOff = vi.spyOn(traffic, 'sendOff');
  player.host.random = () => 0;
  await player.tap(STREET);
  await player.until(() => stuckOn(car).length, 1);
  await player.wait(0.3);
  expect(cash()).toBe(100);
  expect(view.gameMask.active).toBe(seconds > 0);
  if (!seconds) return;
  const place = car.x;
  await taps(3);
  await player.wait(seconds - 0.7);
  expect(car.x).toBe(place);
  expect(view.choice.sendoutCount).toBe(1);
  view.clickPlayingCards(); // reaches the car when it races away
  await player.wait(0.8);
  expect(car.x).toBe(-1000);
  expect(stuckOn(car)).toHaveLength(0);
  expect(view.gameMask.active).toBe(false);
  expect(traffic.movingCarList).toEqual([]);
  expect(sendOff).toHaveBeenCalledTimes(1);
  await player.tap(STREET);
  expect(view.choice.sendoutCount).toBe(2);
});

test('the flyer storm throws fifty flyers without revenge, unlocks nothing, and can be repeated', async () => {
  await open({ eliteCardUnlocked: false });
  vi.spyOn(view.traffic, 'getCarSpeed').mockReturnValue(0);
  const car = only(5);
  view.traffic.car5WindowOpening = true;
  await player.tap('ultimateBtn');
  await player.wait(5);
  expect(view.dageNode.active).toBe(false);
  expect(view.ultimateSpine.node.active).toBe(true);
  expect(view.card2.child('text').active).toBe(true);
  await player.tap(STREET);
  await player.until(() => view.dageSoul.active, 9);
  await player.until(() => !view.ultimate.playingUltimate, 0.7);
  await player.wait(1);
  expect(cash()).toBe(5100);
  expect(view.choice.sendoutCount).toBe(1);
  expect(stuckOn(car)).toHaveLength(51);
  expect(car.x).toBe(0);
  expect(view.ultimate.playingUltimate).toBe(false);
  expect(view.dageNode.active).toBe(true);
  expect(view.ultimateCards.active).toBe(false);
  await player.tap('ultimateBtn');
  await player.wait(0.6);
  expect(view.ultimate.playingUltimate).toBe(true);
});

test('closing the game during the flyer storm keeps what was paid, and ends sounds and payments', async () => {
  await open();
  vi.spyOn(view.traffic, 'getCarSpeed').mockReturnValue(0);
  only(4);
  const before = cash();
  await player.tap('ultimateBtn');
  await player.wait(5);
  const stop = vi.spyOn(AudioManager.Instance, 'stopSoundByName');
  await player.until(() => stuckOn(view.traffic.car(4)).some((point) => point.children.length > 1));
  await player.tap('backBtn');
  expect(cash()).toBeGreaterThan(before);
  expect(stop).toHaveBeenCalledWith('秀念');
  const after = cash();
  await player.wait(12);
  expect(findView()).toBeNull();
  expect(cash()).toBe(after);
});

test.each([true, false])('the back button leads to the car wash, entered directly: %s', async (directAccess) => {
  player = await openPanel('V_GameLobby');
  if (directAccess) UIManager.Instance.closeAllUI();
  GameManager.syncLaunchMiniGame(3, directAccess);
  await player.until(() => findView()?.node.active && !player.sees('TransView'));
  await player.wait(1);
  let told = 0;
  EventCenter.regisEvent(EventController.GAME_BACK_TO_LOBBY_STATE, () => told++, player);
  await player.tap('backBtn');
  await player.wait(2);
  expect(findView()).toBeNull();
  expect(UIManager.Instance.showingUIByName(PanelDef.V_GameLobby)).toBe(true);
  expect(told).toBe(1);
  expect(AudioManager.Instance.bgmName).not.toBe('贴卡bgm');
});

test('quick taps in a row make the dancer jump, a pause calms him', async () => {
  await open();
  await taps(4);
  expect(view.rhythm.playingQuickAttack).toBe(true);
  expect(view.rhythm.mulripleSpeed).toBe(2);
  await player.wait(0.6);
  expect(view.rhythm.playingQuickAttack).toBe(false);
  expect(view.rhythm.mulripleSpeed).toBe(1);
});

test('a flyer whose car is gone is paid all the same', async () => {
  await open();
  const car = only(1);
  await view.fling(view.handCards, { angle: 0, scale: 0.7 });
  expect(view.handCards.children.some((card) => card.tryGet(DealerCard))).toBe(true);
  car.child('carBox').destroyChildren();
  await player.wait(0.6);
  expect(cash()).toBe(100);
});
