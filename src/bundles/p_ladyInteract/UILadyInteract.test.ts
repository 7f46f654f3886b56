import { afterEach, describe, expect, test } from 'vitest';
import { Label, sound } from '#engine';
import { GameStorage } from '#game/data/GameStorage';
import { HaremDataMgr } from '#game/data/HaremDataMgr';
import { PlayerDataMgr } from '#game/data/PlayerDataMgr';
import { EventCenter } from '#game/events/EventCenter';
import { EventController } from '#game/events/EventController';
import { PanelDef } from '#game/PanelDef';
import { openPanel, type Saved } from '#game/panels/testing';
import { UIManager } from '#game/panels/UIManager';
import { AudioManager } from '#game/sound/AudioManager';
import { ConfigMgr } from '#game/tables/ConfigMgr';
import { unitConversionReverse } from '#game/tables/units';
import type { Player, PlayerOptions } from '#play/Player';
import { toPicture } from '#play/visibleNodes';
import { intimacyOf } from './intimacy.ts';
import { CAR, gift, LadyGiftItem } from './LadyGiftItem.ts';
import type { UILadyInteract } from './UILadyInteract.ts';

let player: Player;
let room: UILadyInteract;
afterEach(() => player.close());

const DATABLE = [1, 2, 3, 4, 15];
async function visit(group: number, level: number, records: Saved = {}, options: PlayerOptions = {}) {
  const secretaryList = new Map(DATABLE.map((lady) => [lady, level]));
  player = await openPanel('P_Lady', { secretaryList, GemCount: 1e17, ...records }, options);
  await UIManager.Instance.showUI(PanelDef.P_LadyInteract, (opened) => {
    room = opened;
    room.setData(ConfigMgr.Instance.getLadyInfoById(group)!);
  });
  await player.wait(1.6);
}
const press = async (name: string) => {
  await player.tap(name);
  await player.wait(1);
};
const harem = () => HaremDataMgr.Instance;
const withIntimacy = (group: number, level: number, intimacy = 0) => ({
  intimacyList: new Map([[group, { level, intimacy }]]),
});
const cellOf = (id: number) =>
  room.giftList.content.children.map((cell) => cell.get(LadyGiftItem)).find(({ Data }) => Data.id === id)!;
/** Picks the present and gives it. */
async function give(id: number): Promise<void> {
  room.presents.selectGiftItem(cellOf(id));
  await player.wait(0.8);
  await press('giveBtn');
}

test('a double tap on a present doesn’t pay for it, but its button answers as soon as it is seen', async () => {
  await visit(1, 50);
  await press('button_gift');
  const price = (id: number) => toPicture(cellOf(id).node.toWorld({ x: 0, y: -78 }));
  await player.tapQuickly(price(1), 2, 0.2);
  expect(intimacyOf(1).intimacy).toBe(0);
  await player.wait(0.5);
  await player.tapQuickly(price(2), 2, 0.4);
  expect(intimacyOf(1).intimacy).toBeGreaterThan(0);
});

test('below level 50 a lady is a black outline and refuses everything; leaving returns to the lobby', async () => {
  await visit(1, 49);
  expect(room.figure.skeleton.node.color).toBe(0);
  expect(player.sees('qipao')).toBe(false);
  for (const [name, tip] of [
    ['weChatBtn', '助理满50级解锁约会'],
    ['button_gift', '助理满50级解锁约会'],
    ['button_live', '助理满50级解锁直播'],
  ]) {
    await press(name);
    expect(player.tree()).toContain(tip);
  }
  await press('ladyInfoBtn');
  expect(player.sees('infoCard')).toBe(false);
  expect(harem().getAssistantInterState()).toBe(1);
  expect(harem().getIntimacyListStateById(1)).toBeNull();

  let told = 0;
  EventCenter.regisEvent(EventController.GAME_BACK_TO_LOBBY_STATE, () => told++, player);
  await press('closeBtn');
  expect(told).toBe(1);
  expect(room.isValid).toBe(false);
  expect(AudioManager.Instance.bgmName).toBe('');
});

