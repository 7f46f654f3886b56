import type { Label, Node, RichText } from '#engine';
import { askForVideo } from '#game/actions/videos';
import { eRedDotType } from '#game/data/eRedDotType';
import { PlayerDataMgr } from '#game/data/PlayerDataMgr';
import { RedDotManager } from '#game/data/RedDotManager';
import { ButtonFace } from '#game/kit/ButtonFace';
import { offer } from '#game/kit/offer';
import { sparkle } from '#game/kit/sparkle';
import { appear } from '#game/motion/appear';
import { pulse } from '#game/motion/pulse';
import { BaseUIPopup } from '#game/panels/BaseUIPopup';
import { clickSound, playClick } from '#game/sound/clickSound';
import { coinsInto } from '#game/widgets/coinsInto';
import { REWARDS } from './rewards.ts';

const LAST_DAY = 7;

enum Claimed {
  Not = 0,
  Once = 1,
  Twice = 2,
}

/** A reward for each of seven days, most of them twice. */
export class UIPopupSignIn extends BaseUIPopup {
  /** The days' cells, each with "select" and "claimed". */
  dayList!: Node;
  signDayCount!: RichText;
  signInBtn!: Node;
  reSignInBtn!: Node;
  hint!: Label;

  override onLoad(): void {
    super.onLoad();
    this.#drawCount();
    this.#drawDays();
    this.dayList.children.forEach((cell, i) => {
      cell.child('card').on('touch-end', () => this.#touched(cell, i + 1));
    });
  }
  /** Today's cell claims the reward, like the button below. The others only pulse. */
  #touched(cell: Node, day: number): void {
    playClick();
    if (day === this.#day && this.#state === Claimed.Not) return this.#claim(day, Claimed.Once);
    pulse(cell, 1.06);
  }

  get #day(): number {
    return PlayerDataMgr.Instance.getSignDaysState();
  }
  get #state(): Claimed {
    return PlayerDataMgr.Instance.getSignInCountStateByDay(this.#day);
  }

  #drawCount(): void {
    const black = (text: string) => `<color=#000000>${text}</color>`;
    const red = `<color=#ff0000>${this.#day}</color>`;
    this.signDayCount.text = `${black('累计签到')}${red}${black('日')}`;
    RedDotManager.Instance.syncRedDotStateByType(eRedDotType.SignIn);
  }
  #drawDays(): void {
    const day = this.#day;
    const state = this.#state;
    this.dayList.children.slice(0, LAST_DAY).forEach((cell, i) => {
      cell.child('select').active = i + 1 === day;
      cell.child('claimed').active = i + 1 < day || (i + 1 === day && state > Claimed.Not);
    });
    const reward = REWARDS[day];
    const again = !!reward?.again && state > Claimed.Not;
    this.signInBtn.active = !!reward && !again;
    this.reSignInBtn.active = again;
    this.signInBtn.get(ButtonFace).isEnabled = state === Claimed.Not;
    this.reSignInBtn.get(ButtonFace).isEnabled = state === Claimed.Once;
    const waiting = state === Claimed.Not ? '今天的奖励在等你' : '明天再来领取下一份奖励';
    const over = day > LAST_DAY || (day === LAST_DAY && state > Claimed.Not);
    this.hint.text = over ? '七天的奖励都领完啦' : waiting;
  }

  @clickSound()
  override click(_event: unknown, name: 'close' | 'sign' | 'signAgain'): void {
    if (name === 'close') this.close();
    else if (name === 'sign') this.#claim(this.#day, Claimed.Once);
    else if (name === 'signAgain') this.#claimAgain();
  }
  #claimAgain(): void {
    const day = this.#day;
    askForVideo('video_reSignIn', () => this.#claim(day, Claimed.Twice));
  }
  /** Each claim of a day pays once, in its order. */
  #claim(day: number, claim: Claimed.Once | Claimed.Twice): void {
    const player = PlayerDataMgr.Instance;
    if (!REWARDS[day] || player.getSignInCountStateByDay(day) !== claim - 1) return;
    REWARDS[day].grant();
    player.setSignInCountState(day, claim);
    // a new level may have closed every popup
    if (!this.isValid) return RedDotManager.Instance.syncRedDotStateByType(eRedDotType.SignIn);
    this.#drawDays();
    this.#drawCount();
    if (claim === Claimed.Once) void offer(this, [this.reSignInBtn]); // a second tap would start a video
    const cell = this.dayList.children[day - 1];
    appear(cell.child('claimed').child('tick'), { from: 2.4 });
    sparkle(cell);
    if (REWARDS[day].cash) coinsInto(null, cell);
  }
}
