import { ClipPlayer, type Node, Skeleton, type TouchEvent } from '#engine';
import { HanZiDataMgr } from '#game/data/HanZiDataMgr';
import { AudioManager } from '#game/sound/AudioManager';
import { speaker } from '../common/speaker.ts';
import { ChoiceLevel } from '../kinds/choice/ChoiceLevel.ts';
import type { Change, Letter } from '../kinds/choice/tools.ts';
import { HINTS, LINES, NAMES } from './lines.ts';
import { ALL, CHANGES } from './looks.ts';

const FIRST = 0;
const SECOND = 1;
const LAST = 4;
/** Key of the fire. */
const ROASTS = '1b';
/** Tools that are seen at work, and how that sounds. */
const AT_WORK: Record<string, string> = { '2a': '进化', '4b': '刮胡刀', '4c': '炸弹' };

/** A warrior of heaven has become a pig. Five tools turn him back, so that he can save his fairy from a butcher. */
export class level_guhuazhaocha_b_zhuzhubiansheng extends ChoiceLevel {
  override IsHadTime = false;
  override IsHadAddTime = false;
  override won = { toast: '游戏胜利', after: 1 };
  override lost = { toast: '游戏失败', sound: '失败', after: 1.5 } as const;
  override lines = LINES;
  override daans = Object.values(HINTS);
  override ans_true: readonly Letter[] = ['a', 'a', 'a', 'a', 'a'];
  override titletip = ['wish', 'tc_22', 'tc_23', 'tc_24', 'tc_25'] as const;
  override name_png = NAMES;
  override girl_conf = CHANGES;
  override all_slot = ALL;
  protected override pressSound = '点击' as const;
  protected override flight = { to: { x: 195, y: 163 }, move: 0.3, fade: 0.5, whole: 0.8 };

  spine_player!: Skeleton;
  spine_tufu!: Skeleton;
  spine_daizi!: Skeleton;
  spine_da!: Skeleton;
  moon: Node[] = [];
  daizi_2!: Node;
  can_jiandao = false;
  #isFreed = false;
  can_dingpa = false;
  /** The butcher's shrinking size. */
  num_scale = 1;
  is_door_fly = false;

