import {
  assets,
  ClipPlayer,
  gameClock,
  type Node,
  Particles,
  type Skeleton,
  Sprite,
  stopTweens,
  type TouchEvent,
  tween,
} from '#engine';
import { askForVideo, videoComesFirst } from '#game/actions/videos';
import { eTaskLoopType, TaskLoopManager } from '#game/data/TaskLoopManager';
import { sparkle } from '#game/kit/sparkle';
import { appear } from '#game/motion/appear';
import { PanelDef } from '#game/PanelDef';
import { BaseUIView } from '#game/panels/BaseUIView';
import { UIManager } from '#game/panels/UIManager';
import { eGameRewardType } from '#game/TypeManager';
import { allPictures, catchFive, catchOne, pictureOf } from './catches.ts';
import { type Caught, Haul } from './Haul.ts';
import { BITE, CATCH, FLOAT } from './places.ts';

/** Shown in place of a picture that cannot be had. */
const UNKNOWN = 'communal2/texture/gift';
const FULL = 10;

const countForTasks = () => TaskLoopManager.Instance.syncLTaskState(eTaskLoopType.Type14);

/** The fishing yard: one item at a time for free, five for a video. */
export class cxz_YuChang2 extends BaseUIView {
  /** The rod at rest, and the one that is bent by its catch. */
  ganzi!: Skeleton;
  gan1!: Node;
  /** The first item of a catch; sea animals bring up the others. */
  yu1!: Node;
  cha: Node[] = [];
  wulian!: Skeleton;
  /** One splash for each item. */
  water: Node[] = [];
  manyu!: Node;
  btn1!: Node;
  btn2!: Node;
  angler!: Skeleton;
  cat!: Skeleton;

  /** False while something is being caught: the buttons don't answer. */
  isCanMove = true;
  IsStartClick = false;
  #haul: Haul | null = null;
  #yuGanId = 1;
  #yuNum = 0;

  get yuGanId(): number {
    return this.#yuGanId;
  }
  set yuGanId(id: number) {
    this.#yuGanId = id;
    this.ganzi.play(`idle${id}`);
  }
  /** Items caught in this visit. */
  get yuNum(): number {
    return this.#yuNum;
  }
  set yuNum(count: number) {
    this.#yuNum = count;
    if (count < FULL || this.manyu.active) return;
    appear(this.manyu, { seconds: 0.4 });
    sparkle(this.manyu);
  }

  override start(): void {
    for (const button of [this.btn1, this.btn2]) {
      button.on('touch-start', this.onTouchStart, this);
      button.on('touch-end', this.onTouchEnd, this);
      button.on('touch-cancel', this.onTouchEnd, this);
    }
    void assets.preload(...allPictures());
    this.chongzhi();
  }

