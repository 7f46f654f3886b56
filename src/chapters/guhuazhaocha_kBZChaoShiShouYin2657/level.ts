import {
  app,
  clamp,
  type Label,
  type Node,
  type Prefab,
  type ProgressBar,
  type Skeleton,
  stopTweens,
  type TouchEvent,
  tween,
} from '#engine';
import { askForVideo, videoPending } from '#game/actions/videos';
import { sparkle } from '#game/kit/sparkle';
import { appear } from '#game/motion/appear';
import { pulse } from '#game/motion/pulse';
import { AudioManager } from '#game/sound/AudioManager';
import { SceneUtil } from '#game/touch/SceneUtil';
import { Globe } from '../common/Globe.ts';
import { Speech } from '../common/Speech.ts';
import { REACTION } from '../common/touchFeedback.ts';
import { Checkout, cents, labelOf } from './Checkout.ts';
import { CAT, COOK, CUSTOMERS, type Customer, LEFTOVERS, ROLLING_PIN, ROWS, SHELF } from './goods.ts';
import { HINTS, LINES } from './lines.ts';
import { wuPinScript } from './wuPinScript.ts';

const GOAL = 10000;
export const GIFT = 500;
const COUNTER_X = 172;
const GONE_X = -800;
const SWEPT_X = -850;
const BAR = { end: 133, length: 426 };
const random = SceneUtil.Random;

/** Seven customers until the supermarket closes: all they buy, and whatever can be sneaked into their bills. */
export class level_guhuazhaocha_kBZChaoShiShouYin2657 extends Checkout {
  override lines = LINES;
  override daans = [...HINTS];
  override timeFrm = 300;
  override speech = new Speech(this, { tail: 0.5 });
  override won = { after: 0.5 };
  override lost = { toast: '游戏失败', after: 0.5 };

  poChanFeng!: Node;
  poChanPai!: Node;
  currRenNode!: Node;
  /** All seven, who come back for the feast. */
  guests!: Node;
  /** The customer; the figure changes. */
  ren!: Skeleton;
  /** Prefabs of goods and of leftovers, by kind. */
  ArrPres: Prefab[] = [];
  zhixiaoPinArrPres: Prefab[] = [];
  jdt!: ProgressBar;
  longTou!: Node;
  wenduNode!: Node;
  shuLiangNode!: Node;
  eachJinENode!: Node;
  allWuPin!: Node;
  jiaQianBtn!: Node;
  /** How much of the bin is left, and how much was missing in the end. */
  leftOver!: Label;
  missing!: Label;

  current_renWuIndex = 0;
  /** Things can be scanned. */
  can_click = false;
  /** 1 for each piece that is scanned, and for each leftover that is sold. */
  complete_itemArr: number[] = [];
  zhiXiaoComp_itemArr: number[] = [];
  zongShuLiang = 0;
  hasDragHuoTui = false;
  /** True while the customer looks away. */
  yongHuOnZuoYouKanFlag = false;
  now_Jishi = 0;
  /** When the customer looks up next, for how many seconds he watches, and for how many he then looks away. */
  biaoJiTime = 0;
  kanJIngtouShiJian = 3;
  jianGeTime = 5;
  zuoYouType = 0;

  #turnover = 0;
  #count = 0;
  #bill = 0;

