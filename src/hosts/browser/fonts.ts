import { app, insisting } from '#engine';
import { renewTexts } from '#engine/view/text/TextView';
import { NEXT, OPENING } from '../firstBundles.ts';
import { shipped } from '../shipped.ts';

/** Text needs its font before it is drawn, but a slow network must not stop the game. */
const LONGEST_WAIT = 8;
/** Some minutes. With fewer, a gap in the network would leave the device's own letters for the rest of the game. */
const TRIES = 50;
const FAMILIES = ['title', 'text'];

/** The fonts come in three parts: what the first scene writes, what the way into the hall writes, all other characters. */
export class PageFonts {
  readonly #parts = new Map<string, Promise<unknown>>();

  constructor(readonly root: string) {}

  first(): Promise<unknown> {
    return this.#part('');
  }
  soon(): Promise<unknown> {
    return this.#part('-soon');
  }
  more(): Promise<unknown> {
    return Promise.all([this.soon(), this.#part('-more')]);
  }
  /** Characters of a bundle's texts. */
  async forBundle(name: string): Promise<void> {
    if (OPENING.includes(name)) return;
    await (NEXT.includes(name) ? this.soon() : this.more());
  }

  #part(end: string): Promise<unknown> {
    let part = this.#parts.get(end);
    if (!part) {
      const families = FAMILIES.map((family) => family + end);
      // digits and letters are few: they come in one piece
      part = this.#load(end ? families : ['latin', ...families]);
      this.#parts.set(end, part);
    }
    return part;
  }
  #load(families: string[]): Promise<void> {
    return new Promise((goOn) => {
      const load = async (family: string) => {
        const file = `fonts/${family}.woff2`;
        const font = new FontFace(family, `url(${this.root}${shipped?.[file] ?? file})`);
        // some browsers block the fonts of all pages: then those of the device write
        font.loaded.catch(() => goOn());
        document.fonts.add(await font.load());
      };
      void Promise.all(families.map((family) => insisting(() => load(family), TRIES))).then(() => {
        if (app.canvas.children.length) renewTexts(); // what is written already may lack letters
        goOn();
      });
      setTimeout(goOn, 1000 * LONGEST_WAIT);
    });
  }
}
