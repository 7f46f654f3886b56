import { type Node, type Skeleton, type TouchEvent, tween } from '#engine';
import { HanZiDataMgr } from '#game/data/HanZiDataMgr';
import { AudioManager } from '#game/sound/AudioManager';
import { ChoiceLevel } from '../kinds/choice/ChoiceLevel.ts';
import { ChoiceSpeech } from '../kinds/choice/ChoiceSpeech.ts';
import type { Change, Letter } from '../kinds/choice/tools.ts';
import { HINTS, LINES } from './lines.ts';
import { CHANGES, COATS, FIRST, HIDDEN } from './looks.ts';

/** Sound of a tool at work, its repetitions, and the seconds between them. */
const AT_WORK: Record<string, [sound: string, more?: number, apart?: number]> = {
  '1a': ['蹭一蹭', 2, 0.5],
  '1b': ['吸尘器'],
  '2a': ['卷发棒'],
  '2b': ['吹风机'],
  '3a': ['呕吐'],
  '4a': ['拔火罐', 16, 0.05],
  '4c': ['锤子', 11, 0.1],
};
/** What she puts on in the end. */
const DRESS = ['drag_new_shoe', 'drag_coat'];
/** The door of the toilet is open from this x on. */
const OPEN = -180;

/** An octopus has a date, who already knocks at her door. */
export class level_guhuazhaocha_b_zhangyunvyou extends ChoiceLevel {
  override IsHadTime = false;
  override IsHadAddTime = false;
  override won = { toast: '游戏胜利', after: 2 };
  override lost = { toast: '游戏失败', sound: '失败', after: 1 } as const;
  override lines = LINES;
  override daans = Object.values(HINTS);
  override ans_true: readonly Letter[] = ['a', 'a', 'a', 'a', 'a'];
  override titletip = ['tc_4', 'tc_5', 'tc_6', 'tc_7', 'tc_8'] as const;
  override girl_conf = CHANGES;
  override all_slot = HIDDEN;
  protected override asksFirst = true;
  protected override stepsBefore = 2;
  protected override pressSound = '点击笔画' as const;
  override speech = new ChoiceSpeech(this, { tail: 0.5, muted: null, linger: 0.5, ends: 'own' });

  spine_girl!: Skeleton;
  /** The octopus in her tank, at first. */
  octopus!: Skeleton;
  spine_boy!: Skeleton;
  spine_lu!: Skeleton;
  spine_efx!: Skeleton;
  spine_yanwu!: Skeleton;
  spine_fist!: Skeleton;
  /** The old shoes. */
  shoes!: Node;
  drag_new_shoe!: Node;
  /** Holds the girl. */
  node_gl!: Node;

  can_drag_fish = false;
  can_drag_book = false;
  /** True once all turns are over, and right. */
  is_jiesuan = false;
  /** True once the toilet is open. */
  is_can_qieerxi = false;
  is_get_coat = false;
  /** True once she wears the golden boots. */
  is_get_qieerxi = false;
  can_tc_25 = true;

  protected override get spine(): Skeleton {
    return this.spine_girl;
  }
  override start(): void {
    AudioManager.Instance.playBGM('2367bgm');
    this.init_fish();
    this.stage.loop(this.spine_boy, 'idle');
    const knock = () => void this.playSound('敲门');
    if (HanZiDataMgr.Instance.IsQiaoMen) this.spine_boy.onEvent((event) => event === 'attack' && knock());
    else knock();
    this.after(2, () => this.kaichang());
  }
  async kaichang(): Promise<void> {
    await this.say('tc_1');
    this.can_drag_fish = true; // she asks for it: whoever helps her at once needn't wait
    await this.sayOf(this.at('contact_1'), 'tc_2');
    this.randomChoose();
  }

  // ------------------------------------------------------------ the things of her room

