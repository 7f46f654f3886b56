import { cash } from '#engine/sound/presets';

export const sounds = { 'audio/杂货铺购买': cash };
