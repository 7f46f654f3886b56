import { boing } from '#engine/sound/presets';
import { voicesOf } from '../common/lines.ts';
import { LINES, VOICES } from './lines.ts';

export const sounds = { ...voicesOf(LINES, VOICES), 'audio/冰箱音效': boing };
