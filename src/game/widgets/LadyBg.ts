import { assets, Component, Sprite } from '#engine';

const FOLDER = 'r_gameHead/ladyBg/';

/** Shows the background behind a lady in the sprite of its node. One that was shown before appears at once. */
export class LadyBg extends Component {
  #known = new Set<string>();
  #asked = '';

  async setBgData(name: string, done?: () => void): Promise<void> {
    this.#asked = name;
    if (!this.#known.has(name)) {
      await assets.preload(FOLDER + name);
      if (!this.isValid) return;
      this.#known.add(name);
    }
    // a slow picture must not cover the one that was asked for after it
    if (this.#asked === name) this.node.get(Sprite).picture = FOLDER + name;
    done?.();
  }
}
