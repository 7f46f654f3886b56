import { gemMusic, gemSounds, pouring } from '#game/gems/sounds';

export const sounds = { 'audio/2643bgm': gemMusic, 'audio/shitou': pouring, ...gemSounds };
