import { ClipPlayer, type Node, type Skeleton, type TouchEvent } from '#engine';
import { HanZiDataMgr } from '#game/data/HanZiDataMgr';
import type { PrologueChatAdapt } from '#game/plot/PrologueChatAdapt';
import { AudioManager } from '#game/sound/AudioManager';
import { SceneUtil } from '#game/touch/SceneUtil';
import { ChoiceLevel } from '../kinds/choice/ChoiceLevel.ts';
import { ChoiceSpeech } from '../kinds/choice/ChoiceSpeech.ts';
import type { Change, Letter } from '../kinds/choice/tools.ts';
import { CAPTIONS, HINTS, LINES } from './lines.ts';
import { CHANGES, FIRST, GOWNS, HIDDEN } from './looks.ts';

/** Sound of a tool at work, its repetitions, and the seconds between them. */
const AT_WORK: Record<string, [sound: string, more?: number, apart?: number]> = {
  '1a': ['水枪'],
  '1b': ['黄瓜拉皮', 1, 0.35],
  '1c': ['打气筒'],
  '2a': ['剪刀', 3, 0.35],
  '2b': ['生发水'],
  '2c': ['火'],
  '3a': ['抽油烟机'],
  '3b': ['吃', 1, 0.3],
  '4a': ['刮胡刀'],
  '4b': ['电锯'],
  '4c': ['擀面杖'],
  '5a': ['扫描'],
  '6a': ['洗衣机'],
};
/** Between these the sun stands in the middle. */
const TURNS = [-197, -39];

/** A caterpillar girl must become a butterfly before a spider takes her brother away. */
export class level_guhuazhaocha_b_butterfly extends ChoiceLevel {
  override IsHadTime = false;
  override IsHadAddTime = false;
  override won = { toast: '游戏胜利', after: 1.5 };
  override lost = { toast: '游戏失败', sound: '失败', after: 1 } as const;
  override lines = LINES;
  override daans = Object.values(HINTS);
  override ans_true: readonly Letter[] = ['a', 'a', 'a', 'a', 'a', 'a'];
  override titletip = ['tc_4', 'tc_5', 'tc_6', 'tc_7', 'tc_8', 'tc_9'] as const;
  override name_png = CAPTIONS;
  override girl_conf = CHANGES;
  override all_slot = HIDDEN;
  protected override asksFirst = true;
  protected override stepsBefore = 2;
  protected override pressSound = '点击笔画' as const;
  override speech = new ChoiceSpeech(this, { linger: 0.5, ends: 'own' });

  spine_girl!: Skeleton;
  spine_boy!: Skeleton;
  /** The brother beside his sister in the closing scene. */
  saved!: Skeleton;
  /** The girl as a caterpillar. */
  spine_guai!: Skeleton;
  spine_yan!: Skeleton;
  spine_light!: Skeleton;
  spine_box!: Skeleton;
  spine_green!: Skeleton;
  zhizhu!: Skeleton;
  efx_change!: Skeleton;
  spine_she!: Skeleton;
  hua1!: Node;
  herSays!: Node;
  /** The bubble with the question of a turn: it stays until a tool is pressed. */
  question!: PrologueChatAdapt;

  /** Where the sun can stand. */
  possun = [-266, -128, 10];
  can_drag_book = false;
  can_click_kongtou = false;
  is_click_kt = false;
  can_drag_hanfu = false;

