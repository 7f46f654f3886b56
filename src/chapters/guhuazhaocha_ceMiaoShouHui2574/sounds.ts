import { effect, voice } from '#engine';
import { crash } from '#engine/sound/presets';
import { voiceClips } from '#game/plot/voices';
import { runnerSounds } from '../kinds/runner/sounds.ts';
import { LINES } from './lines.ts';

const man = { pitch: 115, tone: 0.94, melody: 1.4 };
const wife = { pitch: 205, tone: 1.08, melody: 1.5 };

export const sounds = {
  ...runnerSounds,
  ...voiceClips(LINES, {
    man,
    patient: man,
    wife,
    young: { ...wife, pitch: 255 },
    doctor: { pitch: 215, tone: 1.12, melody: 0.9 },
  }),
  'audio/lashen': effect(
    { wave: 'triangle', pitch: 130, slide: 1.7, attack: 0.1, hold: 0.5, fade: 0.4, vibrato: [0.08, 8] },
    { volume: 0.5 },
  ),
  'audio/yin1': crash,
  'audio/jiao': voice({ ...man, melody: 2 }, '哎哟喂！', 0.9),
  'audio/ku': voice({ ...man, melody: 1.8 }, '呜呜呜呜', 1.3),
};
