import { ClipPlayer, type Node, nextFrame, type Point, tween } from '#engine';
import { shakeRefused } from '../common/touchFeedback.ts';
import { ZoomLevel } from '../kinds/zoom/ZoomLevel.ts';
import { HINTS, LINES, REMARKS } from './lines.ts';

/** Places that take a note show their first child before and their second one after. */
export enum Scene {
  chuanghu = 0,
  men = 1,
  dong = 2,
  chuang = 3,
  bg = 4,
  mao = 5,
  shu = 6,
  gou = 7,
  mama = 8,
  nver = 9,
  laowang = 10,
  xiaosan1 = 11,
  xiaosan2 = 12,
  mao1 = 13,
  mao2 = 14,
  gou1 = 15,
  gou2 = 16,
  shu1 = 17,
  shu2 = 18,
  max = 19,
}
export enum Tool {
  baba = 0,
  men = 1,
  hongqun = 2,
  mao = 3,
  gou = 4,
  shu = 5,
  max = 6,
}
export enum Who {
  mao = 0,
  shu = 1,
  gou = 2,
  mama = 3,
  nver = 4,
  laowang = 5,
  max = 6,
}
interface Pet {
  tool: Tool;
  who: Who;
  place: Scene;
  /** Its things, which fly after it. */
  parts: readonly [Scene, Scene];
  /** Notes that are lost with it. */
  costs: number;
  /** The part of its figure that is hidden while it is held. */
  slot?: string;
}
const PETS: readonly Pet[] = [
  { tool: Tool.mao, who: Who.mao, place: Scene.mao, parts: [Scene.mao1, Scene.mao2], costs: 2, slot: 'pen' },
  { tool: Tool.gou, who: Who.gou, place: Scene.gou, parts: [Scene.gou1, Scene.gou2], costs: 1, slot: 'zhuo' },
  { tool: Tool.shu, who: Who.shu, place: Scene.shu, parts: [Scene.shu1, Scene.shu2], costs: 1 },
];
/** Animations of figures that are cared for. */
const HAPPY: Partial<Record<Scene, readonly [Who, string]>> = {
  [Scene.mao]: [Who.mao, 'idle2'],
  [Scene.shu]: [Who.shu, 'idle2'],
  [Scene.gou]: [Who.gou, 'idle2'],
  [Scene.mama]: [Who.mama, 'idle3'],
  [Scene.nver]: [Who.nver, 'idle2'],
  [Scene.laowang]: [Who.laowang, 'idle2'],
};
const OUTSIDE = { x: -85, y: 270 };
/** The same place in the space of the node `things`. */
const THINGS_OUTSIDE = { x: -90, y: 10 };
const FLIGHT = 0.33;
const MIN_DRAG = 20;
/** Seconds between two knocks. */
const KNOCKS = 3;
const NOTES = 11;
const TASKS = 12;

/** Eleven bank notes for a poor family. All of them help if the father leaves. */
export class level_guhuazhaocha_font_meihaoweilai extends ZoomLevel {
  override lines = LINES;
  override won = { after: 1, cheers: true };
  override daans = HINTS;
  override remarks = REMARKS;
  ScensNodeArrs: Node[] = [];
  /** Places for notes, in the order in which a dropped one tries them. */
  panduansx: Node[] = [];
  qianNodeArrs: Node[] = [];
  /** Notes that are spent or lost. */
  qianusedNum = 0;
  #events = 0;

