import { gemSounds, pouring } from '#game/gems/sounds';

export const sounds = { ...gemSounds, 'audio/shitou': pouring };
