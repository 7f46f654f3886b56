import { ClipPlayer, type Node, type Skeleton, type TouchEvent } from '#engine';
import { MapChoiceLevel } from '../kinds/choice/MapChoiceLevel.ts';
import type { Change, Letter } from '../kinds/choice/tools.ts';
import { HINTS, LINES } from './lines.ts';
import { CHANGES, FOOD, HIDDEN, SLEEVES } from './looks.ts';

/** Sounds of the waking fridge. */
const WAKING_SOUNDS = ['shen', 'start', 'zhuang', 'zhuang', 'shen2', 'shen2', 'shen2', 'zhuang', 'liang'];
const WAKING_SECONDS = 5.67;
const AWAY = -667.54;
/** Height of the cleaning robot under her feet, by the chosen legs. */
const RIDE = [-8, -4, 14];

/** An old fridge is thrown out, wakes up and wants to be human. */
export class level_guhuazhaocha_b_hBiXiJing2368 extends MapChoiceLevel {
  override lines = LINES;
  override daans = Object.values(HINTS);
  override ans_true: readonly Letter[] = ['a', 'a', 'a', 'a', 'c'];
  override titletip = ['4', '5', '6', '7', '8'] as const;
  override girl_conf = CHANGES;
  override all_slot = HIDDEN;

  preBg!: Node;
  heiTu!: Node;
  spine_bingXiang!: Skeleton;
  spine_girl!: Skeleton;
  spine_bianShen!: Skeleton;
  /** True once the fridge has woken. */
  enterToChooseFlag = false;
  /** Each turn's food: it is seen whenever the door opens. */
  otherHasShowSlots: string[] = [];

  protected override get spine(): Skeleton {
    return this.spine_bingXiang;
  }
  override start(): void {
    void this.throwOut();
  }

  // ------------------------------------------------------------ before the turns

