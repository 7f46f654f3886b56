import { type Label, type Node, type ProgressBar, type Skeleton, type TouchEvent, tween } from '#engine';
import { MapMoveContainerCtrl } from '#game/touch/MapMoveContainerCtrl';
import { levelbase } from '../common/levelbase.ts';
import { APART, COVERS, type Cover, PILE } from './covers.ts';
import { COMPLAINTS, HINTS, HIS_WORDS, LINES } from './lines.ts';

const COLDEST = -45;
const DEGREES = 5;
/** Temperature at which her cheeks get red. */
const THAW = -10;
const UP = 20;
const DOWN = -30;

/** A girl freezes in a cold flat, in which almost everything can be a blanket. */
export class guhuazhaocha_kanjia_xZNaiFang2196 extends levelbase {
  override lines = LINES;
  override daans = Object.values(HINTS);
  override won = { after: 0.5, cheers: true };

  bg!: Node;
  /** By the numbers of `COVERS`: the things of the room, and what they look like on her. */
  CanMoveNodeArrs: Node[] = [];
  beiZiArrs: Node[] = [];
  girlScene!: Node;
  fangXingScene!: Node;
  maoScene!: Node;
  diPiScene!: Node;
  qiangScene!: Node;
  qiangKongScene!: Node;
  spine_girl!: Skeleton;
  lastLabel!: Label;
  jdt!: ProgressBar;

  wenDu_num = 0;
  comp_num = 0;
  /** Layers of the pile, from below. */
  complete_itemArr: number[] = [];
  /** False while something falls. */
  cantouch = true;
  maoShangBeiZiHasDragFlag = false;
  qiangBiHasDragFlag = false;
  jiaFaHasDragFlag = false;

