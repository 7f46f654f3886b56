import { app, warn } from '#engine';
import { renewTexts } from '#engine/view/text/TextView';
import { WAY_IN } from './wayIn.ts';

/** Text drawn before its font is there would keep the wrong one; a slow network must not hold the game for ever. */
const LONGEST_WAIT = 8000;
const FAMILIES = ['title', 'text'];

/** The fonts come in two parts: what the first screens write, and all other characters. */
export class PageFonts {
  #more: Promise<void> | null = null;

  constructor(readonly root: string) {}

  first(): Promise<unknown> {
    return this.#load(FAMILIES);
  }
  more(): Promise<void> {
    this.#more ??= this.#load(FAMILIES.map((family) => `${family}-more`)).then((complete) => {
      if (!complete) this.#more = null; // the next screen asks again
    });
    return this.#more;
  }
  /** What the texts of a bundle need. */
  async forBundle(name: string): Promise<void> {
    if (!WAY_IN.includes(name)) await this.more();
  }

  /** True: all are there. */
  async #load(families: string[]): Promise<boolean> {
    const load = async (family: string) => {
      const font = new FontFace(family, `url(${this.root}fonts/${family}.woff2)`);
      document.fonts.add(await font.load());
    };
    const loads = families.map((family) => load(family));
    const all = Promise.all(loads).then(
      () => {
        if (app.canvas.children.length) renewTexts(); // what is written already may lack letters
        return true;
      },
      (error) => {
        warn(`fonts ${families} could not be loaded`, error);
        return false;
      },
    );
    const enough = new Promise<boolean>((resolve) => setTimeout(() => resolve(true), LONGEST_WAIT));
    return Promise.race([all, enough]);
  }
}
