import { ClipPlayer, type Node, nextFrame, Skeleton, Sprite, tween } from '#engine';
import { sparkle } from '#game/kit/sparkle';
import { AudioManager } from '#game/sound/AudioManager';
import { REACTION, shakeRefused } from '../common/touchFeedback.ts';
import { type Move, zidonghua } from '../common/zidonghua.ts';
import { DressingLevel } from '../kinds/dressing/DressingLevel.ts';
import { CHANGES, CHOICES, SLOTS } from './costumes.ts';
import { LINES } from './lines.ts';

export enum Scene {
  moveNd = 0,
  endPos = 1,
  hua1 = 2,
  hua2 = 3,
  men = 4,
  shibai = 5,
  shibai2 = 6,
  shibai3 = 7,
  max = 8,
}
export enum Tool {
  shu = 0,
  bi = 1,
  ya = 2,
  tanhuang = 3,
  tanchuang = 4,
  men = 5,
  hua = 6,
  max = 7,
}
export enum Who {
  girl = 0,
  jiangshi = 1,
  jiangshi2 = 2,
  fail = 3,
  max = 4,
}
/** Tasks in the order of the hints. Those between are the turns. */
enum Task {
  painted = 0,
  hops = 1,
  spring = 5,
  fangs = 6,
}
const TASKS = 7;
const AWAY = 15;
const LOOKS = 5;
const FLIGHT = 0.5;
const GLINTS = 3;

/** To get past the monsters a girl must look like one of them, and the player must do nothing while they look. */
export class level_guhuazhaocha_font_taolifangjian extends DressingLevel {
  override IsHadTime = false;
  override IsHadAddTime = false;
  override lines = LINES;
  /** Body, face and hands. */
  protected override turns = 3;
  protected override stepsBefore = 2;
  SceneArrs: Node[] = [];
  /** Folder of the pictures on the buttons. */
  Spa = '';

  isfail = false;
  isjiangshisee = false;
  /** True until the note has been explained. */
  stc = true;
  chaoChaoShowNames = SLOTS;
  chaoChaoShowShows = SLOTS.map((slot): number => (['lian1', 'shou1', 'ti1'].includes(slot) ? 1 : 0));
  chachaos = CHANGES;
  taiciStrs = CHOICES;