  override start(): void {
    this.fitScene();
    this.addTouch(...this.qianNodeArrs, ...this.CanMoveNodeArrs);
    void this.say('tc_6');
    this.every(KNOCKS, () => this.#knock());
  }
  /** Somebody waits behind the door as soon as it can be opened. */
  #knock(): void {
    const door = this.CanMoveNodeArrs[Tool.men];
    if (!door.active || !this.#opens(door) || this.isClosing) return;
    this.sharedSound('敲门声');
    shakeRefused(door, 0, 3);
  }

  // ------------------------------------------------------------ touches

  protected override canDrag(node: Node): boolean {
    return node !== this.CanMoveNodeArrs[Tool.men] && node !== this.CanMoveNodeArrs[Tool.hongqun];
  }
  #petOf(node: Node): Pet | undefined {
    return PETS.find(({ tool }) => this.CanMoveNodeArrs[tool] === node);
  }
  #showSlot({ who, slot }: Pet, shown: boolean): void {
    if (slot) this.SpineArrs[who].setSlot(slot, shown ? 1 : 0);
  }
  protected override lifted(node: Node): void {
    const pet = this.#petOf(node);
    if (pet) this.#showSlot(pet, false);
    else if (node === this.CanMoveNodeArrs[Tool.hongqun]) shakeRefused(node, 0); // the dress swings on its hanger
  }
  protected override putDown(node: Node): void {
    const pet = this.#petOf(node);
    if (pet) this.#showSlot(pet, true);
  }
  protected override released(node: Node): 'stays' | void {
    const isDragged = Math.max(Math.abs(node.x - this.initPos.x), Math.abs(node.y - this.initPos.y)) > MIN_DRAG;
    const pet = this.#petOf(node);
    if (node === this.CanMoveNodeArrs[Tool.men]) this.#openDoor();
    else if (pet) return this.#throwOut(pet, isDragged);
    else if (!isDragged) return;
    else if (node === this.CanMoveNodeArrs[Tool.baba]) return this.#sendAway(node);
    else if (this.qianNodeArrs.includes(node)) this.#spend(node);
  }
  getIdByPX(node: Node): number {
    return Math.max(0, this.ScensNodeArrs.indexOf(node));
  }
  #isOpen(place: Node): boolean {
    return place.child('old').active;
  }
  /** Nobody pays for an animal that is gone. */
  protected override get isUnwinnable(): boolean {
    return PETS.some(({ tool }) => !this.CanMoveNodeArrs[tool].active);
  }
  /** No video is offered that could only prolong a lost attempt. */
  override get LevelAddTime(): number {
    return this.isUnwinnable ? 0 : super.LevelAddTime;
  }

  // ------------------------------------------------------------ what can be done

  #sendAway(father: Node): 'stays' | void {
    const lover = [this.ScensNodeArrs[Scene.xiaosan1], this.ScensNodeArrs[Scene.xiaosan2]];
    if (!this.isOn(father, lover[0])) return void this.say('tc_12');
    this.deleteTouch(father);
    father.get(ClipPlayer).play('fei1');
    for (const part of lover) part.get(ClipPlayer).play('fei2');
    void this.playSound('撞飞');
    this.after(FLIGHT, () => {
      for (const gone of [...lover, father]) gone.active = false;
      void this.addsuccessType(0);
    });
    return 'stays';
  }
  #opens(door: Node): boolean {
    return !this.#isOpen(door) && !this.CanMoveNodeArrs[Tool.baba].active;
  }
  #openDoor(): void {
    const door = this.CanMoveNodeArrs[Tool.men];
    if (!this.#opens(door)) return shakeRefused(door, 0, 2);
    door.active = false;
    this.ScensNodeArrs[Scene.laowang].active = true;
    this.SpineArrs[Who.laowang].node.active = true;
    void this.playSound('开门');
    void this.#thenJudge(this.say('tc_9'));
  }
  #throwOut(pet: Pet, isDragged: boolean): 'stays' | void {
    const node = this.CanMoveNodeArrs[pet.tool];
    const isOut =
      isDragged && this.isOn(node, this.ScensNodeArrs[Scene.chuanghu]) && this.#isOpen(this.ScensNodeArrs[pet.place]);
    if (!isOut) return;
    this.#showSlot(pet, false);
    this.deleteTouch(node);
    this.fei(node, OUTSIDE);
    for (const part of pet.parts) this.fei(this.ScensNodeArrs[part], THINGS_OUTSIDE);
    this.after(FLIGHT, () => void (node.active = false));
    this.qianusedNum += pet.costs;
    this.panduanaimei();
    void this.playSound('撞飞'); // after the end, which silences the level
    if (!this.IsGameOver) this.#grieve();
    return 'stays';
  }
  /** Throws a node out of the window. */
  fei(node: Node, place: Point): void {
    nextFrame(() => {
      if (node.isValid)
        tween(node)
          .to(FLIGHT, { ...place, scale: 0, angle: 720 })
          .start();
    });
  }
  #spend(note: Node): void {
    const place = this.panduansx.find((one) => this.isOn(note, one) && this.#isOpen(one));
    if (!place) {
      const travellers = [this.CanMoveNodeArrs[Tool.baba], this.ScensNodeArrs[Scene.xiaosan1]];
      if (travellers.some((one) => this.isOn(note, one))) void this.say('tc_12');
      return;
    }
    const scene = this.getIdByPX(place);
    const pet = PETS.find((one) => one.place === scene);
    if (pet && !this.CanMoveNodeArrs[pet.tool].active) return;
    note.active = false;
    place.child('old').active = false;
    place.child('new').active = true;
    this.qianusedNum++;
    const [who, look] = HAPPY[scene as Scene] ?? [];
    if (who !== undefined && look) this.SpineArrs[who].play(look);
    if (pet) this.deleteTouch(this.CanMoveNodeArrs[pet.tool]);
    void this.addsuccessType(scene + 1);
  }

  // ------------------------------------------------------------ the end

  get #isWhole(): boolean {
    return this._successType.length === TASKS;
  }
  override addsuccessType(task: number): Promise<void> {
    const told = super.addsuccessType(task);
    // the last note decides, and the player may leave amid the line that follows
    if (this.qianusedNum >= NOTES) this.decide(this.#isWhole);
    return this.#thenJudge(told);
  }
  /** Judges after the newest event only. */
  async #thenJudge(told: Promise<void>): Promise<void> {
    const event = ++this.#events;
    await told;
    if (event === this.#events) this.panduanaimei();
  }
  panduanaimei(): void {
    if (this.qianusedNum < NOTES || this.isClosing) return;
    this.setGameOver(this.#isWhole);
    if (!this.#isWhole) this.#grieve();
  }
  /** A missing animal leaves a task undone. They say so at the throw, and once more if that decides the level later. */
  #grieve(): void {
    for (const who of [Who.mama, Who.nver]) this.SpineArrs[who].play('idle');
    const hasBag = !this.#isOpen(this.ScensNodeArrs[Scene.nver]);
    this.SpineArrs[Who.nver].setSlot('bag', hasBag ? 1 : 0);
    void this.say('tc_11');
  }
}
