import { ClipPlayer, Label, type Node, type Point, type Skeleton } from '#engine';
import { AudioManager } from '#game/sound/AudioManager';
import { Globe } from '../common/Globe.ts';
import { zidonghua } from '../common/zidonghua.ts';
import { DressingLevel } from '../kinds/dressing/DressingLevel.ts';
import { LINES } from './lines.ts';
import { CHOICES, type Choice, FIRST_LOOK, RIGHT, SLOTS, THINGS, WISHES } from './makeover.ts';

export enum Scene {
  shibai = 0,
  shengli = 1,
  wx = 2,
  acts = 3,
  men = 4,
  max = 5,
}
export enum Tool {
  qunzi = 0,
  luyinji = 1,
  wxnd = 2,
  max = 3,
}
export enum Who {
  girl = 0,
  dongwu = 1,
  juzi = 2,
  nanren = 3,
  xjz = 4,
  sg = 5,
  max = 6,
}
const TASKS = 6;
/** Shorter movements are no drag. */
const MIN_DRAG = 20;
/** How much she grows on high heels. */
const TALLER = 1.12;

/** A woman's ex is at the door, and she is a capybara. Five right choices make her a beauty. */
export class level_guhuazhaocha_font_shuitun extends DressingLevel {
  override IsHadTime = false;
  override IsHadAddTime = false;
  override lines = LINES;
  /** Each press has its own sound, and a second one would praise wrong choices, too. */
  protected override rightSound = '' as const;
  protected override turns = WISHES.length;
  protected override pause = 0.6;
  SceneArrs: Node[] = [];
  wish!: Node;
  /** By turn and button. */
  ArrSpfs: string[] = [];
  /** The door while it is whole. */
  leaves!: Node;
  /** The star that she becomes. */
  star!: Node;
  /** Those who speak in the closing scene. */
  beauty!: Skeleton;
  suitor!: Skeleton;

  daan = RIGHT;
  chooseNow = RIGHT.map(() => -1);
  isbians = false;
  chaoChaoShowNames = SLOTS;
  chushichacaos = SLOTS.map((slot): number => (FIRST_LOOK.includes(slot) ? 1 : 0));
  chaoChaoShowShows = [...this.chushichacaos];

