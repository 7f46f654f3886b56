import { type Node, type Skeleton, type TouchEvent, tween } from '#engine';
import { MapMoveContainerCtrl } from '#game/touch/MapMoveContainerCtrl';
import { Globe } from '../common/Globe.ts';
import { levelbase } from '../common/levelbase.ts';
import { type Move, zidonghua } from '../common/zidonghua.ts';
import { LINES } from './lines.ts';
import { ARMS, FACES, GLANCES, PAIRS, type Pair, POINTING, REST } from './looks.ts';

const SIDES = ['leftBtn', 'rightBtn'];

/** A woman dresses as a teacher. Each turn the player picks one of two things, and the result comes at the end. */
export class level_Funny_OfficeWear2179 extends levelbase {
  override lines = LINES;
  override won = { after: 1.5, cheers: true };
  override lost = { toast: '游戏失败', sound: '失败', after: 1.5 } as const;

  bg!: Node;
  changJing1!: Node;
  changJing2!: Node;
  spine_girl!: Skeleton;
  spine_girlTwo!: Skeleton;
  spine_boy!: Skeleton;
  qipao!: Node;
  heiTu!: Node;
  black_efx!: Skeleton;

  slotAndOtherArr: Pair[] = [];
  curr_RoundNum = 0;
  right_Num = 0;
  cantouch = false;
  /** Slots that the woman wears. */
  chooseGirlSlot: string[] = [];
  /** 1, 2: she wears the left or right top, which has its own sleeves and eyes. */
  hasChuanYiFuFlag = 0;
  hashuaZhuangFuFlag = 0;

  override onLoad(): void {
    const [shoes, ...others] = [...PAIRS].reverse();
    this.slotAndOtherArr = [...Globe.getInstance().changesjs(others, []), shoes];
    this.daans = this.slotAndOtherArr.map(({ hint }) => hint);
    super.onLoad();
    new MapMoveContainerCtrl(this.bg, { canscale: true }).start();
    this.#arms(REST);
    this.spine_girl.wear([], GLANCES);
    for (const { items } of PAIRS) for (const one of [this.spine_girl, this.spine_boy]) one.wear([], items);
    this.spine_boy.wear([], FACES);
    void this.say('tc_1');
    this.after(2.5, () => this.update_Round());
  }
  #arms(alphas: readonly number[]): void {
    for (const [set, arms] of ARMS.entries())
      for (const [i, arm] of arms.entries())
        for (const girl of [this.spine_girl, this.spine_girlTwo])
          girl.setSlot(arm, set === this.hasChuanYiFuFlag ? alphas[i] : 0);
  }

  // ------------------------------------------------------------ a turn

  async update_Round(): Promise<void> {
    const pair = this.slotAndOtherArr[this.curr_RoundNum];
    if (!pair) return this.end(!this.isUnwinnable, () => this.check_Complete());
    this.spine_boy.wear(pair.items);
    this.stage.loop(this.spine_boy, 'show');
    void this.say('tc_6');
    await this.offer(SIDES.map((side) => this.changJing1.child(side)));
    this.cantouch = true;
    this.randomChoose();
  }
  override onTouchEndEvent({ currentTarget: button, type }: TouchEvent): void {
    if (type === 'touch-cancel') return; // the finger has left the button before it was lifted
    if (this.isClosing || !this.cantouch || !button) return;
    this.cantouch = false;
    void this.choose(SIDES.indexOf(button.name) as 0 | 1);
  }
  async choose(side: 0 | 1): Promise<void> {
    const { stage: s, spine_boy: boy, spine_girl: girl } = this;
    const { items, faces, right } = this.slotAndOtherArr[this.curr_RoundNum];
    if (side === right) this.right_Num++;
    this.completeStep(this.curr_RoundNum++);
    void this.say(side ? 'tc_5' : 'tc_4');
    s.loop(boy, 'idle');
    this.#arms(POINTING[side]);
    girl.setSlot(GLANCES[this.hashuaZhuangFuFlag], 1);
    this.chooseGirlSlot.push(items[side]);
    void this.playSound('闪光');
    await new Promise<void>((attack) => void s.play(this.black_efx, 'go', { attack }));
    this.#arms(REST);
    girl.wear([], GLANCES);
    await s.wait(0.2);
    boy.wear([], items);
    s.hide(this.black_efx);
    girl.setSlot(items[side], 1);
    if (items[0] === '3a') this.hasChuanYiFuFlag = side + 1;
    if (items[0] === '5a') this.hashuaZhuangFuFlag = side + 1;
    this.#arms(REST);
    boy.setSlot(faces[side], 1);
    await s.wait(1);
    boy.wear([], FACES);
    await this.update_Round();
  }
  protected override get isUnwinnable(): boolean {
    return this.right_Num < this.curr_RoundNum;
  }

  // ------------------------------------------------------------ the result

  async check_Complete(): Promise<void> {
    const { stage: s, heiTu: dark } = this;
    const won = !this.isUnwinnable;
    s.hide(this.changJing1, this.qipao);
    s.show(dark, this.changJing2);
    for (const { items } of PAIRS) this.spine_girlTwo.wear([], items);
    this.spine_girlTwo.wear(this.chooseGirlSlot);
    tween(dark).to(1.2, { opacity: 0 }).start();
    await s.wait(1.2);
    s.hide(dark);
    void this.say(won ? 'tc_3' : 'tc_2');
    await s.wait(won ? 1.2 : 2.8);
  }

  override autoplay = new zidonghua(this, 'cantouch', () => this.#guess(), true);
  /** Autoplay answers the first two turns right. */
  #guess(): Move {
    const turn = this.curr_RoundNum;
    const side = turn < 2 ? this.slotAndOtherArr[turn].right : Globe.getInstance().random(0, 1);
    return { tap: this.changJing1.child(SIDES[side]) };
  }
}
