import { type Node, type Skeleton, type TouchEvent, tween } from '#engine';
import { sparkle } from '#game/kit/sparkle';
import { click } from '#game/touch/click';
import { drag } from '#game/touch/drag';
import { levelbase } from '../common/levelbase.ts';
import { HINTS, LINES, Member, OPENING, QUIPS } from './lines.ts';

const { bb, mm, jj, nn, bing, gui, shu, niao, tv } = Member;
/** Where people overlap, the first one in this list takes the barbell. */
const FIRST = [mm, nn, jj, bing, gui, shu, tv, bb, niao];

/** After the holidays the whole family is fat, even the fridge. Everybody gets a barbell. */
export class level_QuanJiaJianFei extends levelbase {
  override lines = LINES;
  override daans = HINTS;
  override won = { after: 2, cheers: true };

  bg!: Node;
  qipao!: Node;
  pangList: Node[] = [];
  gangList: Node[] = [];
  tvNode!: Node;
  doorNode!: Node;
  windowNode!: Node;
  guiDoorNode!: Node;
  gezi!: Skeleton;

  completeCount = 0;
  niaogang = false;

  override start(): void {
    void this.view_qipao(OPENING);
    this.stage.run(() => this.#somebodyHides());
  }
  protected override get everybody(): readonly Node[] {
    return [...this.gangList, this.pangList[niao]];
  }
  view_qipao(text: string): Promise<void> {
    return this.say(text);
  }
  /** Hidden people make their doors move. */
  async #somebodyHides(): Promise<void> {
    const covers = [this.doorNode, this.windowNode, this.tvNode, this.guiDoorNode];
    for (let turn = 0; !this.isClosing; turn++) {
      await this.stage.wait(3);
      const cover = covers[turn % covers.length];
      const isShut = cover === this.doorNode || cover === this.windowNode ? cover.active : !cover.opacity;
      if (!isShut) continue;
      this.sharedSound('锤子');
      const bulge = this.bg.find(`${cover.name}Shut`) ?? cover;
      tween(bulge).to(0.1, { scaleX: 1.06 }, 'quadOut').to(0.25, { scaleX: 1 }, 'elasticOut').start();
    }
  }
  #touched(): void {
    this.sharedSound('物品拖动音效');
  }

  override onTouchStartEvent({ currentTarget: thing }: TouchEvent): void {
    if (this.isClosing) return;
    if (!thing?.tryGet(drag)) this.#touched();
    if (thing === this.doorNode) this.#reveal(jj, thing);
    else if (thing === this.windowNode) this.#reveal(niao, thing);
    else if (thing === this.tvNode && !thing.opacity) {
      thing.opacity = 255;
      this.pangList[tv].active = true;
      thing.tryGet(click)?.destroy();
    }
  }
  #reveal(member: Member, cover: Node): void {
    cover.active = false;
    this.pangList[member].active = true;
  }
  override onTouchMoveEvent(event: TouchEvent): void {
    this.followIn(this.bg, event);
  }
  override onTouchEndEvent({ currentTarget: thing }: TouchEvent): void {
    if (!thing || this.isClosing) return;
    this.#touched();
    if (thing.name === 'nailao' && this.isOn(thing, this.guiDoorNode)) {
      this.useUp(thing);
      this.guiDoorNode.opacity = 255;
      this.pangList[shu].active = true;
    }
    // the cheese is no barbell
    if (thing.name !== 'gang') return;
    const open = FIRST.filter((one) => one !== niao || !this.niaogang);
    const member = open.find((one) => this.isOn(thing, this.pangList[one]));
    if (member === undefined) return;
    this.useUp(thing);
    this.#train(member);
  }

  #train(member: Member): void {
    if (member === niao) {
      this.niaogang = true;
      this.gezi.play('idle2');
    } else {
      this.pangList[member].active = false;
      this.gangList[member].active = true;
    }
    const place = this.pangList[member];
    sparkle((member === niao ? place : this.gangList[member]).child('middle'));
    this.#count(member);
    const quip = QUIPS[member];
    if (member === bing) void this.playSound('冰箱音效');
    if (!quip) return;
    void this.view_qipao(quip);
  }
  #count(member: Member): void {
    this.addShangYeHuaId(member);
    this.completeCount++;
    if (this.completeCount === this.gangList.length) this.setGameOver(true);
  }
}
