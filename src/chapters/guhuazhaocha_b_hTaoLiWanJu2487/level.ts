import { type Node, type Skeleton, Sprite, type TouchEvent, tween } from '#engine';
import { HanZiDataMgr } from '#game/data/HanZiDataMgr';
import { AudioManager } from '#game/sound/AudioManager';
import { SceneUtil } from '#game/touch/SceneUtil';
import { Globe } from '../common/Globe.ts';
import { REACTION } from '../common/touchFeedback.ts';
import { MapChoiceLevel } from '../kinds/choice/MapChoiceLevel.ts';
import type { Change, Letter } from '../kinds/choice/tools.ts';
import { CAPTIONS, HINTS, LINES } from './lines.ts';
import { BALLOON, CHANGES, CLOWN, HIDDEN, PLAIN } from './looks.ts';

const LOOK = 5;
const AWAY = { least: 8, most: 15 };
/** Seconds of a look in which the player can let go of what he took up before he noticed it. */
const LET_GO = 1.5;
/** Pictures of the clown's face. */
const CATCHES = 0;
const WATCHES = 2;
const FOOLED = 3;
const GRABS = ['zhua3a', 'zhua3b', 'zhua4'];
/** The dance round the girl: its radius, its flatness, the height of its middle, and the seconds for one round. */
const CIRCLE = 250;
const FLAT = 3;
const MIDDLE = 110;
const ROUND = 5;
enum Kind {
  Won,
  WrongLook,
  Caught,
  NoBalloon,
}
/** The clown's last line: a loss tells its reason. */
const VERDICTS = ['4', '3', 'moved', 'noBalloon'] as const;

/** A girl must look like one of a clown's toys, and the player must do nothing while he looks. */
export class level_guhuazhaocha_b_hTaoLiWanJu2487 extends MapChoiceLevel {
  override won = { after: 0.5 };
  override lost = { toast: '游戏失败', sound: '失败', after: 0.5 } as const;
  override lines = LINES;
  override daans = Object.values(HINTS);
  override ans_true: readonly Letter[] = ['a', 'a', 'a'];
  override name_png = CAPTIONS;
  override girl_conf = CHANGES;
  override all_slot = HIDDEN;
  protected override stepsBefore = 2;
  protected override pause = 0.5;

  spine_girl!: Skeleton;
  /** The girl behind bars. */
  captive!: Skeleton;
  spine_yanWu!: Skeleton;
  spine_xiaoChouTou!: Skeleton;
  npcNodeArrs: Node[] = [];
  /** One for each toy. */
  balloons: Node[] = [];
  /** The clown's hand over each toy. */
  grabs: Skeleton[] = [];
  allXiaoChou_dl: string[] = [];

  canDisTishi = false;
  /** Whether a sound plays when the clown turns away. */
  doorSoundType = true;
  hammered = false;
  /** Which of the three toys have a balloon. */
  given = [false, false, false];
  now_Jishi = 0;
  /** When the clown looks next. */
  biaoJiTime = 15;
  #isWatching = false;
  /** When the player took something up. */
  #heldSince = 0;

  protected override get spine(): Skeleton {
    return this.spine_girl;
  }
  override start(): void {
    this.doorSoundType = !HanZiDataMgr.Instance.IsQiaoMen;
    AudioManager.Instance.playBGM('2481bgm1');
    this.init_fish();
    this.wear(PLAIN);
    this.xiaoChouOnSeeFlag = false;
    void this.arrive();
  }
  async arrive(): Promise<void> {
    const { stage: s } = this;
    await s.wait(0.5);
    await this.say('1');
    void this.playSound('yin5');
    this.view_target('tishiTu');
    await s.wait(2);
    this.canDisTishi = true;
    this.view_target('tishiTu/card/go');
  }

  // ------------------------------------------------------------ the clown