  /** Casts the rod again. */
  chongzhi(): void {
    const { ganzi, yuGanId } = this;
    for (const gone of [this.gan1, this.yu1, this.wulian.node, ...this.cha]) gone.active = false;
    ganzi.node.active = true;
    ganzi.play(`ready${yuGanId}`, false).complete(() => ganzi.play(`idle${yuGanId}`));
    void this.playSound('抛杆');
    this.#cheer('idle');
    this.#showButtons(true);
    this.isCanMove = true;
  }
  #cheer(animation: 'idle' | 'win'): void {
    this.angler.play(animation);
    this.cat.play(animation);
  }
  #showButtons(shown: boolean): void {
    for (const button of [this.btn1, this.btn2]) {
      const holder = button.parent!;
      stopTweens(holder);
      if (shown) holder.active = true;
      tween(holder)
        .to(0.2, { scale: shown ? 1 : 0 }, shown ? 'backOut' : 'quadIn')
        .call(() => (holder.active = shown))
        .start();
    }
  }

  // ------------------------------------------------------------ the buttons

  onTouchStart(): void {
    if (this.isCanMove) this.IsStartClick = true;
  }
  onTouchEnd({ currentTarget: button, interrupted }: TouchEvent): void {
    if (!this.IsStartClick) return;
    this.IsStartClick = false;
    // a video may have brought a catch while the finger was down
    if (interrupted || !this.isCanMove || videoComesFirst()) return;
    if (button === this.btn2) return askForVideo('video_fiveCompaniesFishing', () => this.#fishFive());
    this.isCanMove = false;
    void this.playSound('打捞一次');
    void this.jiangli1();
  }
  #fishFive(): void {
    this.isCanMove = false;
    for (let i = 0; i < 5; i++) gameClock.after(i * 0.1, countForTasks);
    void this.playSound('五连捞');
    void this.jiangli2();
  }

  // ------------------------------------------------------------ catching

  async jiangli1(): Promise<void> {
    const pictures = await this.#hook(catchOne());
    if (!this.isValid) return;
    countForTasks();
    this.#pull(pictures[0]);
    this.after(1, () => this.#show(1));
  }
  async jiangli2(): Promise<void> {
    const [first, ...others] = await this.#hook(catchFive());
    if (!this.isValid) return;
    const { wulian } = this;
    wulian.node.active = true;
    const coming = wulian.play('go', false);
    others.forEach((picture, i) => {
      coming.on(`cha${i + 1}`, () => {
        this.#bringUp(this.cha[i], picture);
        this.#splash(i + 1);
      });
    });
    coming.complete(() => this.after(0.5, () => this.#show(5)));
    this.after(1.5 - BITE, () => this.#bite(first));
  }
  /** Saves the catch at once. */
  #hook(rewards: Caught[]): Promise<string[]> {
    this.#haul = new Haul(rewards);
    if (this.isValid) this.#showButtons(false);
    return this.syncDropProps(rewards);
  }
  async syncDropProps(rewards: Caught[]): Promise<string[]> {
    const pictures = rewards.map(({ id }) => pictureOf(id));
    await assets.preload(...pictures);
    return pictures.map((picture) => (assets.picture(picture) ? picture : UNKNOWN));
  }

  #bite(picture: string): void {
    this.ganzi.play(`bite${this.yuGanId}`, false);
    this.after(BITE, () => this.#pull(picture));
  }
  /** The first item flies out of the water and hangs on the bent rod. */
  #pull(picture: string): void {
    const { gan1, yu1 } = this;
    this.ganzi.node.active = false;
    gan1.active = yu1.active = true;
    gan1.angle = 24;
    tween(gan1).to(0.45, { angle: 0 }, 'backOut').start();
    yu1.child('picture').get(Sprite).picture = picture;
    yu1.set({ ...FLOAT, scale: 0.3, angle: -140 });
    tween(yu1)
      .to(0.34, { ...CATCH, scale: 1, angle: 14 }, 'quadOut')
      .to(0.22, { angle: -9 }, 'sineInOut')
      .to(0.22, { angle: 6 }, 'sineInOut')
      .to(0.22, { angle: 0 }, 'sineInOut')
      .start();
    this.#splash(0);
    this.#cheer('win');
  }
  #bringUp(thing: Node, picture: string): void {
    thing.child('picture').get(Sprite).picture = picture;
    appear(thing);
    void this.playSound('出水');
  }
  #splash(place: number): void {
    const splash = this.water[place];
    splash.get(ClipPlayer).play('dy');
    splash.getBelow(Particles).restart();
  }

  async #show(count: number): Promise<void> {
    this.yuNum += count;
    const haul = this.#haul!;
    const claimed = () => {
      haul.store();
      if (this.isValid) this.chongzhi();
    };
    const hasCome = await UIManager.Instance.showUI(PanelDef.P_GameReward, false, (dialog) => {
      dialog.setData(eGameRewardType.YuChang, haul.rewards, claimed);
      dialog.onDoubled = () => haul.store();
    });
    if (!hasCome) claimed();
  }
}
