import { effect } from '#engine';
import { levelUp, squirt, tada, wahWah } from '#engine/sound/presets';

type Layers = Parameters<typeof effect>[0];
type Layer = Extract<Layers, unknown[]>[number];

const EVERY = 0.3;
/** A loop of two throws. The third is the first again: an endless sound blends its last quarter into its beginning. */
const steady = (first: Layer[], second = first) => {
  const throws = [first, second, first].flatMap((layers, i) =>
    layers.map((layer) => ({ ...layer, at: (layer.at ?? 0) + i * EVERY })),
  );
  // sets the length, so that two throws fill the other three quarters
  const silence = { at: (8 / 3) * EVERY - 0.01, attack: 0.005, fade: 0.005, volume: 0 };
  return effect([...throws, silence], { volume: 0.32, endless: true });
};
const water = (lowpass: number, fade = 0.16): Layer => ({
  wave: 'noise',
  lowpass: [lowpass, lowpass / 4],
  highpass: 300,
  fade,
});
const blip = (pitch: number, slide: number, at = 0): Layer => ({ at, pitch, slide, fade: 0.1, volume: 0.6 });

export const sounds = {
  'audio/vs': effect([
    { wave: 'noise', lowpass: [500, 5000], highpass: 250, attack: 0.26, fade: 0.04 },
    { wave: 'noise', at: 0.3, lowpass: [6000, 500], fade: 0.5 },
    { pitch: 180, slide: 0.4, at: 0.3, fade: 0.3, volume: 1.1 },
    { pitch: 520, slide: 2, at: 0.42, fade: 0.08, volume: 0.4 },
  ]),
  'audio/ready go': effect([
    ...[0, 0.45].map((at) => ({ wave: 'triangle' as const, at, pitch: 523, hold: 0.08, fade: 0.12 })),
    { wave: 'triangle', at: 0.92, pitch: 1047, hold: 0.3, fade: 0.35 },
    { wave: 'noise', at: 0.92, lowpass: [7000, 700], highpass: 300, fade: 0.5, volume: 0.7 },
  ]),
  'audio/我方水枪': squirt,
  'audio/胜利': tada,
  'audio/失败': wahWah,
  'audio/挑战升级': levelUp,
  'audio/小新水枪': steady([water(7000)]),
  'audio/泡泡攻击': steady([blip(420, 2.2), blip(560, 2, 0.09)], [blip(480, 2.2), blip(640, 2, 0.12)]),
  'audio/饮水机': steady([water(3000), blip(220, 1.8)], [water(3000), blip(270, 1.7)]),
  'audio/不知多浪': steady([{ ...water(2400, 0.15), attack: 0.045 }]),
  'audio/奔波儿灞': steady([water(5000, 0.08), blip(300, 2.6, 0.05)], [water(5000, 0.08), blip(230, 2.6, 0.05)]),
  'audio/王富贵': steady([{ pitch: 900, slide: 1.5, fade: 0.06 }, water(2600, 0.1)]),
  'audio/窃愤桶人': steady([
    water(4200),
    { pitch: 330, fade: 0.19, volume: 0.5 },
    { pitch: 870, fade: 0.12, volume: 0.3 },
  ]),
  'audio/洗脚大帝': steady([{ wave: 'noise', lowpass: [5000, 1200], highpass: 500, fade: 0.07 }, water(2000, 0.19)]),
  'audio/葫芦女': steady(
    [0, 0.07, 0.14].map((at) => ({ wave: 'noise', at, lowpass: 9000, highpass: 3500, attack: 0.01, fade: 0.045 })),
  ),
  'audio/甲富贵': steady([blip(1568, 1), { at: 0.03, pitch: 2350, fade: 0.14, volume: 0.5 }]),
  'audio/洗浴之王': steady(
    [
      { wave: 'triangle', pitch: 620, slide: 1.5, attack: 0.01, hold: 0.03, fade: 0.07, vibrato: [0.05, 30] },
      water(3500),
    ],
    [
      { wave: 'triangle', pitch: 740, slide: 0.7, attack: 0.01, hold: 0.03, fade: 0.07, vibrato: [0.05, 30] },
      water(3500),
    ],
  ),
};
