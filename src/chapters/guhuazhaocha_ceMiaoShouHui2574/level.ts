import { type Node, type Skeleton, stopTweens, type TouchEvent, tween } from '#engine';
import { AudioManager } from '#game/sound/AudioManager';
import type { RunnerItem } from '../kinds/runner/RunnerItem.ts';
import { RunnerLevel } from '../kinds/runner/RunnerLevel.ts';
import { ANSWERS, BOARDS, HINTS, LINES } from './lines.ts';

const CURED = 15;
/** From this score on the patient is young. */
const YOUNG = 7;
const BAR = 240;
const STRETCH = 2;
/** The turn before whose end his bandage has to be gone. */
const LAST = 6;
const SMOKE = 1.3333;

/** The picture of a choice: a child of the bed or a slot, and its seconds, unless it stays. */
const SHOWN: Record<string, { child?: string; slot?: string; seconds: number; stays?: boolean }> = {
  girl3: { child: 'dp', seconds: 0.5, stays: true },
  girl4: { child: 'dp2', seconds: 0.5, stays: true },
  girl5: { slot: 'yqmz', seconds: 1 },
  girl6: { child: 'feng', seconds: 1 },
  girl7: { child: 'chiYao', seconds: 0.6 },
  girl8: { child: 'chiRou', seconds: 0.6 },
  girl9: { child: 'ckTieOn', seconds: 0.7 },
  girl10: { child: 'bengDaiOn', seconds: 0.7 },
  girl11: { child: 'shouShuDaoOn', seconds: 0.7 },
  girl12: { slot: 'mianmo', seconds: 1 },
};
/** Choices of the last turn. */
const CLOTHES: Record<string, string> = { girl14: 'barrel', girl15: 'suit' };
const SLOTS =
  'old old_pale young suit barrel young_strong suit_strong barrel_strong lian2 sore bd wrap yqmz mianmo'.split(' ');

/** Grandfather breaks his leg. The better he is treated on his way through the hospital, the younger he gets. */
export class level_guhuazhaocha_ceMiaoShouHui2574 extends RunnerLevel {
  override boards = BOARDS;
  override lines = LINES;
  override daans = [...HINTS];
  override rightAnswerArr = ANSWERS;
  override needed = [1, 3, 5, 7, 9, 11, 13];
  override startYloc = 900;
  override xiangYuYloc = 100;
  override lost = { toast: '游戏失败', sound: '失败', after: 0.5 } as const;

  mainBg!: Node;
  spine_girl!: Skeleton;
  man!: Skeleton;
  wife!: Skeleton;
  youngWife!: Skeleton;
  /** The patient at home. */
  patient!: Skeleton;
  spine_yanWu!: Node;
  jinDuTiao!: Node;
  png!: Node;
  bengDaiDrag!: Node;
  waibengDai!: Node;
  waiSc!: Node;
  neiQuanSc!: Node;

  /** Good catches of this turn, less the bad ones. */
  currLunWuPinNum = 0;
  /** The choice of this turn: -1 none yet, 1 right, 0 wrong. */
  nowRightFlag = -1;
  hasThrowBengDaiFlag = false;
  hasDragWaiBengDai = false;
  #carried = false;
  /** The treatment is over, and his leg shows: healed, or grown into its bandage. */
  #discharged = false;

  // ------------------------------------------------------------ how he is