  get girl(): Skeleton {
    return this.SpineArrs[Who.girl];
  }
  #who(who: Who): Node {
    return this.SpineArrs[who].node.parent!;
  }
  #thing(tool: Tool): Node {
    return this.CanMoveNodeArrs[tool];
  }

  override start(): void {
    super.start();
    this.addTouch(this.#thing(Tool.luyinji), this.#thing(Tool.wxnd));
    AudioManager.Instance.playBGM('2367bgm');
    this.SceneArrs[Scene.wx].active = true;
    void this.playSound('消息');
    this.randomChoose();
  }

  // ------------------------------------------------------------ touches

  protected override canDrag(node: Node): boolean {
    return node === this.#thing(Tool.luyinji);
  }
  protected override released(node: Node, { x, y }: Point): 'stays' | void {
    if (node === this.#thing(Tool.wxnd)) return this.stage.run(() => this.#arrive());
    const isCarried = Math.abs(x) > MIN_DRAG || Math.abs(y) > MIN_DRAG;
    if (!isCarried || this.isbians || !this.isOn(node, this.#who(Who.dongwu))) return this.randomChoose();
    node.active = false;
    this.stage.run(() => this.#change());
    return 'stays';
  }
  async #arrive(): Promise<void> {
    this.SceneArrs[Scene.wx].active = false;
    this.isCanMove = false;
    const knock = () => void (this.isbians || this.playSound('撞门'));
    this.SpineArrs[Who.nanren].play('idle').on('attack', knock);
    for (const line of ['tc_1', 'tc_2', 'tc_3'] as const) await this.say(line);
    void this.revealTools();
    this.letPlayerAct();
  }
  async #change(): Promise<void> {
    const { stage } = this;
    void this.addsuccessType(0);
    this.stopAudioAll();
    void this.playSound('bianshen');
    this.isbians = true;
    await stage.wait(2);
    await stage.play(this.SpineArrs[Who.dongwu], 'change');
    this.#who(Who.dongwu).active = false;
    this.#who(Who.girl).opacity = 255;
    this.speakers.girl.figure = this.girl;
    this.girl.setSlot('hua', 0);
    this.isbians = false;
    this.stopAudioAll();
    this.changeLevel();
  }

  // ------------------------------------------------------------ the turns

  override changeLevel(): void {
    super.changeLevel();
    if (this.isClosing) return;
    this.wish.active = true;
    this.wish.child('text').get(Label).text = WISHES[this.gameType];
  }
  protected override card(button: number) {
    return { name: CHOICES[this.gameType][button].name, picture: this.ArrSpfs[3 * this.gameType + button] };
  }
  protected override get isUnwinnable(): boolean {
    return this.chooseNow.some((chosen, turn) => chosen >= 0 && chosen !== this.daan[turn]);
  }
  protected override async choose(button: number): Promise<void> {
    this.wish.active = false;
    this.chooseNow[this.gameType] = button;
    if (this.gameType === this.turns - 1) this.decide(!this.isUnwinnable);
    await this.playActBtn(button);
    this.playSoundBtn(button);
    this.ArrBtns[button].get(ClipPlayer).play('down');
    this.changeSolts(button);
    if (this.#chose(THINGS.melon)) this.stage.run(() => this.#flee());
  }
  #chose(choice: Choice): boolean {
    return CHOICES.some((choices, turn) => choices[this.chooseNow[turn]] === choice);
  }
  /** The chosen thing at work; the first one ends in a flash. */
  async playActBtn(button: number): Promise<void> {
    const choice = CHOICES[this.gameType][button];
    const { sound } = choice;
    if (sound) void this.playSound(sound);
    const act = this.SceneArrs[Scene.acts].child(`${this.gameType + 1}_${button}`);
    await this.stage.play(act, act.name);
    act.active = false;
    if (choice === THINGS.can) await this.#flash();
  }
  playSoundBtn(button: number): void {
    const { line, after } = CHOICES[this.gameType][button];
    if (line) void this.say(line);
    if (after) void this.playSound(after);
  }
  /** Plays a flash and resolves when its light hides everything. */
  #flash(): Promise<void> {
    const light = this.SpineArrs[Who.sg];
    void this.playSound('闪光');
    return new Promise((attack) => {
      void this.stage.play(light, 'go', { attack }).then(() => void (light.node.active = false));
    });
  }

  // ------------------------------------------------------------ her looks

  changeSolts(button: number): void {
    const choice = CHOICES[this.gameType][button];
    if (choice === THINGS.bath) this.chaoChaoShowShows = [...this.chushichacaos];
    this.dress(choice.show ?? [], choice.hide);
    if (choice === THINGS.camera) this.dress([`hair${4 + this.chooseNow[0]}`]);
    if (choice === THINGS.mirror) this.stage.loop(this.SpineArrs[Who.xjz], 'idle2');
    if (choice !== THINGS.heels) return;
    void this.stage.move(this.girl, { scaleY: this.girl.node.scaleY * TALLER }, 0.3, 'backOut');
    if (this.#chose(THINGS.plasters)) this.dress(['hurt2']);
    if (this.#chose(THINGS.bath)) this.dress(['mao2']);
  }

  // ------------------------------------------------------------ the end

  panduanaimei(): void {
    if (this._successType.length < TASKS) return;
    this.end(!this.isUnwinnable, async () => {
      this.#thing(Tool.qunzi).active = false;
      await this.#flash();
      await this.chuanyifu();
    });
  }
  async chuanyifu(): Promise<void> {
    this.dress([this.girl.slot('body2') ? 'dress3' : 'dress4']);
    await this.stage.wait(1.5);
    if (this.IsGameOver) return;
    await (this.isUnwinnable ? this.shibai() : this.shengli());
  }
  async shengli(): Promise<void> {
    this.Qipao.active = false;
    this.SceneArrs[Scene.shengli].active = true;
    await this.stage.wait(0.67);
    this.#who(Who.girl).opacity = 0;
    this.#who(Who.nanren).active = false;
    this.speakers.girl.figure = this.beauty;
    this.speakers.man.figure = this.suitor;
    await this.say('tc_11');
    await this.say('tc_13');
  }
  async shibai(): Promise<void> {
    await this.say('tc_12');
    this.stage.loop(this.SpineArrs[Who.juzi], 'idle2');
    const attack = () => {
      this.SceneArrs[Scene.men].active = true;
      this.leaves.active = false;
      void this.playSound('踹门');
    };
    await new Promise<void>((fly) => void this.stage.play(this.SpineArrs[Who.nanren], 'go', { attack, fly }));
    void this.stage.play(this.#who(Who.girl), 'renfei').then(() => this.stage.show(this.star));
    await this.stage.wait(0.5);
  }
  /** She runs after a melon. */
  async #flee(): Promise<void> {
    const capybara = this.SpineArrs[Who.dongwu];
    this.#who(Who.girl).opacity = 0;
    this.#who(Who.dongwu).active = true;
    this.speakers.girl.figure = capybara;
    void this.say('tc_8');
    await this.stage.play(capybara, 'fly');
    this.stage.loop(capybara, 'eat');
    this.setGameOver(false);
  }

  // ------------------------------------------------------------ autoplay

  override autoplay = new zidonghua(this, 'isCanMove', () => {
    const message = this.#thing(Tool.wxnd);
    const loudspeaker = this.#thing(Tool.luyinji);
    if (this.isbians) return; // the first turn asks again
    if (message.activeInHierarchy) return { tap: message };
    if (loudspeaker.active) return { drag: loudspeaker, to: this.#who(Who.dongwu) };
    this.btn(null, `${this.gameType < 2 ? this.daan[this.gameType] : Globe.getInstance().random(0, 2)}`);
  });
}
