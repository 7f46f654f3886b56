import { app, ClipPlayer, DESIGN, Label, type Node, type Skeleton, Sprite, type TouchEvent } from '#engine';
import type { SharedSound } from '#game/sound/AudioManager';
import { Globe } from '../../common/Globe.ts';
import { levelbase } from '../../common/levelbase.ts';
import type { LineOf } from '../../common/lines.ts';
import { type Move, zidonghua } from '../../common/zidonghua.ts';
import { ChoiceSpeech } from './ChoiceSpeech.ts';
import { type Change, LETTERS, type Letter, type Turn } from './tools.ts';

/**
 * The player transforms a figure: each turn offers three tools, and what a tool changes stays. Right answers are counted,
 * and the level is judged at its end.
 */
export abstract class ChoiceLevel extends levelbase {
  /** The scene. */
  target!: Node;
  /** The bar with the buttons "a", "b" and "c". */
  root1!: Node;
  /** The figure that is transformed. */
  protected abstract get spine(): Skeleton;

  /** The turn, from 0. */
  currlevel = 0;
  /** Right answers so far. */
  comp_num = 0;
  can_click = false;
  /** In levels on a map: things can be dragged and tapped. */
  declare cantouch?: boolean;
  /** Tools that were pressed, such as "1a". */
  booarr: Record<string, boolean> = {};
  btn_posx: number[] = [];

  ans_true: readonly Letter[] = [];
  /** The question of each turn. */
  titletip: readonly LineOf<this>[] = [];
  /** Captions of the tools. */
  name_png: Record<string, string> = {};
  girl_conf: readonly Turn[] = [];
  /** Slots that are hidden until a tool shows them. */
  all_slot: readonly string[] = [];

  /** The tools wait for the end of the question. */
  protected asksFirst = false;
  /** How many steps with a hint come before the turns. */
  protected stepsBefore = 1;
  protected pressSound: SharedSound | '' = '';
  protected rightSound: SharedSound | '' = '正确2131';
  protected flight = { to: { x: -157, y: 224 }, move: 0.3, fade: 0.5, whole: 0.8 };
  /** Seconds between two turns. */
  protected pause = 1;
  override speech = new ChoiceSpeech(this, { tail: 0.6, muted: null, linger: 0.5, ends: 'own' });

  protected override get holder(): Node {
    return this.target;
  }
  get max_comp(): number {
    return this.ans_true.length;
  }
  override onLoad(): void {
    super.onLoad();
    this.btn_posx = LETTERS.map((letter) => this.root1.child(letter).x);
  }

  // ------------------------------------------------------------ a turn

  async initbtn(): Promise<void> {
    this.speech.asked = this.titletip[this.currlevel];
    const asked = this.say(this.titletip[this.currlevel]);
    if (this.asksFirst) await asked;
    this.arrange();
    this.viewbtn(true);
    await this.offer(this.root1.children);
    this.can_click = true;
    this.randomChoose();
  }
  protected arrange(): void {
    const places = Globe.getInstance().getRandomArray(LETTERS.length);
    for (const [i, letter] of LETTERS.entries()) {
      const button = this.root1.child(letter);
      const key = this.key(letter);
      button.setPosition(this.btn_posx[places[i]], 0);
      button.child('icon').get(Sprite).picture = this.picture(key);
      const caption = button.find('name')?.tryGet(Label);
      if (caption) caption.text = this.name_png[key];
    }
  }
  protected key(letter: Letter): string {
    return `${this.currlevel + 1}${letter}`;
  }
  protected picture(key: string): string {
    return `${this.bundleName}/texture/tool/${key}`;
  }
  /** Lines can be skipped until the player can choose. */
  protected override get canSkipLine(): boolean {
    return !this.can_click;
  }
  viewbtn(show: boolean): void {
    this.sharedSound('fanye');
    this.root1.get(ClipPlayer).play('ani_root1', { reverse: !show });
  }

