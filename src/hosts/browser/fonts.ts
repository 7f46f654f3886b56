import { app, retry } from '#engine';
import { renewTexts } from '#engine/view/text/TextView';
import { builtFiles } from '../builtFiles.ts';
import { NEXT, OPENING } from '../firstBundles.ts';

/** Seconds after which the game goes on without a font. Texts are drawn again when it comes. */
const LONGEST_WAIT = 8;
/** Some minutes. After fewer, a lost network would leave the device's own fonts until the next start. */
const TRIES = 50;
const FAMILIES = ['title', 'text'];

/** Loads the fonts in three parts: characters of the first scene, those until the hall, and all others. */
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
  /** Loads the characters of a bundle's texts. */
  async forBundle(name: string): Promise<void> {
    if (OPENING.includes(name)) return;
    await (NEXT.includes(name) ? this.soon() : this.more());
  }

  #part(end: string): Promise<unknown> {
    let part = this.#parts.get(end);
    if (!part) {
      const families = FAMILIES.map((family) => family + end);
      // the latin font is small, and not split
      part = this.#load(end ? families : ['latin', ...families]);
      this.#parts.set(end, part);
    }
    return part;
  }
  #load(families: string[]): Promise<void> {
    return new Promise((goOn) => {
      const load = async (family: string) => {
        const file = `fonts/${family}.woff2`;
        const font = new FontFace(family, `url(${this.root}${builtFiles?.[file] ?? file})`);
        // some browsers block all web fonts: the device's fonts are used then
        font.loaded.catch(() => goOn());
        document.fonts.add(await font.load());
      };
      void Promise.all(families.map((family) => retry(() => load(family), TRIES))).then(() => {
        if (app.screen.children.length) renewTexts(); // texts drawn before may lack characters
        goOn();
      });
      setTimeout(goOn, 1000 * LONGEST_WAIT);
    });
  }
}
