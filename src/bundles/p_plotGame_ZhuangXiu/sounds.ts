import { handiwork, tada } from '#engine/sound/presets';

export const sounds = { 'audio/zhuangxiu': handiwork, 'audio/完工': tada };
