import { app, ClipPlayer, type Node, type Skeleton, tween } from '#engine';
import { AudioManager } from '#game/sound/AudioManager';
import { loadFiles } from '../kinds/zoom/files.ts';
import { ZoomLevel } from '../kinds/zoom/ZoomLevel.ts';
import { LINES } from './lines.ts';

enum Scene {
  fangdajings = 0,
  di1 = 1,
  di2 = 2,
  men1 = 3,
  men2 = 4,
  max = 5,
}
enum Tool {
  baoxianxiang = 0,
  maojing = 1,
  max = 2,
}
enum Who {
  girl = 0,
  woman = 1,
  man = 2,
  max = 3,
}
const CLOTHES = 0;
const WALL = 5;
const FACE = 10;
const DOOR = 11;
const ALL = 12;
/** The order in which spots are tried. The wall lies behind everything, so it comes last. */
const ORDER = [0, 1, 2, 3, 4, 6, 7, 8, 9, DOOR, WALL];
/** The mother's line about the first forgotten thing. */
const VERDICTS = ['2', '4', '12', '12', '12', 'wall', '13', '2', '12', '12', '17'] as const;

/** Draw order in front of the door frame. */
const INSIDE = 4;
const LONG_PRESS = 1;
const VANISH = 0.2;
/** After so many audible knocks the door only shakes. */
const ALOUD = 4;
/** Where his mother stood behind the door. */
const DOORWAY = -250;
const CELLAR = { x: -65, y: -325, scale: 0.1 };
const MADE_UP = ['face1', 'body1', 'hair1'];
const PLAIN = ['face2', 'body2', 'hair2'];

/** Before the suitor and his mother come in, everything that looks rich goes into the cellar. */
export class level_guhuazhaocha_font_nannvxiangqing extends ZoomLevel {
  override IsHadTime = false;
  override IsHadAddTime = false;
  override lines = LINES;
  SceneArrs: Node[] = [];
  startClickTime = 0;

