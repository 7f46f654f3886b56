import { Label, type Node, type Point, type Prefab, Sprite, stopTweens, type TouchEvent, tween } from '#engine';
import { pulse } from '#game/motion/pulse';
import { SceneUtil } from '#game/touch/SceneUtil';
import { levelbase } from '../common/levelbase.ts';
import { fadeThroughBlack } from '../common/transitions.ts';
import { COINS_LOWER, isCoin, MONEY, PLATE } from './goods.ts';
import { wuPinScript } from './wuPinScript.ts';

const POINT = 10;
const DELETE = 11;
/** Half coins are the smallest, but any number can be typed. */
export const cents = (amount: number) => Math.round(amount * 100) / 100;
export const labelOf = (holder: Node): Label => holder.child('lastLabel').get(Label);

/** The customer pays: in cash, for which there is change to give, or by phone, for which the amount is typed. */
export abstract class Checkout extends levelbase {
  shouYinBg!: Node;
  shouYinImgBg!: Node;
  zhaoLingBg!: Node;
  zhaoLingImgBg!: Node;
  heiTu!: Node;
  /** Money in the drawer, by value. */
  zhaoLingNodeArrs: Node[] = [];
  allQianTu_dl: string[] = [];
  lingQianPres!: Prefab;
  /** The keys: 0 to 9, the point, delete. */
  shouJiZhiNodeArrs: Node[] = [];

  onJieZhangZhong = false;
  /** True while the player can type or give change. */
  onClickZhiFuFlag = false;
  shouQianNum = 0;
  /** False while a piece of money flies. */
  zhaoLingCanTouch = true;
  lingYingBiIndex = 0;
  lingQianOnIndex = 0;
  saoMaZhiFuStr = '0';
  #given = 0;
  get zhaoLingEachQian_num(): number {
    return this.#given;
  }
  set zhaoLingEachQian_num(given: number) {
    this.#given = given;
    this.#write('yiZhaoNum', given);
  }
  get hasXiaoShuDian(): boolean {
    return this.saoMaZhiFuStr.includes('.');
  }

  abstract qian_num: number;
  abstract eachQian_num: number;
  protected abstract beforePaying(): void;
  protected abstract complain(): Promise<void>;
  /** Whether this is the last payment, and it is enough. */
  protected abstract winsWith(earned: number): boolean;
  abstract resetAndGoToNext(): Promise<void>;

