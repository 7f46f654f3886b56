import type { Node, Skeleton, TouchEvent } from '#engine';
import { TweenMgr } from '../kinds/toolkit/TweenMgr.ts';
import { TrayLevel } from '../kinds/tray/TrayLevel.ts';
import { forgot, HINTS, LINES } from './lines.ts';
import { AT_HAND, CONCRETE, GATES, MADE, T, video_str } from './tools.ts';

export enum QiaoStatus {
  d1QiaoErrorStatus,
  d2QiaoErrorStatus,
  d3QiaoErrorStatus,
  d4QiaoErrorStatus,
  noQiaoErrorStatus,
  rightStatus,
}
enum Deck {
  none,
  cement,
  concrete,
}
/** What a tool was used for: the bridge itself, or its preparation. */
const BUILT = 1;
const PREPARED = 2;
/** Outlines of parts that aren't built yet. */
const PLANS: Record<string, string> = { diji: 'planDiji', qiaoDui: 'planQiaoDui', peizi: 'planPeizi' };
const PARTS = ['qiaoDui', 'gangJia', 'diji', 'peizi', 'lu', 'hulan', 'hulanFar', 'zhuangShiQiao'];

/** The emperor wants to cross a river. The bridge must be built in the right order. */
export class level_guhuazhaocha_2085SiLangZaoQiao extends TrayLevel {
  override lines = LINES;
  override lost = { toast: '游戏失败', sound: '失败', after: 1 } as const;
  override daans = Object.values(HINTS);
  override IsHadTiJiao = true;
  override IsHadTime = false;
  override IsHadAddTime = false;
  protected override tools = AT_HAND;

  /** Where tools can be dropped: the emperor, none, the bridge, the river, the open ground. */
  targets: (Node | null)[] = [];
  silang_ske!: Skeleton;
  tuZhi_ske!: Skeleton;
  car_ske!: Skeleton;
  wajueji_ske!: Skeleton;
  dianHan_ske!: Skeleton;
  errorQiao_ske!: Skeleton;
  cheZheZhao!: Node;
  /** The bank in front of the river. The car falls behind it. */
  shore!: Node;
  splash!: Node;
  /** The wreck of the car. */
  afloat!: Node;
  courtiers!: Node;
  petals!: Node;
  shaZiAnime!: Node;
  jinBiYu!: Node;
  shengChengHunNingTu!: Node;

  override comp_num = 12;
  override complete_itemArr: number[] = Array(12).fill(0);
  qiaoShuiNiPiziHasShow = Deck.none;
  canTouch = true;
  shangHuaSiLangStartY = 0;
  shangHuaSiLangHasChange = false;
  /** The thing of the scene that the player holds. */
  #grabbed: Node | null = null;

