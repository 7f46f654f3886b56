import { city } from '#engine/sound/musicPresets';

export const sounds = { 'audio/城市bgm': city };