  protected override get acceptsTools(): boolean {
    return this.can_drag_fish && !this.can_click;
  }
  protected override isEarly(thing: Node): boolean {
    const waits: Record<string, boolean> = {
      drag_book: !this.can_drag_book,
      drag_shoe: !this.is_can_qieerxi,
      drag_new_shoe: !this.is_jiesuan,
      drag_coat: !this.is_jiesuan,
    };
    return super.isEarly(thing) || !!waits[thing.name];
  }
  override onTouchStartEvent({ currentTarget: thing }: TouchEvent): void {
    if (thing?.name === 'drag_1') {
      this.glass(false);
      this.skipLine(); // her friend falls silent and she asks for it, so that this very move counts
    }
    if (thing?.name === 'drag_coat') this.liftCoat(true);
  }
  override onTouchEndEvent({ currentTarget: thing }: TouchEvent): void {
    if (!thing || this.isClosing) return;
    const steps: Record<string, () => unknown> = {
      drag_1: () => (this.can_drag_fish && this.settles(thing, 'contact_1') ? this.brew(thing) : this.glass(true)),
      drag_book: () => this.can_drag_book && this.settles(thing, 'contact_2') && this.read(thing),
      drag_door: () => thing.x > OPEN && this.openToilet(thing),
      drag_shoe: () => this.dropShoes(thing),
      drag_new_shoe: () => this.is_jiesuan && this.settles(thing, 'contact_3') && this.wearBoots(thing),
      drag_coat: () =>
        this.is_jiesuan && this.settles(thing, 'contact_2') ? this.wearCoat(thing) : this.liftCoat(false),
    };
    void steps[thing.name]?.();
    const isAsked = this.can_click || this.can_drag_book;
    if (isAsked && DRESS.includes(thing.name) && this.isOn(thing, 'contact_2')) void this.say('early');
  }
  /** The glass of the tank that she sits in. */
  glass(shown: boolean): void {
    this.octopus.setSlot('boli', shown ? 1 : 0);
  }
  liftCoat(up: boolean): void {
    this.view_target('coat', !up);
    this.at('drag_coat').opacity = up ? 255 : 0;
  }
  #right(): void {
    this.sharedSound('right');
  }

  async brew(octopus: Node): Promise<void> {
    const { stage: s } = this;
    const furnace = this.at('contact_1');
    this.speech.end();
    this.addShangYeHuaId(HINTS.octopus);
    void this.playSound('掉落');
    await s.move(octopus, { x: furnace.x, y: furnace.y, scale: 0, angle: 720 }, 1);
    await s.move(furnace, { x: -150, y: -60 }, 1, 'sineInOut');
    s.hide(furnace, octopus);
    void this.playSound('炼丹炉');
    await this.cover(this.spine_lu, FIRST, 3);
    s.show(this.spine_girl, this.at('contact_3')); // before, she has no feet for shoes
    this.speakers.girl.figure = this.spine_girl;
    this.#right();
    await s.wait(2);
    this.can_drag_book = true;
    await this.say('tc_3');
    this.randomChoose();
  }
  async read(book: Node): Promise<void> {
    this.can_drag_book = false;
    this.speech.end();
    this.stage.hide(book);
    this.addShangYeHuaId(HINTS.book);
    void this.playSound('变身1');
    void this.cover(this.spine_efx, { hide: ['body1'], view: ['body2'] }).then(() => this.#right());
    await this.stage.wait(2);
    void this.initbtn();
  }
  openToilet(door: Node): void {
    this.#right();
    this.settle(door);
    this.stage.hide(door, this.at('door_cs2'));
    this.view_target('door_cs1');
    this.is_can_qieerxi = true;
    this.#shoesHop();
    this.randomChoose();
  }
  #shoesHop(): void {
    tween(this.shoes).by(0.15, { y: 34 }, 'quadOut').by(0.15, { y: -34 }, 'quadIn').delay(0.2).repeat(6).start();
  }
  async dropShoes(shoes: Node): Promise<void> {
    if (this.is_can_qieerxi && this.settles(shoes, 'matong')) {
      this.#right();
      this.stage.hide(shoes);
      this.stage.show(this.drag_new_shoe);
      this.addShangYeHuaId(HINTS.shoes);
      this.randomChoose();
    } else if (this.can_tc_25 && this.isOn(shoes, 'contact_3')) {
      this.can_tc_25 = false;
      await this.say('tc_25');
      this.can_tc_25 = true;
    }
  }
  wearBoots(boots: Node): void {
    this.#right();
    this.stage.hide(boots);
    this.addShangYeHuaId(HINTS.boots);
    this.is_get_qieerxi = true;
    this.view_slot('shoe1', true);
    if (this.is_get_coat) this.end(true, () => this.openDoor());
  }
  async wearCoat(coat: Node): Promise<void> {
    this.#right();
    this.stage.hide(coat);
    this.completeStep(HINTS.coat);
    this.wear(COATS[this.pressed(3)]);
    this.is_get_coat = true;
    this.randomChoose();
    await this.stage.wait(1);
    if (this.is_get_qieerxi) this.end(true, () => this.openDoor());
  }

  // ------------------------------------------------------------ the turns

  protected override async do_tool_ani2(key: string): Promise<void> {
    if (!(key in AT_WORK)) return;
    const [sound, more = 0, apart = 0] = AT_WORK[key];
    for (let i = 0; i <= more; i++) this.after(i * apart, () => void this.playSound(sound));
    this.view_target(key);
    await this.stage.wait(2);
    this.view_target(key, false);
  }
  /** The third turn decides about her figure. */
  protected override get_index(): number {
    return this.pressed(3);
  }
  /** Her line begins at once, even if smoke still hides her. */
  protected override async dochange(change: Change): Promise<void> {
    if (change.ani === 'yanwu') {
      this.sharedSound('烟雾');
      void this.cover(this.spine_yanwu, change);
    } else if (change.ani === 'fist') {
      void this.playSound('击打');
      void this.cover(this.spine_fist, change, 2);
    } else this.wear(change);
    await this.remark(change);
  }
  protected override losesWith(): boolean {
    return this.currlevel === this.max_comp - 1 && this.isUnwinnable;
  }
  protected override async afterTurns(): Promise<void> {
    if (this.isUnwinnable) return this.end(false, () => this.kickedOut());
    this.is_jiesuan = true;
    void this.say('tc_9');
    this.#shoesHop();
    this.randomChoose();
  }

  // ------------------------------------------------------------ endings

  #letIn(): void {
    this.view_target('door1', false);
    this.view_target('door2');
    void this.stage.play(this.spine_boy, 'stop');
  }
  async openDoor(): Promise<void> {
    const { stage: s } = this;
    this.#letIn();
    this.closeBubbles();
    await this.say('tc_10');
    void this.playSound('变长');
    s.loop(this.spine_boy, 'she');
    await s.wait(0.3);
    void this.playSound('发射爱心');
    void this.playSound('亲吻');
    await s.wait(1.7);
    void s.play(this.at('single'), 'fly');
    const together = this.at('win');
    together.opacity = 0;
    s.show(together);
    await s.wait(0.5);
    await s.move(together, { opacity: 255 }, 1);
    s.hide(this.spine_boy, this.spine_girl);
  }
  async kickedOut(): Promise<void> {
    const { stage: s, node_gl: girl } = this;
    this.#letIn();
    s.loop(this.spine_boy, 'angry');
    s.loop(this.spine_girl, 'shiver');
    await this.say('tc_11');
    void this.playSound('弹跳');
    this.spine_boy.node.raise();
    void s.move(this.spine_boy, { x: 20, y: -150 }, 0.35);
    await new Promise<void>((attack) => void s.play(this.spine_boy, 'jump', { attack }));
    void this.playSound('回旋踢');
    await s.move(girl, { x: 1200, y: 1200, angle: 720 }, 1);
    s.loop(this.spine_boy, 'angry');
    await s.wait(1.5);
  }

  // ------------------------------------------------------------ autoplay

  override autoplay = this.choiceAutoplay('canclickbtn', {
    [HINTS.octopus]: () => {
      this.glass(false);
      return { drag: this.at('drag_1'), to: this.at('contact_1') };
    },
    [HINTS.book]: () => ({ drag: this.at('drag_book'), to: this.at('contact_2') }),
    [HINTS.coat]: () => {
      this.liftCoat(true);
      return { drag: this.at('drag_coat'), to: this.at('contact_2') };
    },
    [HINTS.shoes]: () => {
      const door = this.at('drag_door');
      if (!door.active) return { drag: this.at('drag_shoe'), to: this.at('matong') };
      door.x = OPEN + 1;
      return { tap: door };
    },
    [HINTS.boots]: () => ({ drag: this.drag_new_shoe, to: this.at('contact_3') }),
  });
}
