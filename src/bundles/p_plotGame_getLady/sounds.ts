import { effect } from '#engine';
import { splash, spray, squirt } from '#engine/sound/presets';
import { voiceClips } from '#game/plot/voices';
import { LINES } from './lines.ts';

/** Somebody is tickled by cold water. */
const giggle = effect(
  [0, 0.11, 0.21, 0.32, 0.42].map((at, i) => ({
    wave: 'triangle' as const,
    at,
    pitch: [720, 790, 700, 820, 680][i],
    slide: 0.84,
    attack: 0.012,
    hold: 0.02,
    fade: 0.07,
    lowpass: 3200,
    vibrato: [0.03, 22] as [number, number],
  })),
  { volume: 0.6 },
);

export const sounds = {
  ...voiceClips(LINES),
  'audio/淋浴': spray,
  'audio/砸水球': splash,
  'audio/娇喘3': giggle,
  'audio/扔水球': squirt,
};
