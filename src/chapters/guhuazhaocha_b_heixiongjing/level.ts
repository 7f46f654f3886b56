import { ClipPlayer, type Node, Skeleton, type TouchEvent } from '#engine';
import { click } from '#game/touch/click';
import { fidgeting } from '../common/clips.ts';
import { ChoiceLevel } from '../kinds/choice/ChoiceLevel.ts';
import type { Change, Letter } from '../kinds/choice/tools.ts';
import { HINTS, LINES } from './lines.ts';
import { CHANGES, HIDDEN } from './looks.ts';

const BLOWS = 4;
const BLOW = 0.54;

/** A bear spirit must turn into a husband before the wife opens the door. */
export class level_guhuazhaocha_b_heixiongjing extends ChoiceLevel {
  override IsHadTime = false;
  override IsHadAddTime = false;
  override won = { toast: '游戏胜利', after: 1 };
  override lines = LINES;
  override daans = Object.values(HINTS);
  override ans_true: readonly Letter[] = ['b', 'a', 'b', 'b', 'a'];
  override titletip = ['3', '5', '9', '12', '14'] as const;
  override girl_conf = CHANGES;
  override all_slot = HIDDEN;
  protected override flight = { to: { x: -155, y: 232 }, move: 0.3, fade: 0.3, whole: 0.8 };

  /** The bear as he comes home. */
  spine_xiong0!: Skeleton;
  /** The bear as the tools change him. */
  spine_xiong2!: Skeleton;
  node_xiong2!: Node;
  spine_girl!: Skeleton;
  /** The wife at other doors, in other moods. */
  happyWife!: Skeleton;
  laughing!: Skeleton;
  spine_door!: Skeleton;
  /** True while the bear knocks. */
  can_door = true;
  can_huapen = false;

  protected override get spine(): Skeleton {
    return this.spine_xiong2;
  }
  override onLoad(): void {
    super.onLoad();
    this.stage.loop(this.spine_xiong0, 'idle');
    this.spine_xiong0.onComplete(() => {
      if (this.can_door) void this.playSound('撞击');
    });
    void this.say('0');
    this.randomChoose();
  }

  /** Whoever does what a line says has read it: it ends now, so that his tap counts. */
  override onTouchStartEvent(): void {
    this.skipLine();
  }
  override onTouchEndEvent({ currentTarget: thing }: TouchEvent): void {
    if (!thing || this.isClosing) return;
    if (thing.name === 'contact') void this.say('1');
    if (thing.name === 'jingzhi' && this.settles(thing, 'contact')) void this.mirror(thing);
    if (thing.name === 'huapen' && this.can_huapen) this.findKey(thing);
    if (thing.name === 'yaoshi' && this.settles(thing, 'menzhu')) this.unlock(thing);
  }

  /** The mirror shows a bear. */
  async mirror(mirror: Node): Promise<void> {
    const { stage: s } = this;
    this.addShangYeHuaId(HINTS.mirror);
    this.can_door = false;
    s.hide(this.at('contact'), mirror);
    s.loop(this.spine_xiong0, 'idle2');
    void s.play(this.spine_door, 'stop');
    s.loop(this.spine_girl, 'stop');
    await this.say('2');
    s.hide(this.spine_xiong0);
    this.init_fish();
    s.show(this.spine_xiong2);
    this.speakers.bear.figure = this.spine_xiong2;
    void this.initbtn();
  }

