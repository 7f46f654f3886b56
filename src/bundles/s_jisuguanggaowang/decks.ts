// Flyers in hands, and the buttons that choose between them.
import { type ButtonOptions, ClipPlayer, clip, type Node, type NodeOptions, node, sprite } from '#engine';
import { textButton } from '#game/kit/ButtonFace';
import { card, pill } from '#game/kit/panelParts';
import { bright, COLOR, heading, type Tone } from '#game/kit/style';
import { art, type eWashCardType, TIERS } from './cards.ts';

const twinkle = (peak: number, seconds: number) =>
  clip({
    loop: true,
    length: seconds,
    ease: 'sineInOut',
    tracks: {
      glow: { opacity: [0, 60, seconds / 2, peak, seconds, 60] },
      glint: {
        scale: [0, 0, 0.25, 1.1, 0.5, 0, seconds, 0],
        angle: [0, 0, 0.5, 90],
        x: [0, -34, 0.5, -34, 0.51, 30],
      },
    },
  });
/** Fanned out, the last one on top; that one shimmers when the flyers are precious. */
export function deck(name: string, fan: { angle: number; x: number; y?: number }[], options: NodeOptions = {}): Node {
  return node(
    name,
    options,
    fan.map((place, i) => {
      const flyer = sprite(`flyer${i + 1}`, art('flyer/basic'), { ...place, scale: 0.94 });
      if (i < fan.length - 1) return flyer;
      flyer.addChild(
        sprite('glow', 'communal2/texture/light/soft', { w: 230, h: 270, color: 0xffe27a, active: false }),
      );
      flyer.addChild(sprite('glint', 'communal2/texture/light/glitter', { y: 46, active: false }));
      flyer.add(new ClipPlayer().set({ clips: { cardChange: twinkle(190, 0.9), cardChange2: twinkle(110, 1.6) } }));
      return flyer;
    }),
  );
}

interface ChoiceOptions {
  title: string;
  x: number;
  click: ButtonOptions['click'];
  tone: Tone;
}
/** One kind of flyer: what it pays, and whether it is in use, free to use, or still locked. */
export function cardButton(type: eWashCardType, { title, x, click, tone }: ChoiceOptions, more: Node[] = []): Node {
  const { pay, look } = TIERS[type];
  const number = type + 1;
  return card(`card${number}`, { w: 236, h: 204, x, y: 116 }, [
    sprite('flyer', art(`flyer/${look}`), { x: -66, y: 50, scale: 0.62, angle: 7 }),
    heading('title', title, { x: 42, y: 68, size: 28, shrink: 124 }),
    bright('pay', `+${pay}元`, 0x9a5200, { x: 42, y: 26, size: 34, color: COLOR.gold, shrink: 128 }),
    textButton('stayBtn', '使用', { y: -52, w: 204, tone, click }),
    node('usingText', { y: -52 }, [
      pill('back', { w: 196, h: 62 }),
      bright('text', '使用中', 0x17632a, { size: 34, color: 0xb8ff9a }),
    ]),
    ...more,
  ]);
}