  get girl(): Skeleton {
    return this.SpineArrs[Who.girl];
  }
  #tool(tool: Tool): Node {
    return this.CanMoveNodeArrs[tool];
  }
  #part(part: Scene): Node {
    return this.SceneArrs[part];
  }

  override start(): void {
    super.start();
    this.addTouch(...this.CanMoveNodeArrs);
    this.#tool(Tool.ya).active = false;
    AudioManager.Instance.playBGM('2388bgm');
    this.isCanMove = false;
    this.SpineArrs[Who.jiangshi].play('idle').on('sing', () => void this.playSound('yin1'));
    this.dsq();
    this.stage.run(async () => {
      await this.say('1');
      this.#tool(Tool.tanchuang).child('shu2').active = true;
      this.letPlayerAct();
    });
  }

  // ------------------------------------------------------------ the watcher

  dsq = (): void => {
    this.isjiangshisee = false;
    this.#look(false);
    this.after(AWAY, this.dsq2);
  };
  dsq2 = (): void => {
    // to read the note takes just so long: who then folds it, as it says, would be caught at once
    if (this.stc && !this._successType.length) return this.dsq();
    this.#look(true);
    if (!this.isClosing) void this.playSound('yin2');
    this.after(REACTION, this.#sees);
    this.after(LOOKS, this.dsq);
  };
  #sees = (): void => void (this.isjiangshisee = true);
  /** The hint covers the monster, and who has read it follows it at once: nobody looks for a while. */
  override getAnswer(): ReturnType<DressingLevel['getAnswer']> {
    for (const turn of [this.dsq, this.dsq2, this.#sees]) this.endTimer(turn);
    this.dsq();
    return super.getAnswer();
  }
  #look(here: boolean): void {
    const monster = this.SpineArrs[Who.jiangshi];
    monster.speed = here ? 0 : 1;
    monster.setSlot('tou1', here ? 0 : 1);
    monster.setSlot('tou2', here ? 1 : 0);
  }

  // ------------------------------------------------------------ touches

  protected override canDrag(node: Node): boolean {
    return [Tool.bi, Tool.ya, Tool.hua, Tool.tanhuang].some((tool) => this.#tool(tool) === node);
  }
  protected override released(node: Node): 'stays' | void {
    // a player who is still tapping her words away hasn't read the note, and doesn't mean to move anything
    const isUnread = this.stc && node === this.#tool(Tool.tanchuang);
    if ((isUnread || this.isjiangshisee) && this.speech.isStillSkipping()) return;
    if (this.isjiangshisee) {
      this.shibai();
      return 'stays'; // the thing stays where it is
    }
    switch (this.CanMoveNodeArrs.indexOf(node)) {
      case Tool.shu:
        this.closeBubbles(); // her words would cover the note
        this.#tool(Tool.tanchuang).active = true;
        break;
      case Tool.tanchuang:
        this.#closeNote(node);
        break;
      case Tool.bi:
        if (this.isOn(node, this.#part(Scene.hua1))) this.#paint(node);
        break;
      case Tool.men:
        if (this.#isDressed) this.#openCabinet(node);
        else shakeRefused(node, 0, 2);
        break;
      default:
        if (this.isOn(node, this.girl.node.parent!)) this.#give(node);
    }
  }
  get #isDressed(): boolean {
    return this.gameType >= this.turns;
  }
  /** She gets the painting, the spring or the fangs. */
  #give(thing: Node): void {
    if (thing === this.#tool(Tool.hua)) this.#learn(thing);
    else if (thing === this.#tool(Tool.ya)) this.#put(thing, 'lian5', '15', Task.fangs);
    else if (this.#isDressed) this.#put(thing, 'ti5', '16', Task.spring, 'yin9');
    else void this.say('early');
  }
  #closeNote(note: Node): void {
    note.active = false;
    if (this.stc) void this.say('3');
    this.stc = false;
    void this.playSound('yin5');
  }
  #paint(brush: Node): void {
    this.closeBubbles(); // she may just be saying that the face is missing
    brush.active = false;
    this.#part(Scene.hua1).active = false;
    this.#part(Scene.hua2).active = true;
    void this.addsuccessType(Task.painted);
    this.randomChoose();
  }
  async #learn(painting: Node): Promise<void> {
    painting.active = false;
    this.isCanMove = false;
    this.girl.play('idle2');
    this.changeSpines();
    await this.say('5');
    void this.addsuccessType(Task.hops);
    this.changeLevel();
  }
  async #put(thing: Node, slot: string, voice: keyof typeof LINES, task: Task, sound = ''): Promise<void> {
    thing.active = false;
    this.isCanMove = false;
    // the last task: nobody can catch her while she speaks
    if (this._successType.length === TASKS - 1) this.decide(!this.isfail);
    this.dress([slot]);
    const told = this.say(voice);
    if (sound) void this.playSound(sound);
    await told;
    void this.addsuccessType(task);
    this.letPlayerAct();
  }
  #openCabinet(door: Node): void {
    door.active = false;
    this.#part(Scene.men).active = true;
    this.#tool(Tool.ya).active = true;
    void this.playSound('yin6');
  }

  // ------------------------------------------------------------ the costume

  protected override card(choice: number) {
    const [name, picture] = this.taiciStrs[3 * this.gameType + choice];
    return { name, picture: `${this.Spa}/${picture}` };
  }
  override btn(event: unknown, data: `${number}`): void {
    if (this.isjiangshisee && this.isFree) this.shibai();
    else super.btn(event, data);
  }
  protected override async choose(choice: number): Promise<void> {
    const [, , voice, sound] = this.taiciStrs[3 * this.gameType + choice];
    await this.#fly(this.ArrBtns[choice]);
    const scene = sound ? this.bg.node.child(this.gameType === 1 ? 'nd4' : 'nd7') : null;
    if (scene) {
      void this.playSound(sound);
      await this.stage.play(scene, scene.name);
      scene.active = false;
    }
    if (choice) this.isfail = true;
    this.changeSolts(this.gameType, choice);
    await this.say(voice);
  }
  /** The chosen thing flies from its card to her. */
  async #fly(chosen: Node): Promise<void> {
    const flying = this.#part(Scene.moveNd);
    nextFrame(() => {
      chosen.get(ClipPlayer).play('xuanzhong');
      const picture = chosen.child('1a');
      flying.position = picture.placeUnder(flying.parent!);
      flying.get(Sprite).picture = picture.get(Sprite).picture;
      picture.get(Sprite).picture = null;
      const { x, y } = this.#part(Scene.endPos);
      tween(flying).to(FLIGHT, { x, y }, 'sineInOut').start();
    });
    await this.stage.wait(FLIGHT);
    flying.get(Sprite).picture = null;
  }
  changeSolts(turn: number, choice: number): void {
    this.dress(this.chachaos[turn][2 * choice + 1], this.chachaos[turn][2 * choice]);
  }

  // ------------------------------------------------------------ the end

  protected override get isUnwinnable(): boolean {
    return this.isfail;
  }
  panduanaimei(): void {
    const { _successType: done } = this;
    if (done.length === TASKS - 1 && !done.includes(Task.painted)) this.#missTheFace();
    if (done.length < TASKS) return;
    if (this.isfail) this.end(false, () => this.shibai2());
    else this.end(true, () => this.shengli());
  }
  /** The last open step: the blank picture and the brush glitter. */
  #missTheFace(): void {
    const brush = this.#tool(Tool.bi);
    const blank = this.#part(Scene.hua1);
    void this.sayOf(blank, '17');
    const glint = () => {
      if (!blank.active || this.isClosing) return;
      sparkle(blank.parent!);
      sparkle(brush);
    };
    glint();
    this.every(GLINTS, glint);
  }
  #hideButtons(): void {
    for (const button of this.ArrBtns) button.active = false;
  }
  /** Sets the monster that speaks. */
  #monster(figure: Skeleton): void {
    this.speakers.monster.figure = figure;
  }
  /** A monster hops up to her. */
  async #inspect(): Promise<void> {
    const monster = this.SpineArrs[Who.jiangshi2];
    this.#tool(Tool.tanchuang).active = false;
    this.SpineArrs[Who.jiangshi].node.active = false;
    this.#part(Scene.shibai3).active = true;
    monster.setSlot('tou2', 0);
    this.#monster(monster);
    await this.stage.play(monster, 'jump', { sing: () => void this.playSound('yin1') });
  }
  async shengli(): Promise<void> {
    await this.#inspect();
    void this.#hopOut();
    await this.say('4');
  }
  /** The monster leads the way out while it still speaks, and she follows. */
  async #hopOut(): Promise<void> {
    const { stage, girl } = this;
    await stage.wait(2.4);
    const leader = this.SpineArrs[Who.jiangshi2];
    const { x, y } = this.SpineArrs[Who.jiangshi].node.parent!;
    const toDoor = (who: Node) => stage.move(who, { x, y: y - 6, scale: 0.92 }, 1.3);
    leader.setSlot('tou1', 1);
    leader.play('idle').on('sing', () => void this.playSound('yin1'));
    stage.loop(girl, 'idle2');
    const out = async () => {
      const monster = this.#part(Scene.shibai3);
      await toDoor(monster);
      await stage.move(monster, { x: x - 20, y: y + 20, scale: 0.8, opacity: 0 }, 0.35);
    };
    stage.run(out);
    await stage.wait(0.7);
    await toDoor(girl.node.parent!);
  }
  async shibai2(): Promise<void> {
    this.#hideButtons();
    await this.#inspect();
    await this.say('unlike');
    this.#part(Scene.shibai3).active = false;
    await this.#caught();
  }
  /** The player moved while the monster looked. */
  shibai(): void {
    this.end(false, async () => {
      this.#hideButtons();
      this.#tool(Tool.tanchuang).active = false;
      this.SpineArrs[Who.jiangshi].node.active = false;
      const awake = this.#part(Scene.shibai2);
      awake.active = true;
      this.#monster(awake.getBelow(Skeleton));
      const told = this.say('2');
      void this.playSound('yin3');
      await told;
      awake.active = false;
      await this.#caught();
    });
  }
  async #caught(): Promise<void> {
    const hungry = this.SpineArrs[Who.fail];
    this.#part(Scene.shibai).active = true;
    this.#monster(hungry);
    await this.say('2_1');
    void this.playSound('DaPo');
    await this.stage.play(hungry, 'go');
    await this.stage.wait(1);
  }

  // ------------------------------------------------------------ autoplay

  override autoplay: zidonghua = new zidonghua(this, 'isCanMove', () => this.#move());
  #move(): Move | void {
    const { autoplay } = this;
    if (this.isjiangshisee) {
      autoplay.yanchitime = 1;
      return autoplay.startChoose(); // asks again then
    }
    const girl = this.girl.node.parent!;
    const drag = (tool: Tool, to = girl) => ({ drag: this.#tool(tool), to });
    const task = this.getFirstId(Task.painted);
    if (task === Task.painted) {
      this.after(FLIGHT, () => autoplay.play(drag(Tool.bi, this.#part(Scene.hua1).parent!)));
      return { tap: this.#tool(Tool.tanchuang) };
    }
    if (task === Task.hops) return drag(Tool.hua);
    if (task < Task.spring) return this.btn(null, '0');
    if (task === Task.spring) return drag(Tool.tanhuang);
    if (task > Task.fangs) return;
    this.after(FLIGHT, () => autoplay.play(drag(Tool.ya)));
    return { tap: this.#tool(Tool.men) };
  }
}
