// Draws a level at its beginning, middle and end on three screens, while a test plays it.
import { mkdirSync, writeFileSync } from 'node:fs';
import { type Canvas, createCanvas } from '@napi-rs/canvas';
import type { Player } from './Player.ts';

const SCREENS = [
  [750, 1334],
  [750, 1624],
  [1000, 1334],
] as const;
const FOLDER = 'shots/levels';
const ROW = { height: 440, gap: 6, caption: 24 };
const FRAME = 1 / 60;
const INTERVAL = 0.25;

interface Moment {
  at: number;
  pictures: Canvas[];
}
/** Rows of each level's sheet: one for each finished game. */
const sheets = new Map<string, { caption: string; moments: Moment[] }[]>();

export class LevelSheet {
  readonly #wait: Player['wait'];
  readonly #began: number;
  #moments: Moment[] = [];
  #last: Moment | null = null;
  #next = 1;
  #holds = 0;
  #isDone = false;

  constructor(
    readonly player: Player,
    readonly name: string,
    readonly caption: string,
    /** How the level ended, and whether that is decided. */
    readonly ends: readonly string[],
    readonly isDecided: () => boolean,
  ) {
    this.#wait = player.wait.bind(player);
    this.#began = player.host.now();
    player.wait = async (seconds) => {
      for (let left = seconds; left > 0 || left === seconds; left -= INTERVAL) {
        await this.#wait(Math.min(left, INTERVAL));
        await this.#look();
      }
    };
    // no screenshots while a finger is down, as they resize the screen
    const { drag, hold } = player;
    const held = async (act: Promise<void>) => {
      this.#holds++;
      await act.finally(() => this.#holds--);
    };
    player.drag = (...args) => held(drag.apply(player, args));
    player.hold = (...args) => held(hold.apply(player, args));
  }

  async #look(): Promise<void> {
    if (this.#isDone || this.#holds) return;
    const at = (this.player.host.now() - this.#began) / 1000;
    this.#isDone = this.ends.length > 0;
    // the picture before the report, as the report opens a popup
    if (this.#isDone && this.#last) this.#moments.push(this.#last);
    else if (this.#isDone || at >= this.#next) this.#moments.push({ at, pictures: await this.#shoot() });
    else if (this.isDecided() && at > (this.#last?.at ?? 0) + INTERVAL)
      this.#last = { at, pictures: await this.#shoot() };
    this.#next = Math.max(2.5, 2 * (this.#moments.at(-1)?.at ?? 0));
    if (this.#isDone) this.#write();
    else if (this.ends.length) await this.#look(); // the level ended during the screenshots
  }
  async #shoot(): Promise<Canvas[]> {
    const { host } = this.player;
    const { width, height } = host.size();
    const pictures: Canvas[] = [];
    host.draw(); // pictures that are drawn for the first time come with the next frame
    for (const screen of SCREENS) {
      host.resize(screen[0], screen[1]);
      await this.#wait(2 * FRAME);
      host.draw();
      const small = createCanvas(Math.round((screen[0] * ROW.height) / screen[1]), ROW.height);
      small.getContext('2d').drawImage(host.canvas, 0, 0, small.width, small.height);
      pictures.push(small);
    }
    host.resize(width, height);
    await this.#wait(FRAME);
    return pictures;
  }

  #write(): void {
    const first = this.#moments[0];
    const end = this.#moments.at(-1)!;
    const off = ({ at }: Moment) => Math.abs(at - end.at / 2);
    const middle = this.#moments.reduce((best, one) => (off(one) < off(best) ? one : best));
    const rows = sheets.get(this.name) ?? [];
    sheets.set(this.name, rows);
    rows.push({ caption: `${this.caption}: ${this.ends[0]}, ${Math.round(end.at)} s`, moments: [first, middle, end] });

    const { height, gap, caption } = ROW;
    const width = 3 * SCREENS.reduce((sum, [w, h]) => sum + Math.round((w * height) / h) + gap, 0);
    const canvas = createCanvas(width, rows.length * (height + caption + gap));
    const pen = canvas.getContext('2d');
    pen.fillStyle = '#ffffff';
    pen.fillRect(0, 0, canvas.width, canvas.height);
    pen.fillStyle = '#000000';
    pen.font = '16px sans-serif';
    for (const [i, row] of rows.entries()) {
      const y = i * (height + caption + gap);
      pen.fillText(row.caption, 4, y + 17);
      let x = 0;
      for (const picture of row.moments.flatMap(({ pictures }) => pictures)) {
        pen.drawImage(picture, x, y + caption);
        x += picture.width + gap;
      }
    }
    mkdirSync(FOLDER, { recursive: true });
    writeFileSync(`${FOLDER}/${this.name}.png`, canvas.toBuffer('image/png'));
  }
}
