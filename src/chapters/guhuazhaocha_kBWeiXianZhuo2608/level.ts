import type { Node, Skeleton } from '#engine';
import { AudioManager } from '#game/sound/AudioManager';
import { GaugeLevel } from '../kinds/gauge/GaugeLevel.ts';
import { HINTS, LINES } from './lines.ts';

/** Those with a hint come first, in the order of the hints. */
export enum eWuPin {
  zhangLang,
  pingDiGuo,
  siWa,
  feiZao,
  fengShan,
  guanDao,
  shiWu,
  youMaBu,
  zhiZhuWang,
  shiKuai,
  max,
}

/** The clown's slots while he climbs, and at the foot of the pole. */
const CLIMBS = ['body', 'tou', 'dabiL', 'dabiR', 'xiaobiL', 'xiaobiR', 'shouL', 'shouR'].map((part) => `xc1_${part}`);
const FALLEN = ['xc2_bdy', 'xc2_shou', 'xc_ying'];
const LEFT_ARM = ['xc1_xiaobiL', 'xc1_dabiL', 'xc1_shouL'];
/** The clown holds his nose. */
const STINKS = ['xc1_biao3', 'xc1_shoubi'];
const MARKS = ['nv_4', 'nv_9', 'nv_you', 'xc1_biao1', 'xc1_biao4', 'xc1_biao5', 'xc1_biao6', ...STINKS];
const SLIDE = 0.6667;

interface Effect {
  line: keyof typeof LINES;
  sound?: string;
  /** Shown in action for so many seconds. */
  prop?: string;
  lasts?: number;
  leaves: string[];
}
const EFFECTS: Partial<Record<eWuPin, Effect>> = {
  [eWuPin.zhangLang]: { line: '5', sound: 'yin2', leaves: ['xc1_biao6'] },
  [eWuPin.pingDiGuo]: { line: '6', sound: 'yin3', prop: 'pingDiGuoOn', lasts: 1, leaves: ['xc1_biao5'] },
  [eWuPin.siWa]: { line: '7', prop: 'siWaOn', lasts: 0.6, leaves: STINKS },
  [eWuPin.feiZao]: { line: '8', prop: 'feiZaoOn', lasts: 1, leaves: ['nv_4'] },
  [eWuPin.guanDao]: { line: '10', sound: 'yin3', prop: 'guanDaoOn', lasts: 1, leaves: ['xc1_biao5'] },
  [eWuPin.youMaBu]: { line: '16', prop: 'youMaBuOn', lasts: 1.1, leaves: ['nv_you'] },
  [eWuPin.zhiZhuWang]: { line: '14', leaves: ['nv_9'] },
  [eWuPin.shiKuai]: { line: '15', prop: 'shiKuaiOn', lasts: 1, leaves: ['xc1_biao1'] },
};
enum End {
  Won = 1,
  Fed = -1,
  Wiped = -2,
  Stone = -3,
  Web = -4,
}

/** A clown climbs up to a woman's table to tickle her. Each time that he slides down costs him strength. */
export class level_guhuazhaocha_kBWeiXianZhuo2608 extends GaugeLevel {
  override lines = LINES;
  override daans = HINTS;
  override lost = { toast: '游戏失败', sound: '失败', after: 0.5 } as const;
  protected override startCount = 8;
  protected override caption = ' 体\n 力\n';

  jianHei!: Node;
  /** The closing scene after the clown has got up. */
  shiBaiChou!: Node;
  spine_xiaoChou!: Skeleton;
  spine_girl!: Skeleton;

