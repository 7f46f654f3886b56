import { ClipPlayer, type Node, Skeleton, type TouchEvent } from '#engine';
import { AudioManager } from '#game/sound/AudioManager';
import { isStreamed } from '../common/zidonghua.ts';
import { MapChoiceLevel } from '../kinds/choice/MapChoiceLevel.ts';
import type { Change, Letter } from '../kinds/choice/tools.ts';
import { CHAT, HINTS, LINES } from './lines.ts';
import { CHANGES, DRESSES, FOX, HIDDEN, HUMAN } from './looks.ts';

const KNOCKS = 0.9333;
/** Sounds of a choice, and the pause after it. */
const HEARD: Record<string, string> = { '1a': 'voice1', '1b': 'voice2', '3b': 'voice3', '3c': 'voice4' };
const ENJOYED: Record<string, number> = { '1c': 2.5, '3b': 3, '4c': 2.5, '5c': 3 };

/** A little fox must look like a woman, since her boyfriend stands at the door and knocks. */
export class level_guhuazhaocha_b_huLiJing2352 extends MapChoiceLevel {
  override lines = LINES;
  override daans = Object.values(HINTS);
  override ans_true: readonly Letter[] = ['c', 'c', 'c', 'c', 'c'];
  override titletip = ['4', '6', '7', '9', '10'] as const;
  override girl_conf = CHANGES;
  override all_slot = HIDDEN;
  protected override stepsBefore = 2;

  spine_girl!: Skeleton;
  spine_boy!: Skeleton;
  spine_door!: Skeleton;
  spine_huLi!: Skeleton;
  /** True once the fox has a human face. */
  enterToChooseFlag = false;
  /** The message shown last. */
  weixinMsgNum = 1;

  protected override get spine(): Skeleton {
    return this.spine_girl;
  }
  override start(): void {
    AudioManager.Instance.playBGM('bgm');
    this.boyOnIdle();
    void this.say('0');
    this.every(3, () => this.#ring());
    this.after(1, () => {
      this.cantouch = true;
      this.randomChoose();
    });
  }
  /** The boyfriend knocks, the door shakes, and the fox starts. */
  boyOnIdle(): void {
    const { stage: s, spine_door: door, spine_huLi: fox } = this;
    if (!door.node.active) return;
    const shake = () => {
      if (!door.node.active) return; // the door was opened meanwhile
      void this.playSound('a2');
      void s.play(door, 'idle', { attack: () => fox.node.activeInHierarchy && void s.play(fox, 'idle') });
    };
    void s.play(this.spine_boy, 'idle', { attack: shake });
    this.after(KNOCKS, () => this.boyOnIdle());
  }

  // ------------------------------------------------------------ the map

  override onTouchEndEvent({ currentTarget: thing }: TouchEvent): void {
    if (!thing?.active || this.isClosing) return;
    if (thing.name === 'huLiJingClick' && !this.enterToChooseFlag) void this.say('1');
    if (thing.name === 'daShouJiBg') this.readOn();
    if (!this.cantouch) return;
    if (thing.name === 'shouJiDrag' && this.settles(thing, 'xiaohuLi')) void this.openPhone(thing);
    if (thing.name === 'bookDrag' && this.settles(thing, 'girlNode')) void this.learn(thing);
    if (!this.hasEndChooseFlag) return;
    if (thing.name === 'yiGuiClick') this.openWardrobe(thing);
    if (thing.name === 'yiFuDrag' && this.settles(thing, 'girlNode'))
      this.end(this.comp_num === this.max_comp, () => this.dress(thing));
  }
  protected override isEarly(thing: Node): boolean {
    return super.isEarly(thing) || (thing.name === 'bookDrag' && !this.at('girlNode').active);
  }
  #used(thing: Node, hint: string): void {
    this.stage.hide(thing);
    this.cantouch = false;
    this.sharedSound('成功');
    this.addShangYeHuaId(hint);
  }

