import { clamp, clone, type Node, Skeleton, Sprite, tween } from '#engine';
import { GameStorage } from '#game/data/GameStorage';
import { UIHelp } from '#game/panels/UIHelp';
import { AudioManager } from '#game/sound/AudioManager';
import type { DragDropOwner } from '#game/touch/DragDropCtrl';
import { SceneUtil } from '#game/touch/SceneUtil';
import { Globe } from '../common/Globe.ts';
import { levelbase } from '../common/levelbase.ts';
import { shakeRefused } from '../common/touchFeedback.ts';
import { HINTS, LINES } from './lines.ts';
import { PieceDragCtrl } from './PieceDragCtrl.ts';

interface Step {
  areas: Node[];
  events: string[];
  /** Its pictures are shown. */
  isShown: boolean;
}
const WINE = 10;
const BABY = 11;
const LAMP = 2;
/** Greatest distance of a word's edge from the middle. */
const WIDEST = 355;
/** The upper edge of the tray. */
const TRAY = -400;
const SWITCH = '_to_';
/** Share of the smaller node that must lie on the other one. */
const OVERLAP = 0.2;

/** The player puts characters together, and their words furnish a bare wedding room. */
export class level_pingtu_jia extends levelbase implements DragDropOwner {
  override IsHadTime = false;
  override IsHadAddTime = false;
  override daans = Object.values(HINTS);
  override won = { after: 0 };
  dragRoot!: Node;
  tray!: Node;
  dropRoot!: Node;
  /** Groups named by the piece they take; the areas in them by step and events. */
  emptyctrl!: Node;

  stepInfo = new Map<number, Step>();
  /** Free areas, by piece. */
  moveInfo: Record<string, Node[]> = {};
  stepCountMap: Record<number, number> = {};
  nameCountMap: Record<string, number> = {};
  sounds = LINES;
  scaleInfo: Record<number, { scale: number; haseffect: boolean }> = {
    ...Object.fromEntries([5, 6, 7, 8, WINE].map((step) => [step, { scale: 2.5, haseffect: true }])),
    [BABY]: { scale: 2.5, haseffect: false },
  };
  /** Dates, peanuts, longans and children: together they are a wish. */
  zaoshengguizi = [5, 6, 7, 8];
  needPlaySpine = true;
  /** The wine waits for two things: its pieces, and the end of the wish. */
  nrh = 0;
  soundPlayings: string[] = [];
  flynode!: Node;
  dragdrops: PieceDragCtrl[] = [];

  override onLoad(): void {
    super.onLoad();
    this.readconfig();
    this.dragdrops = this.dragRoot.children.map((piece) => new PieceDragCtrl(piece, this).start());
    AudioManager.Instance.playBGM('bgm嫁');
  }
  readconfig(): void {
    for (const group of this.emptyctrl.children) {
      const [area] = group.children;
      const [number, events] = area.name.split(',');
      const step = Number(number);
      const info = this.stepInfo.get(step) ?? { areas: [], events: events.split('|'), isShown: false };
      info.areas.push(area);
      this.stepInfo.set(step, info);
      (this.moveInfo[group.name] ??= []).push(area);
      this.stepCountMap[step] = (this.stepCountMap[step] ?? 0) + 1;
      this.nameCountMap[group.name] = (this.nameCountMap[group.name] ?? 0) + 1;
    }
  }

  // ------------------------------------------------------------ pieces

  checkUseCopy({ name }: Node): boolean {
    return this.nameCountMap[name] > 1;
  }
  startDrag(): void {
    this.sharedSound('物品拖动音效');
  }
  dropTarget(controller: PieceDragCtrl): boolean {
    const dragged = controller.cnode ?? controller.node!;
    const { name } = dragged;
    const free = this.moveInfo[name];
    const area = free.findLast((place) => {
      const group = place.parent!;
      return SceneUtil.checkWorldBox(dragged, group.width > 1 ? group : place, OVERLAP);
    });
    if (!area) {
      const [from, to] = [controller.initPosition!, dragged.toWorld()];
      shakeRefused(dragged, Math.hypot(to.x - from.x, to.y - from.y));
      return false;
    }
    free.splice(free.indexOf(area), 1);
    void this.playSound('正确');
    // counted at once: the next piece may already be on its way
    this.nameCountMap[name]--;
    const step = Number.parseInt(area.name, 10);
    const placed = controller.settle();
    placed.moveTo(area);
    if (!this.dragRoot.children.length) {
      this.decide(true); // the wish and the wine may take ten seconds
      void this.stage.move(this.tray, { y: -1000 }, 0.4, 'quadIn');
    }
    tween(placed)
      .to(0.1, { x: 0, y: 0, scale: 1 })
      .call(() => {
        if (--this.stepCountMap[step] === 0) void this.checkEvent(step);
      })
      .start();
    return true;
  }

  // ------------------------------------------------------------ what they spell

