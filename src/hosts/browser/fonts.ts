import { app, insisting } from '#engine';
import { renewTexts } from '#engine/view/text/TextView';
import { WAY_IN } from './wayIn.ts';

/** Text drawn before its font is there would keep the wrong one; a slow network must not hold the game for ever. */
const LONGEST_WAIT = 8000;
const FAMILIES = ['title', 'text'];

/** The fonts come in two parts: what the first screens write, and all other characters. */
export class PageFonts {
  #more: Promise<unknown> | null = null;

  constructor(readonly root: string) {}

  first(): Promise<unknown> {
    return this.#load(['latin', ...FAMILIES]);
  }
  more(): Promise<unknown> {
    this.#more ??= this.#load(FAMILIES.map((family) => `${family}-more`));
    return this.#more;
  }
  /** What the texts of a bundle need. */
  async forBundle(name: string): Promise<void> {
    if (!WAY_IN.includes(name)) await this.more();
  }

  #load(families: string[]): Promise<unknown> {
    const load = async (family: string) => {
      const url = `url(${this.root}fonts/${family}.woff2)`;
      document.fonts.add(await insisting(() => new FontFace(family, url).load()));
    };
    const all = Promise.all(families.map(load)).then(() => {
      if (app.canvas.children.length) renewTexts(); // what is written already may lack letters
    });
    return Promise.race([all, new Promise((resolve) => setTimeout(resolve, LONGEST_WAIT))]);
  }
}