  /** The phone rings until she answers. */
  #ring(): void {
    if (this.at('shouJiDrag').active && this.cantouch) void this.playSound('a1');
  }
  async openPhone(phone: Node): Promise<void> {
    const dim = this.at('daShouJiBg');
    this.#used(phone, HINTS.phone);
    dim.opacity = 0;
    dim.active = true;
    void this.stage.move(dim, { opacity: 100 }, 0.5);
    await this.stage.wait(0.5); // not for the fade's end: a tap stops the fade
    dim.opacity = 100;
    this.view_target('daShouJiTu');
    this.showeiXinMsg(true);
    this.cantouch = true;
    if (!isStreamed()) return;
    await this.stage.wait(10);
    if (dim.active) void this.closePhone();
  }
  showeiXinMsg(goesOn: boolean): void {
    const message = this.target.find(`daShouJiTu/xin${this.weixinMsgNum}`);
    if (!message) return;
    if (!message.active) {
      message.active = true;
      const dots = this.at('daShouJiTu/more');
      dots.y = message.y - 64;
      dots.active = this.weixinMsgNum < CHAT.length;
      void this.playSound('a1');
    }
    if (!goesOn) return;
    this.after(1.5, () => {
      if (!this.at('daShouJiBg').active) return;
      this.weixinMsgNum++;
      this.showeiXinMsg(true);
    });
  }
  /** A tap brings the next message; after the last one it closes the phone. */
  readOn(): void {
    if (!this.at('daShouJiTu').active) return;
    if (this.weixinMsgNum >= CHAT.length) return void this.closePhone();
    this.weixinMsgNum++;
    this.showeiXinMsg(false);
  }
  async closePhone(): Promise<void> {
    const { stage: s } = this;
    const fox = this.at('xiaohuLi');
    const girl = this.at('girlNode');
    this.cantouch = false;
    s.hide(this.at('daShouJiBg'), this.at('daShouJiTu'));
    void s.play(this.at('yanWu'), 'go');
    this.after(1.2, () => {
      this.view_target('yanWu', false);
      this.cantouch = true;
      this.randomChoose();
      void this.say('2');
    });
    await s.move(fox, { x: girl.x, angle: 720 }, 0.5);
    s.hide(fox);
    this.speakers.girl.figure = this.spine_girl;
    this.look(FOX);
    girl.scale = 0.2;
    s.show(girl);
    await s.move(girl, { scale: 1 }, 0.25);
  }
  look(first: Change): void {
    this.wear(first);
    this.init_fish();
  }
  async learn(book: Node): Promise<void> {
    const { stage: s } = this;
    this.#used(book, HINTS.book);
    void this.say('3');
    this.enterToChooseFlag = true;
    this.view_target('huLiJingClick', false);
    void s.play(this.at('yanWu2'), 'go');
    await s.wait(1.1);
    this.look(HUMAN);
    await s.wait(0.4);
    this.view_target('yanWu2', false);
    await s.wait(0.6);
    void this.initbtn();
  }

  // ------------------------------------------------------------ the turns

  /** Without the success sound: each choice has its own. */
  protected override leaveOnly(letter: Letter): void {
    this.dropOthers(letter);
    const sound = HEARD[this.key(letter)];
    if (sound) void this.playSound(sound);
    this.pause = ENJOYED[this.key(letter)] ?? 1.5;
  }
  protected override async do_tool_ani(letter: Letter): Promise<void> {
    const key = this.key(letter);
    if (!this.target.find(key)) return;
    this.view_target(key);
    await this.stage.wait(1.5);
    this.view_target(key, false);
  }
  protected override get_index(): number {
    return this.currlevel === 1 ? Math.min(this.pressed(1), 1) : this.pressed(4);
  }
  /** Doesn't wait for scenes that go on by themselves. */
  protected override async dochange(change: Change): Promise<void> {
    const { booarr: was, currlevel: turn } = this;
    if (turn === 3 && was['4c']) void this.tape(change);
    else this.wear(change);
    if (turn === 0 && was['1c']) void this.say('5');
    if (turn === 2 && was['3b']) {
      void this.say('8');
      this.after(1.65, () => this.look(FOX));
    }
    if (turn === 3 && was['4b'] && was['3a']) this.wear({ hide: ['mao2'], view: ['mao3'] });
    if (turn === 4 && was['5c']) void this.say('11');
  }
  async tape(change: Change): Promise<void> {
    const { booarr: was } = this;
    this.view_slot('jiaodai', true);
    await this.stage.wait(1);
    this.view_slot('jiaodai', false);
    this.wear(change);
    if (was['1c'] && !was['3b']) this.view_slot('hair7', true);
    if (was['3a']) this.wear({ hide: ['mao2'], view: ['mao4'] });
  }
  protected override async afterTurns(): Promise<void> {
    this.hasEndChooseFlag = true;
    this.view_target('yiGuiClick');
    void this.say('15');
    this.cantouch = true;
    this.randomChoose();
  }
  openWardrobe(door: Node): void {
    this.stage.hide(door, this.at('yiGuiClose'));
    this.view_target('yiGuiOpen');
    this.view_target('yiFuDrag');
    this.randomChoose();
  }
  async dress(clothes: Node): Promise<void> {
    this.#used(clothes, HINTS.clothes);
    void this.say('16');
    this.wear(DRESSES[this.pressed(4)]);
    await this.stage.wait(1.7);
    await this.checkLastComplete();
  }

  // ------------------------------------------------------------ endings

  async checkLastComplete(): Promise<void> {
    const { stage: s, spine_boy: boy } = this;
    this.closeBubbles();
    s.hide(this.spine_door, this.at('doorClick'));
    this.view_target('doorOpen');
    if (this.comp_num === this.max_comp) {
      s.loop(this.spine_girl, 'win');
      void s.move(this.at('girlNode'), { x: boy.node.x - 130, y: boy.node.y, scale: 0.8 }, 0.35, 'quadOut');
      void s.play(boy, 'win');
      void this.say('12');
      await s.wait(1.5);
      await this.#appear('jieSuanBg');
      s.hide(boy);
      this.view_target('jieSuanJie');
      this.speakers.girl.figure = this.at('jieSuanJie').getBelow(Skeleton);
      void this.say('14');
      await s.wait(2.1);
    } else {
      void this.say('13');
      await s.wait(0.5);
      void s.play(boy, 'fail', { attack: () => this.at('girlNode').get(ClipPlayer).play('girlFail') });
      await s.wait(3.85);
    }
    await s.wait(0.5);
  }
  async #appear(name: string): Promise<void> {
    const node = this.at(name);
    node.opacity = 0;
    node.active = true;
    await this.stage.move(node, { opacity: 255 }, 0.5);
  }

  override autoplay = this.choiceAutoplay('cantouch', {
    [HINTS.phone]: () => ({ drag: this.at('shouJiDrag'), to: this.at('xiaohuLi') }),
    [HINTS.book]: () => ({ drag: this.at('bookDrag'), to: this.at('girlNode') }),
    [HINTS.clothes]: () => {
      const wardrobe = this.at('yiGuiClick');
      if (wardrobe.active) return { drag: wardrobe, to: wardrobe };
      return { drag: this.at('yiFuDrag'), to: this.at('girlNode') };
    },
  });
}
