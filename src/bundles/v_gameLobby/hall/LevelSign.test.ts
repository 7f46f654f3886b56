import { afterEach, expect, test } from 'vitest';
import { Label, ProgressBar } from '#engine';
import { PlayerDataMgr } from '#game/data/PlayerDataMgr';
import { PlayerFormula } from '#game/data/PlayerFormula';
import { unitConversion } from '#game/tables/units';
import type { Player } from '#play/Player';
import titles from '../../res/json/appellation.json';
import { openLobby } from '../menu/testing.ts';

let player: Player;
afterEach(() => player.close());

const textOf = (path: string) => player.find(path)[0].get(Label).text;

test('the upgrade button tells the price, the bar above it the progress to the next title', async () => {
  player = await openLobby({ playerLv: 1, GemCount: 1e9 });
  const last = titles.at(-1)!.manLv;
  const price = (level: number) => unitConversion(PlayerFormula.upgradeConsumptionByLv(level), 1);
  const rows = [1, 2, 107, last - 1, last, 4000].map((level) => {
    PlayerDataMgr.Instance.setPlayerLv(level - PlayerDataMgr.Instance.getPlayerLv());
    const bar = player.find('levelBar')[0];
    const part = Math.round(bar.get(ProgressBar).progress * 100);
    return [level, textOf('upgradeBtn/note'), textOf('levelBar/text'), part, player.sees('upgradeBtn/coin')];
  });
  expect(rows).toEqual([
    [1, '5', '还差49级', 0, true],
    [2, '20', '还差48级', 2, true],
    [107, '1万', '还差43级', 14, true],
    [last - 1, price(last - 1), '还差1级', 99, true],
    [last, price(last), '已是最高称号', 100, true],
    [4000, '已满级', '已是最高称号', 100, false],
  ]);
});

test('a level costs what the button says', async () => {
  player = await openLobby({ playerLv: 20, GemCount: 1e9 });
  const price = textOf('upgradeBtn/note');
  await player.tap('upgradeBtn');
  await player.until(() => player.sees('normalUpBtn'), 5);
  await player.wait(0.6);
  const before = PlayerDataMgr.Instance.getGemCount();
  await player.tap('normalUpBtn');
  expect(`${before - PlayerDataMgr.Instance.getGemCount()}`).toBe(price);
});
