import { festive } from '#engine/sound/pieces';

export const sounds = { 'audio/游乐场bgm': festive };