  get #customer(): Customer {
    return CUSTOMERS[this.current_renWuIndex];
  }

  override onLoad(): void {
    super.onLoad();
    this.shuLiang_num = this.eachQian_num = 0;
    this.#drawBar();
    this.sheZhiZhiXiaoPin();
  }
  override start(): void {
    AudioManager.Instance.playBGM('2657bgm');
    this.stage.run(async () => {
      await this.stage.wait(0.5);
      await this.say('1');
      await this.renWuJinLai();
    });
  }

  // ------------------------------------------------------------ numbers

  get qian_num(): number {
    return this.#turnover;
  }
  set qian_num(turnover: number) {
    const earns = turnover > Math.max(0, this.#turnover);
    this.#turnover = cents(turnover);
    if (earns) this.qianFlyToShang();
    this.after(earns ? 0.7 : 0, () => this.#drawBar());
  }
  #drawBar(): void {
    const share = clamp(this.#turnover / GOAL, 0, 1);
    this.jdt.progress = share;
    this.longTou.x = BAR.end - BAR.length * (1 - share);
    labelOf(this.wenduNode).text = `${this.#turnover}元`;
  }
  qianFlyToShang(): void {
    if (!this.shouYinBg.active) return; // the coins would only fly when the till is back
    const coins = this.at('qianOnFeiShang');
    coins.active = true;
    const goal = this.longTou.placeUnder(coins);
    for (const coin of coins.children) {
      stopTweens(coin);
      const home = coin.get(wuPinScript).startPos;
      coin.set({ active: true, scale: 1, position: home });
      tween(coin)
        .to(0.7, { ...goal, scale: 0 }, 'quadIn')
        .call(() => (coin.active = false))
        .start();
    }
  }
  get shuLiang_num(): number {
    return this.#count;
  }
  set shuLiang_num(count: number) {
    this.#count = count;
    labelOf(this.shuLiangNode).text = `${count}`;
  }
  get eachQian_num(): number {
    return this.#bill;
  }
  set eachQian_num(bill: number) {
    this.#bill = bill;
    labelOf(this.eachJinENode).text = `${bill}`;
  }
  #add(price: number): void {
    this.shuLiang_num++;
    this.eachQian_num += price;
  }
  jiaQianClick(): void {
    if (!this.jiaQianBtn.active || this.isClosing) return;
    askForVideo('video_addCash', () => {
      if (!this.isValid || this.isClosing) return false;
      this.qian_num += GIFT;
      if (this.poChanFeng.active) this.speech.end(); // the money may be enough
    });
  }

  // ------------------------------------------------------------ coming and going

  async renWuJinLai(): Promise<void> {
    const { current_renWuIndex: index, currRenNode, stage } = this;
    if (index >= CUSTOMERS.length) return this.checkLastResult();
    const { figure, buys, hello } = this.#customer;
    this.ren.figure = `${this.bundleName}/spine/${figure}`;
    this.#look(index === CAT ? 'left' : 'front');
    for (const part of [this.at('ganOnShou'), currRenNode.child('6gan'), currRenNode.child('6shou')])
      part.active = index === COOK;
    this.complete_itemArr = buys.flatMap((count) => Array(count).fill(0));
    stage.show(currRenNode);
    await stage.move(currRenNode, { x: COUNTER_X }, 0.5, 'quadOut');
    this.sheZhiWuPin();
    await this.say(hello);
    this.addjt();
    this.yongHuOnZuoYouKanFlag = false;
    this.can_click = true;
    this.#turnedAt = app.time;
    this.#showWatching();
  }
  async resetAndGoToNext(): Promise<void> {
    const { stage, currRenNode, allWuPin } = this;
    await stage.move(currRenNode, { x: GONE_X }, 0.5, 'quadIn');
    stage.hide(currRenNode);
    const sold = this.at('wan').children.filter((_, i) => this.zhiXiaoComp_itemArr[i]);
    for (const piece of [...allWuPin.children, ...sold]) {
      stopTweens(piece);
      void stage.move(piece, { x: SWEPT_X }, 0.5, 'quadIn');
    }
    await stage.wait(0.5);
    for (const piece of [...allWuPin.children]) piece.get(wuPinScript).xiaoshi();
    stage.hide(...sold, this.at('ganOnZhuo'));
    this.addShangYeHuaId(this.current_renWuIndex);
    currRenNode.x = 750;
    this.eachQian_num = this.shuLiang_num = this.zongShuLiang = 0;
    this.current_renWuIndex++;
    this.onJieZhangZhong = false;
    await this.renWuJinLai();
  }
  protected override winsWith(earned: number): boolean {
    return this.#customer === CUSTOMERS.at(-1) && cents(this.qian_num + earned) >= GOAL;
  }
  /** Nobody watches a video for cash that he no longer needs. */
  protected override decide(won: boolean): void {
    super.decide(won);
    this.jiaQianBtn.active = false;
  }
  async checkLastResult(): Promise<void> {
    this.can_click = false;
    await this.#videoAnswered();
    let before = Number.NEGATIVE_INFINITY;
    // only now the player sees how much is missing: as long as videos bring some of it, nothing is lost
    while (this.qian_num < GOAL && this.qian_num > before) {
      before = this.qian_num;
      this.stage.show(this.poChanFeng);
      pulse(this.jiaQianBtn, 1.3, 0.3);
      await this.say('17');
      await this.#videoAnswered();
    }
    const won = this.qian_num >= GOAL;
    this.end(won, () => this.#reckon(won));
  }
  async #videoAnswered(): Promise<void> {
    while (videoPending()) await this.stage.wait(0.1);
  }
  async #reckon(won: boolean): Promise<void> {
    const { stage, poChanFeng, poChanPai } = this;
    if (won) {
      stage.hide(poChanFeng);
      this.#feast();
      await this.say('16');
    } else {
      this.missing.text = `还差${cents(GOAL - this.qian_num)}元就到一万了`;
      stage.show(poChanPai);
      void this.playSound('shibai');
      await stage.move(poChanPai, { y: 0 }, 1, 'bounceOut');
    }
    await stage.wait(0.5);
  }
  #feast(): void {
    const { stage: s, guests } = this;
    sparkle(this.jdt.node);
    s.show(guests);
    for (const [i, guest] of guests.children.entries()) {
      const { y } = guest;
      guest.y = y - 300;
      tween(guest)
        .delay(0.12 * i)
        .call(() => this.sharedSound('点击'))
        .to(0.35, { y }, 'backOut')
        .start();
    }
  }

  // ------------------------------------------------------------ goods

  sheZhiWuPin(): void {
    const filled = ROWS.map(() => 0);
    for (const [kind, count] of this.#customer.buys.entries()) {
      const { row } = SHELF[kind];
      const { x, y, step, scale } = ROWS[row];
      for (let j = 0; j < count; j++) {
        const made = this.#lay(this.ArrPres[kind], kind, this.allWuPin, x + step * filled[row]++, y);
        appear(made, { to: scale, seconds: 0.2 });
      }
    }
  }
  sheZhiZhiXiaoPin(): void {
    for (const [kind, { count }] of LEFTOVERS.entries())
      for (let i = 0; i < count; i++) {
        const prefab = this.zhixiaoPinArrPres[kind];
        const made = this.#lay(prefab, kind, this.at('wan'), random(-120, 150), random(50, 100));
        made.zIndex = random(0, 9); // the expensive ones don't all lie at the bottom
        Globe.getInstance().addTouch(this, made);
        this.zhiXiaoComp_itemArr.push(0);
      }
  }
  #lay(prefab: Prefab, kind: number, holder: Node, x: number, y: number): Node {
    const made = prefab();
    made.setPosition(x, y);
    holder.addChild(made);
    const piece = made.get(wuPinScript);
    piece.id = kind;
    piece.setColor(random(0, 2));
    return made;
  }
  addjt(): void {
    for (const piece of this.allWuPin.children) Globe.getInstance().addTouch(this, piece);
  }
  protected override get acceptsTools(): boolean {
    return this.can_click;
  }
  /** The sausage is for the last customer. */
  protected override isEarly(thing: Node): boolean {
    return super.isEarly(thing) || (thing === this.at('huoTuiChangDrag') && this.current_renWuIndex !== CAT);
  }
  /**
   * Complaints can't be skipped: they say why the money is lost, and the player still taps for goods. Nor can the boss's
   * last words, during which a video can still save the shop.
   */
  protected override get canSkipLine(): boolean {
    return super.canSkipLine && !this.currRenNode.child('nv').active && !this.poChanFeng.active;
  }
  onTouchStart(): void {}
  onTouchMove(): void {}
  onTouchEnd(event: TouchEvent): void {
    const { currentTarget: piece, interrupted } = event;
    if (!this.can_click || this.isClosing || !piece?.active || interrupted) return;
    const goods = this.allWuPin.children.indexOf(piece);
    const leftover = this.at('wan').children.indexOf(piece);
    // the player still skips the greeting, or can't have seen yet that it is over or that the customer looks again
    const isSlip =
      leftover >= 0 &&
      !this.yongHuOnZuoYouKanFlag &&
      (this.speech.isStillSkipping() || app.time - this.#turnedAt < REACTION);
    if (goods >= 0 && !this.complete_itemArr[goods]) this.#scan(piece, goods);
    else if (leftover >= 0 && !this.zhiXiaoComp_itemArr[leftover] && !isSlip) this.#sneak(piece, leftover);
    else return;
    event.stop(); // else the level would wiggle the piece like a useless thing
  }
  #scan(piece: Node, place: number): void {
    void this.playSound('shangpin');
    const { id: kind, startPos } = piece.get(wuPinScript);
    this.#add(SHELF[kind].price);
    this.zongShuLiang++;
    this.complete_itemArr[place] = 1;
    Globe.getInstance().deleteTouch(this, piece);
    stopTweens(piece);
    void this.stage.move(piece, { x: startPos.x - 500 + random(-50, 50) }, 0.5, 'quadIn');
    pulse(this.at('scanner'), 1.08);
    this.#closeRow(SHELF[kind].row, place);
    if (this.zongShuLiang < this.complete_itemArr.length) return;
    this.#stopScanning(() => this.jinRuJieZhang());
  }
  /** The rest of the row moves up. */
  #closeRow(row: number, from: number): void {
    const { step, scale } = ROWS[row];
    for (const [i, piece] of this.allWuPin.children.entries()) {
      const rest = piece.get(wuPinScript);
      if (i <= from || this.complete_itemArr[i] || SHELF[rest.id].row !== row) continue;
      rest.startPos = { x: rest.startPos.x - step, y: rest.startPos.y };
      stopTweens(piece);
      tween(piece)
        .to(0.2, { ...rest.startPos, scale }, 'quadOut')
        .start();
    }
  }
  #sneak(piece: Node, place: number): void {
    void this.playSound('shangpin');
    this.#add(LEFTOVERS[piece.get(wuPinScript).id].price);
    this.zhiXiaoComp_itemArr[place] = 1;
    this.leftOver.text = `还剩${this.zhiXiaoComp_itemArr.filter((sold) => !sold).length}件`;
    Globe.getInstance().deleteTouch(this, piece);
    void this.stage.move(piece, { x: piece.x - random(0, 50), y: 400 + random(-50, 50) }, 0.5, 'quadOut');
    if (!this.yongHuOnZuoYouKanFlag) this.#stopScanning(() => this.zuoYouKanFeiErrorDo());
  }
  #stopScanning(next: () => Promise<void>): void {
    this.can_click = false;
    this.#showWatching();
    this.stage.run(async () => {
      await this.stage.wait(0.5);
      await next();
    });
  }

  // ------------------------------------------------------------ the customer's eyes

  #look(where: 'front' | 'left' | 'right' | 'angry'): void {
    this.ren.play(where);
    this.currRenNode.child('nv').active = where === 'angry';
  }
  /** The sign over a watching customer. Meanwhile a blind hides the bin. */
  #showWatching(): void {
    const watched = this.can_click && !this.yongHuOnZuoYouKanFlag;
    this.currRenNode.child('yan').active = watched;
    const blind = this.at('blind');
    stopTweens(blind);
    tween(blind)
      .to(watched ? 0.25 : 0.12, { scaleY: watched ? 1 : 0.1 }, watched ? 'bounceOut' : 'quadIn')
      .start();
  }
  override levelUpdate(dt: number): void {
    super.levelUpdate(dt);
    if (!this.can_click || this.isClosing || this.current_renWuIndex >= CAT) return;
    this.now_Jishi += dt;
    if (this.now_Jishi >= this.biaoJiTime + this.kanJIngtouShiJian) {
      this.jianGeTime = random(2, 4);
      this.biaoJiTime += this.jianGeTime + this.kanJIngtouShiJian;
      this.#watch(false);
    } else if (this.now_Jishi >= this.biaoJiTime && this.yongHuOnZuoYouKanFlag) this.#watch(true);
  }
  /** When the customer last began to watch: after the greeting, or after a look aside. */
  #turnedAt = Number.NEGATIVE_INFINITY;
  #watch(watching: boolean): void {
    this.yongHuOnZuoYouKanFlag = !watching;
    if (watching) this.#turnedAt = app.time;
    this.#look(watching ? 'front' : this.zuoYouType === 0 ? 'left' : 'right');
    if (!watching) this.zuoYouType = 1 - this.zuoYouType;
    this.#showWatching();
  }
  async zuoYouKanFeiErrorDo(): Promise<void> {
    await this.complain();
    await this.stage.wait(this.speech.rules.tail);
    await this.resetAndGoToNext();
  }
  /** Resolves at the end of the customer's voice. */
  protected override complain(): Promise<void> {
    const { complaint } = this.#customer;
    this.#look('angry');
    void this.say(complaint);
    return this.stage.wait(this.soundLength(complaint));
  }
  protected override beforePaying(): void {
    this.#look(this.current_renWuIndex === CAT && !this.hasDragHuoTui ? 'left' : 'front');
    this.now_Jishi = this.biaoJiTime = 0;
  }

  // ------------------------------------------------------------ the rolling pin and the sausage

  override onTouchStartEvent({ currentTarget: piece }: TouchEvent): void {
    if (piece !== this.at('ganOnShou')) return;
    this.endTimer(this.#giveBack);
    this.#carryPin(true);
  }
  #giveBack = (): void => this.#carryPin(false);
  #carryPin(carried: boolean): void {
    this.at('ganOnShou/carried').active = carried;
    this.currRenNode.child('6gan').active = !carried;
  }
  override onTouchEndEvent(event: TouchEvent): void {
    const { currentTarget: piece } = event;
    if (piece === this.at('ganOnShou')) this.#dropPin(piece!);
    else if (piece === this.at('huoTuiChangDrag')) this.#feed(piece!);
    else super.onTouchEndEvent(event);
  }
  #dropPin(pin: Node): void {
    if (!this.can_click || this.isClosing) return this.#giveBack();
    // the pin is seen on its way back to his hand
    if (!this.isOn(pin, 'zuoSc')) return this.after(0.1, this.#giveBack);
    pin.active = false;
    this.sharedSound('成功');
    this.#add(ROLLING_PIN);
    this.view_target('ganOnZhuo');
  }
  #feed(sausage: Node): void {
    if (!this.can_click || this.isClosing || this.current_renWuIndex !== CAT) return;
    if (!this.isOn(sausage, this.currRenNode)) return;
    sausage.active = false;
    this.sharedSound('成功');
    this.hasDragHuoTui = this.yongHuOnZuoYouKanFlag = true;
    this.#look('front');
    this.#showWatching();
  }
}
