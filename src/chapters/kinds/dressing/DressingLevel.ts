import { ClipPlayer, Label, type Node, nextFrame, type Skeleton, Sprite, type TouchEvent } from '#engine';
import { Globe } from '../../common/Globe.ts';
import { loadFiles } from '../zoom/files.ts';
import { ZoomLevel } from '../zoom/ZoomLevel.ts';

/** A movement that counts as a drag. */
const FAR = { x: 40, y: 0 };

/**
 * The player dresses somebody up in a zoomed scene. Each turn offers three cards, and what a choice changes stays. Each
 * choice counts as a task, right or wrong, and the level is judged after the last one.
 */
export abstract class DressingLevel extends ZoomLevel {
  /** The cards. */
  ArrBtns: Node[] = [];
  protected abstract turns: number;
  /** The current turn, from 0. */
  gameType = 0;
  /** Tasks that come before the turns. */
  protected stepsBefore = 1;
  /** Seconds between two turns. */
  protected pause = 0;

  abstract get girl(): Skeleton;
  /** All slots that change, and by the same index: 1 for those that she wears. */
  abstract chaoChaoShowNames: readonly string[];
  abstract chaoChaoShowShows: number[];

  override start(): void {
    this.fitScene();
    loadFiles(this);
    this.changeSpines();
  }

  // ------------------------------------------------------------ a turn

  /** What lies on a card in this turn. */
  protected abstract card(choice: number): { name: string; picture: string };
  /** Shows the chosen thing at work and changes her looks. The turn ends when this resolves. */
  protected abstract choose(choice: number): Promise<void>;

  /** Deals the cards. After the last turn only the things of the scene are left to use. */
  changeLevel(): void {
    if (this.isClosing) return;
    if (this.gameType < this.turns) this.#deal();
    this.letPlayerAct();
  }
  #deal(): void {
    for (const [i, button] of this.ArrBtns.entries()) {
      const { name, picture } = this.card(i);
      button.active = true;
      button.child('1a').get(Sprite).picture = picture;
      button.child('str').get(Label).text = name;
      button.get(ClipPlayer).play('up');
      button.zIndex = Globe.getInstance().random(10, 100); // the row orders its cards by it
    }
    void this.offer(this.ArrBtns);
  }
  /** The player may act. */
  protected letPlayerAct(): void {
    this.isCanMove = true;
    this.randomChoose();
  }
  btn(_event: unknown, data: `${number}`): void {
    if (!this.isFree) return;
    this.sharedSound('right');
    this.isCanMove = false;
    // marked at once: a hint that is fetched during the scene tells the next step
    this.addShangYeHuaId(this.daanshunxu[this.stepsBefore + this.gameType]);
    this.stage.run(() => this.#turn(Number(data)));
  }
  async #turn(choice: number): Promise<void> {
    nextFrame(() => {
      for (const [i, button] of this.ArrBtns.entries()) if (i !== choice) button.get(ClipPlayer).play('down');
    });
    await this.choose(choice);
    void this.addsuccessType(this.stepsBefore + this.gameType++);
    await this.stage.wait(this.pause);
    this.changeLevel();
  }

  // ------------------------------------------------------------ looks

  protected dress(show: readonly string[], hide: readonly string[] = []): void {
    for (const slot of show) this.chaoChaoShowShows[this.chaoChaoShowNames.indexOf(slot)] = 1;
    for (const slot of hide) this.chaoChaoShowShows[this.chaoChaoShowNames.indexOf(slot)] = 0;
    this.changeSpines();
  }
  changeSpines(): void {
    for (const [i, slot] of this.chaoChaoShowNames.entries()) {
      const alpha = this.chaoChaoShowShows[i];
      if (this.girl.slot(slot) === alpha) continue;
      this.girl.setSlot(slot, alpha);
      console.log(alpha ? '打开:' : '关闭:', slot);
    }
  }

  // ------------------------------------------------------------ the end

  override async addsuccessType(task: number): Promise<void> {
    await super.addsuccessType(task);
    this.panduanaimei();
  }
  /** After each task: ends the level if it was the last. */
  abstract panduanaimei(): void;

  // ------------------------------------------------------------ autoplay

  /** Judges a move of autoplay. */
  override onTouchEndEvent({ currentTarget }: TouchEvent): void {
    this.judge(currentTarget!, FAR);
  }
}