  override onLoad(): void {
    super.onLoad();
    new MapMoveContainerCtrl(this.bg, { canscale: true }).start();
  }
  override start(): void {
    const hair = this.at('girlJiaFa');
    // a phone call or a popup: the wig goes back on
    hair.on('touch-cancel', ({ interrupted }: TouchEvent) => interrupted && this.#liftWig(hair, false), this);
    void this.#remark('tc_1');
  }
  override levelUpdate(dt: number): void {
    super.levelUpdate(dt);
    this.jdt.progress = this.wenDu_num / (COVERS.length * DEGREES);
    this.lastLabel.text = `温度：${this.wenDu_num + COLDEST}度`;
  }
  #remark(voice: keyof typeof HIS_WORDS): Promise<void> {
    return this.say(this.jiaFaHasDragFlag ? HIS_WORDS[voice] : voice);
  }
  /** Jokes that are being told. Each is heard only once, so nobody complains about the cold meanwhile. */
  #jokes = 0;
  async #joke(told: Promise<void>): Promise<void> {
    this.#jokes++;
    await told;
    this.#jokes--;
  }

  // ------------------------------------------------------------ touches

  protected override get acceptsTools(): boolean {
    return this.cantouch;
  }
  /** Too early are the scissors while the cat has its blanket, and the hammer while plaster lies over the bricks. */
  protected override isEarly(thing: Node): boolean {
    const later = { jianDao: this.maoScene, chuiZi: this.qiangKongScene }[thing.name];
    return super.isEarly(thing) || (!!later && this.isOn(thing, later));
  }
  protected override get canSkipLine(): boolean {
    return false;
  }
  override onTouchStartEvent({ currentTarget: thing }: TouchEvent): void {
    if (thing?.name === 'girlJiaFa' && !this.isClosing) this.#liftWig(thing);
  }
  override onTouchMoveEvent(event: TouchEvent): void {
    this.followIn(this.bg, event);
  }
  override onTouchEndEvent({ currentTarget: thing }: TouchEvent): void {
    if (!thing || this.isClosing) return;
    const { name } = thing;
    if (name === 'girlJiaFa') this.takeWig(thing);
    else if (name === 'jianDao') this.cut(thing);
    else if (name === 'guiZiClick') this.openWardrobe(thing);
    else if (!this.cantouch) return;
    else if (name === 'chuiZi') void this.strike(thing);
    else this.cover(thing, name as Cover);
  }
  #free(cover: Cover): void {
    this.CanMoveNodeArrs[COVERS.indexOf(cover)].active = true;
  }
  protected override get holder(): Node {
    return this.bg;
  }

  // ------------------------------------------------------------ what has to be freed first

  #liftWig(hair: Node, up = true): void {
    hair.child('wig').active = up;
    this.spine_girl.setSlot('6a', up ? 0 : 1);
  }
  takeWig(hair: Node): void {
    this.#liftWig(hair);
    hair.active = false;
    this.#free('jiafaBei');
    this.jiaFaHasDragFlag = true;
    // her bubble must not cover what lies on the floor
    void this.#joke(this.sayOf(this.CanMoveNodeArrs[COVERS.indexOf('jiafaBei')], 'tc_4'));
  }
  openWardrobe(door: Node): void {
    door.active = false;
    this.view_target('guiZiOpen');
    this.#free('yiGuiYiFuBei');
  }
  cut(scissors: Node): void {
    if (!this.maoShangBeiZiHasDragFlag || !this.isOn(scissors, this.maoScene)) return;
    this.useUp(scissors);
    this.maoScene.child('old').active = false;
    this.maoScene.child('new').active = true;
    this.view_target('maoDianZi', false);
    this.#free('maoDianZiBei');
    void this.#joke(this.#remark('tc_3'));
  }
  async strike(hammer: Node): Promise<void> {
    const { qiangScene: plaster, qiangKongScene: bricks, diPiScene: boards } = this;
    if (this.isOn(hammer, plaster)) {
      await this.qiangBiChuiMove(hammer, 'qiangBiChui', plaster);
      this.#free('qiangBei');
    } else if (this.qiangBiHasDragFlag && this.isOn(hammer, bricks)) {
      await this.qiangBiChuiMove(hammer, 'qiangBiChui', bricks);
      this.view_target('waiRen');
      this.#free('baoZhiBei');
      void this.#joke(this.#remark('tc_5'));
    } else if (this.isOn(hammer, boards)) {
      await this.qiangBiChuiMove(hammer, 'diMianChui', boards);
      this.#free('diPiBei');
    }
  }
  async qiangBiChuiMove(hammer: Node, name: string, broken: Node): Promise<void> {
    const blow = this.at(name);
    this.cantouch = false;
    hammer.active = false;
    blow.active = true;
    void this.playSound('抡大锤');
    await tween(blow).to(0.2, { angle: DOWN }, 'quadIn').start().done;
    blow.active = false;
    blow.angle = UP;
    broken.active = false;
    hammer.active = true;
    this.cantouch = true;
  }

  // ------------------------------------------------------------ covers

  cover(thing: Node, cover: Cover): void {
    if (!this.isOn(thing, cover === 'yiZiDianBei' ? this.fangXingScene : this.girlScene)) return;
    this.useUp(thing);
    this.completeStep(HINTS[cover]);
    const kind = COVERS.indexOf(cover);
    if (!APART.includes(cover)) return void this.updateBeiZiMove(kind);
    this.beiZiArrs[kind].active = true;
    if (cover === 'shouBanBoxBei') this.view_target('shouBanBox2');
    this.#count();
  }
  /** Drops a blanket onto the pile. */
  async updateBeiZiMove(kind: number): Promise<void> {
    const layer = this.beiZiArrs[kind];
    const place = this.complete_itemArr.length;
    this.cantouch = false;
    this.complete_itemArr.push(kind);
    layer.zIndex = PILE.z + place;
    layer.setPosition(PILE.x + PILE.dx * place, PILE.from);
    layer.active = true;
    await tween(layer)
      .to(0.6, { y: PILE.y + PILE.dy * place }, 'quadIn')
      .start().done;
    this.view_target('liBeiZi');
    this.qiangBiHasDragFlag ||= COVERS[kind] === 'qiangBei';
    this.maoShangBeiZiHasDragFlag ||= COVERS[kind] === 'maoGaiBei';
    this.cantouch = true;
    this.#count();
  }
  #count(): void {
    this.wenDu_num += DEGREES;
    this.comp_num++;
    const degrees = this.wenDu_num + COLDEST;
    if (degrees === THAW) this.stage.loop(this.spine_girl, 'thaws');
    if (this.comp_num < COVERS.length) {
      const [, voices] = COMPLAINTS.find(([upTo]) => degrees <= upTo)!;
      if (!this.#jokes) void this.#remark(voices[(this.comp_num - 1) % voices.length]);
      return;
    }
    this.end(true, () => {
      this.spine_girl.play('warm');
      return this.stage.wait(1);
    });
  }
}