  async throwOut(): Promise<void> {
    const { stage: s } = this;
    const old = this.at('preBg/biXiangOld');
    s.loop(this.spine_girl, 'idle');
    await s.wait(1);
    void s.play(this.spine_girl, 'idle1');
    void this.say('0');
    s.run(async () => {
      await s.move(old, { x: 900, y: 200, angle: 260 }, 0.6);
      s.hide(old);
      const fridge = this.at('preBg/biXiangNew');
      const { x } = fridge;
      fridge.x = 640;
      s.show(fridge);
      await s.move(fridge, { x }, 0.9, 'backOut');
    });
    await s.wait(3.8);
    await this.showHeiTu(() => {
      s.loop(this.spine_girl, 'idle2');
      s.hide(this.preBg);
      for (const name of ['bg2', 'bingXiangClick', 'uPanDrag', 'saoDiRobDrag']) this.view_target(name);
    });
    this.cantouch = true;
  }
  /** Changes the scene behind a black overlay. */
  async showHeiTu(change: () => void): Promise<void> {
    const { stage: s, heiTu: dark } = this;
    dark.opacity = 255;
    s.show(dark);
    this.closeBubbles();
    change();
    await s.move(dark, { opacity: 0 }, 1);
    s.hide(dark);
  }
  protected override isEarly(thing: Node): boolean {
    return super.isEarly(thing) || (thing.name === 'saoDiRobDrag' && !this.hasEndChooseFlag);
  }
  override onTouchEndEvent({ currentTarget: thing }: TouchEvent): void {
    if (!thing?.active || this.isClosing) return;
    if (thing.name === 'bingXiangClick' && !this.enterToChooseFlag) void this.say('1');
    if (this.can_click && thing.name === 'saoDiRobDrag' && this.isOn(thing, 'bg2/biXiangSC')) void this.say('early');
    if (!this.cantouch) return;
    if (thing.name === 'uPanDrag' && this.settles(thing, 'bg2/biXiang')) void this.awake(thing);
    if (thing.name === 'saoDiRobDrag' && this.hasEndChooseFlag && this.settles(thing, 'bg2/biXiangSC'))
      this.end(this.comp_num === this.max_comp, () => this.ride(thing));
  }
  #used(thing: Node, hint: string): void {
    this.stage.hide(thing);
    this.cantouch = false;
    this.sharedSound('成功');
    this.addShangYeHuaId(hint);
  }
  async awake(stick: Node): Promise<void> {
    const { stage: s, spine_bianShen: change } = this;
    this.#used(stick, HINTS.stick);
    void this.say('2');
    this.enterToChooseFlag = true;
    await s.wait(1.85);
    s.hide(this.at('bg2/biXiang'), this.at('bingXiangClick'));
    const sounds = WAKING_SOUNDS.map((name, i): [string, () => void] => [`a${i + 1}`, () => void this.playSound(name)]);
    void s.play(change, 'change', Object.fromEntries(sounds));
    await s.wait(WAKING_SECONDS);
    s.hide(change);
    this.init_fish();
    this.view_target('biXiangNode');
    void this.say('3');
    await s.wait(1.5);
    void this.initbtn();
  }

  // ------------------------------------------------------------ the turns

  /** The door opens, the food lies with the earlier ones, the door closes and the fridge shakes. */
  protected override async do_tool_ani(letter: Letter): Promise<void> {
    const { stage: s, otherHasShowSlots: eaten } = this;
    const food = this.key(letter);
    if (FOOD.includes(food)) {
      this.wear({ hide: [], view: ['body2', ...eaten] });
      await s.wait(1);
      this.view_slot(food, true);
      eaten.push(food);
      await s.wait(0.5);
      this.wear({ hide: ['body2', ...eaten], view: [] });
      void this.playSound('voice1');
    } else if (this.target.find(food)) {
      this.view_target(food);
      await s.wait(1.5);
      this.view_target(food, false);
    }
    this.at('biXiangNode').get(ClipPlayer).play('ani_shake');
    await s.wait(0.67);
  }
  protected override get_index(): number {
    return this.pressed(4);
  }
  protected override async dochange(change: Change): Promise<void> {
    this.wear(change);
    if (this.currlevel === 3) this.wear(SLEEVES[this.pressed(3)]);
  }
  protected override async afterTurns(): Promise<void> {
    this.hasEndChooseFlag = true;
    void this.say('9');
    this.cantouch = true;
  }

  // ------------------------------------------------------------ the way home

  async ride(robot: Node): Promise<void> {
    const { stage: s } = this;
    const spirit = this.at('biXiangNode');
    const under = this.at('biXiangNode/saoDiRobOn');
    this.#used(robot, HINTS.robot);
    under.setPosition(0, RIDE[this.pressed(1)]);
    s.show(under);
    void this.say('10');
    await s.wait(2);
    void s.move(spirit, { x: AWAY }, 0.5, 'quadIn');
    await s.wait(0.8);
    await this.showHeiTu(() => {
      s.loop(this.spine_girl, 'idle');
      s.hide(this.at('bg2'), this.spine_girl);
      s.show(this.preBg, this.at('preBg/biXiangNew'));
    });
    await this.checkLastComplete();
  }
  async checkLastComplete(): Promise<void> {
    const { stage: s } = this;
    const fridge = this.at('preBg/biXiangNew');
    await s.move(this.at('biXiangNode'), { x: -120 }, 1, 'quadOut');
    void this.say('14');
    await s.wait(2.1);
    this.view_target('guangDian');
    await s.wait(1.5);
    this.view_target('guangDian', false);
    fridge.get(ClipPlayer).play('ani_bXshake');
    await s.wait(0.73);
    fridge.get(ClipPlayer).pause();
    if (this.comp_num === this.max_comp) await this.leaveTogether(fridge);
    else await this.caught();
    await s.wait(0.5);
  }
  async leaveTogether(fridge: Node): Promise<void> {
    const { stage: s, spine_girl: owner } = this;
    const friend = this.at('saoDiRobOnNan');
    void s.play(this.at('yanWu'), 'go');
    await s.wait(0.5);
    s.hide(fridge);
    s.show(friend);
    await s.wait(0.7);
    this.view_target('yanWu', false);
    void this.say('11');
    await s.wait(2.55);
    this.closeBubbles();
    s.show(friend.child('saoDiR'));
    void s.move(this.at('biXiangNode'), { x: AWAY }, 1, 'quadIn');
    void s.move(friend, { x: AWAY - 5 }, 1, 'quadIn');
    // the owner comes too late
    owner.node.setPosition(620, owner.node.y);
    s.loop(owner, 'idle3');
    void s.move(owner, { x: 60 }, 0.9, 'quadOut');
    await s.wait(1.3);
  }
  /** An alarm calls the owner, who has a broom. */
  async caught(): Promise<void> {
    const { stage: s, spine_girl: owner } = this;
    this.view_target('redDeng');
    void this.playSound('voice2');
    void this.say('12');
    await s.wait(1.2);
    owner.node.setPosition(-620, owner.node.y);
    s.loop(owner, 'idle');
    await s.move(owner, { x: -262 }, 1);
    await s.move(owner, { angle: -30 }, 0.2);
    this.view_target('biXiangNode/saoDiRobOn', false);
    this.view_target('saoDiRobOnWai');
    this.at('biXiangNode').get(ClipPlayer).play('fly');
    void s.move(owner, { angle: 0 }, 0.2);
    await s.wait(0.5);
    s.loop(owner, 'idle1');
    void this.say('13');
    await s.wait(3.1);
    const drops = ['han1', 'han2', 'han3'].map((name) => this.at(`saoDiRobOnWai/${name}`));
    s.show(...drops);
    for (const [i, [x, y, seconds]] of [
      [53, 40, 0.3],
      [-57, 45, 0.2],
      [0, 60, 0.4],
    ].entries())
      void s.move(drops[i], { x, y }, seconds);
    await s.wait(1);
  }

  override autoplay = this.choiceAutoplay('can_click');
}
