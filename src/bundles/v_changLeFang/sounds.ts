import { festive } from '#engine/sound/musicPresets';

export const sounds = { 'audio/游乐场bgm': festive };
