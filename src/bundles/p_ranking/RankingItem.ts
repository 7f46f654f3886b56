import { Button, Component, type Label, type Node, type Sprite, tween } from '#engine';
import { randomInt } from '#game/common/chance';
import { NodeUtil } from '#game/common/NodeUtil';
import { rivalLevel } from '#game/data/newcomerBoard';
import { PlayerDataMgr } from '#game/data/PlayerDataMgr';
import { PanelDef } from '#game/PanelDef';
import { UIManager } from '#game/panels/UIManager';
import { AudioManager } from '#game/sound/AudioManager';
import { ConfigMgr } from '#game/tables/ConfigMgr';
import { ownHead } from '#game/widgets/SyncProtagonistHead';

export enum eRankingType {
  NewcomerLeaderboard = 0,
  LevelLeaderboard = 1,
}
export const PLAYER = -1;
const HEADS = 55;
/** What a worshipped rival of the first places gives. */
const ENVELOPES = [8888, 5888, 1888];
const NAME_LENGTH = 5;

/** One line of a board. */
export class RankingItem extends Component {
  /** First, second, third place, the rest, the player. */
  rankingFrames: string[] = [];
  rankingOrderFrames: string[] = [];
  rankingHFFrames: string[] = [];
  rankingFrame!: Sprite;
  rankingOrderPic!: Sprite;
  rankingOrderNum!: Label;
  rankingHFFrame!: Sprite;
  headFrame!: Sprite;
  nickname!: Label;
  level!: Label;
  worshipTip!: Node;
  boxEffect!: Node;

  curRankingType = eRankingType.NewcomerLeaderboard;
  curRanking = 0;
  curRaningId = PLAYER;
  rankingName = '';

  get #isTop(): boolean {
    return this.curRanking <= ENVELOPES.length;
  }
  setData(id: number, place: number, board: eRankingType): void {
    this.curRaningId = id;
    this.curRanking = place;
    this.curRankingType = board;
    const look = this.#isTop ? place - 1 : ENVELOPES.length;
    this.rankingFrame.picture = this.rankingFrames[id === PLAYER ? ENVELOPES.length + 1 : look];
    this.rankingOrderPic.node.active = this.#isTop;
    this.boxEffect.active = place === 1;
    this.rankingOrderNum.node.active = !this.#isTop;
    if (this.#isTop) this.rankingOrderPic.picture = this.rankingOrderFrames[look];
    else this.rankingOrderNum.text = String(place);
    this.rankingHFFrame.picture = this.rankingHFFrames[look];
    this.headFrame.picture = this.#head();
    this.#describe();
    this.worshipTip.active = this.#canWorship;
    this.node.get(Button).press = this.#canWorship && 0.97;
  }

  #describe(): void {
    const player = PlayerDataMgr.Instance;
    if (this.curRaningId === PLAYER) {
      this.nickname.text = '我';
      this.nickname.node.color = 0xff0000;
      this.nickname.size = 30;
      this.level.text = `Lv.${player.getPlayerLv()}`;
      return;
    }
    const rival = ConfigMgr.Instance.getTopInfoById(this.curRaningId);
    this.rankingName = rival?.name ?? '';
    NodeUtil.truncateLabel(this.nickname, this.rankingName, NAME_LENGTH);
    const level =
      this.curRankingType === eRankingType.LevelLeaderboard
        ? rival?.level
        : rivalLevel(player.getNewRankingBoardById(this.curRaningId) ?? 0);
    this.level.text = `Lv.${level}`;
  }
  #head(): string {
    const player = PlayerDataMgr.Instance;
    if (this.curRaningId === PLAYER) return ownHead();
    if (this.curRankingType === eRankingType.LevelLeaderboard) return `r_gameHead/ranking/${this.curRanking}`;
    let head = player.getRankingNewHeadState(this.curRaningId);
    if (head < 0) {
      head = randomInt(0, HEADS - 1);
      player.setRankingNewHeadState(this.curRaningId, head);
    }
    return `r_gameHead/ranking/${head}`;
  }

  // ------------------------------------------------------------ worship

  get #worship() {
    const player = PlayerDataMgr.Instance;
    return this.curRankingType === eRankingType.NewcomerLeaderboard
      ? { done: player.getNewRankOrderWorship, store: player.setNewRankOrderWorship }
      : { done: player.getLevelRankOrderWorship, store: player.setLevelRankOrderWorship };
  }
  get #canWorship(): boolean {
    return this.curRaningId !== PLAYER && this.#isTop && !this.#worship.done(this.curRanking);
  }
  clickItem(): void {
    if (!this.#canWorship) return;
    const amount = ENVELOPES[this.curRanking - 1];
    const arrive = PlayerDataMgr.Instance.sendCash(amount);
    this.#worship.store(this.curRanking, true);
    this.node.get(Button).press = false;
    tween(this.worshipTip)
      .to(0.3, { scale: 0 }, 'sineInOut')
      .call(() => {
        this.worshipTip.active = false;
      })
      .start();
    // the money arrives with the envelope, and also if that stays away
    void UIManager.Instance.announce(PanelDef.P_RankingReward, (envelope) => {
      envelope.setData(this.rankingName, amount);
      AudioManager.Instance.playSound('金币掉落', 'bundle/p_ranking/audio/');
    }).then(() => arrive());
  }
}
