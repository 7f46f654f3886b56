import { ClipPlayer, type Node, type Skeleton, type TouchEvent } from '#engine';
import { sparkle } from '#game/kit/sparkle';
import { AudioManager } from '#game/sound/AudioManager';
import { drag } from '#game/touch/drag';
import { GaugeLevel } from '../kinds/gauge/GaugeLevel.ts';
import { HINTS, LINES } from './lines.ts';

/** Those with a hint come first, in the order of the hints. */
export enum eWuPin {
  danBaiFen,
  siWa,
  tengMan,
  qiqiu,
  zhiZhuWang,
  jiaFa,
  laJi,
  siYu,
  shiKuai,
  wuYa,
  max,
}
type Line = keyof typeof LINES;

/** What each thing changes about the woman, and what she says. */
const HELP: Partial<Record<eWuPin, { show: string[]; hide: string; line: Line }>> = {
  [eWuPin.danBaiFen]: { show: ['Lhand_1'], hide: 'Lhand_2', line: '4' },
  [eWuPin.siWa]: { show: ['2_1', '2_2', 'Rleg_2'], hide: 'Rleg_1', line: '5' },
  [eWuPin.tengMan]: { show: ['3_1', 'Rhand_1'], hide: 'Rhand_2', line: '6' },
  [eWuPin.qiqiu]: { show: ['4', 'Lleg_1'], hide: 'Lleg_2', line: '7' },
  [eWuPin.zhiZhuWang]: { show: ['5_1', '5_2'], hide: 'head1', line: '8' },
};
/** What stops the water: how it looks while it falls past her, and when it is stuck. */
const PLUG: Partial<Record<eWuPin, { falls: string; stuck: string; line: Line }>> = {
  [eWuPin.jiaFa]: { falls: 'jiaFaLuo', stuck: 'jiaFaOnPu', line: '9' },
  [eWuPin.laJi]: { falls: 'lajiLuo', stuck: 'lajiOnPu', line: '10' },
  [eWuPin.siYu]: { falls: 'siYuLuo', stuck: 'siYuOn', line: '11' },
};
const BODY = ['body', 'head1', 'Lhand_1', 'Lhand_2', 'Lleg_1', 'Lleg_2', 'Rhand_1', 'Rhand_2', 'Rleg_1', 'Rleg_2'];
const HELPERS = ['2_1', '2_2', '3_1', '4', '5_1', '5_2'];
const AT_FIRST = ['body', 'head1', 'tree', 'Lhand_2', 'Lleg_2', 'Rhand_2', 'Rleg_1'];
/** How far the boat has to be pushed. */
const AWAY = 50;
enum End {
  Won = 1,
  Crow = -1,
  Shark = -2,
}

/** A woman clings to a branch in a waterfall. Five things help her to hold on, three stop the water. */
export class level_guhuazhaocha_kBPuBuQiuSheng2592 extends GaugeLevel {
  override lines = LINES;
  override daans = HINTS;
  protected override caption = '救\n援\n进\n度\n';

  preBg!: Node;
  cgJieSuan!: Node;
  spine_girl!: Skeleton;
  spine_puBu!: Skeleton;
  /** Strength of the waterfall: 1 is the strongest. */
  poBuShuiNum = 1;
  /** The side from which the fish jumps. */
  xiaYuScale = 1;