  get girl(): Skeleton {
    return this.SpineArrs[Who.girl];
  }
  get #safe(): Node {
    return this.CanMoveNodeArrs[Tool.baoxianxiang];
  }
  get #towel(): Node {
    return this.CanMoveNodeArrs[Tool.maojing];
  }
  /** A valuable (side 1), or what takes its place (side 2). */
  #spot(task: number, side: 1 | 2 = 1): Node {
    return this.bg.node.child(`nd${task + 1}_${side}`);
  }

  override start(): void {
    this.fitScene();
    loadFiles(this);
    this.addTouch(...this.CanMoveNodeArrs, ...this.SceneArrs[Scene.fangdajings].children);
    this.girl.wear([...MADE_UP, '1a'], [...PLAIN, '1b']);
    AudioManager.Instance.playBGM('bgm');
    const man = this.SpineArrs[Who.man];
    man.node.parent!.zIndex = 2;
    man.play('zhuang').on('attack', () => this.#knock());
    this.stage.run(async () => {
      await this.say('01');
      // she may be answering the player, who has to hear this before he tries the door
      while (this.speech.sayNum.some((lines) => lines > 0)) await this.stage.wait(0.2);
      if (!this.isClosing) await this.say('0');
    });
  }
  #knocks = 0;
  #knock(): void {
    for (const leaf of [Scene.men1, Scene.men2].map((i) => this.SceneArrs[i]))
      if (leaf.activeInHierarchy) leaf.get(ClipPlayer).play('sf');
    if (this.#knocks++ < ALOUD) void this.playSound('敲门');
  }

  // ------------------------------------------------------------ touches

  protected override canDrag(node: Node): boolean {
    return node !== this.#safe;
  }
  protected override lifted(node: Node): void {
    if (node !== this.#safe) return;
    this.startClickTime = app.host.now();
    node.get(ClipPlayer).play('dial');
    this.stage.run(() => this.#holdOn(node.child('ring')));
  }
  /** A ring runs round the finger: hold on until it is closed. */
  async #holdOn(ring: Node): Promise<void> {
    const began = this.startClickTime;
    for (const dot of ring.children) dot.active = false;
    this.stage.show(ring);
    for (const dot of ring.children) {
      await this.stage.wait(LONG_PRESS / ring.children.length);
      if (began !== this.startClickTime || !ring.active) return;
      dot.active = true;
    }
  }
  protected override putDown(node: Node): void {
    if (node !== this.#safe) return;
    node.get(ClipPlayer).stop();
    this.stage.hide(node.child('ring'));
  }
  protected override released(node: Node): void {
    if (node === this.#safe) this.#openSafe();
    else if (node === this.#towel) this.#wipe();
    else this.#hide(node);
  }
  #openSafe(): void {
    const safe = this.#safe;
    if (app.since(this.startClickTime) <= LONG_PRESS) return;
    this.deleteTouch(safe);
    safe.child('closed').active = false;
    safe.child('open').active = true;
    this.#spot(7).active = true;
    for (const side of [1, 2] as const) this.#spot(7, side).zIndex = 1;
    void this.playSound('开门');
  }
  #wipe(): void {
    const towel = this.#towel;
    if (!this.isOn(towel, this.girl.node.parent!)) return;
    this.deleteTouch(towel);
    this._successType.push(FACE); // counted now: the guests may come in while she is wiped
    towel.get(ClipPlayer).play('cha');
    this.after(1, () => {
      towel.active = false;
      this.girl.wear(PLAIN, MADE_UP);
      void this.addsuccessType(FACE);
    });
  }
  #hide(token: Node): void {
    const task = ORDER.find((one) => this.isOn(token, this.#spot(one)));
    if (task === undefined) {
      if (this.#safe.child('closed').active && this.isOn(token, this.#safe)) void this.say('18');
      return;
    }
    token.active = false;
    this.isCanMove = false;
    const spot = this.#spot(task);
    const cheap = task === CLOTHES ? null : this.#spot(task, 2);
    if (cheap) cheap.active = true;
    if (task === CLOTHES) this.girl.wear(['1b'], ['1a']);
    if (task === DOOR) spot.active = false;
    else this.xiaoshi(spot);
    void this.addsuccessType(task);
    if (task === DOOR) this.end(this.#isPoor, () => this.panduanaimei());
  }
  /** Moves a valuable into the cellar. */
  xiaoshi(spot: Node): void {
    for (const part of spot.children) part.active = true;
    spot.zIndex = 105;
    tween(spot).to(VANISH, CELLAR).start();
    this.SceneArrs[Scene.di1].get(ClipPlayer).play('xian1');
    this.SceneArrs[Scene.di2].get(ClipPlayer).play('xian2');
    this.after(VANISH, () => {
      spot.active = false;
      this.isCanMove = true;
    });
  }

  // ------------------------------------------------------------ the visit

  get #isPoor(): boolean {
    return this._successType.length >= ALL;
  }
  async panduanaimei(): Promise<void> {
    const { stage } = this;
    const [, woman, man] = this.SpineArrs;
    await stage.wait(1.5);
    this.#spot(DOOR, 2).get(ClipPlayer).play('menfei');
    void this.playSound('撞飞');
    man.node.parent!.zIndex = INSIDE;
    woman.node.parent!.zIndex = INSIDE + 1; // the son walks by behind her
    woman.node.parent!.get(ClipPlayer).play('nvdaiji');
    await stage.play(man, 'sao');
    if (this.#isPoor) {
      stage.loop(woman, 'win');
      stage.loop(man, 'move');
      void stage.move(man.node.parent!, { x: 0, y: -150 }, 1).then(() => stage.loop(man, 'win'));
      await this.sayOf(man.node.parent!, '16'); // the son walks by
    } else {
      stage.loop(woman, 'fail');
      await stage.move(man.node.parent!, { x: DOORWAY }, 0.3, 'sineInOut');
      stage.loop(man, 'fail');
      await this.say(VERDICTS[this.getFirstId(0)]);
    }
  }
}