  protected override async do_tool_ani2(key: string): Promise<void> {
    const { stage: s } = this;
    if (key === '4c') void this.playSound('voice4');
    if (key === '4b') {
      void this.playSound('voice3');
      this.view_slot('ya', true);
      await s.wait(0.2);
    }
    if (!this.target.find(key)) return;
    this.view_target(key);
    await s.wait(key === '4b' ? 1.5 : 1.2);
    this.view_target(key, false);
    this.view_slot('ya', false);
  }
  /** Depends on what earlier tools made of him. */
  protected override get_index(letter: Letter): number {
    const [first, second, third] = [1, 2, 3].map((turn) => this.pressed(turn));
    if (this.currlevel < 3) return first;
    if (this.currlevel === 3) return letter !== 'a' ? third : third === 1 ? 1 : third === 2 && first === 2 ? 2 : 0;
    if (first === 0) return 0;
    if (first === 1) return 3 - second;
    return second === 2 ? 5 : 4;
  }
  protected override wear(looks: Pick<Change, 'hide' | 'view'>): void {
    super.wear(looks);
    const isFat = ['body3', 'body5'].some((body) => this.spine.slot(body));
    this.stage.loop(this.spine, isFat ? 'fat' : 'idle');
  }
  protected override async dochange(change: Change): Promise<void> {
    const { stage: s } = this;
    if (this.booarr['3a'] && this.currlevel === 2) {
      this.view_slot('gua', true);
      await s.wait(1.5);
      this.view_slot('gua', false);
    }
    if (change.ani) {
      const smoke = this.at('yanwu');
      s.show(smoke);
      smoke.get(Skeleton).play('go', false);
      void this.playSound('voice1');
      this.after(0.5, () => {
        this.wear(change);
        void s.move(smoke, { opacity: 0 }, 0.15);
      });
    } else this.wear(change);
    await s.wait(1);
    await this.remark(change);
  }

  protected override async afterTurns(): Promise<void> {
    const pot = this.at('huapen');
    pot.add(fidgeting(1.2));
    await this.sayOf(pot, '17');
    this.can_huapen = true;
    this.randomChoose();
  }
  findKey(pot: Node): void {
    this.addShangYeHuaId(HINTS.pot);
    pot.get(click).destroy();
    this.view_target('yaoshi');
    void this.playSound('voice6');
    void this.stage.move(pot, { x: -550 }, 0.35);
    this.randomChoose();
  }
  unlock(key: Node): void {
    const { stage: s } = this;
    this.addShangYeHuaId(HINTS.key);
    s.hide(key, this.spine_door);
    void this.playSound('开门');
    this.view_target('door2');
    this.spine_girl.node.moveTo(this.at('door2'));
    this.spine_girl.node.setPosition(0, 6);
    if (this.comp_num >= this.max_comp) this.end(true, () => this.welcome());
    else this.end(false, () => this.refuse());
  }

  // ------------------------------------------------------------ endings

  async welcome(): Promise<void> {
    const { stage: s } = this;
    await this.say('18');
    s.hide(this.spine_xiong2, this.spine_girl);
    this.view_target('win');
    this.view_target('single');
    this.speakers.wife.figure = this.happyWife;
    await this.say('19');
    await s.wait(2);
  }
  async refuse(): Promise<void> {
    const { booarr: was } = this;
    if (was['1c'] && !was['2c'] && was['3c'] && was['4a'] && !was['5c']) await this.wrongDoor();
    else await this.fight();
  }
  /** As a fat pig he gets to another wife's door. */
  async wrongDoor(): Promise<void> {
    const { stage: s } = this;
    s.hide(this.spine_girl);
    this.view_target('caidan');
    this.speakers.wife.figure = this.laughing;
    await this.say('22');
    await s.wait(2.5);
    this.lost = { toast: '游戏失败', sound: '失败', after: 1 };
  }
  async fight(): Promise<void> {
    const { stage: s, spine_girl: wife, node_xiong2: bear } = this;
    await this.say('20');
    void this.say('21');
    s.loop(wife, 'idle2');
    wife.node.scaleX *= -1;
    void s.move(wife, { x: -20, y: -70 }, 0.3);
    for (let blow = 0; blow < BLOWS; blow++)
      this.after(BLOW * (blow + 1), () => {
        bear.get(ClipPlayer).play('hit');
        s.loop(this.spine_xiong2, 'dizzy');
        void this.playSound('重击');
      });
    await s.wait(2);
    void s.play(wife, 'idle2');
    this.view_target('ani_yun');
    for (const angle of [5, -5, 5, -5]) await s.move(bear, { angle }, 0.5);
    await s.move(bear, { angle: 90, x: 90 }, 0.7, 'quadIn');
    void this.playSound('摔倒');
    this.view_target('ani_yun', false);
    await s.wait(1); // the end of the level would cut off the sound of his fall
    this.lost = { after: 0 };
  }

  override autoplay = this.choiceAutoplay('can_click', {
    [HINTS.mirror]: () => ({ drag: this.at('jingzhi'), to: this.at('contact') }),
    [HINTS.pot]: () => ({ tap: this.at('huapen') }),
    [HINTS.key]: () => ({ drag: this.at('yaoshi'), to: this.at('menzhu') }),
  });
}
