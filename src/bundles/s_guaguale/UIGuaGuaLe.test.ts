import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest';
import { Label, type Node, Particles, Sprite } from '#engine';
import { DataCtrl } from '#game/actions/DataCtrl';
import { PlayerDataMgr } from '#game/data/PlayerDataMgr';
import { StorageData } from '#game/data/StorageData';
import { PanelDef } from '#game/PanelDef';
import { openPanel, tipsFromNow } from '#game/panels/testing';
import { UIManager } from '#game/panels/UIManager';
import { unitConversion, unitConversionReverse } from '#game/tables/units';
import type { Player, PlayerOptions } from '#play/Player';
import { toPicture } from '#play/visibleNodes';
import { HONOURS } from './chance/mahjong.ts';
import { scratchGenData } from './chance/scratchGenData.ts';
import { gameOptions } from './gameOptions.ts';
import { ScratchBase } from './ScratchBase.ts';
import { ScratchTicket } from './ScratchTicket.ts';
import type { UIGuaGuaLe } from './UIGuaGuaLe.ts';

const priceOf = (ticket: string) => unitConversionReverse(gameOptions[ticket].bet);
const PRICE = priceOf('zuigaojiangjing');
let player: Player;
let shop: UIGuaGuaLe;
let tips: string[];
beforeEach(() => {
  tips = tipsFromNow();
});
afterEach(() => player.close());

async function open(GemCount = 0, options: PlayerOptions = {}) {
  player = await openPanel('S_Guaguale', { GemCount }, options);
  await player.until(() => !player.sees('TransView'));
  shop = UIManager.Instance.getUIByName(PanelDef.S_Guaguale)!;
}
const cash = () => PlayerDataMgr.Instance.getGemCount();
const view = () => shop.content.children[0];
const cell = (name: string) => view().child(`ticketNode/${name}`);
const text = (node: Node) => node.get(Label).text;
const circles = () =>
  view()
    .child('ticketNode')
    .children.filter((one) => one.find('quan'))
    .map(({ name }) => name);

async function take(ticket: string) {
  await player.tap(ticket);
  // this ticket comes after a video
  await player.wait(ticket === 'chaojimajiang' ? 1.4 : 0.4);
}
/** Scratches cells free, one stroke each. */
function scratch(...names: string[]) {
  const surface = view().get(ScratchTicket);
  for (const name of names) {
    const { x, y, width, height } = cell(name);
    for (let dx = -width / 2; dx <= width / 2 + 40; dx += 40)
      for (const dy of [-height / 2, 0, height / 2]) surface.clearMask({ x: x + dx, y: y + dy }, []);
    surface.calcProgress();
  }
}
const rules = () => view().get(ScratchBase);
const scratchAll = () => scratch(...[...rules().winning, ...rules().own].map(({ node }) => node.name));

