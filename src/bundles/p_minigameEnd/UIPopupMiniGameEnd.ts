import { Label, type Node, ProgressBar, type RichText } from '#engine';
import { askForVideo, videoComesFirst } from '#game/actions/videos';
import { eMiniGameEndType, type MiniGameEndAnswer, type MiniGameEndStats } from '#game/data/miniGameEnd';
import { ButtonFace } from '#game/kit/ButtonFace';
import { PanelDef } from '#game/PanelDef';
import { BaseUIPopup } from '#game/panels/BaseUIPopup';
import { savePrize } from '#game/panels/miniGameRound';
import { UIHelp } from '#game/panels/UIHelp';
import { UIManager } from '#game/panels/UIManager';
import { AudioManager } from '#game/sound/AudioManager';
import { clickSound } from '#game/sound/clickSound';
import { unitConversion } from '#game/tables/units';
import { coinsInto } from '#game/widgets/coinsInto';

/** How much the text moves up to make room for the statistics. */
const WITH_STATS = 68;
/** Before and after the amount. */
const WORDS = {
  [eMiniGameEndType.ZhengJiuRuYan]: ['您本次获得', '要继续游戏吗？'],
  [eMiniGameEndType.TianJiangShuiQiang]: ['本次游戏一共赢取', '再打一会就暴富了，确定不继续吗？'],
};
const NO_PRIZE = '你已获得过奖励，无法重复获取';
const ink = (text: string) => `<color=#3a2213>${text}</color>`;
const prize = (amount: number) => `<img src="rmb"/> <size=44><color=#1f9a3c>${unitConversion(amount)}</color></size>`;

/** The end of a round: what it brought, and how to go on. */
export class UIPopupMiniGameEnd extends BaseUIPopup {
  endDescribe!: RichText;
  restartBtn!: Node;
  challengeOnBtn!: Node;
  /** Children "winBar" and "loseBar". */
  modelView!: Node;
  showDataNode!: Node;
  purse!: Node;

  callback: (answer: MiniGameEndAnswer) => void = () => {};
  directAccess = false;
  data: MiniGameEndStats | null = null;
  curType = eMiniGameEndType.TianJiangShuiQiang;
  #answered = false;

  setData(
    kind: eMiniGameEndType,
    reward: number,
    result: 'win' | 'lose',
    callback: (answer: MiniGameEndAnswer) => void,
    stats: MiniGameEndStats | null = null,
    pay = savePrize(kind, reward),
  ): void {
    this.callback = callback;
    this.curType = kind;
    const [before, after] = WORDS[kind];
    this.endDescribe.text = pay ? `${ink(before)}${prize(reward)}<br/>${ink(after)}` : ink(NO_PRIZE);
    if (pay) this.#credit(reward, pay);
    this.#showResult(result === 'win');
    this.#showStats(stats);
  }
  setAccessState(direct: boolean): void {
    this.directAccess = direct;
  }

  #credit(reward: number, pay: () => void): void {
    pay();
    if (!reward) return;
    this.after(0.4, () => coinsInto(this.purse, this.endDescribe.node));
    if (this.curType === eMiniGameEndType.ZhengJiuRuYan) UIHelp.showTip(`恭喜获得：${unitConversion(reward)}`);
  }

  // ------------------------------------------------------------ result

  #showResult(won: boolean): void {
    AudioManager.Instance.playSound(won ? '胜利音效' : '失败音效', 'bundle/p_minigameEnd/audio/');
    this.modelView.child('winBar').active = won;
    this.modelView.child('loseBar').active = !won;
    this.challengeOnBtn.active = won;
    this.restartBtn.active = !won;
  }
  #showStats(stats: MiniGameEndStats | null): void {
    this.data = stats;
    this.showDataNode.active = !!stats;
    if (!stats) return;
    this.endDescribe.node.y += WITH_STATS;
    const show = (name: string, text: string) => {
      this.showDataNode.child(name).get(Label).text = text;
    };
    show('timeValueLabel', `${stats.time}秒`);
    show('killValueLabel', `${stats.kill}`);
    show('progressValueLabel', `${stats.progress}%`);
    this.showDataNode.getBelow(ProgressBar).progress = stats.progress / 100;
    this.restartBtn.get(ButtonFace).forVideo = stats.isNew;
  }

  // ------------------------------------------------------------ buttons

  /** The game gets one answer, even if its screen closes slowly. */
  #answer(answer: MiniGameEndAnswer): void {
    if (this.#answered) return;
    this.#answered = true;
    this.callback(answer);
  }
  #leave(answer: MiniGameEndAnswer): void {
    this.#answer(answer);
    this.close();
  }

  @clickSound()
  clickBack(): void {
    if (videoComesFirst()) return;
    this.#answer('back');
    if (this.directAccess) return void UIManager.Instance.showUI(PanelDef.V_GameLobby, true, () => this.close());
    this.backToLobby();
  }
  @clickSound()
  clickRestart(): void {
    if (videoComesFirst()) return;
    if (!this.data?.isNew) return this.#leave('restart');
    askForVideo('miniGame_Restart', () => {
      if (!this.isValid) return false;
      this.#leave('restart');
    });
  }
  @clickSound()
  clickChallengeOn(): void {
    if (!videoComesFirst()) this.#leave('nextChallenge');
  }
}