  override start(): void {
    AudioManager.Instance.playBGM('2592bgm1');
    this.stage.run(() => this.opening());
  }
  async opening(): Promise<void> {
    const { stage: s, preBg } = this;
    const [boats, ...sinking] = ['chuanAll', 'chuan1', 'chuan2', 'preGirl', 'shiti'].map((name) => preBg.child(name));
    const [boat1, boat2, girl, luggage] = sinking;
    await s.wait(0.5);
    await s.move(boats, { x: 0 }, 1);
    s.hide(boats);
    s.show(...sinking);
    await s.wait(0.5);
    void s.play(boat1, 'ani_chuanFan');
    void s.play(boat2, 'ani_chuanFan2');
    await s.wait(0.1);
    void s.play(girl, 'ani_renFan');
    void s.play(luggage, 'ani_renFan2');
    await s.wait(0.1);
    void this.playSound('yin2');
    await s.wait(0.7);
    AudioManager.Instance.stopAll();
    AudioManager.Instance.playBGM('2572bgm');
    s.run(() => this.xiaYuOnJump());
    await this.showHeiTu(preBg, this.mainBg, () => this.#arrive());
    await this.say('3');
    this.can_click = !this.isClosing;
    await this.revealTools();
  }
  #arrive(): void {
    this.#flow('idle3');
    this.spine_girl.wear(AT_FIRST, [...BODY, ...HELPERS]);
  }
  #flow(hers: string): void {
    this.stage.loop(this.spine_puBu, `idle${this.poBuShuiNum}`);
    this.stage.loop(this.spine_girl, hers);
  }

  /** A cheerful fish jumps past. */
  async xiaYuOnJump(): Promise<void> {
    const { stage: s } = this;
    const fish = this.at('pool/yu1');
    const splash = () => {
      const water = this.at(this.xiaYuScale > 0 ? 'pool/xiaShui1' : 'pool/xiaShui2');
      s.run(async () => {
        await s.play(water, 'ani_xiaShui');
        s.hide(water);
      });
    };
    while (this.isValid) {
      splash();
      await s.move(fish, { x: -104.5, y: -600 }, 1, 'quadOut');
      const side = this.xiaYuScale;
      s.run(async () => {
        await s.move(fish, side > 0 ? { x: 26, y: -710 } : { x: -235, y: -763 }, 1, 'quadIn');
        this.xiaYuScale = -side;
        splash();
        fish.scaleX = this.xiaYuScale;
      });
      await s.wait(1.5);
    }
  }

  // ------------------------------------------------------------ what is dropped where

  #held: Node | null = null;

  override onTouchStartEvent(event: TouchEvent): void {
    super.onTouchStartEvent(event);
    const thing = event.currentTarget;
    if (thing && PLUG[eWuPin[thing.name as keyof typeof eWuPin]]) this.stage.run(() => this.#showGaps(thing));
  }
  override onTouchEndEvent(event: TouchEvent): void {
    this.#held = null;
    super.onTouchEndEvent(event);
  }
  /** While a plug is held, the gaps that it can stop sparkle. */
  async #showGaps(thing: Node): Promise<void> {
    this.#held = thing;
    while (this.#held === thing) {
      for (const gap of this.at('gaps').children) sparkle(gap);
      await this.stage.wait(0.7);
    }
  }

  protected override released(thing: Node): boolean {
    if (thing.name === 'huaDongChuan') return this.#pushBoat(thing);
    const item = eWuPin[thing.name as keyof typeof eWuPin];
    if (this.complete_itemArr[item]) return false;
    const plug = PLUG[item];
    const onHer = this.isOn(thing, 'air/girlSc');
    if (!onHer && !(plug && this.isOn(thing, 'puBuSc'))) return false;
    this.use(thing, item, plug && onHer ? -1 : 1);
    if (plug ? onHer : !HELP[item]) this.decide(false); // she falls
    this.stage.run(() => {
      if (plug) return onHer ? this.#fallsPast(plug.falls, 'plug') : this.#stop(item);
      return HELP[item] ? this.#help(item) : this.#trap(item);
    });
    return true;
  }
  #pushBoat(boat: Node): boolean {
    const piece = boat.get(drag);
    if (piece.moveDistance() <= AWAY) return false;
    piece.isback = false;
    boat.active = false;
    this.sharedSound('成功');
    this.complete_itemArr[eWuPin.max] = 1;
    this.at('siYu').active = true;
    return true;
  }
  async #help(item: eWuPin): Promise<void> {
    const { show, hide, line } = HELP[item]!;
    this.completeStep(item);
    this.spine_girl.wear(show, [hide]);
    await this.say(line);
    this.stepDone();
  }
  async #stop(item: eWuPin): Promise<void> {
    const { stuck, line } = PLUG[item]!;
    this.completeStep(item);
    this.at(stuck).active = true;
    this.poBuShuiNum++;
    this.#flow(this.poBuShuiNum === 2 ? 'idle2' : 'idle');
    await this.say(line);
    this.stepDone();
  }
  async #trap(item: eWuPin): Promise<void> {
    if (item === eWuPin.shiKuai) return this.#fallsPast('shiLuo');
    void this.playSound('yin1');
    this.checkLastResult(End.Crow);
  }
  /** Wrong things fall into the pool and wake a monster. */
  async #fallsPast(picture: string, line?: Line): Promise<void> {
    const { stage: s } = this;
    const thing = this.at(picture);
    const said = line && this.say(line);
    void this.playSound('luoxia');
    s.show(thing);
    await s.wait(0.8);
    s.hide(thing);
    await said;
    this.checkLastResult(End.Shark);
  }

  // ------------------------------------------------------------ endings

  protected override ending(result: End): Promise<void> {
    if (result === End.Won) return this.#rescue();
    return result === End.Crow ? this.#crow() : this.#shark();
  }
  async #rescue(): Promise<void> {
    const { stage: s } = this;
    s.hide(this.at('air/girlSc'));
    s.show(this.at('win'));
    await this.say('12');
    this.hideGauge();
    await this.showHeiTu(this.mainBg, this.cgJieSuan);
    await this.say('1');
    await s.wait(0.5);
  }
  async #crow(): Promise<void> {
    const { stage: s } = this;
    s.show(this.at('wuYaFei'));
    await s.wait(0.7);
    await this.say('2');
    this.#leaveBranch();
    s.show(this.at('surf'));
    void s.play(this.at('air/girlSc'), 'ani_nvDiao');
    await s.wait(0.6);
    this.closeBubbles(); // she is under water, and hers would hang over the beach
    await this.failToDoBuHeiTu();
  }
  async #shark(): Promise<void> {
    const { stage: s } = this;
    const jaws = [this.at('air/shaYuOn'), this.at('air/shaYuZui')];
    s.hide(this.at('sleeper'));
    s.show(this.at('surf'));
    void this.playSound('shayu');
    void s.play(jaws[0], 'ani_shaYuChi');
    void s.play(jaws[1], 'ani_shaYuChi2');
    await s.wait(1.1);
    this.#leaveBranch();
    s.hide(this.at('air/girlSc'));
    for (const jaw of jaws) jaw.get(ClipPlayer).pause();
    await s.wait(0.5);
    await this.failToDoBuHeiTu();
  }
  #leaveBranch(): void {
    this.spine_girl.setSlot('tree', 0);
    this.at('tree').active = true;
  }
}