  override onLoad(): void {
    super.onLoad();
    this.silang_ske.wear(['zhi'], ['hand', 'hat']);
  }
  #show(...names: string[]): void {
    for (const name of names) {
      this.view_target(name);
      if (PLANS[name]) this.#hide(PLANS[name]);
    }
  }
  #hide(...names: string[]): void {
    for (const name of names) this.view_target(name, false);
  }

  // ------------------------------------------------------------ touches

  override onTouchStartEvent(event: TouchEvent): void {
    if (this.isClosing || !this.canTouch) return;
    const thing = event.currentTarget!;
    if (thing === this.answers) {
      super.onTouchStartEvent(event);
      this.canTouch = !this.isHeld;
      return;
    }
    this.#grabbed = thing;
    this.canTouch = false;
    if (thing.name !== 'shangHuaClick') return;
    this.shangHuaSiLangStartY = event.location.y;
    this.#show('shangHuaClick/huazhi');
    this.silang_ske.setSlot('zhi', 0);
  }
  override onTouchMoveEvent(event: TouchEvent): void {
    if (this.#grabbed && event.currentTarget === this.#grabbed) this.followIn(this.bg, event);
  }
  override onTouchEndEvent(event: TouchEvent): void {
    const thing = event.currentTarget;
    if (thing === this.answers) {
      const held = this.isHeld;
      super.onTouchEndEvent(event);
      if (held) this.canTouch = true;
      return;
    }
    if (!thing || thing !== this.#grabbed) return;
    this.#grabbed = null;
    if (thing.name === 'shangHuaClick') this.#swiped(event.location.y > this.shangHuaSiLangStartY);
    else if (this.#canMix(thing)) this.stage.run(() => this.#mix(thing));
    else this.canTouch = true;
  }

  // ------------------------------------------------------------ building

  /** Nothing from tool `k` on has been used on the bridge. */
  checkNowCanDo(k: number): boolean {
    return !this.complete_itemArr.some((mark, tool) => tool >= k && mark === BUILT);
  }
  /** A forgotten step comes too late now, or sand or cement for the concrete lies on the bridge. */
  protected override get isUnwinnable(): boolean {
    const { complete_itemArr: used } = this;
    const isLate = GATES.some((k, tool) => !used[tool] && !this.checkNowCanDo(k));
    return isLate || used[T.sand] === BUILT || used[T.cement] === BUILT;
  }
  protected dropped(tool: number): boolean {
    if (tool in GATES && !this.checkNowCanDo(GATES[tool])) {
      const since = this.complete_itemArr.findIndex((mark, later) => later >= GATES[tool] && mark === BUILT);
      return this.#refuse(MADE[since]!);
    }
    const aim = this.#aimOf(tool);
    if (!aim) return this.#refuse(PLANS.peizi);
    const parts = aim.children.length ? aim.children : [aim];
    if (aim === this.bg || parts.some((part) => this.isOn(this.curr_drag, part))) {
      this.#count(tool, tool === T.bucket ? PREPARED : BUILT);
      this.#use(tool);
      void this.play_tip1(tool);
      return true;
    }
    if ((tool !== T.sand && tool !== T.cement) || !this.isOn(this.curr_drag, this.targets[4]!)) return false;
    this.#count(tool, PREPARED);
    this.#show(tool === T.sand ? 'shaZi' : 'shuiNiDui');
    void this.play_tipStr2('重物');
    return true;
  }
  /** The emperor shakes his head, and the missing or blocking part blinks. */
  #refuse(part: string): false {
    const { stage: s, silang_ske: emperor } = this;
    const thing = this.at(part);
    s.run(async () => {
      for (let i = 0; i < 3; i++) {
        await s.move(thing, { opacity: 40 }, 0.15);
        await s.move(thing, { opacity: 255 }, 0.15);
      }
    });
    s.run(async () => {
      await s.play(emperor, 'no');
      if (!this.isClosing) s.loop(emperor, 'idle');
    });
    return false;
  }
  protected override worksAnywhere(tool: number): boolean {
    return this.#aimOf(tool) === this.bg;
  }
  #aimOf(tool: number): Node | null {
    const [emperor, , site, river] = this.targets;
    if (tool === T.plan || tool === T.digger) return this.bg;
    if (tool === T.helmet) return emperor;
    if (tool === T.bucket) return river;
    if (tool === T.welder && !this.at('gangJia').active) return null;
    if ((tool === T.rails || tool === T.paint) && !this.qiaoShuiNiPiziHasShow) return null;
    return site;
  }
  /** Too early is what can't be fixed to anything yet, or mixed with anything. */
  protected override isEarly(thing: Node): boolean {
    const tool = this.targetList.indexOf(thing);
    return super.isEarly(thing) || !(tool < 0 ? this.#hasHeaps : this.#aimOf(tool));
  }
  #count(tool: number, mark: number): void {
    this.complete_itemArr[tool] = mark;
    this.comp_num--;
    this.sharedSound('成功');
    this.useUp(this.targetList[tool]);
    const hint = HINTS[T[tool] as keyof typeof HINTS];
    if (mark === BUILT && hint) this.addShangYeHuaId(hint);
  }
  #use(tool: number): void {
    const { stage: s } = this;
    if (tool === T.plan) {
      this.#hide('shangHuaClick');
      s.run(() => this.#draw());
    } else if (tool === T.helmet) this.silang_ske.wear(['hat'], ['crown']);
    else if (tool === T.digger) s.run(() => this.#dig());
    else if (tool === T.piers) this.#show('qiaoDui');
    else if (tool === T.steel) this.#show('gangJia');
    else if (tool === T.welder) s.run(() => this.#act(this.dianHan_ske));
    else if (tool === T.sand) {
      s.show(this.shaZiAnime);
      void s.move(this.shaZiAnime, { x: 0, y: 0 }, 2, 'bounceOut');
    } else if (tool === T.bucket) this.#show('shuiTongShui');
    else if (tool === T.rails) this.#show('hulan', 'hulanFar');
    else if (tool === T.paint) this.#show('zhuangShiQiao');
    else {
      this.#show('peizi', 'lu');
      this.qiaoShuiNiPiziHasShow = tool === T.concrete ? Deck.concrete : Deck.cement;
    }
  }
  async #act(figure: Skeleton): Promise<void> {
    await this.stage.play(figure, 'go');
    this.stage.hide(figure);
  }
  async #draw(): Promise<void> {
    await this.#act(this.tuZhi_ske);
    this.silang_ske.wear(['hand'], ['zhi']);
  }
  async #dig(): Promise<void> {
    await this.#act(this.wajueji_ske);
    if (!this.isClosing) this.#show('diji');
  }

  // ------------------------------------------------------------ the emperor's own drawing

  #swiped(up: boolean): void {
    this.canTouch = true;
    this.#hide('shangHuaClick/huazhi');
    if (!up || this.shangHuaSiLangHasChange || this.isClosing) return this.silang_ske.setSlot('zhi', 1);
    this.shangHuaSiLangHasChange = true;
    this.#hide('shangHuaClick');
    const isLeft = this.targetList[T.plan].parent === this.answers;
    if (!this.checkNowCanDo(2) || !isLeft) return this.silang_ske.setSlot('zhi', 1);
    this.#count(T.plan, BUILT);
    this.stage.run(() => this.#saveMoney());
  }
  async #saveMoney(): Promise<void> {
    const { stage: s } = this;
    await this.#draw();
    if (this.isClosing) return;
    s.show(this.jinBiYu);
    this.after(3, () => s.hide(this.jinBiYu));
    await this.play_tipStr2('爆金币');
    if (!this.isClosing) await this.play_tipStr2('朕自己画，省下一大笔银子');
  }

  // ------------------------------------------------------------ concrete

  get #hasHeaps(): boolean {
    return this.at('shaZi').active && this.at('shuiNiDui').active;
  }
  #canMix(bucket: Node): boolean {
    return this.#hasHeaps && !this.isClosing && this.isOn(bucket, this.targets[4]!);
  }
  /** Mixes concrete. No touch counts until its tile has come. */
  async #mix(bucket: Node): Promise<void> {
    const { stage: s, shengChengHunNingTu: concrete } = this;
    s.hide(bucket);
    this.#show('shuiTongDaoShui');
    await this.play_tipStr2('倒水');
    await s.wait(1);
    this.#hide('shaZi', 'shuiNiDui', 'shuiTongDaoShui');
    s.show(concrete);
    this.addShangYeHuaId(HINTS.mixed);
    await s.move(concrete, { scale: 0.5, x: 240, y: -435.566 }, 1, 'sineInOut');
    s.hide(concrete);
    this.addTool(CONCRETE);
    this.canTouch = true;
  }

  // ------------------------------------------------------------ sounds

  play_tip1(tool: number): Promise<void> {
    return this.play_tipStr2(video_str[tool]);
  }
  /** Plays a sound or line, which cuts off the last one. Code that waits for the last one still goes on. */
  play_tipStr2(name: string): Promise<void> {
    if (!name) return Promise.resolve();
    this.stopAudioAll();
    return name in LINES ? this.say(name) : this.stage.voice(name);
  }

  // ------------------------------------------------------------ the drive

  get qiaoStatus(): QiaoStatus {
    const [rails, paint] = [T.rails, T.paint].map((tool) => this.complete_itemArr[tool] === BUILT);
    if (!this.qiaoShuiNiPiziHasShow) return QiaoStatus.noQiaoErrorStatus;
    if (!rails && !paint) return QiaoStatus.d4QiaoErrorStatus;
    if (!paint) return QiaoStatus.d2QiaoErrorStatus;
    if (!rails) return QiaoStatus.d3QiaoErrorStatus;
    const isWhole = this.qiaoShuiNiPiziHasShow === Deck.concrete && this.comp_num <= 0;
    return isWhole ? QiaoStatus.rightStatus : QiaoStatus.d1QiaoErrorStatus;
  }
  /** The emperor's complaint about a bad bridge. */
  get #fault(): string {
    if (!this.qiaoShuiNiPiziHasShow) return 'swim';
    const missing = this.complete_itemArr.indexOf(0);
    // a deck of cement is the reason, even if materials for concrete are left over
    const isCheap = missing >= T.sand && this.qiaoShuiNiPiziHasShow === Deck.cement;
    return isCheap ? 'cheap' : forgot(missing);
  }
  clear_allErrorKong(): void {
    this.#hide(...PARTS);
  }
  override tijiao(): void {
    this.end(this.qiaoStatus === QiaoStatus.rightStatus, () => {
      this.addShangYeHuaId(HINTS.handedIn);
      this.showTools(false);
      return this.tijiaoToDoQiao();
    });
  }
  async tijiaoToDoQiao(): Promise<void> {
    const { stage: s } = this;
    const status = this.qiaoStatus;
    s.loop(this.car_ske, 'idle');
    if (status === QiaoStatus.rightStatus) return this.#cross();
    s.hide(this.tuZhi_ske, this.wajueji_ske, this.dianHan_ske);
    await this.#fall(status);
    await this.say('来人，把修桥的给朕斩了');
  }
  async #cross(): Promise<void> {
    const { stage: s, car_ske: car } = this;
    this.cheZheZhao.setPosition(0, 0);
    car.node.setPosition(-732.696, 813.316);
    s.show(this.courtiers, this.petals);
    await s.move(car, { x: 825.538, y: -115.695 }, 2);
    s.hide(car);
    s.loop(this.silang_ske, 'win');
    await this.say('朕就知道，朕是最棒的');
  }
  async #fall(status: QiaoStatus): Promise<void> {
    const { stage: s, car_ske: car } = this;
    this.cheZheZhao.setPosition(-10, -290.088);
    car.node.setPosition(-741.232, 1110.202);
    await s.move(car, { x: -19.766, y: 655 }, 1);
    s.loop(this.silang_ske, 'angry');
    const complaint = this.say(this.#fault);
    if (status < QiaoStatus.noQiaoErrorStatus) {
      this.clear_allErrorKong();
      void this.playSound('坍塌');
      TweenMgr.Inst.shake(this.bg, 15, 12);
      await s.play(this.errorQiao_ske, `d${status + 1}`);
    }
    this.cheZheZhao.siblingIndex = this.shore.siblingIndex;
    car.node.angle = -30;
    await s.move(car, { x: -19.767, y: 227 }, 1, 'quadIn');
    s.show(this.splash);
    void this.playSound('倒水');
    await s.move(car, { x: 0, y: -45 }, 1);
    s.hide(car);
    s.show(this.afloat);
    await complaint; // it can be read to its end
  }
}