test('a lady who is still being loaded says nothing', async () => {
  await visit(1, 50);
  await player.until(() => !player.sees('qipao'));
  player.cutNetwork(2);
  room.picker.selectLadyCallBack(ConfigMgr.Instance.getLadyInfoById(2)!);
  await player.wait(1.5);
  expect(player.sees('qipao')).toBe(false);
  await player.until(() => player.sees('qipao'), 5);
  expect(room.figure.skeleton.figure).toBe('r_gameHead/homeSpine/nr2');
});

test('only one voice speaks at a time, also on the way to the live show and back', async () => {
  await visit(1, 50, withIntimacy(1, 2));
  const { audioIdMap } = AudioManager.Instance;
  const isSentence = (name: string) => /[，。！？…]/.test(name);
  const voices = () => [...audioIdMap].filter(([name, id]) => isSentence(name) && sound.state(id) === 'playing').length;
  await player.tap('weChatBtn');
  await player.wait(0.5);
  expect(voices()).toBe(1);
  await player.tap('button_live');
  await player.until(() => player.sees('giveInComeBtn'));
  expect(voices()).toBe(1);
  await player.wait(0.6);
  await player.tap('back');
  expect(voices()).toBe(0);
});

describe('chats and pats', () => {
  test('a chat takes a token; a video brings the next, even if the player leaves the room meanwhile', async () => {
    await visit(2, 50, {}, { ad: 'watched' });
    await press('weChatBtn');
    expect(intimacyOf(2)).toEqual({ level: 0, intimacy: 2 });
    expect(player.sees('qipao')).toBe(true);
    await press('weChatBtn');
    expect(intimacyOf(2).intimacy).toBe(2);
    await press('hudongVideoBtn');
    expect(harem().getAssistantInterState()).toBe(1);
    expect(player.sees('tokenTip')).toBe(false);
    room.interactions.refill();
    room.close();
    await player.wait(3);
    expect(harem().getAssistantInterState()).toBe(2);
  });
  test('a video unlocks patting for good, and for all ladies', async () => {
    await visit(3, 50, { assistantInterCount: 0 }, { ad: 'watched' });
    await press('strokeBtn');
    expect(harem().getMoVideo()).toBe(true);
    expect(harem().getAssistantInterState()).toBe(1);
    expect(harem().getIntimacyListStateById(3)).toBeNull();
    room.picker.selectLadyCallBack(ConfigMgr.Instance.getLadyInfoById(4)!);
    await press('strokeBtn');
    expect(intimacyOf(4).intimacy).toBe(5);
  });
  test('her words can be read for a while, whether the sound is on or off', async () => {
    for (const isOn of [true, false]) {
      await visit(15, 50);
      GameStorage.Instance.setSoundSwitchState(isOn);
      await player.tap('weChatBtn');
      await player.wait(2.5);
      expect(player.sees('qipao')).toBe(true);
      await player.wait(3);
      expect(player.sees('qipao')).toBe(false);
      if (isOn) player.close();
    }
  });
});

test.each([
  ['points beyond the level are kept', 0, 0, 500, { level: 1, intimacy: 400 }, '400/500'],
  ['one gain brings one level at most', 0, 0, 1000, { level: 1, intimacy: 900 }, '900/500'],
  ['points that were kept count with the next gain', 1, 900, 1, { level: 2, intimacy: 401 }, '401/5000'],
  ['the last level stays full', 3, 9990, 50, { level: 3, intimacy: 10000 }, '10000/10000'],
])('intimacy: %s', async (_, level, points, gain, after, text) => {
  await visit(2, 50, withIntimacy(2, level, points));
  room.addIntimacy(0, gain, 1);
  room.drawIntimacy();
  await player.wait(0.1);
  const shown = () => ({
    levelHeart: player.sees('levelHeart'),
    level: room.intimacyLevelNodeList.findIndex(({ active }) => active),
  });
  expect(intimacyOf(2)).toEqual(after);
  expect(room.intimacyLabel.text).toBe(text);
  expect(shown()).toEqual({ levelHeart: true, level });
  await player.wait(2.2);
  expect(shown()).toEqual({ levelHeart: false, level: after.level });
});

