import { effect, voice } from '#engine';
import { handiwork, magic, whoosh } from '#engine/sound/presets';
import { THANKS } from './places.ts';

const MOUSE = { pitch: 430, tone: 1.5, melody: 1.6 };

export const sounds = {
  [`audio/${THANKS}`]: voice(MOUSE, THANKS, 3.4),
  'audio/扔钱': effect(
    [
      { wave: 'noise', lowpass: [900, 4200], attack: 0.05, fade: 0.14, volume: 0.35 },
      { pitch: 1568, at: 0.42, fade: 0.2, volume: 0.6 },
      { pitch: 2349, at: 0.48, fade: 0.28, volume: 0.5 },
    ],
    { volume: 0.55 },
  ),
  // a burp after the cheese
  'audio/打嗝': effect(
    [
      { wave: 'saw', pitch: 150, slide: 0.7, lowpass: 900, attack: 0.02, hold: 0.22, fade: 0.12, vibrato: [0.12, 28] },
      { wave: 'noise', lowpass: 700, highpass: 120, attack: 0.03, hold: 0.16, fade: 0.1, volume: 0.25 },
    ],
    { volume: 0.6 },
  ),
  'audio/常用大锤音效': handiwork,
  'audio/烟雾': effect(
    { wave: 'noise', lowpass: [2600, 300], highpass: 120, attack: 0.02, hold: 0.1, fade: 0.7 },
    { volume: 0.8 },
  ),
  'audio/悟空离场': magic,
  'audio/飞走': whoosh,
};
