import { effect, voice } from '#engine';
import { applause, crash } from '#engine/sound/presets';
import { voiceClips } from '#game/plot/voices';
import { runnerSounds } from '../kinds/runner/sounds.ts';
import { LINES } from './lines.ts';

const woman = { pitch: 280, tone: 1.22, melody: 1.6 };

export const sounds = {
  ...runnerSounds,
  ...voiceClips(LINES, {
    woman,
    patient: woman,
    queen: woman,
    coach: { pitch: 110, tone: 0.92, melody: 1.4 },
    doctor: { pitch: 210, tone: 1.12, melody: 0.9 },
  }),
  'audio/lashen': effect(
    { wave: 'triangle', pitch: 150, slide: 1.9, attack: 0.1, hold: 0.5, fade: 0.4, vibrato: [0.08, 9] },
    { volume: 0.5 },
  ),
  'audio/guzhe': crash,
  'audio/jiao': voice({ ...woman, melody: 2 }, '哎呀呀！', 0.9),
  'audio/huanhu': applause,
};
