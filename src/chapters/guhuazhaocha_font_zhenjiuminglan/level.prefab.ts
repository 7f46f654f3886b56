import type { Prefab } from '#engine';
import { gemScene } from '../kinds/gems/scene.ts';
import { level_guhuazhaocha_font_zhenjiuminglan } from './level.ts';

export const levelPrefab: Prefab = () =>
  gemScene('guhuazhaocha_font_zhenjiuminglan', new level_guhuazhaocha_font_zhenjiuminglan(), 168);