  async checkEvent(step: number): Promise<void> {
    this.addShangYeHuaId(HINTS[step]);
    if (step === WINE && ++this.nrh < 2) return;
    this.tryPlaySound(this.sounds[step - 1]);
    const { areas } = this.stepInfo.get(step)!;
    const { scale = 1 } = this.scaleInfo[step] ?? {};
    if (scale > 1) {
      await this.#spell(areas, scale);
      for (const area of areas) void this.stage.move(area, { opacity: 0 }, 0.2);
    } else for (const area of areas) void this.stage.move(area, { opacity: 0 }, 0.1);
    await this.showEffect(step);
  }
  /** The pieces grow and move apart, so that the word can be read. */
  async #spell(areas: Node[], scale: number): Promise<void> {
    const groups = areas.map((area) => area.parent!);
    const edges = areas.flatMap((area, i) =>
      [-1, 1].map((side) => groups[i].x + (side * area.width * area.scaleX) / 2),
    );
    const [left, right] = [Math.min(...edges), Math.max(...edges)];
    const middle = { x: (left + right) / 2, y: groups[0].y };
    const most = Math.max(0, WIDEST - ((right - left) * scale) / 2);
    const shift = clamp(middle.x, -most, most) - middle.x;
    const lowest = Math.min(...areas.map((area, i) => groups[i].y - middle.y - (area.height * area.scaleY) / 2));
    const lift = Math.max(0, TRAY - middle.y - lowest * scale);
    const grown = areas.map((area, i) => {
      groups[i].raise();
      const x = (groups[i].x - middle.x) * (scale - 1) + shift;
      const y = (groups[i].y - middle.y) * (scale - 1) + lift;
      return this.stage.move(area, { x, y, scale: area.scaleX * scale }, 0.5, 'backOut');
    });
    await Promise.all(grown);
    await this.stage.wait(0.4);
  }
  async showEffect(step: number): Promise<void> {
    const info = this.stepInfo.get(step)!;
    for (const event of info.events) {
      if (event.includes(SWITCH)) void this.doPictureSwitch(step, event);
      else void this.doPictureShow(step, event);
    }
    info.isShown = true;
    if (this.needPlaySpine && this.zaoshengguizi.every((wish) => this.stepInfo.get(wish)!.isShown)) {
      this.needPlaySpine = false;
      return this.#wish();
    }
    await this.stage.wait(1);
    const isWhole = [...this.stepInfo.values()].every(({ isShown }) => isShown);
    if (isWhole) this.end(true, () => this.showVictory());
  }
  async #wish(): Promise<void> {
    await this.#silence();
    this.tryPlaySound(this.sounds[8]);
    const scene = this.dropRoot.child('spine');
    scene.opacity = 255;
    await this.stage.play(scene.getBelow(Skeleton), 'go');
    if (this.nrh === 0) return void this.nrh++;
    await this.#silence();
    await this.checkEvent(WINE);
  }
  async doPictureSwitch(step: number, event: string): Promise<void> {
    const [before, after] = event.split(SWITCH).map((name) => (name ? this.dropRoot.child(name) : null));
    if (before) void this.stage.move(before, { opacity: 0 }, 1.5);
    if (!after) return;
    await this.stage.move(after, { opacity: 255 }, 1.5);
    this.afterSwitchComplete(step);
  }
  async doPictureShow(step: number, event: string): Promise<void> {
    const picture = this.dropRoot.child(event);
    if (!this.scaleInfo[step]?.haseffect) return this.stage.move(picture, { opacity: 255 }, 0.2);
    const flying = clone(this.flynode); // several steps may end together
    this.dropRoot.addChild(flying);
    flying.get(Sprite).picture = picture.get(Sprite).picture;
    flying.setPosition(0, 30);
    flying.opacity = 200;
    flying.scale = 2;
    await this.stage.move(flying, { opacity: 255 }, 0.1);
    await this.stage.move(flying, { x: picture.x, y: picture.y, scale: 1 }, 0.6, 'quadIn');
    flying.destroy();
    picture.opacity = 255;
  }
  afterSwitchComplete(step: number): void {
    if (step !== LAMP) return;
    const light = this.dropRoot.child('deng2_2');
    light.active = true;
    tween(light).to(1, { opacity: 80 }).to(1, { opacity: 255 }).forever().start();
  }

  // ------------------------------------------------------------ the end

  async showVictory(): Promise<void> {
    await this.#silence();
    const end = this.dropRoot.child('end');
    const veil = end.child('veil');
    const picture = end.child('picture');
    this.dropRoot.raise(); // nothing is left on the tray
    end.active = true;
    veil.opacity = 0;
    picture.active = false;
    await this.stage.move(veil, { opacity: 150 }, 1);
    picture.active = true;
    void this.playSound('笑声');
    await this.stage.wait(4);
  }

  // ------------------------------------------------------------ lines

  /** Plays a line without a bubble. Its text is shown as a toast. */
  tryPlaySound(name: string): void {
    if (!name) return;
    UIHelp.showTip(name);
    const heard = this.playSound(name);
    if (!GameStorage.Instance.getSoundSwitchState()) return;
    this.soundPlayings.push(name);
    void heard.then((id) => {
      Globe.getInstance().changeAudio(
        this,
        id,
        () => void this.soundPlayings.splice(this.soundPlayings.indexOf(name), 1),
      );
    });
  }
  async #silence(): Promise<void> {
    while (this.soundPlayings.length) await this.stage.wait(0.1);
  }
}
