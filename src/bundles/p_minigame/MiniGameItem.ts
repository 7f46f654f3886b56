import { Button, Component, Label, type Node, type Sprite } from '#engine';
import { askForVideo } from '#game/actions/videos';
import { GameDataMgr } from '#game/data/GameDataMgr';
import { PlayerDataMgr } from '#game/data/PlayerDataMgr';
import { EventCenter } from '#game/events/EventCenter';
import { EventController } from '#game/events/EventController';
import { sparkle } from '#game/kit/sparkle';
import { pulse } from '#game/motion/pulse';
import { GameManager } from '#game/panels/GameManager';
import { UIHelp } from '#game/panels/UIHelp';
import { clickSound } from '#game/sound/clickSound';
import { ConfigMgr } from '#game/tables/ConfigMgr';
import { unitConversion } from '#game/tables/units';
import { ChangeMaterial } from '#game/widgets/ChangeMaterial';
import { coinsInto } from '#game/widgets/coinsInto';

/** Games after this one are still being made. */
const LAST_READY = 3;
/** The rescue game pays only once. */
const RESCUE = 1;
const BONUS = 10000;
const GREY = 0x696969;

/** One mini-game: unlocked with videos, then started. */
export class MiniGameItem extends Component {
  gameNameLabel!: Label;
  incomeLabel!: Label;
  minigameIcon!: Sprite;
  startBtn!: Node;
  unlockBtn!: Node;
  /** Faces of the unlock button; the second one counts the videos. */
  normalCountNode!: Node;
  moreCountNode!: Node;
  cardFrame!: Sprite;
  waitTip!: Node;
  purse: Node | null = null;

  curGameId = 1;
  curInfoCount = 0;

  override onLoad(): void {
    this.minigameIcon.node.on('touch-end', this.#touched, this);
  }
  /** A tap on the picture starts a game, too, but never a video. */
  #touched(): void {
    if (this.startBtn.active) this.startGame();
    else if (this.#isReady) pulse(this.unlockBtn, 1.08);
    else this.unlockGame();
  }

  setData(id: number): void {
    const game = ConfigMgr.Instance.getGameInfoById(id);
    if (!game) return;
    this.curGameId = id;
    this.curInfoCount = game.unlockCount;
    this.gameNameLabel.text = game.name;
    const isTaken = id === RESCUE && GameDataMgr.Instance.getRuyanRewardClaimedState();
    this.incomeLabel.text = isTaken ? '已领取' : game.revenue;
    this.minigameIcon.picture = `p_minigame/texture/icon/${game.png}`;
    this.normalCountNode.active = game.unlockCount <= 1;
    this.moreCountNode.active = game.unlockCount > 1;
    this.#syncCount();
    this.#syncButtons();
  }
  get #isReady(): boolean {
    return this.curGameId <= LAST_READY;
  }
  #syncCount(): void {
    const watched = this.curInfoCount - GameDataMgr.Instance.getMiniGameDemandWatchCountById(this.curGameId);
    this.moreCountNode.child('count').get(Label).text = `(${watched}/${this.curInfoCount})`;
  }
  #syncButtons(): void {
    const unlocked = this.#isReady && GameDataMgr.Instance.getMiniGameUnlockById(this.curGameId);
    this.startBtn.active = unlocked;
    this.unlockBtn.active = !unlocked;
    this.waitTip.active = !this.#isReady;
    if (this.#isReady) return;
    this.unlockBtn.get(Button).press = false;
    this.unlockBtn.get(ChangeMaterial).setItemSprite(1);
    this.minigameIcon.grey = true;
    this.cardFrame.picture = 'communal2/texture/cardLocked';
    for (const text of this.unlockBtn.getAllBelow(Label)) text.stroke = GREY;
  }

  @clickSound()
  unlockGame(): void {
    if (!this.#isReady) return UIHelp.showTip('敬请期待');
    askForVideo('video_minigameUnlock', () => this.#unlockOnce());
  }
  #unlockOnce(): void {
    GameDataMgr.Instance.setMiniGameUnlockById(this.curGameId);
    PlayerDataMgr.Instance.setGemCount(BONUS, true);
    UIHelp.showTip(`成功解锁一次，额外获得${unitConversion(BONUS)}资金`);
    // the list may have been closed while the video ran
    if (!this.isValid) return;
    this.#syncButtons();
    this.#syncCount();
    coinsInto(this.purse, this.unlockBtn);
    if (!this.startBtn.active) return pulse(this.moreCountNode, 1.2);
    sparkle(this.startBtn);
    pulse(this.startBtn, 1.2, 0.14);
  }

  @clickSound()
  startGame(): void {
    EventCenter.postEvent(EventController.GAME_LEAVE_FOR_LOBBY_STATE);
    GameManager.syncLaunchMiniGame(this.curGameId, false);
    this.node.emit('close');
  }
}