  override start(): void {
    this.#firstClearChouGirlSlots();
    this.spine_xiaoChou.wear([], FALLEN);
    this.stage.loop(this.spine_xiaoChou, 'idle');
    AudioManager.Instance.playBGM('2572bgm');
    this.stage.run(() => this.opening());
  }
  async opening(): Promise<void> {
    const { stage: s, jianHei } = this;
    await s.wait(0.3);
    void this.playSound('yin1');
    await s.move(jianHei, { opacity: 0 }, 1.5);
    s.hide(jianHei);
    await this.say('4');
    await this.say('3');
    this.can_click = !this.isClosing;
  }
  #firstClearChouGirlSlots(): void {
    this.spine_xiaoChou.wear(LEFT_ARM, MARKS);
  }
  #holdNose(): void {
    this.spine_xiaoChou.wear(STINKS, LEFT_ARM);
  }

  // ------------------------------------------------------------ what is dropped where

  protected override released(thing: Node): boolean {
    if (thing.name === 'guiMenClick') return this.#openDoor(thing);
    const item = thing.name === 'maBuDrag' ? eWuPin.max : eWuPin[thing.name as keyof typeof eWuPin];
    if (this.complete_itemArr[item]) return false;
    const isHers = item === eWuPin.shiWu || item === eWuPin.max;
    const toHer = isHers && this.isOn(thing, 'girlSc');
    if (!toHer && !this.isOn(thing, 'xiaoChouSc')) return false;
    this.use(thing, item, isHers && !toHer ? -1 : 1);
    if (isHers ? !toHer : item >= eWuPin.zhiZhuWang) this.decide(false); // it helps the clown
    this.stage.run(() => {
      if (item === eWuPin.shiWu) return toHer ? this.#sheEats() : this.#heEats();
      if (item === eWuPin.max) return toHer ? this.#sheOilsRag() : this.#ragDries();
      return this.#hit(item);
    });
    return true;
  }
  #openDoor(door: Node): boolean {
    this.stage.hide(door);
    this.sharedSound('成功');
    this.stage.show(this.at('guiMenKai'), this.at('feiZao'));
    return true;
  }
  async #shown(name: string, seconds: number): Promise<void> {
    const thing = this.at(name);
    this.stage.show(thing);
    await this.stage.wait(seconds);
    this.stage.hide(thing);
  }
  async #hit(item: eWuPin): Promise<void> {
    if (item < eWuPin.zhiZhuWang) this.completeStep(item);
    if (item === eWuPin.fengShan) return this.#blow();
    const { line, sound, prop, lasts = 0, leaves } = EFFECTS[item]!;
    if (sound) void this.playSound(sound);
    if (prop) await this.#shown(prop, lasts);
    if (leaves === STINKS) this.#holdNose();
    else this.spine_xiaoChou.wear(leaves);
    await this.sayOf(this.wenduNode, line);
    if (item === eWuPin.shiKuai) return this.checkLastResult(End.Stone);
    if (item === eWuPin.zhiZhuWang) return this.checkLastResult(End.Web);
    await this.#weaken();
  }
  async #blow(): Promise<void> {
    const { stage: s } = this;
    const fan = this.at('fengShanChui');
    void this.playSound('yin4');
    s.show(fan);
    await s.wait(1);
    s.show(fan.child('feng'));
    await s.wait(0.6);
    this.spine_xiaoChou.wear(['xc1_biao4']);
    await s.wait(0.2);
    await this.say('9');
    s.hide(fan);
    await this.#weaken();
  }
  async #sheEats(): Promise<void> {
    this.completeStep(eWuPin.shiWu);
    void this.playSound('yin5');
    await this.#shown('nvChi', 0.7);
    void this.playSound('yin6');
    const cloud = this.at('nvPi');
    this.stage.show(cloud);
    await this.stage.wait(0.7);
    this.#holdNose();
    await this.say('12');
    this.stage.hide(cloud);
    await this.#weaken();
  }
  async #heEats(): Promise<void> {
    void this.playSound('yin5');
    await this.#shown('chouChi', 0.7);
    await this.say('11');
    this.checkLastResult(End.Fed);
  }
  async #sheOilsRag(): Promise<void> {
    const { stage: s } = this;
    await this.#shown('maBuMo', 0.7);
    const rag = this.at('youMaBuFei');
    s.show(rag);
    await s.move(rag, { x: 166, y: 284 }, 0.5);
    s.hide(rag);
    s.show(this.at('youMaBu'));
    this.can_click = !this.isClosing;
  }
  async #ragDries(): Promise<void> {
    await this.#shown('maBuOn', 1.1);
    this.spine_xiaoChou.wear(['xc1_biao1']);
    await this.say('13');
    this.checkLastResult(End.Wiped);
  }
  async #weaken(): Promise<void> {
    await this.xiaoChouXiaHua();
    this.stepDone();
  }
  /** The clown slides down the pole, and climbs up again while he has the strength. */
  async xiaoChouXiaHua(): Promise<void> {
    const { stage: s, spine_xiaoChou: clown } = this;
    this.closeBubbles();
    this.#firstClearChouGirlSlots();
    void this.playSound('luoxia');
    clown.play('down', false);
    await s.wait(SLIDE);
    s.loop(clown, 'idle');
    clown.wear(FALLEN, CLIMBS);
    await s.wait(1.5);
    if (this.comp_num <= 1) return;
    void this.playSound('pashang');
    clown.play('up', false);
    clown.wear(CLIMBS, FALLEN);
    await s.wait(SLIDE);
    s.loop(clown, 'idle');
    await s.wait(0.5);
  }

  // ------------------------------------------------------------ endings

  protected override ending(result: End): Promise<void> {
    this.#firstClearChouGirlSlots();
    this.spine_xiaoChou.wear([], [...CLIMBS, ...FALLEN]);
    return result === End.Won ? this.#escape() : this.#tickled();
  }
  async #escape(): Promise<void> {
    const { stage: s } = this;
    void this.playSound('luodi');
    s.show(this.at('chouOnXia'));
    s.loop(this.spine_girl, 'win');
    await s.wait(0.5);
    const said = this.say('2');
    await s.wait(1.2);
    // she steps out of her shoes and runs off
    const her = this.at('girlSc');
    this.spine_girl.setSlot('shoes', 0);
    s.show(this.at('shoes'));
    s.loop(this.spine_girl, 'walk');
    her.scaleX = -1;
    await s.move(her, { x: her.x - 620 }, 2.6, 'quadIn');
    s.hide(her); // with her bubble, which would stay at the edge of the screen
    await said;
    await s.wait(0.5);
  }
  async #tickled(): Promise<void> {
    const { stage: s, shiBaiChou: closeUp } = this;
    s.show(this.at('shibaixc1'), this.at('shibaixc2'));
    void this.playSound('shibai');
    await s.wait(1);
    this.hideGauge();
    await this.showHeiTu(null, closeUp);
    s.show(closeUp.child('shou'));
    await s.wait(0.8);
    s.show(closeUp.child('xian'));
    await this.say('1');
    await this.failToDoBuHeiTu();
  }
}
