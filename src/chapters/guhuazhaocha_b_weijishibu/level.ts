import { ClipPlayer, type Node, Skeleton } from '#engine';
import { ChoiceLevel } from '../kinds/choice/ChoiceLevel.ts';
import type { Letter } from '../kinds/choice/tools.ts';
import { CAPTIONS, HINTS, LINES } from './lines.ts';
import { CHANGES, HIDDEN } from './looks.ts';

const LAST = CHANGES.length - 1;
const KICKS = 5;

/** A man told a woman that he is tall and strong. Before he opens the door, six meals have to make it true. */
export class level_guhuazhaocha_b_weijishibu extends ChoiceLevel {
  override won = { toast: '游戏胜利', after: 2 };
  override lines = LINES;
  override daans = HINTS;
  override ans_true: readonly Letter[] = ['c', 'a', 'a', 'a', 'a', 'a'];
  override titletip = ['tc_5', 'tc_1', 'tc_2', 'tc_3', 'tc_4', 'tc_6'] as const;
  override name_png = CAPTIONS;
  override girl_conf = CHANGES;
  override all_slot = HIDDEN;
  protected override stepsBefore = 0;
  protected override rightSound = '成功2062' as const;
  protected override flight = { to: { x: -200, y: -50 }, move: 0.35, fade: 0.3, whole: 1.5 };
  protected override pause = 1.5;

  spine_boy!: Skeleton;
  spine_girl!: Skeleton;
  /** The woman's pursuer. */
  spine_oldman!: Skeleton;
  door1!: Node;
  /** Size of his aura, which grows with him. */
  scale_6 = 1;
  is_end_door = false;

  protected override get spine(): Skeleton {
    return this.spine_boy;
  }
  override onLoad(): void {
    super.onLoad();
    const { stage: s } = this;
    s.loop(this.spine_boy, 'start');
    s.loop(this.spine_girl, 'idle1');
    this.spine_girl.onEvent((event) => event === 'attack' && this.knock());
    void this.kaichang();
  }
  knock(): void {
    if (this.currlevel === 0) void this.playSound('hit');
    if (!this.is_end_door) this.door1.get(ClipPlayer).play('rattle');
  }
  async kaichang(): Promise<void> {
    await this.say('tc_a');
    await this.say('tc_b');
    void this.initbtn();
  }

  // ------------------------------------------------------------ a meal

  protected override get_index(): number {
    return this.pressed(this.currlevel === LAST ? 3 : 1);
  }
  protected override async change_boy(letter: Letter): Promise<void> {
    const { stage: s, spine_boy: boy, currlevel: turn } = this;
    if (turn === 0) {
      s.loop(boy, 'idle');
      this.init_fish();
    }
    if (turn === 1) this.grow(letter);
    await super.change_boy(letter);
    if (turn === LAST) this.end(this.#isReady, () => this.goOut(letter));
  }
  grow(letter: Letter): void {
    const { stage: s, spine_boy: boy } = this;
    const way = { a: 1, b: 2, c: 3 }[letter];
    if (letter !== 'c') this.scale_6 = 1.4;
    if (letter !== 'a') void this.playSound(letter === 'b' ? '变长' : '缩短');
    void s.play(boy, `go${way}`).then(() => s.loop(boy, `idle${way}`));
  }
  protected override async afterTurns(): Promise<void> {}

  // ------------------------------------------------------------ endings

  get #isReady(): boolean {
    return this.comp_num >= this.max_comp;
  }
  async goOut(letter: Letter): Promise<void> {
    this.closeBubbles();
    if (letter === 'b') return this.burp();
    if (letter === 'a') {
      const aura = this.at('douqi1');
      aura.active = true;
      aura.scaleY *= this.scale_6;
    }
    await this.stage.wait(1);
    await (this.#isReady ? this.kick() : this.slap());
  }
  async kick(): Promise<void> {
    const { stage: s } = this;
    s.hide(this.spine_boy, this.spine_girl, this.spine_oldman);
    this.view_target('win');
    this.view_target('single');
    const [beaten, fan, champion] = this.at('single').children;
    this.speakers.girl.figure = fan.get(Skeleton);
    this.stage.run(async () => {
      for (let i = 0; i < KICKS; i++) {
        void this.playSound('踢');
        void s.play(champion, 'kick');
        await s.wait(0.15);
        void s.move(beaten, { angle: beaten.angle - 60, x: beaten.x + 6 }, 0.4, 'quadOut');
        await s.wait(0.65);
      }
      s.loop(champion, 'win');
    });
    await this.say('tc_9');
  }
  /** She doesn't recognize him and slaps him away. */
  async slap(): Promise<void> {
    const { stage: s, spine_girl: girl } = this;
    this.view_target('door1', false);
    this.view_target('door2');
    girl.node.scaleX *= -1;
    s.loop(girl, 'idle2');
    await this.say('tc_7');
    s.hide(this.at('douqi1'));
    await this.#away(this.spine_boy, -500, 720, 0.35);
    girl.node.scaleX *= -1;
    await this.say('tc_8');
    await this.#away(this.spine_oldman, 500, -720, 0.3);
  }
  async #away(who: Skeleton, x: number, angle: number, seconds: number): Promise<void> {
    const { stage: s } = this;
    const hand = this.at('efx_hand');
    hand.setPosition(who.node.x, 60);
    void s.play(hand, 'attack').then(() => s.hide(hand));
    await s.wait(0.3);
    void this.playSound('扇大比兜');
    await s.move(who, { x, y: 900, angle }, seconds);
  }
  /** After too rich a meal the man's belch blows everybody away. */
  async burp(): Promise<void> {
    const { stage: s, spine_boy: boy } = this;
    this.is_end_door = true;
    void this.playSound('拉稀');
    boy.node.child('penquan1').active = true;
    await s.wait(1);
    boy.node.get(ClipPlayer).play('fly');
    await s.wait(0.2);
    void s.move(this.door1, { y: 1000, angle: 720 }, 1);
    void s.move(this.spine_oldman, { x: 500, y: 1000, angle: 720 }, 1);
    void s.move(this.spine_girl, { x: 500, y: 1000, angle: -720 }, 1);
    await s.wait(2);
  }
  override onTouchEndEvent(): void {}
}
