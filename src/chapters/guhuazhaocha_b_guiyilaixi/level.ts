import { ClipPlayer, type Node, Skeleton, tween } from '#engine';
import { GameStorage } from '#game/data/GameStorage';
import { HanZiDataMgr } from '#game/data/HanZiDataMgr';
import { drag } from '#game/touch/drag';
import { Speech } from '../common/Speech.ts';
import { DragTargetLevel } from '../kinds/dragtarget/DragTargetLevel.ts';
import { randomposarr, shake_position } from '../kinds/toolkit/shaking.ts';
import { HINTS, LINES, PARTS } from './lines.ts';

const BILL_MIN_DRAG = 50;
const SHEET_MIN_DRAG = 60;
const UPGRADES = 8;
const KNOCKS = 2;
const CRACK = '3';
const METER = '4';

/** A monster knocks, and the player pays for eight repairs. Five places matter. */
export class level_guhuazhaocha_b_guiyilaixi extends DragTargetLevel {
  override lines = LINES;
  override daans = Object.values(HINTS);
  override IsHadTime = false;
  override IsHadAddTime = false;
  override won = { after: 1.5 };
  override lost = { toast: '游戏失败', sound: '失败', after: 1.5 } as const;
  override speech = new Speech(this, { muted: 1.61 });

  key_arr = ['1', '2', '4', '8', '13'];
  clicknum1 = 0;
  is_Iondoor = false;
  isKnocking = HanZiDataMgr.Instance.IsQiaoMen;
  isBreakingIn = false;
  spine_monster!: Skeleton;
  spine_door!: Skeleton;
  owner!: Skeleton;

  /** Eight repairs decide, whether or not they follow the hints. */
  override get isDone(): boolean {
    return this.comp_num >= UPGRADES;
  }
  /** A poster covers the crack, and the meter behind it, for good. Or too little money is left for the weak points. */
  protected override get isUnwinnable(): boolean {
    const bills = this.target.children.filter(({ name, active }) => active && name === 'drag_1');
    const isPapered = this.answer.includes(CRACK) && !this.at(METER).active;
    return isPapered || bills.length < this.key_arr.length;
  }
  protected override opening(): void {
    this.music('2399bgm');
    void this.playSound('00');
    this.spine_monster.onEvent((event) => event === 'attack' && this.knock());
    const card = this.view_target('single')!;
    tween(card)
      .delay(4)
      .to(1, { opacity: 0 })
      .call(() => void (card.active = false))
      .start();
  }
  knock(): void {
    const heard = this.isKnocking ? !this.is_Iondoor : this.clicknum1 < KNOCKS;
    this.spine_door.play('go', false);
    if (heard) {
      this.clicknum1++;
      void this.playSound('撞门');
    }
    if (this.isBreakingIn && this.spine_monster.current === 'attack') this.stage.run(() => this.quake());
  }
  async quake(): Promise<void> {
    void this.playSound('组合');
    shake_position(randomposarr(6, 20), this.target);
    await this.stage.wait(2);
    this.target.setPosition(0, 0);
  }

  // ------------------------------------------------------------ touches

  override onTouchStartEvent(): void {
    this.sharedSound('点击笔画');
  }
  protected override released(item: Node): void {
    if (item.name === 'drag_1') this.pay(item);
    else if (item.name === 'drag_chui') this.strike(item);
    else if (item.name === 'drag_11' && this.carried(item) > SHEET_MIN_DRAG) this.uncover(item);
  }