describe('buying', () => {
  test('a tap on a ticket or on its price buys it if the cash just suffices, and not without cash', async () => {
    await open(2 * PRICE);
    await player.tap('zuigaojiangjing/costBtn');
    await player.wait(0.4);
    expect(cash()).toBe(PRICE);
    expect(view().name).toBe('zuigaojiangjing');
    expect(shop.modal.active).toBe(true);
    const first = view();
    await player.tap('closeBtn');
    expect(cash()).toBe(PRICE);
    expect(shop.content.children).toHaveLength(0);
    expect(shop.modal.active).toBe(false);
    await take('zuigaojiangjing');
    expect(cash()).toBe(0);
    expect(view()).toBe(first);
    await player.tap('closeBtn');
    await take('zuigaojiangjing');
    expect(shop.content.children).toHaveLength(0);
    expect(tips).toEqual(['钱数量不足']);
  });

  test('whoever goes on scratching for a moment does not buy the next ticket', async () => {
    await open(2 * PRICE);
    await take('zuigaojiangjing');
    const { x, y } = toPicture(view().child('againBtn').toWorld());
    const stroke = () => player.drag({ x: x - 100, y }, { x: x + 100, y }, 0.4);
    await stroke();
    scratchAll();
    const before = cash();
    for (let i = 0; i < 3; i++) await stroke();
    expect(view().child('againBtn').active).toBe(true);
    expect(cash()).toBe(before);
    await player.wait(0.4);
    await player.tap('againBtn');
    expect(view().child('againBtn').active).toBe(false);
  });

  test('the other tab is not open yet', async () => {
    await open();
    await player.tap('tab1_down');
    expect(tips).toEqual(['暂未开放']);
    expect(shop.selectedIndex).toBe(0);
  });

  test.each(['watched', 'closed'] as const)('the free ticket and its next one ask for a video each: %s', async (ad) => {
    await open(5, { ad });
    const videos = vi.spyOn(DataCtrl, 'watchVideo');
    await take('chaojimajiang');
    expect(shop.content.children).toHaveLength(ad === 'watched' ? 1 : 0);
    expect(cash()).toBe(5);
    if (ad === 'closed') return;
    scratchAll();
    await player.wait(1);
    expect(text(view().child('againBtn/text'))).toBe('再玩一次');
    await player.tap('againBtn');
    await player.wait(1);
    expect(view().child('againBtn').active).toBe(false);
    expect(videos.mock.calls.map(([, key]) => key)).toEqual(['video_guagualeSecond', 'video_guaguale']);
    // if the ticket is closed meanwhile, the player is owed one
    scratchAll();
    await player.wait(1);
    videos.mockImplementationOnce((answer) => {
      shop.closeGameView(view());
      answer(true);
    });
    await player.tap('againBtn');
    expect(StorageData.getLocalItem<string[]>('KOWLvideosOwed', [])).toEqual(['video_guaguale']);
  });
});

describe('winning', () => {
  const print = (winning: number[], ...cells: string[]) =>
    vi.spyOn(scratchGenData, 'genCode').mockReturnValue([winning, cells]);

  test('equal numbers pay once, whichever is scratched first, and the next ticket costs its price', async () => {
    const small = 0.2 * PRICE;
    await open(3 * PRICE);
    print([7], '7,0.2', ...Array(8).fill('8,8888'), '7,2');
    await take('zuigaojiangjing');
    expect(text(cell('myhm0'))).toBe('7');
    expect(text(cell('myhm0').children[0])).toBe(unitConversion(small));
    scratch('myhm0');
    expect(circles()).toEqual([]);
    scratch('zjhm0', 'zjhm0');
    expect(circles()).toEqual(['myhm0']);
    expect(cash()).toBe(2 * PRICE);
    await player.wait(0.6);
    expect(cash()).toBe(2 * PRICE + small);
    expect(tips).toEqual([`获得${small}两`]);
    scratchAll();
    await player.wait(1);
    expect(circles()).toEqual(['myhm0', 'myhm9']);
    expect(cash()).toBe(4 * PRICE + small);
    expect(text(view().child('againBtn/text'))).toBe(`${unitConversion(PRICE)} 再玩一次`);
    await player.tap('againBtn');
    expect(circles()).toEqual([]);
    expect(cash()).toBe(3 * PRICE + small);
    expect(view().child('againBtn').active).toBe(false);
  });

  test('a prize is paid even if the player leaves at once', async () => {
    await open(PRICE);
    print([7], '7,1', ...Array(9).fill('8,1'));
    await take('zuigaojiangjing');
    scratch('zjhm0', 'myhm0');
    shop.close();
    await player.wait(0.6);
    expect(cash()).toBe(PRICE);
  });

  test('wins that are still covered are kept if the game ends, and lost if the player closes the ticket', async () => {
    await open(PRICE);
    print([7], '7,2', ...Array(9).fill('8,1'));
    await take('zuigaojiangjing');
    const saved = () => PlayerDataMgr.Instance.data.cashOnItsWay;
    expect(saved()).toBe(2 * PRICE);
    await player.tap('closeBtn');
    expect(saved()).toBe(0);
    expect(cash()).toBe(0);
  });

  test('a real finger scratches', async () => {
    await open(PRICE);
    print([7], ...Array(10).fill('7,1'));
    await take('zuigaojiangjing');
    for (const y of [495, 555, 600, 680, 750]) await player.drag({ x: 70, y }, { x: 690, y });
    expect(circles()).toEqual(['myhm0', 'myhm1', 'myhm2', 'myhm3', 'myhm4']);
    expect(view().child('crumbs').get(Particles).count).toBeGreaterThan(0);
  });

  test.each([
    ['daxiaopk', [50, 50, 50, 90], ['50,1', '51,0.8', '49,1', '89,1'], ['myhm1'], 0.16],
    ['shilaiyunzhuan', [50], ['50,1', '51,2', '49,1', ...Array(5).fill('1,1')], ['myhm0', 'myhm1'], 3],
    ['ruiniaoyingfu', [3, 4], ['3,1', '4,0.5', ...Array(6).fill('5,1')], ['myhm0', 'myhm1'], 1.5],
  ])('%s', async (ticket, winning, cells, won, times) => {
    await open(priceOf(ticket));
    print(winning, ...cells);
    await take(ticket);
    scratchAll();
    await player.wait(0.6);
    expect(circles()).toEqual(won);
    expect(cash()).toBe(Math.round(times * priceOf(ticket)));
  });

  test('bull poker: an equal hand wins nothing', async () => {
    const price = priceOf('niuniudabiping');
    await open(price);
    const hand = (value: number) => `${value},牛,1,2,3,4,5`;
    vi.spyOn(scratchGenData, 'genNiuNiu').mockReturnValue([
      [hand(1005)],
      [`${hand(1005)},1`, `${hand(13)},1`, `${hand(2000)},0.5`, `${hand(1006)},1`],
    ]);
    await take('niuniudabiping');
    scratch('myhm1', 'myhm2', 'myhm3', 'myhm4', 'zjhm0');
    await player.wait(0.6);
    expect(circles()).toEqual(['myhm3', 'myhm4']);
    expect(cash()).toBe(1.5 * price);
  });
});

