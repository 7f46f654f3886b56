import { afterEach, expect, test } from 'vitest';
import { HanZiDataMgr } from '#game/data/HanZiDataMgr';
import { PlatformConfig } from '#game/platform/PlatformConfig';
import { ePlatformType } from '#game/TypeManager';
import { type Playthrough, playLevel } from '../../common/testing.ts';
import type { ChoiceLevel } from './ChoiceLevel.ts';

let game: Playthrough<ChoiceLevel>;
const usual = PlatformConfig.PlatformType;
afterEach(() => {
  PlatformConfig.PlatformType = usual;
  game.player.close();
});

test.each([
  'guhuazhaocha_b_heixiongjing',
  'guhuazhaocha_b_zhangyunvyou',
  'guhuazhaocha_b_butterfly',
  'guhuazhaocha_b_zhuzhubiansheng',
  'guhuazhaocha_b_huLiJing2352',
])('%s plays itself on a streamer’s screen', async (name) => {
  game = await playLevel<ChoiceLevel>(name);
  PlatformConfig.PlatformType = ePlatformType.Pc_ZhiBo;
  HanZiDataMgr.Instance.IsRandomChoose = true;
  game.level.randomChoose();
  await game.player.until(() => game.ends.length, 240);
  expect(game.ends).toHaveLength(1);
});
