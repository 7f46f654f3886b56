import { city } from '#engine/sound/pieces';

export const sounds = { 'audio/城市bgm': city };