describe('mahjong', () => {
  test('a line pays when the hand holds all its tiles, and tiles found in both light up', async () => {
    await open(0, { ad: 'watched' });
    await take('chaojimajiang');
    const hand = cell('myhm1').children.map(({ name }) => name);
    scratchAll();
    await player.wait(0.6);
    const lines = rules().winning.map(({ node }) => node);
    const tiles = (line: Node) => line.children.filter(({ name }) => name !== 'quan');
    const full = lines.filter((line) => tiles(line).every(({ name }) => hand.includes(name)));
    expect(circles()).toEqual(full.map(({ name }) => name));
    for (const tile of lines.flatMap(tiles)) expect(tile.color === 0xffffff).toBe(hand.includes(tile.name));
  });

  test('"古" dragged onto "月" makes the largest line win, once in a save', async () => {
    await open(0, { ad: 'watched' });
    await take('chaojimajiang');
    await player.drag('gu', { x: 300, y: 600 });
    await player.wait(0.3);
    expect(player.sees('gu')).toBe(true);
    expect(player.sees('hu')).toBe(false);
    await player.drag('gu', 'yue');
    expect(player.sees('gu')).toBe(false);
    expect(player.sees('yue')).toBe(false);
    expect(player.sees('hu')).toBe(true);
    // saved, like every win: the characters are gone for good
    expect(PlayerDataMgr.Instance.data.cashOnItsWay).toBeGreaterThanOrEqual(8_888_800);
    const great = cell('zjhm11').children;
    expect(new Set(great.map(({ name }) => name))).toEqual(new Set(HONOURS));
    expect(great[0].get(Sprite).picture).toBe(`s_guaguale/texture/tile/${great[0].name}`);
    scratch('myhm1', 'zjhm11');
    await player.wait(0.6);
    expect(circles()).toEqual(['zjhm11']);
    expect(cash()).toBe(8_888_800);
    await player.tap('closeBtn');
    await take('chaojimajiang');
    expect(player.sees('gu')).toBe(false);
    expect(player.sees('yue')).toBe(false);
    expect(player.sees('hu')).toBe(false);
  });
});
