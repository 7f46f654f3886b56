import { effect } from '#engine';
import { comic } from '#engine/sound/musicPresets';
import {
  boing,
  boom,
  carHorn,
  crash,
  door,
  fall,
  flip,
  magic,
  punch,
  slap,
  steps,
  whoosh,
} from '#engine/sound/presets';
import { line, voiceClips } from '#game/plot/voices';
import { LINES } from './lines.ts';

export const sounds = {
  ...voiceClips(LINES),
  // the second voice begins two seconds later
  'audio/上面那句': line('hero', LINES.上面那句[1], 2),
  'audio/开场bgm': comic,
  'audio/车爆混合': carHorn,
  'audio/开车门': door,
  'audio/摔东西音效': crash,
  'audio/扇大比兜': slap,
  'audio/踢人': boing,
  'audio/打架': effect(
    [0, 0.18, 0.42, 0.6, 0.9, 1.1, 1.35, 1.6].flatMap((at, i) => [
      { wave: 'noise' as const, at, lowpass: [3000, 500] as [number, number], fade: 0.12 },
      { at, pitch: 210 + (i % 3) * 60, slide: 0.4, fade: 0.12 },
    ]),
  ),
  'audio/集气': magic,
  'audio/踢': punch,
  'audio/踢击光效': whoosh,
  'audio/踢飞': fall,
  'audio/飞出大气层': boom,
  'audio/翻页': flip,
  'audio/跑走': steps,
};