  protected override get spine(): Skeleton {
    return this.spine_player;
  }
  override start(): void {
    const { stage: s } = this;
    s.loop(this.spine_daizi, 'idle1');
    s.loop(this.spine_tufu, 'idle2');
    this.init_fish();
    AudioManager.Instance.playBGM('2369bgm');
    s.run(async () => {
      await s.wait(0.5);
      await this.kaichang();
      if (this.#isFreed) return;
      this.closeBubbles();
      this.can_jiandao = true;
      this.randomChoose();
      await this.sayOf(this.moon[1].child('held'), 'tc_3');
    });
  }

  // ------------------------------------------------------------ how it began

  async kaichang(): Promise<void> {
    const { stage: s, spine_tufu: butcher, spine_daizi: sack, moon } = this;
    await this.say('tc_21');
    void this.playSound('扔袋子');
    void s.play(butcher, 'fly').then(() => s.loop(butcher, 'idle2'));
    await s.wait(0.4);
    sack.setSlot('sack', 1);
    await new Promise<void>((caught) => {
      void s.play(sack, 'fly', { attack: caught }).then(() => s.loop(sack, 'idle1'));
    });
    this.view_target('girl', false);
    sack.setSlot('door', 1);
    await this.say('tc_1');
    s.run(async () => {
      await s.move(moon[0], { x: 0, y: 0 }, 1, 'quadOut');
      await s.move(moon[1], { x: 336, y: 19 }, 2, 'quadOut');
      this.view_target('jiandao');
      this.can_jiandao = true; // whoever sees what they are for needn't wait until the moon says it
    });
    this.after(1, () => this.#knock());
    await s.wait(1);
    await this.say('tc_2');
    this.tufu_do();
    await this.say('tc_19');
  }
  #knock(): void {
    const { spine_daizi: sack } = this;
    const isLong = HanZiDataMgr.Instance.IsQiaoMen;
    const knock = () => {
      if (!this.isClosing) void this.playSound('敲门');
    };
    this.stage.loop(sack, 'qiao');
    this.every(isLong ? 0.5 : 0.6, knock, isLong ? { times: 8, delay: 0 } : { times: 4 });
    if (!isLong) return;
    const again = () => {
      knock();
      if (!this.isClosing) void this.stage.play(sack, 'qiao').then(() => this.stage.loop(sack, 'idle1'));
    };
    this.after(2, () => this.every(3, again));
  }
  /** The butcher sharpens his knife now and then. */
  tufu_do(): void {
    const { stage: s, spine_tufu: butcher } = this;
    const sharpen = () => {
      if (!this.isClosing) void s.play(butcher, 'idle1').then(() => s.loop(butcher, 'idle2'));
    };
    sharpen();
    this.every(6, sharpen);
  }

  // ------------------------------------------------------------ scissors and rake

  override onTouchStartEvent({ currentTarget: thing }: TouchEvent): void {
    if (thing?.name === 'jiandao') this.#takeScissors(thing);
  }
  #takeScissors(scissors: Node): void {
    this.moon[1].child('held').active = false;
    scissors.opacity = 255;
  }
  override onTouchEndEvent({ currentTarget: thing }: TouchEvent): void {
    if (!thing || this.isClosing) return;
    if (thing.name === 'jiandao' && this.can_jiandao && this.settles(thing, 'contact')) void this.#free(thing);
    if (thing.name !== 'dingpa') return;
    if (this.can_dingpa && this.settles(thing, 'contact')) this.#strike(thing);
    const isBound = this.at('kao1').active && this.can_jiandao;
    if (isBound && !this.#isTalking && this.isOn(thing, 'contact'))
      void this.sayOf(this.moon[1].child('held'), 'bound');
    if (this.can_click && this.isOn(thing, 'contact')) void this.say('early');
  }
  /** The rake only comes too early until the turns are over. */
  protected override get acceptsTools(): boolean {
    return this.can_dingpa;
  }
  get #isTalking(): boolean {
    return Object.values(this.speakers).some(({ bubble }) => bubble.node.parent!.active);
  }
  async #free(scissors: Node): Promise<void> {
    const { stage: s } = this;
    this.can_jiandao = false;
    this.#isFreed = true;
    this.closeBubbles();
    scissors.get(ClipPlayer).play('cut');
    void this.playSound('剪刀剪东西');
    await s.wait(1);
    s.hide(scissors);
    this.view_target('kao1', false);
    this.view_target('zhu_1');
    this.stepsBefore = 0;
    this.sharedSound('right');
    await this.initbtn();
  }
  #strike(rake: Node): void {
    const won = this.comp_num >= this.max_comp;
    this.can_dingpa = false;
    this.speech.answered();
    this.stage.hide(rake);
    this.end(won, () => (won ? this.#beat() : this.#packed()));
  }
  async #beat(): Promise<void> {
    const { stage: s, spine_da: hero } = this;
    this.closeBubbles();
    s.hide(this.spine_player);
    hero.onEvent(() => this.#hit());
    s.loop(hero, 'attack');
    void this.say('tc_17');
    await s.wait(5);
    await this.#reunite();
  }
  #hit(): void {
    const { spine_tufu: butcher } = this;
    if (!this.is_door_fly) {
      this.is_door_fly = true;
      this.stage.loop(this.spine_daizi, 'idle1');
      this.#blowDoor(-1200);
    }
    if (this.num_scale <= 0.2) return;
    this.num_scale -= 0.2;
    butcher.node.scaleY = butcher.node.scaleX * this.num_scale;
    this.stage.loop(butcher, 'beaten');
  }
  #blowDoor(x: number): void {
    this.spine_daizi.setSlot('door', 0);
    this.view_target('door');
    void this.playSound('扔袋子');
    void this.stage.move(this.at('door'), { x, y: 1200, angle: x }, 1);
  }

  // ------------------------------------------------------------ turns

  protected override async do_tool_ani2(key: string): Promise<void> {
    const { stage: s } = this;
    if (!AT_WORK[key]) return;
    if (key === '4b' && this.booarr['1a']) return this.say('tc_16');
    void this.playSound(AT_WORK[key]);
    this.view_target(key);
    await s.wait(1);
    this.view_target(key, false);
  }
  protected override get_index(letter: Letter): number {
    const { booarr: was, currlevel: turn } = this;
    const braided = was['1c'] ? 1 : 0;
    if (turn < 3) return braided;
    if (turn === 3) return braided + (was['3a'] ? 0 : 2);
    if (letter === 'a') return was['1a'] && was['2a'] ? 0 : 1;
    return !braided ? 2 : was['2c'] ? 0 : 1;
  }
  protected override async change_boy(letter: Letter): Promise<void> {
    const { stage: s, currlevel: turn } = this;
    if (turn === LAST) s.run(() => this.#remark(letter));
    if (turn === SECOND && letter === 'a') {
      const grow = this.at('player').get(ClipPlayer);
      grow.play('grow');
      await s.wait(1);
      grow.stop();
      this.at('player').scale = 1;
    }
    await super.change_boy(letter);
    if (turn !== LAST || letter !== 'b') return;
    await this.say('tc_27');
    await this.say('tc_12');
  }
  /** Lines about his last clothes. */
  async #remark(letter: Letter): Promise<void> {
    const { booarr: was } = this;
    if (letter === 'b') return;
    if (letter === 'a' && !(was['1a'] && was['2a'])) await this.say('tc_28');
    if (letter === 'c' && was['1a']) await this.say('tc_29');
    await this.say('tc_12');
  }
  protected override losesWith(letter: Letter): boolean {
    return this.key(letter) === ROASTS;
  }
  protected override async dochange(change: Change): Promise<void> {
    if (this.booarr[ROASTS]) return this.#roast();
    const { stage: s } = this;
    const hide = change.hide.includes('all') ? this.all_slot : change.hide;
    const look = { ...change, hide: [...hide] };
    if (change.ani) await this.cover(this.at('yanwu').get(Skeleton), look);
    else this.wear(look);
    if (this.currlevel === FIRST) {
      this.view_target('zhu_1', false);
      s.show(this.spine_player);
      this.speakers.pig = speaker(this.speakers.pig.bubble.node.parent!, this.spine_player);
    }
    await this.remark(change);
  }
  /** The pig gets roasted. */
  async #roast(): Promise<void> {
    const { stage: s } = this;
    s.hide(this.spine_player, this.at('zhu_1'));
    s.show(this.at('kao1'), this.at('fire'));
    void this.playSound('喷火');
    const soot = this.at('kao1').child('kao2');
    void s.move(soot, { opacity: 255 }, 1).then(() => s.hide(this.at('fire')));
    void this.say('tc_5');
    await s.wait(2);
    this.end(false, () => this.#packed());
    await new Promise(() => {});
  }
  protected override async afterTurns(): Promise<void> {
    this.can_dingpa = true;
    this.speech.remind('tc_12');
    this.randomChoose();
  }

  // ------------------------------------------------------------ endings

  async #reunite(): Promise<void> {
    const { stage: s } = this;
    this.at('single').get(ClipPlayer).play('open');
    await s.wait(1);
    this.view_target('lihui');
    await this.say('tc_26');
  }
  async #packed(): Promise<void> {
    const { stage: s, daizi_2: sack } = this;
    this.#blowDoor(1200);
    await s.wait(1);
    this.closeBubbles();
    await this.say('tc_18');
    void this.playSound('扔袋子');
    s.show(sack);
    sack.get(ClipPlayer).play('fall');
    await s.wait(0.3);
    s.hide(sack.child('dai1'), this.spine_player, this.at('kao1'), this.at('zhu_1'));
    s.show(sack.child('dai2'));
    await s.wait(2);
  }

  override autoplay = this.choiceAutoplay('canclickbtn', {
    [HINTS.scissors]: () => {
      this.#takeScissors(this.at('jiandao'));
      return { drag: this.at('jiandao'), to: this.at('contact') };
    },
    [HINTS.rake]: () => ({ drag: this.at('dingpa'), to: this.at('contact') }),
  });
}
