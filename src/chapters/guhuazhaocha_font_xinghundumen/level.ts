import { ClipPlayer, type Label, type Node, nextFrame, type Point, type ProgressBar, Skeleton } from '#engine';
import { shakeRefused } from '../common/touchFeedback.ts';
import { ZoomLevel } from '../kinds/zoom/ZoomLevel.ts';
import { HINTS, LINES, REMARKS } from './lines.ts';

export enum Scene {
  zuozishang = 0,
  zuozidi = 1,
  laopo = 2,
  laogong = 3,
  panzi = 4,
  jiesuan = 5,
  men = 6,
  zuozi = 7,
  max = 8,
}
export enum Item {
  kuangquanshui = 0,
  liuliang = 1,
  yaling = 2,
  jinggubang = 3,
  jiazhuang = 4,
  yijia = 5,
  xingniangmama = 6,
  bannuiang2 = 7,
  banniang1 = 8,
  didi = 9,
  change = 10,
  banlang = 11,
  yueliang = 12,
  chuanglian = 13,
  qunzi = 14,
  max = 15,
}
const PILE = 13;
/** People on the table, and their seats from below. */
const SEATED = [Item.xingniangmama, Item.bannuiang2, Item.banniang1, Item.didi, Item.change, Item.banlang];
const SEATS = [
  [-30, 0],
  [34, 14],
  [-92, 0],
  [96, 0],
  [-56, 146],
  [44, 142],
].map(([x, y]) => ({ x, y }));
/** Things under the dress. They come out one by one, and the dress falls back when they are placed. */
const UNDER_DRESS = [Item.liuliang, Item.yaling, Item.jinggubang];
const AT_FOOT = [Item.kuangquanshui, Item.liuliang, Item.yaling, Item.jiazhuang];
const MIN_DRAG = 10;
const MIN_SWIPE = 30;

/** On the wedding morning everything in the room is piled up against the groom. */
export class level_guhuazhaocha_font_xinghundumen extends ZoomLevel {
  override lines = LINES;
  override daans = HINTS;
  override remarks = REMARKS;
  ScensNodeArrs: Node[] = [];
  jdt!: ProgressBar;
  jdLab!: Label;
  /** Taps on the dress so far. */
  clicknum = 0;

  get #bride(): Skeleton {
    return this.SpineArrs[0];
  }
  get #groom(): Skeleton {
    return this.SpineArrs[1];
  }
  get #goddess(): Skeleton {
    return this.CanMoveNodeArrs[Item.change].child('who').get(Skeleton);
  }

  override start(): void {
    this.fitScene();
    this.addTouch(...this.CanMoveNodeArrs);
    for (const item of UNDER_DRESS) this.CanMoveNodeArrs[item].active = false;
    this.#groom.play('idle').on('attack', () => void this.playSound('撞门'));
    void this.say('tc_1');
  }
  getitemid(node: Node): Item {
    return Math.max(0, this.CanMoveNodeArrs.indexOf(node));
  }

  // ------------------------------------------------------------ touches

  protected override lifted(node: Node): void {
    if (this.getitemid(node) === Item.change) this.#goddess.play('idle2');
  }
  protected override putDown(node: Node): void {
    if (this.getitemid(node) === Item.change) this.#goddess.play('idle1');
  }
  protected override canDrag(node: Node): boolean {
    const item = this.getitemid(node);
    if (item === Item.change) return this.CanMoveNodeArrs[Item.chuanglian].child('open').active;
    return item < Item.chuanglian;
  }
  protected override released(node: Node, carried: Point): void {
    const item = this.getitemid(node);
    if (item === Item.qunzi) return this.#liftDress();
    if (item === Item.chuanglian) return this.#openCurtain(Math.abs(carried.x));
    if (Math.hypot(carried.x, carried.y) > MIN_DRAG) this.dumen(node, AT_FOOT.includes(item) ? 1 : 0);
  }
  #openCurtain(swiped: number): void {
    const curtain = this.CanMoveNodeArrs[Item.chuanglian];
    if (swiped <= MIN_SWIPE) return shakeRefused(curtain.child('closed'), 0, 2);
    this.deleteTouch(curtain);
    curtain.child('closed').active = false;
    curtain.child('open').active = true;
    void this.playSound('拉开');
  }
  #liftDress(): void {
    const dress = this.CanMoveNodeArrs[Item.qunzi];
    const hidden = UNDER_DRESS[this.clicknum++];
    if (hidden === undefined) this.deleteTouch(dress);
    else {
      dress.active = false;
      this.CanMoveNodeArrs[hidden].active = true;
      // no weapon is left under the dress
      if (this.clicknum === UNDER_DRESS.length) dress.child('spikes').active = false;
    }
    this.#bride.play('idle2');
  }

  // ------------------------------------------------------------ the pile

  dumen(node: Node, holder: Scene.zuozishang | Scene.zuozidi): void {
    if (!this.isOn(node, this.ScensNodeArrs[Scene.zuozi])) return;
    const item = this.getitemid(node);
    const copy = this.ScensNodeArrs[holder].child(`${item + 1}`);
    node.active = false;
    const seated = this._successType.filter((one) => SEATED.includes(one)).length;
    if (SEATED.includes(item)) copy.position = SEATS[seated];
    copy.opacity = 0;
    nextFrame(() => {
      copy.opacity = 255;
      copy.active = true;
    });
    if (holder === Scene.zuozishang) copy.zIndex = 2 + 2 * this._successType.length;
    void this.addsuccessType(item);
    if (!UNDER_DRESS.includes(item)) return;
    this.CanMoveNodeArrs[Item.qunzi].active = true;
    this.#bride.play('idle1');
  }
  override addsuccessType(item: number): Promise<void> {
    const told = super.addsuccessType(item);
    const { length } = this._successType;
    this.jdt.progress = length / PILE;
    this.jdLab.text = `${length}/${PILE}`;
    if (length >= PILE) this.end(true, () => this.chenggong(told));
    return told;
  }

  // ------------------------------------------------------------ the end

  async chenggong(told: Promise<void>): Promise<void> {
    const { stage } = this;
    const bride = this.#bride;
    await told;
    await this.say('tc_9');
    void this.say('tc_10');
    this.CanMoveNodeArrs[Item.qunzi].active = false;
    bride.setSlot('skirt', 1);
    bride.speed = 1.5;
    await stage.play(bride, 'run', { attack2: () => this.#burst() });
    await stage.play(this.ScensNodeArrs[Scene.jiesuan], 'jiesuan');
  }
  #burst(): void {
    this.Qipao.active = false; // the bride has run away from it
    const { men, zuozi, panzi } = Scene;
    const play = (node: Node, name: string) => node.get(ClipPlayer).play(name);
    play(this.ScensNodeArrs[men], 'menfei');
    play(this.ScensNodeArrs[zuozi].child('look'), 'zuozifei');
    play(this.ScensNodeArrs[panzi].child('look'), 'feipang');
    this.zhuangfeiwuping();
    this.#groom.stop(); // else he is heard knocking through the wedding
    void this.playSound('撞飞');
  }
  /** Everything flies its own way. */
  zhuangfeiwuping(): void {
    for (const thing of this.ScensNodeArrs[Scene.zuozidi].children) thing.get(ClipPlayer).play(`fei${thing.name}`);
    for (const thing of this.ScensNodeArrs[Scene.zuozishang].children)
      thing.child('look').get(ClipPlayer).play(`fei${thing.name}`);
  }
}