  pay(bill: Node): void {
    const places = Object.keys(PARTS).map((name) => this.at(name));
    const place = this.carried(bill) > BILL_MIN_DRAG ? this.placeOf(bill, places) : undefined;
    if (!place) return;
    const { name } = place;
    this.answer.push(name);
    this.sharedSound('right');
    this.useUp(bill);
    this.key_arr = this.key_arr.filter((key) => key !== name);
    for (const look of this.root2.children) {
      if (look.name === `${name}a`) look.active = false;
      if (look.name === `${name}b`) look.active = true;
    }
    if (name === '1') {
      this.view_slot(this.spine_door, '1a', false);
      this.view_slot(this.spine_door, '1b');
      this.is_Iondoor = true;
    }
    if (name === '2') this.stage.run(() => this.boardWindow());
    if (name === '4') this.view_root2('3a', false);
    if (HINTS[name]) this.addShangYeHuaId(HINTS[name]);
    this.comp_num++;
    if (this.isDone && this.#isSafe) this.decide(true); // fixed now: the player can still pay during the last line
    this.stage.run(() => this.judgeAfter(place, PARTS[name]));
  }
  /** Judges after the newest line, since the player can still pay during the last one. */
  async judgeAfter(place: Node, line: keyof typeof LINES | ''): Promise<void> {
    const upgrade = this.comp_num;
    if (line) {
      await this.play_tip(line, place);
      if (GameStorage.Instance.getSoundSwitchState()) await this.stage.wait(0.61);
    }
    if (upgrade >= UPGRADES && upgrade === this.comp_num) this.checkend();
  }

  async boardWindow(): Promise<void> {
    this.view_root2('ani_2');
    for (let blow = 0; blow < 7; blow++) {
      await this.stage.wait(0.2);
      void this.playSound('组合2');
    }
    await this.stage.wait(0.1);
    this.view_root2('2c');
    await this.stage.wait(0.2);
    void this.playSound('组合');
  }
  strike(hammer: Node): void {
    const crack = this.root2.child(`${CRACK}a`);
    const piece = hammer.get(drag);
    // the hammer can't be moved while it strikes
    if (!piece.isback || !this.isOn(hammer, crack)) return;
    this.addShangYeHuaId(HINTS[CRACK]);
    piece.isback = false;
    hammer.setPosition(crack.x + 90, crack.y - 50);
    hammer.get(ClipPlayer).play();
    void this.playSound('砸墙');
    this.view_root2('lizi_wall');
    this.after(1, () => {
      crack.active = false;
      piece.isback = true;
      piece.back();
      this.view_root2('4a');
      this.view_target(METER);
    });
  }
  uncover(sheet: Node): void {
    this.useUp(sheet);
    this.view_root2('11aa', false);
    this.view_root2('11bb');
    this.view_root2('11a');
    this.view_target('11');
  }

  // ------------------------------------------------------------ the judgement

  get #isSafe(): boolean {
    return !this.key_arr.length;
  }
  checkend(): void {
    this.end(this.#isSafe, async () => {
      if (this.#isSafe) this.owner.play('safe');
      else await this.breakIn();
    });
  }
  async breakIn(): Promise<void> {
    const { stage } = this;
    this.isBreakingIn = true;
    this.spine_monster.play('attack', false);
    await stage.wait(3);
    this.owner.play('scared');
    for (const part of this.key_arr) this.enterBy(part);
    await stage.wait(2.2);
    for (let cry = 0; cry < 3; cry++) {
      void this.playSound('14');
      await stage.wait(0.2);
    }
    await stage.wait(2.2);
  }
  enterBy(part: string): void {
    const show = (...names: string[]) => {
      for (const name of names) this.view_root2(name);
    };
    if (part === '1') {
      show('1a_1', '1a_2');
      this.spine_door.node.active = false;
      this.spine_monster.play('fail');
    } else if (part === '2') {
      void this.playSound('玻璃');
      show('fail_2');
      this.view_root2('2', false);
    } else if (part === '4') {
      show('lizi_4');
      this.after(0.3, () => {
        this.view_root2('4a', false);
        show('fail_4');
      });
    } else if (part === '8') {
      show('lizi_8', 'fail_8');
      this.view_slot(this.root2.child('fail_8').get(Skeleton), 'tou2', false);
      this.view_root2('8a', false);
    } else {
      show('lizi_13', 'fail_13');
      this.view_root2('13a_1', false);
    }
  }
}