  /** A tool is pressed. */
  async btn(_event: unknown, letter: Letter): Promise<void> {
    const { stage: s, currlevel: turn } = this;
    if (this.pressSound) this.sharedSound(this.pressSound);
    if (!this.can_click || this.isClosing) return;
    this.can_click = false;
    this.speech.answered();
    if (letter === this.ans_true[turn]) {
      this.comp_num++;
      if (this.rightSound) this.sharedSound(this.rightSound);
    }
    this.booarr[this.key(letter)] = true;
    this.completeStep(this.stepsBefore + turn);
    if (this.losesWith(letter)) this.decide(false);
    await s.wait(0.3);
    this.leaveOnly(letter);
    await this.do_tool_ani(letter);
    await this.do_tool_ani2(this.key(letter));
    await this.change_boy(letter);
    await s.wait(this.pause);
    this.go_next();
  }
  /** Whether this choice loses the level, once its scene is over. */
  protected losesWith(_letter: Letter): boolean {
    return false;
  }
  protected go_next(): void {
    this.currlevel++;
    if (this.currlevel < this.max_comp) void this.initbtn();
    else void this.afterTurns();
  }
  /** The steps that follow the last turn. */
  protected abstract afterTurns(): Promise<void>;

  protected override get isUnwinnable(): boolean {
    return this.comp_num < Object.keys(this.booarr).length;
  }

  protected leaveOnly(chosen: Letter): void {
    this.dropOthers(chosen);
  }
  /** Moves the other tools out of the screen, however long it is. */
  protected dropOthers(chosen: Letter): void {
    const y = -300 - (app.visibleHeight - DESIGN.height) / 2;
    for (const letter of LETTERS) if (letter !== chosen) void this.stage.move(this.root1.child(letter), { y }, 0.15);
    this.after(1, () => this.viewbtn(false));
  }
  /** The tool flies to the figure. */
  protected async do_tool_ani(letter: Letter): Promise<void> {
    const { stage: s, flight } = this;
    const tool = this.at('tool');
    tool.get(Sprite).picture = this.picture(this.key(letter));
    tool.setPosition(this.root1.child(letter).x, -417);
    tool.opacity = 255;
    s.show(tool);
    void s.move(tool, flight.to, flight.move, 'quadOut').then(() => s.move(tool, { opacity: 0 }, flight.fade));
    await s.wait(flight.whole);
  }
  /** Shows the tool at work. */
  protected async do_tool_ani2(_key: string): Promise<void> {}

  // ------------------------------------------------------------ looks

  /** Chooses among a tool's changes. */
  protected get_index(_letter: Letter): number {
    return 0;
  }
  /** The place of the tool that was pressed in an earlier turn. Turns count from 1. */
  protected pressed(turn: number): number {
    return LETTERS.findLastIndex((letter) => this.booarr[`${turn}${letter}`]);
  }
  protected async change_boy(letter: Letter): Promise<void> {
    const changes = this.girl_conf[this.currlevel][letter];
    await this.dochange(changes[changes.length > 1 ? this.get_index(letter) : 0]);
  }
  protected async dochange(change: Change): Promise<void> {
    this.wear(change);
    await this.remark(change);
  }
  protected async remark({ taici }: Change): Promise<void> {
    if (taici) await this.say(taici);
  }
  protected wear({ hide, view }: Pick<Change, 'hide' | 'view'>): void {
    this.spine.wear(view, hide);
  }
  /** Changes the looks behind smoke or light, and resolves at that moment. */
  protected cover(effect: Skeleton, change: Pick<Change, 'hide' | 'view'>, seconds = 1.5): Promise<void> {
    return new Promise((resolve) => {
      const attack = () => {
        this.wear(change);
        resolve();
      };
      void this.stage.play(effect, 'go', { attack });
      this.after(seconds, () => this.stage.hide(effect));
    });
  }
  view_slot(name: string, show: boolean): void {
    this.spine.setSlot(name, show ? 1 : 0);
  }
  /** Shows the first look. */
  init_fish(): void {
    this.spine.wear([], this.all_slot);
  }

  // ------------------------------------------------------------ things to drag

  /** If the thing was dropped on this place, it stays there for good. */
  protected settles(thing: Node, place: string): boolean {
    const isThere = this.isOn(thing, place);
    if (isThere) this.settle(thing);
    return isThere;
  }

  // ------------------------------------------------------------ autoplay

  /** Answers the first two turns right, the others by chance. `steps`: the moves before and after them, by their hints. */
  protected choiceAutoplay(gate: zidonghua['gate'], steps: Record<string, () => Move | void> = {}): zidonghua {
    return new zidonghua(this, gate, () => {
      const step = this.activeHints!.getshowId2();
      const turn = step - this.stepsBefore;
      if (turn < 0 || turn >= this.max_comp) return steps[this.daans[step]]?.();
      void this.btn(null, turn < 2 ? this.ans_true[turn] : LETTERS[Globe.getInstance().random(0, 2)]);
    });
  }
  abstract override onTouchEndEvent(event: TouchEvent): void;
}