describe('presents', () => {
  const priceOf = (id: number) => unitConversionReverse(gift.find((one) => one.id === id)!.cost);

  test('what she loves counts twice once it is known', async () => {
    await visit(1, 50);
    await press('button_gift');
    const before = PlayerDataMgr.Instance.getGemCount();
    await give(2);
    expect(intimacyOf(1).intimacy).toBe(10);
    expect(before - PlayerDataMgr.Instance.getGemCount()).toBeGreaterThan(0.9 * priceOf(2));
    expect(cellOf(2).addValueLabel.text).toBe('+5');
  });
  test('a new level of intimacy changes the points on the other presents', async () => {
    await visit(1, 50, withIntimacy(1, 1, 499));
    await press('button_gift');
    const clothes = cellOf(7).addValueLabel;
    expect(clothes.text).toBe('+70');
    await give(1);
    expect(clothes.text).toBe('+400');
  });
  test('cash equal to the price buys no present', async () => {
    await visit(2, 50, { GemCount: priceOf(1), secretaryList: new Map([[2, 50]]) });
    PlayerDataMgr.Instance.setGemCount(priceOf(1) - PlayerDataMgr.Instance.getGemCount());
    await press('button_gift');
    PlayerDataMgr.Instance.setGemCount(priceOf(1) - PlayerDataMgr.Instance.getGemCount());
    cellOf(1).giveBtn();
    expect(harem().getIntimacyListStateById(2)).toBeNull();
  });
  test('the car is declined below intimacy 2, but never lost', async () => {
    await visit(4, 50, { ...withIntimacy(4, 1), likeLockList: new Map([[4, true]]) }, { ad: 'watched' });
    await press('button_gift');
    await give(CAR);
    expect(intimacyOf(4).intimacy).toBe(0);
    expect(harem().getGiftItemListStateById(CAR)).toBe(2);
    room.setData(ConfigMgr.Instance.getLadyInfoById(2)!);
    await give(CAR);
    expect(cellOf(CAR).countLabel.text).toBe('x2');
    expect(cellOf(CAR).video.active).toBe(false);
    harem().setIntimacyListState(2, { level: 2, intimacy: 0 });
    await give(CAR);
    expect(intimacyOf(2).intimacy).toBe(500);
    expect(harem().getGiftItemListStateById(CAR)).toBe(1);
  });
  test('a present whose video ends after the room was left waits for the next visit', async () => {
    await visit(2, 50, {}, { ad: 'watched' });
    await press('button_gift');
    room.presents.selectGiftItem(cellOf(7));
    await player.wait(0.6);
    cellOf(7).giveBtn();
    room.close();
    await player.wait(3);
    expect(harem().getGiftItemListStateById(7)).toBe(1);
  });
});

test('party clothes need level 100, and she keeps them on', async () => {
  await visit(2, 99);
  await press('button_change');
  await press('mask');
  expect(player.tree()).toContain('助理等级需达到100级');
  harem().setSecretaryListState(2, 100);
  await press('selectControler');
  await press('button_change');
  await press('SkinItem_Interact');
  room.setData(ConfigMgr.Instance.getLadyInfoById(1)!);
  room.setData(ConfigMgr.Instance.getLadyInfoById(2)!);
  await player.wait(0.3);
  expect(room.figure.skeleton.figure).toBe('r_gameHead/homeSpine_skin/nr2_skin');
});

test('a video reveals what she loves', async () => {
  await visit(2, 50, {}, { ad: 'watched' });
  await press('ladyInfoBtn');
  await player.wait(0.6);
  const hobby = () => room.infoCard.child('info3/Label').get(Label).text;
  expect(hobby()).toBe('?????');
  await press('showLikeButton');
  expect(hobby()).toBe('爱好:玫瑰花');
  expect(harem().getLikeLockListStateById(2)).toBe(true);
});

test.each([
  [1, 1, '好感度达到同居才能使用', '好感度达到结合才能使用'],
  [2, 3, '助理正在梳妆', '助理正在梳妆'],
])('lady %i at intimacy %i: why there is no live show and no date yet', async (group, level, live, out) => {
  await visit(group, 50, withIntimacy(group, level));
  await press('button_live');
  expect(player.tree()).toContain(live);
  await player.wait(2);
  await press('button_assignation');
  expect(player.tree()).toContain(out);
});
