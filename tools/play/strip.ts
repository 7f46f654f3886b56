// Draws a new player's first minutes as a strip of twelve pictures.
import { type Canvas, createCanvas, loadImage } from '@napi-rs/canvas';
import { Newcomer } from './Newcomer.ts';
import type { Player } from './Player.ts';

/** A node to wait for, seconds until the picture, and whether the player goes on tapping. */
const MOMENTS: [sees: string, later: number, taps?: boolean][] = [
  ['carClick', 0.4],
  ['GirlSay3', 1.3],
  ['puddle', 0.7],
  ['m3', 1],
  ['boySay', 1],
  ['efx', 1],
  ['plotGame_PoWu/tipNode', 3.2],
  ['gunlunNode', 0.1],
  ['carGarage/CarWash', 2.6, true],
  ['waterBoom', 2.5, true],
  ['UIPopupLadyReward', 1.6],
  ['signInBtn', 2.5],
];
const PAUSE = 0.7;
const STEP = 0.1;
const SIZE = { width: 300, gap: 8, columns: 6 };

export async function strip(player: Player): Promise<Canvas> {
  const newcomer = new Newcomer(player, /玻璃|毛衣|杀虫剂|保鲜膜|手帕|滚轮|水球/);
  const pictures: Buffer[] = [];
  for (const [sees, later, taps] of MOMENTS) {
    let left = later;
    let rest = 0;
    for (let steps = 0; left > 0; steps++) {
      if (steps > 3000) throw new Error(`"${sees}" never came: ${newcomer.story.slice(-8).join(', ')}`);
      const isThere = player.sees(sees);
      if (rest <= 0 && (taps || !isThere)) {
        await newcomer.act();
        rest = PAUSE;
      }
      await player.wait(STEP);
      rest -= STEP;
      if (isThere) left -= STEP;
    }
    pictures.push(await player.picture());
  }
  return beside(pictures);
}

async function beside(pictures: Buffer[]): Promise<Canvas> {
  const images = await Promise.all(pictures.map((picture) => loadImage(picture)));
  const { width, gap, columns } = SIZE;
  const height = Math.round((width * images[0].height) / images[0].width);
  const rows = Math.ceil(images.length / columns);
  const canvas = createCanvas(columns * (width + gap) - gap, rows * (height + gap) - gap);
  const context = canvas.getContext('2d');
  for (const [i, image] of images.entries())
    context.drawImage(image, (i % columns) * (width + gap), Math.floor(i / columns) * (height + gap), width, height);
  return canvas;
}
