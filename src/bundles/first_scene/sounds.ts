import { fanfare } from '#engine/sound/presets';

export const sounds = { 'audio/start': fanfare };
