import { boing } from '#engine/sound/presets';
import { voiceClips } from '#game/plot/voices';
import { LINES, VOICES } from './lines.ts';

export const sounds = { ...voiceClips(LINES, VOICES), 'audio/冰箱音效': boing };