  async jinRuJieZhang(): Promise<void> {
    if (this.onJieZhangZhong) return;
    this.onJieZhangZhong = true;
    this.beforePaying();
    const byPhone = SceneUtil.Random(0, 1) === 1;
    const offer = this.at(byPhone ? 'shouJiPay' : 'xianJinPay');
    await this.#flash(offer);
    this.onClickZhiFuFlag = true;
    if (!byPhone) return this.#openDrawer();
    this.#type('0');
    this.stage.show(this.at('shouJiZhifu'));
  }
  protected override get holder(): Node {
    return this.shouYinBg;
  }
  async #flash(...parts: Node[]): Promise<void> {
    this.stage.show(...parts);
    for (const part of parts) {
      stopTweens(part);
      part.scale = 1;
      pulse(part, 1.15);
    }
    await this.stage.wait(1);
    this.stage.hide(...parts);
  }

  showHeiTu(from: Node[], to: Node[]): Promise<void> {
    return fadeThroughBlack(this, this.heiTu, null, null, () => {
      this.stage.hide(...from);
      this.stage.show(...to);
    });
  }
  get #till(): Node[] {
    return [this.shouYinBg, this.shouYinImgBg];
  }
  get #drawer(): Node[] {
    return [this.zhaoLingBg, this.zhaoLingImgBg];
  }

  // ------------------------------------------------------------ change

  /** The customer pays with the next whole hundred. */
  async #openDrawer(): Promise<void> {
    const { eachQian_num: bill } = this;
    this.shouQianNum = 100 * (Math.floor(bill / 100) + 1);
    this.#write('shouYinNum', this.shouQianNum);
    this.#write('eachJinENum', bill);
    this.#write('xuYaoZhao', this.#due);
    this.zhaoLingEachQian_num = 0;
    this.lingYingBiIndex = this.lingQianOnIndex = 0;
    for (const piece of [...this.#plate.children]) piece.destroy();
    await this.showHeiTu(this.#till, this.#drawer);
    void this.playSound('shouyin');
  }
  get #due(): number {
    return cents(this.shouQianNum - this.eachQian_num);
  }
  get #plate(): Node {
    return this.zhaoLingBg.child('lingQian');
  }
  #write(holder: string, amount: number): void {
    labelOf(this.zhaoLingBg.child(`receipt/${holder}`)).text = `${amount}`;
  }

  #give(kind: number): void {
    void this.playSound('dianji');
    this.#fly(kind, MONEY[kind], plateOf(kind), () => this.#put(kind));
  }
  #put(kind: number): void {
    const piece = this.lingQianPres();
    const place = isCoin(kind) ? this.lingYingBiIndex++ : this.lingQianOnIndex++;
    const low = isCoin(kind) ? 5 * place - COINS_LOWER : 10 * place;
    piece.setPosition(5 * place + SceneUtil.Random(-10, 10), low + SceneUtil.Random(-5, 5));
    this.#plate.addChild(piece);
    const money = piece.get(wuPinScript);
    money.setColor(kind);
    money.id = kind;
    this.zhaoLingEachQian_num += MONEY[kind].value;
  }
  #takeBack(): void {
    const last = this.#plate.children.at(-1)?.tryGet(wuPinScript);
    if (!last) return;
    const { id: kind } = last;
    last.xiaoshi();
    if (isCoin(kind)) this.lingYingBiIndex--;
    else this.lingQianOnIndex--;
    this.#fly(kind, plateOf(kind), MONEY[kind], () => (this.zhaoLingEachQian_num -= MONEY[kind].value));
  }
  #fly(kind: number, from: Point, { x, y }: Point, arrived: () => void): void {
    const money = this.zhaoLingBg.child('feiQian');
    this.zhaoLingCanTouch = false;
    money.get(Sprite).picture = this.allQianTu_dl[kind];
    money.setPosition(from.x, from.y);
    this.stage.show(money);
    this.#land = () => {
      this.#land = () => {};
      stopTweens(money);
      this.stage.hide(money);
      this.zhaoLingCanTouch = true;
      arrived();
    };
    tween(money)
      .to(0.3, { x, y }, 'quadOut')
      .call(() => this.#land())
      .start();
  }
  /** Ends the flight of a piece of money. The next tap does so: quick ones would be lost, and with them the bill. */
  #land = (): void => {};
  queRenZhao(): void {
    if (!this.#canPay) return;
    this.#land();
    // without any change the tap was meant for the bin of leftovers, which lay where the button is now
    if (!this.#given) return;
    void this.playSound('shouyin');
    const excess = cents(this.zhaoLingEachQian_num - this.#due);
    this.#judge(excess < 0 ? null : this.eachQian_num - excess, () => this.showHeiTu(this.#drawer, this.#till));
  }

  // ------------------------------------------------------------ by phone

  #type(text: string): void {
    this.saoMaZhiFuStr = text;
    labelOf(this.at('shouJiZhifu').child('zhiFuJin')).text = text;
  }
  #press(key: number): void {
    const { saoMaZhiFuStr: text } = this;
    void this.playSound('dianji');
    if (key === POINT) this.#type(this.hasXiaoShuDian ? text : `${text}.`);
    else if (key === DELETE) this.#type(text.slice(0, -1) || '0');
    else this.#type(text === '0' ? `${key}` : `${text}${key}`);
  }
  saoMaZhiFu(): void {
    if (!this.#canPay || this.saoMaZhiFuStr === '0') return; // the same slip: nothing is typed yet
    const [keys, scanner, phone, done] = ['shouJiZhifu', 'shouJiQiang', 'shouJiPay', 'shouJiCg'].map((name) =>
      this.at(name),
    );
    const amount = Number.parseFloat(this.saoMaZhiFuStr);
    this.#judge(amount > this.eachQian_num ? null : amount, async () => {
      this.stage.hide(keys);
      this.stage.show(scanner);
      await this.#flash(phone);
      void this.playSound('saoma');
      await this.#flash(done);
      this.stage.hide(scanner);
    });
  }

  // ------------------------------------------------------------ both

  /** What the customer pays after the scene. `null`: he was cheated and pays nothing. */
  #judge(earned: number | null, scene: () => Promise<void>): void {
    this.onClickZhiFuFlag = false;
    if (this.winsWith(earned ?? 0)) this.decide(true); // the player may leave before the customer does
    this.stage.run(async () => {
      await scene();
      if (earned === null) await this.complain();
      else {
        this.qian_num += earned;
        await this.stage.wait(1);
      }
      await this.resetAndGoToNext();
    });
  }
  get #canPay(): boolean {
    return this.onClickZhiFuFlag && !this.isClosing;
  }
  override onTouchEndEvent({ currentTarget: touched }: TouchEvent): void {
    if (!this.#canPay || !touched?.active) return;
    const key = this.shouJiZhiNodeArrs.indexOf(touched);
    const money = this.zhaoLingNodeArrs.indexOf(touched);
    if (key < 0) this.#land();
    if (key >= 0 || money >= 0) pulse(touched, 0.9, 0.06);
    if (key >= 0) this.#press(key);
    else if (money >= 0) this.#give(money);
    else if (touched === this.#plate) this.#takeBack();
  }
}

const plateOf = (kind: number) => ({ x: PLATE.x, y: PLATE.y - (isCoin(kind) ? COINS_LOWER : 0) });