  override levelUpdate(dt: number): void {
    super.levelUpdate(dt);
    if (this.isClosing) return;
    this.now_Jishi += dt;
    const looks = this.now_Jishi >= this.biaoJiTime && this.now_Jishi < this.biaoJiTime + LOOK;
    if (looks !== this.#isWatching) this.xiaoChouOnSeeFlag = looks;
    if (this.now_Jishi >= this.biaoJiTime + LOOK)
      this.biaoJiTime += Globe.getInstance().random(AWAY.least, AWAY.most) + LOOK;
  }
  get xiaoChouOnSeeFlag(): boolean {
    return this.#isWatching;
  }
  set xiaoChouOnSeeFlag(looks: boolean) {
    this.#isWatching = looks;
    if (looks) this.stopAudioAll();
    if (looks || this.doorSoundType) void this.playSound(looks ? 'yin3' : 'yin2');
    this.#face(looks ? WATCHES : null);
    for (const eye of ['yan1', 'yan2']) this.view_target(eye, looks);
  }
  get #catches(): boolean {
    return this.#isWatching && this.now_Jishi >= this.biaoJiTime + REACTION;
  }
  get #letsGo(): boolean {
    return this.#heldSince < this.biaoJiTime + REACTION && this.now_Jishi < this.biaoJiTime + LET_GO;
  }
  /** Shows a picture of the clown's face; `null`: the back of his head. */
  #face(picture: number | null): void {
    const face = this.at('houXiaoChouOn');
    this.spine_xiaoChouTou.node.active = picture === null;
    face.active = picture !== null;
    if (picture !== null) face.get(Sprite).picture = this.allXiaoChou_dl[picture];
  }

  /** The hint covers the clown, and who has read it follows it at once: he looks away for a while. */
  override getAnswer(): ReturnType<MapChoiceLevel['getAnswer']> {
    this.biaoJiTime = Math.max(this.biaoJiTime, this.now_Jishi + AWAY.least);
    const { str, ...hint } = super.getAnswer();
    const chosen = Object.keys(this.booarr).length;
    if (!this.hammered || chosen === this.max_comp) return { ...hint, str };
    // balloons can be handed out at any time, but now the player has to choose
    return { ...hint, str: str?.replace(HINTS.balloons, this.daans[this.stepsBefore + chosen]) };
  }

  // ------------------------------------------------------------ the toys

  protected override get acceptsTools(): boolean {
    return this.can_click;
  }
  /** Whoever takes something up has read her line: it ends now, so that his move counts. */
  override onTouchStartEvent(): void {
    if (!this.#isWatching) this.skipLine();
    this.#heldSince = this.now_Jishi;
  }
  override onTouchEndEvent({ currentTarget: thing, interrupted }: TouchEvent): void {
    // a phone call also ends the touch of a player who holds still for the clown
    if (!thing?.active || this.isClosing || interrupted) return;
    if (thing.name === 'tishiTu') return void this.begin(thing);
    if (!this.can_click && !this.#takesBalloon(thing)) return;
    if (this.#catches && !this.#letsGo) return this.checkLastComplete(Kind.Caught);
    if (thing.name === 'chuiDrag' && !this.hammered && this.settles(thing, 'girlNode')) void this.hammer(thing);
    if (this.balloons.includes(thing)) this.give(thing);
    if (thing.name === 'boxClick') this.openBox(thing);
    if (thing.name === 'boxQiQiu' && this.settles(thing, 'girlNode')) this.lastBalloon(thing);
  }
  /** While she changes and talks, half of the time, the toys take balloons all the same. */
  #takesBalloon(thing: Node): boolean {
    return this.hammered && !this.#isWatching && this.balloons.includes(thing);
  }
  async begin(hint: Node): Promise<void> {
    if (!this.canDisTishi) return;
    this.stage.hide(hint);
    await this.say('2');
    this.can_click = true;
  }
  #used(thing: Node): void {
    this.stage.hide(thing);
    this.sharedSound('成功');
  }
  async hammer(hammer: Node): Promise<void> {
    this.hammered = true;
    this.can_click = false;
    this.#used(hammer);
    this.addShangYeHuaId(HINTS.hammer);
    void this.puff(CLOWN);
    await this.stage.wait(0.5);
    this.speech.asked = '5';
    await this.say('5');
    void this.initbtn();
  }
  give(balloon: Node): void {
    const who = this.npcNodeArrs.findIndex((node, i) => !this.given[i] && SceneUtil.checkWorldBox(balloon, node, 0.2));
    if (who < 0) return;
    this.settle(balloon);
    this.#used(balloon);
    this.given[who] = true;
    this.stage.loop(this.npcNodeArrs[who].child('toy'), 'idle2');
    if (this.given.every(Boolean)) this.addShangYeHuaId(HINTS.balloons);
  }
  openBox(box: Node): void {
    this.#used(box);
    this.at('box').get(Sprite).picture = `${this.bundleName}/texture/boxOpen`;
    this.view_target('boxQiQiu');
  }
  lastBalloon(balloon: Node): void {
    this.#used(balloon);
    this.addShangYeHuaId(HINTS.lastBalloon);
    if (this.comp_num < this.max_comp) return this.checkLastComplete(Kind.WrongLook);
    this.checkLastComplete(this.given.every(Boolean) ? Kind.Won : Kind.NoBalloon);
  }
  puff(change: Pick<Change, 'hide' | 'view'>): Promise<void> {
    this.sharedSound('烟雾');
    return this.cover(this.spine_yanWu, change, 1.33);
  }

  // ------------------------------------------------------------ the turns

  override async initbtn(): Promise<void> {
    this.speech.remind('5');
    this.arrange();
    this.viewbtn(true);
    await this.stage.wait(1);
    this.can_click = true;
  }
  override async btn(event: unknown, letter: Letter): Promise<void> {
    if (this.can_click && this.#catches && !this.isClosing) return this.checkLastComplete(Kind.Caught);
    return super.btn(event, letter);
  }
  protected override do_tool_ani(): Promise<void> {
    return this.stage.wait(0.1);
  }
  protected override get_index(): number {
    return this.pressed(2);
  }
  protected override async dochange(change: Change): Promise<void> {
    await this.puff(change);
    await this.stage.wait(0.5);
    await this.remark(change);
  }
  protected override async afterTurns(): Promise<void> {
    this.hasEndChooseFlag = true;
    this.view_target('boxClick');
    this.can_click = true;
  }

  // ------------------------------------------------------------ endings

  checkLastComplete(kind: Kind): void {
    this.end(kind === Kind.Won, () => this.#verdict(kind));
  }
  /** The clown turns round, but not before the last balloon has changed her. */
  async #verdict(kind: Kind): Promise<void> {
    const { stage: s } = this;
    this.can_click = false;
    if (kind !== Kind.Caught) {
      void this.puff(BALLOON);
      await s.wait(1.5);
    }
    this.root1.active = false;
    this.stopAudioAll();
    this.closeBubbles();
    for (const eye of ['yan1', 'yan2']) this.view_target(eye, false);
    this.#face(kind === Kind.Won ? FOOLED : CATCHES);
    if (kind === Kind.Won) this.celebrate();
    await this.say(VERDICTS[kind]);
    await s.wait(0.5);
    if (kind !== Kind.Won) await this.grab(kind);
  }
  /** All toys dance round her. */
  celebrate(): void {
    this.view_target('party');
    const { x, y } = this.at('girlNode');
    for (const [i, toy] of this.npcNodeArrs.entries()) {
      const across = toy.x - x;
      const up = (toy.y - y - MIDDLE) * FLAT;
      const from = Math.atan2(up, across);
      const far = Math.hypot(across, up);
      const apart = Math.PI + (i * Math.PI * 2) / 3 - from;
      const aside = Math.atan2(Math.sin(apart), Math.cos(apart));
      tween(toy)
        .during(ROUND, (p) => {
          const joined = Math.min(1, p * 4);
          const angle = from + aside * joined + p * Math.PI * 2;
          const radius = far + (CIRCLE - far) * joined;
          toy.setPosition(x + Math.cos(angle) * radius, y + MIDDLE + (Math.sin(angle) * radius) / FLAT);
          toy.zIndex = Math.sin(angle) < 0 ? 1 : 0;
        })
        .start();
    }
  }
  /** The clown takes the toys without a balloon, or all toys if the girl was caught. */
  async grab(kind: Kind): Promise<void> {
    const { stage: s } = this;
    const taken = [0, 1, 2].filter((i) => kind === Kind.Caught || !this.given[i]);
    void this.playSound('yin1');
    for (const [place, i] of taken.entries()) this.after(place * 0.5, () => this.#take(i));
    if (kind === Kind.WrongLook) this.after(0.8 * taken.length, () => this.view_target('zhuaShouOn'));
    await s.wait(kind === Kind.Caught ? 2.5 : taken.length + (kind === Kind.WrongLook ? 1.2 : 0.8));
    const laugh = this.at('kongBuJS');
    laugh.opacity = 0;
    s.show(laugh);
    await s.move(laugh, { opacity: 255 }, 0.5);
    void this.playSound('yin4');
    await this.say('16');
    await s.wait(0.5);
    for (const slot of HIDDEN) this.captive.setSlot(slot, this.spine_girl.slot(slot) ?? 0);
    this.view_target('jieSuanBg');
    this.view_target('failJS');
    void this.playSound('zhuazi');
    await s.move(this.at('failJS/zheZhao'), { x: 0, y: 0 }, 0.2);
    await s.wait(0.5);
  }
  #take(i: number): void {
    const attack = () => {
      this.stage.hide(this.npcNodeArrs[i]);
      this.after(0.5, () => void this.playSound('yin7'));
    };
    void this.stage.play(this.grabs[i], GRABS[i], { attack });
  }
}
