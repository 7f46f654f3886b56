import { BlockInput, Label, label, node, type Prefab, sprite, tween } from '#engine';
import { BaseUITransition } from '#game/panels/BaseUITransition';

type Then = (() => void) | null;

/** A curtain over everything while one scene takes the place of another, with a caption where the story needs one. */
export class UITransitionLayer extends BaseUITransition {
  caption!: Label;

  setBgColor(name: string): void {
    const black = name === 'black';
    this.node.child('curtain').color = black ? 0x000000 : 0xffffff;
    this.caption.node.color = black ? 0xffffff : 0x4f2e13;
  }
  showContent(text: string): void {
    this.caption.text = text;
  }

  async cortainState(
    hold = 0.2,
    fadeIn = 0.5,
    fadeOut = 0.5,
    covered: Then = null,
    done: Then = null,
    text = '',
  ): Promise<void> {
    await this.#cover(fadeIn);
    this.showContent(text);
    covered?.();
    await this.wait(hold);
    this.showContent('');
    await this.#uncover(fadeOut, done);
  }

  #cover(seconds: number): Promise<void> {
    this.node.active = true;
    this.node.opacity = 0;
    return tween(this.node).to(seconds, { opacity: 255 }, 'sineInOut').start().done;
  }
  async #uncover(seconds: number, done: Then): Promise<void> {
    await tween(this.node).to(seconds, { opacity: 0 }, 'sineInOut').start().done;
    this.close();
    done?.();
  }

  // ------------------------------------------------------------ no screen uses these at present

  /** Captions one after another; the last one stays until the curtain goes. */
  async cortainState_wait(
    hold = 0.2,
    fadeIn = 0.5,
    step = 2,
    covered: Then = null,
    done: Then = null,
    texts: string[] = [],
  ): Promise<void> {
    await this.#cover(fadeIn);
    await this.wait(hold);
    covered?.();
    for (const text of texts.length ? texts : ['']) {
      this.showContent(text);
      await this.wait(step);
    }
    await this.#uncover(1, done);
  }
}

export const UITransitionLayerPrefab: Prefab = () => {
  const caption = label('Label', '', { size: 52, font: 'title', wrap: 620, line: 74, align: 'center' });
  const view = new UITransitionLayer().fillWith({ caption: caption.get(Label) });
  const made = node('UITransitionLayer', { w: 2400, h: 2600, use: [new BlockInput(), view] }, [
    sprite('curtain', 'communal2/texture/white', { w: 2400, h: 2600 }),
    caption,
  ]);
  view.setBgColor('black');
  return made;
};