  #score = 1;
  get gongJin_num(): number {
    return this.#score;
  }
  set gongJin_num(score: number) {
    this.#score = Math.max(0, score);
    this.#drawBar();
    if (this.#changesHim()) this.stage.run(() => this.change());
    else this.dress();
  }
  /** At a low score the bar blinks: fast at 1, slowly at 2. */
  #drawBar(): void {
    const { png, gongJin_num: score } = this;
    stopTweens(png);
    png.opacity = 255;
    png.width = score && (BAR * Math.max(1, score - 2)) / (CURED - 2);
    const blink = [0, 0.25, 0.6][score];
    if (blink) tween(png).to(blink, { opacity: 70 }).to(blink, { opacity: 255 }).forever().start();
  }
  #changesHim(): boolean {
    const { huaBanMoveIndex: turn, nowRightFlag: right } = this;
    if ([0, 1, YOUNG - 1, YOUNG].includes(this.#score)) return true;
    return this.#score > YOUNG && ((turn >= 3 && turn <= 5 && right === 1) || (turn === 6 && right >= 0));
  }
  async change(): Promise<void> {
    await this.updateGirlSheng();
    this.dress();
  }
  looks(): string[] {
    const { complete_itemArr: chosen, gongJin_num: score } = this;
    const isYoung = score >= YOUNG;
    const wrapped = this.hasDragWaiBengDai || (this.#discharged && !this.hasThrowBengDaiFlag);
    const bandage = this.hasThrowBengDaiFlag || this.#carried ? [] : ['bd'];
    const leg = wrapped ? ['wrap'] : isYoung && chosen[4] === 'girl10' ? bandage : ['sore', ...bandage];
    if (!isYoung) return [score ? 'old' : 'old_pale', ...leg];
    const clothes = CLOTHES[chosen[6]] ?? 'young';
    const body = chosen[3] === 'girl7' ? `${clothes}_strong` : clothes;
    return [body, ...(chosen[5] === 'girl11' ? ['lian2'] : []), ...leg];
  }
  dress(figure = this.spine_girl): void {
    figure.wear(this.looks(), SLOTS);
  }

  // ------------------------------------------------------------ the run

  override start(): void {
    this.#drawBar();
    this.stage.run(() => this.opening());
  }
  async opening(): Promise<void> {
    const { stage, man, wife } = this;
    await stage.wait(0.5);
    const stretching = () => void this.playSound('lashen');
    stretching();
    this.every(STRETCH, stretching);
    await this.say('1');
    stage.loop(man, 'pulled');
    stage.loop(wife, 'presses');
    await this.say('2');
    this.endTimer(stretching);
    this.stopAudioAll();
    void this.playSound('yin1');
    stage.loop(man, 'fail');
    stage.loop(wife, 'shiver');
    await stage.wait(1);
    void this.playSound('jiao');
    await stage.wait(2);
    await this.showHeiTu(this.preBg, this.mainBg, () => {
      this.dress();
      this.firstStartInitEachAndHuaBanLoc();
    });
    AudioManager.Instance.playBGM('2558bgm');
    await this.say('3');
    this.startRun();
  }
  protected override itemsOf(turn: number): number {
    return 2 * turn + 4;
  }
  protected override turnBegins(): void {
    this.currLunWuPinNum = 0;
    this.nowRightFlag = -1;
    // while the board comes there would be too little time to read this and to do it
    const isWell = !this.looks().includes('sore');
    if (this.huaBanMoveIndex === LAST && isWell && this.bengDaiDrag.active) void this.say('itches');
  }
  override caught({ good }: RunnerItem): void {
    this.currLunWuPinNum += good ? 1 : -1;
    if (good) this.sharedSound('成功');
    else void this.playSound('cuowu');
  }
  protected override boardComes(): void {
    this.rewardTurn(() => this.currLunWuPinNum === this.huaBanMoveIndex + 2);
  }
  protected override async choose(name: string, right: boolean): Promise<void> {
    const { stage } = this;
    const { child, slot, seconds, stays } = SHOWN[name] ?? { seconds: 0.5 };
    const thing = child && this.bg2GirlNode.child(child);
    const score = this.gongJin_num + (right ? 1 : -1);
    this.scores(score);
    this.nowRightFlag = right ? 1 : 0;
    if (thing) stage.show(thing);
    if (slot) this.spine_girl.setSlot(slot, 1);
    await stage.wait(seconds);
    if (thing && !stays) stage.hide(thing);
    if (slot) this.spine_girl.setSlot(slot, 0);
    if (name === 'girl2') this.jianSuScale *= this.jianSuScale > 1 ? 1.3 : 1.5;
    this.gongJin_num = score;
    await stage.wait(1.5);
  }

  // ------------------------------------------------------------ two bandages

  protected override get isSpoilt(): boolean {
    return this.hasDragWaiBengDai;
  }
  override onTouchStartEvent({ currentTarget: piece }: TouchEvent): void {
    if (piece === this.bengDaiDrag) this.#carry(true);
  }
  #carry(inHand: boolean): void {
    this.#carried = inHand;
    this.bengDaiDrag.child('inHand').active = inHand;
    this.spine_girl.setSlot('bd', this.looks().includes('bd') ? 1 : 0); // the rest of him changes with the score
  }
  override onTouchEndEvent({ currentTarget: piece }: TouchEvent): void {
    if (this.IsGameOver) return;
    const { bengDaiDrag: bandage, waibengDai: trap, neiQuanSc: inside } = this;
    if (piece === bandage) {
      const thrown = this.isOn(bandage, this.waiSc) && !this.isOn(bandage, inside);
      if (this.can_click && thrown) {
        bandage.active = false;
        this.hasThrowBengDaiFlag = true;
        this.sharedSound('成功');
      }
      this.#carry(false);
    }
    if (piece !== trap || !this.can_click || !this.isOn(trap, inside)) return;
    this.stage.hide(trap, bandage);
    this.sharedSound('成功');
    this.hasThrowBengDaiFlag = false;
    this.hasDragWaiBengDai = true;
    this.stage.run(() => this.change());
    void this.say('wrapped');
  }

  // ------------------------------------------------------------ endings

  protected override wins(score: number): boolean {
    return score >= CURED && this.hasThrowBengDaiFlag;
  }
  protected override async finish(): Promise<void> {
    const { stage } = this;
    if (this.gongJin_num === 0) return this.floatsAway();
    const over = stage.wait(3.7);
    await this.say('8');
    this.#discharged = true;
    stage.hide(this.bengDaiDrag);
    await this.change();
    await over;
    await this.comesHome();
  }
  async floatsAway(): Promise<void> {
    const { stage } = this;
    stage.hide(this.spine_girl, this.jinDuTiao, this.bengDaiDrag);
    stage.show(this.bg2GirlNode.child('youLingLao'));
    await this.say('4');
    await stage.wait(1);
    await this.dropCurtain('jianJiaoNan');
    await stage.wait(0.5);
  }
  async comesHome(): Promise<void> {
    const { stage, wife, youngWife, patient, spine_yanWu: smoke, hasWon: cured } = this;
    await this.showHeiTu(this.mainBg, this.preBg, () => {
      stage.hide(this.man);
      stage.show(patient);
      this.dress(patient);
      stage.loop(wife, cured ? 'win' : 'point');
    });
    await this.say(cured ? '6' : '5');
    if (!cured) {
      patient.setSlot(this.gongJin_num < YOUNG ? 'ku_old' : 'ku', 1);
      stage.loop(patient, 'shake');
      void this.playSound('ku');
      return stage.wait(1.5);
    }
    this.sharedSound('烟雾');
    stage.show(smoke);
    await stage.wait(SMOKE / 2);
    stage.hide(wife);
    stage.show(youngWife);
    await stage.wait(SMOKE / 2);
    stage.hide(smoke);
    await this.say('7');
    await stage.wait(0.5);
  }
}
