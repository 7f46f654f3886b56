import type { Prefab } from '#engine';
import { gemScene } from '../kinds/gems/scene.ts';
import { level_guhuazhaocha_font_zhenjiuminglan_2 } from './level.ts';

export const levelPrefab: Prefab = () =>
  gemScene('guhuazhaocha_font_zhenjiuminglan_2', new level_guhuazhaocha_font_zhenjiuminglan_2(), 124);
