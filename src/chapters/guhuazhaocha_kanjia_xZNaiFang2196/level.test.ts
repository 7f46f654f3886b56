import { afterEach, expect, test, vi } from 'vitest';
import { AudioManager } from '#game/sound/AudioManager';
import { type Playthrough, playLevel } from '../common/testing.ts';
import { COVERS, type Cover } from './covers.ts';
import type { guhuazhaocha_kanjia_xZNaiFang2196 } from './level.ts';

let game: Playthrough<guhuazhaocha_kanjia_xZNaiFang2196>;
const open = async () => {
  game = await playLevel('guhuazhaocha_kanjia_xZNaiFang2196');
};
afterEach(() => game.player.close());

const drag = async (thing: string, zone: string) => {
  await game.player.wait(0.2); // until the last thing is back in its place
  await game.player.until(() => game.level.cantouch);
  await game.player.drag(thing, zone);
};
const cover = async (...covers: Cover[]) => {
  for (const one of covers) {
    const { comp_num } = game.level;
    await drag(one, one === 'yiZiDianBei' ? 'fangXingScene' : 'girlScene');
    await game.player.until(() => game.level.comp_num > comp_num);
  }
};
const shown = (cover: Cover) => game.level.CanMoveNodeArrs[COVERS.indexOf(cover)].active;

test('fifteen blankets win', async () => {
  await open();
  const { player, level, ends } = game;
  await player.wait(0.5);
  expect(level.lastLabel.text).toBe('温度：-45度');
  expect(level.jdt.progress).toBe(0);
  await player.tap('girlJiaFa');
  await player.tap('guiZiClick');
  await cover('chuangLianBei', 'yiJiaYiFuBei', 'yiGuiYiFuBei', 'siWaDuiBei', 'jiafaBei', 'shouBanBoxBei');
  await cover('yiZiDianBei', 'diTanBei', 'maoGaiBei');
  await player.wait(0.1);
  expect(level.lastLabel.text).toBe('温度：0度');
  expect(level.jdt.progress).toBe(9 / 15);
  await drag('jianDao', 'maoScene');
  await cover('maoDianZiBei', 'maoWoBei', 'zhuoBuBei');
  await drag('chuiZi', 'qiangScene');
  await cover('qiangBei');
  await drag('chuiZi', 'qiangKongScene');
  await cover('baoZhiBei');
  await drag('chuiZi', 'diPiScene');
  await cover('diPiBei');
  expect(level.isClosing).toBe(true);
  await player.until(() => ends.length, 5);
  expect(ends).toEqual(['level_game_win']);
});

test('a phone call that comes as the wig is lifted leaves it on', async () => {
  await open();
  const { player, level } = game;
  const wig = () => level.spine_girl.slot('6a');
  player.press('girlJiaFa');
  expect(wig()).toBe(0);
  await player.sleep(5);
  expect(wig()).toBe(1);
  expect(player.sees('wig')).toBe(false);
});

test('what isn’t free yet stays, and a blanket that misses the girl goes back', async () => {
  await open();
  const { player, level } = game;
  await player.tap('chuiZi');
  expect(shown('diPiBei')).toBe(false);
  const sounds = vi.spyOn(AudioManager.Instance, 'playSoundHanzi');
  await drag('jianDao', 'maoScene');
  expect(shown('maoDianZiBei')).toBe(false);
  await drag('chuiZi', 'qiangScene');
  await drag('chuiZi', 'qiangKongScene');
  expect(shown('baoZhiBei')).toBe(false);
  expect(sounds).not.toHaveBeenCalledWith('没人要'); // only too early
  await player.wait(0.5);
  await drag('qiangBei', 'diTanBei');
  await player.wait(0.5);
  expect(level.CanMoveNodeArrs[COVERS.indexOf('qiangBei')].position).toMatchObject({ x: 115, y: 195.867 });
  expect(level.comp_num).toBe(0);
});

test('a thing let go while another one falls is not lost', async () => {
  await open();
  const { player, level } = game;
  await player.drag('siWaDuiBei', 'girlScene');
  await player.drag('diTanBei', 'girlScene', 0.1);
  await player.wait(1);
  expect(level.comp_num).toBe(1);
  await cover('diTanBei');
  expect(level.comp_num).toBe(2);
});