  protected override get spine(): Skeleton {
    return this.spine_girl;
  }
  override start(): void {
    AudioManager.Instance.playBGM('2367bgm');
    this.init_fish();
    this.stage.loop(this.spine_boy, 'idle1');
    const knock = () => this.sharedSound('敲门声');
    if (HanZiDataMgr.Instance.IsQiaoMen) this.spine_boy.onEvent((event) => event === 'attack' && knock());
    else knock();
    this.after(2, () => this.kaichang());
  }
  async kaichang(): Promise<void> {
    await this.say('tc_1');
    if (!this.can_drag_book) await this.say('tc_2'); // a quick player has helped her already
    this.randomChoose();
  }
  #right(): void {
    this.sharedSound('right');
  }

  // ------------------------------------------------------------ before the turns

  /** In the dark the book only comes too early. */
  protected override get acceptsTools(): boolean {
    return this.can_drag_book;
  }
  override onTouchMoveEvent({ currentTarget: thing }: TouchEvent): void {
    if (thing?.name !== 'sun') return;
    const [left, , right] = this.possun;
    thing.x = SceneUtil.clamp(left, right, thing.x);
  }
  override onTouchEndEvent({ currentTarget: thing }: TouchEvent): void {
    if (!thing || this.isClosing) return;
    const steps: Record<string, () => unknown> = {
      sun: () => this.shine(thing),
      drag_book: () => {
        if (this.can_drag_book) return this.settles(thing, 'contact_1') && this.read(thing);
        // too dark for her to read
        if (this.isOn(thing, 'contact_1')) return this.say('tc_34');
      },
      kongtou: () => this.can_click_kongtou && !this.is_click_kt && this.openBox(),
      drag_coat: () => this.can_drag_hanfu && this.settles(thing, 'contact_2') && this.dress(thing),
    };
    void steps[thing.name]?.();
  }
  /** The sun stops at the nearest of its places. Only the middle one lights the girl. */
  async shine(sun: Node): Promise<void> {
    const { stage: s, spine_light: light } = this;
    const [left, middle, right] = this.possun;
    void this.playSound('阳光照射');
    if (sun.x <= TURNS[0] || sun.x >= TURNS[1]) {
      const isLeft = sun.x <= TURNS[0];
      sun.x = isLeft ? left : right;
      light.node.x = sun.x;
      void this.say('tc_34');
      await s.play(light, isLeft ? 'left' : 'right');
      s.hide(light);
      return;
    }
    this.addShangYeHuaId(HINTS.sun);
    sun.x = light.node.x = middle;
    this.settle(sun);
    await new Promise<void>((attack) => void s.play(light, 'go', { attack }));
    s.loop(this.spine_guai, 'idle2');
    this.can_drag_book = true;
    await this.say('tc_3');
    this.randomChoose();
  }
  async read(book: Node): Promise<void> {
    const { stage: s, spine_boy: boy } = this;
    const { x, y } = this.at('contact_1');
    this.closeBubbles();
    this.addShangYeHuaId(HINTS.book);
    void this.playSound('掉落');
    await s.move(book, { x, y, scale: 0, angle: 720 }, 0.5);
    void s.play(boy, 'idle1_2').then(() => s.loop(boy, 'idle2'));
    void this.playSound('吸功大法');
    s.hide(this.spine_light);
    await this.cover(this.efx_change, FIRST);
    this.#right();
    s.hide(this.spine_guai);
    s.show(this.spine_girl);
    this.herSays.y = 270; // she has grown
    await s.wait(1);
    void this.initbtn();
  }

  // ------------------------------------------------------------ the turns

  override btn(event: unknown, letter: Letter): Promise<void> {
    this.question.hideChat();
    return super.btn(event, letter);
  }
  protected override async do_tool_ani2(key: string): Promise<void> {
    if (!(key in AT_WORK)) return;
    const [sound, more = 0, apart = 0] = AT_WORK[key];
    for (let i = 0; i <= more; i++) this.after(i * apart, () => void this.playSound(sound));
    if (key === '6a') {
      this.after(0.1, () => this.view_slot('chi', false));
      this.after(1, () => this.view_slot('chi3', true));
    }
    this.view_target(key);
    await this.stage.wait(1);
    this.view_target(key, false);
  }
  protected override get_index(): number {
    return this.pressed(this.currlevel === 1 ? 1 : 3);
  }
  protected override async dochange(change: Change): Promise<void> {
    if (!change.ani) return super.dochange(change);
    void this.playSound('烟雾');
    await this.cover(this.spine_yan, change);
    await this.remark(change);
  }

  // ------------------------------------------------------------ after the turns

  protected override async afterTurns(): Promise<void> {
    await this.say('tc_10');
    void this.playSound('空投');
    await this.stage.play(this.spine_box, 'go');
    this.can_click_kongtou = true;
    this.view_target('kongtou');
    this.randomChoose();
  }
  async openBox(): Promise<void> {
    this.is_click_kt = true;
    this.stage.hide(this.spine_box, this.at('kongtou'));
    this.addShangYeHuaId(HINTS.box);
    this.#right();
    this.view_target('light');
    await this.stage.wait(0.35);
    this.can_drag_hanfu = true;
    this.view_target('drag_coat');
    this.randomChoose();
  }
  dress(gown: Node): void {
    const won = this.comp_num >= this.max_comp;
    this.#right();
    this.stage.hide(gown, this.at('light'));
    this.wear(GOWNS[this.pressed(3)]);
    this.end(won, async () => {
      await this.stage.wait(1);
      await (won ? this.rescue() : this.tooLate());
    });
  }

  // ------------------------------------------------------------ endings

  async rescue(): Promise<void> {
    const { stage: s } = this;
    await this.say('tc_11');
    await this.say('tc_12');
    this.view_target('door1', false);
    this.view_target('door2');
    s.loop(this.spine_boy, 'stop');
    void this.playSound('魔法');
    await new Promise<void>((attack) => void s.play(this.spine_she, 'go', { attack }));
    void s.play(this.spine_green, 'go').then(() => s.hide(this.spine_green));
    s.show(this.hua1);
    this.hua1.get(ClipPlayer).play();
    s.loop(this.spine_boy, 'idle3');
    await s.wait(1);
    await this.#appear('single', 0.6);
    await this.#appear('win', 1);
    this.speakers.boy.figure = this.saved;
    await this.say('tc_13');
  }
  async #appear(name: string, seconds: number): Promise<void> {
    const node = this.at(name);
    node.opacity = 0;
    node.active = true;
    await this.stage.move(node, { opacity: 255 }, seconds);
  }
  async tooLate(): Promise<void> {
    const { stage: s, zhizhu: spider, spine_boy: boy, spine_girl: girl } = this;
    this.view_target('door1', false);
    this.view_target('door2');
    s.loop(spider, 'go');
    s.loop(boy, 'stop');
    await s.move(spider, { x: 268, y: -153 }, 1);
    await this.say('tc_14');
    await this.say('tc_15');
    void s.move(spider, { x: spider.node.x + 500 }, 1);
    await s.move(boy, { x: boy.node.x + 500 }, 1);
    void this.say('tc_35');
    await s.move(girl, { x: girl.node.x + 1500 }, 3, 'quadIn');
  }

  override autoplay = this.choiceAutoplay('canclickbtn', {
    [HINTS.sun]: () => ({ drag: this.at('sun'), to: { x: this.possun[1], y: this.at('sun').y } }),
    [HINTS.book]: () => ({ drag: this.at('drag_book'), to: this.at('contact_1') }),
    [HINTS.box]: () => ({ tap: this.at('kongtou') }),
    [HINTS.gown]: () => ({ drag: this.at('drag_coat'), to: this.at('contact_2') }),
  });
}
