import { assets, type ControlEvent, gameClock, type Node, type Prefab, stopTweens, tween } from '#engine';
import { askForVideo, videoComesFirst } from '#game/actions/videos';
import { PlayerDataMgr } from '#game/data/PlayerDataMgr';
import { ButtonFace } from '#game/kit/ButtonFace';
import { jackpot } from '#game/kit/jackpot';
import { PanelDef } from '#game/PanelDef';
import { BaseUIView } from '#game/panels/BaseUIView';
import { UIHelp } from '#game/panels/UIHelp';
import { UIManager } from '#game/panels/UIManager';
import { AudioManager } from '#game/sound/AudioManager';
import { clickSound } from '#game/sound/clickSound';
import { unitConversion, unitConversionReverse } from '#game/tables/units';
import { coinsInto } from '#game/widgets/coinsInto';
import { scratchGenData } from './chance/scratchGenData.ts';
import type { TicketOptions } from './gameOptions.ts';
import { ScratchBase } from './ScratchBase.ts';

/** Wins of at least this many ticket prices get a larger show. */
const GRAND = 10;
const isVideo = (ticketButton: Node) => !!ticketButton.child('paper').find('shipin');
const priceOf = ({ bet }: TicketOptions) => unitConversionReverse(bet);

/** The scratch-card shop: six tickets, paid with cash or a video; it credits what they win. */
export class UIGuaGuaLe extends BaseUIView {
  /** The tickets by the names of their buttons, and their views. */
  cnfJson: Record<string, TicketOptions> = {};
  prefabs: Prefab[] = [];
  /** The buttons of each tab: one that shows it at rest, and one that shows it chosen. */
  tabs: [up: Node, down: Node][] = [];
  container!: Node;
  content!: Node;
  modal!: Node;

  gameCnfs: Record<string, TicketOptions> = {};
  curcnf: TicketOptions | null = null;
  curActiveBtn: Node | null = null;
  /** A ticket's view is made once and kept with its button. */
  readonly #gameviews = new Map<Node, Node>();
  #selectedIndex = -1;
  /** For each winning cell of the open ticket: pays its prize, or gives it up. */
  #hidden = new Map<Node, (isTaken?: boolean) => void>();

  override onLoad(): void {
    super.onLoad();
    this.gameCnfs = this.cnfJson;
    this.selectedIndex = 0;
    void scratchGenData.init();
    // numbers can't be read without the paper below them
    void assets.preload('s_guaguale/texture/paper/');
    for (const button of this.#ticketButtons)
      button.child('costBtn').get(ButtonFace).text = this.gameCnfs[button.name].bet;
  }
  override onEnable(): void {
    for (const tab of this.tabs.flat()) tab.on('click', this.onSelectTab, this);
    for (const button of this.#ticketButtons)
      for (const one of [button, button.child('costBtn')]) one.on('click', this.openGameView, this);
  }
  override onDisable(): void {
    for (const tab of this.tabs.flat()) tab.off('click', this.onSelectTab, this);
    for (const button of this.#ticketButtons)
      for (const one of [button, button.child('costBtn')]) one.off('click', this.openGameView, this);
  }
  override onDestroy(): void {
    this.#forgo();
    for (const view of this.#gameviews.values()) view.destroy();
  }
  get #ticketButtons(): Node[] {
    return this.container.children.flatMap((group) => group.children).filter(({ name }) => name in this.gameCnfs);
  }

  // ------------------------------------------------------------ tabs

  get selectedIndex(): number {
    return this.#selectedIndex;
  }
  set selectedIndex(index: number) {
    this.#selectedIndex = index;
    for (const [i, [up, down]] of this.tabs.entries()) {
      up.opacity = i === index ? 0 : 255;
      down.opacity = i === index ? 255 : 0;
    }
  }
  onSelectTab({ target }: ControlEvent): void {
    void AudioManager.Instance.playCommunalSound('通用点击音效');
    if (!this.tabs[0].includes(target)) return UIHelp.showTip('暂未开放');
    this.selectedIndex = 0;
  }

  // ------------------------------------------------------------ buying

  /** A touch on a ticket or on its price. */
  openGameView({ target }: ControlEvent): void {
    const button = target.name === 'costBtn' ? target.parent! : target;
    if (this.modal.active) return;
    this.#buy(button, 'video_guagualeSecond', () => {
      if (!this.isValid) return false;
      this.curcnf = this.gameCnfs[button.name];
      this.curActiveBtn = button;
      this.#layOut(button, this.curcnf);
    });
  }
  #buy(button: Node, videoKey: string, begin: () => void | false): void {
    if (videoComesFirst()) return;
    void AudioManager.Instance.playCommunalSound('通用点击音效');
    if (isVideo(button)) return askForVideo(videoKey, begin);
    const price = priceOf(this.gameCnfs[button.name]);
    if (PlayerDataMgr.Instance.getGemCount() < price) return UIHelp.showTip('钱数量不足');
    PlayerDataMgr.Instance.setGemCount(-price);
    begin();
  }
  #layOut(button: Node, options: TicketOptions): void {
    const view = this.#gameviews.get(button) ?? this.prefabs[options.index]();
    this.#gameviews.set(button, view);
    const price = priceOf(options);
    view.get(ScratchBase).bet = price;
    const again = view.find('againBtn');
    if (again) {
      const free = isVideo(button) && again.find('shipin');
      again.get(ButtonFace).text = free ? '再玩一次' : `${unitConversion(price)} 再玩一次`;
    }
    view.on('printed', this.#keepWins, this);
    view.on('gua_complete', this.onGuaEnd, this);
    view.on('add_reward', this.addReward, this);
    view.on('closeGame', this.closeGameView, this);
    view.on('try_play_again', this.onPlayAgain, this);
    this.modal.active = true;
    this.content.addChild(view);
    this.#slideIn(view, button);
  }
  /** What a paid ticket hides is saved: the game may end before it is scratched free. */
  #keepWins(view: Node): void {
    this.#forgo();
    for (const { node, reward } of view.get(ScratchBase).hiddenWins)
      this.#hidden.set(node, PlayerDataMgr.Instance.sendCash(reward));
  }
  /** Gives up the wins that weren't scratched free. */
  #forgo(): void {
    for (const pay of this.#hidden.values()) pay(false);
    this.#hidden.clear();
  }
  #slideIn(view: Node, button: Node): void {
    stopTweens(view);
    view.position = button.placeUnder(this.content);
    view.scale = 0.4;
    tween(view).to(0.28, { x: 0, y: 0, scale: 1 }, 'backOut').start();
  }

  onPlayAgain(view: Node): void {
    if (!this.curActiveBtn) return;
    this.#buy(this.curActiveBtn, 'video_guaguale', () => {
      if (!view.isValid || !view.parent) return false;
      view.emit('restart');
    });
  }
  closeGameView(view: Node): void {
    void AudioManager.Instance.playCommunalSound('通用点击音效');
    this.modal.active = false;
    this.#forgo();
    view.offTarget(this);
    view.removeFromParent();
  }

  // ------------------------------------------------------------ winning

  addReward(cell: Node, amount: number): void {
    void this.playSound('彩票中奖音效');
    if (this.curcnf && amount >= GRAND * priceOf(this.curcnf)) jackpot(this.node, cell);
    const cashDisplay = UIManager.Instance.getUIByName(PanelDef.H_HudBack)?.getChild('gold');
    if (cashDisplay) coinsInto(cashDisplay, cell);
    const pay = this.#hidden.get(cell) ?? PlayerDataMgr.Instance.sendCash(amount);
    this.#hidden.delete(cell);
    // also if the player has left the shop by then
    gameClock.after(0.5, () => {
      pay();
      UIHelp.showTip(`获得${amount}两`);
    });
  }
  onGuaEnd(): void {
    void this.playSound('彩票刮开时播放');
  }

  @clickSound()
  clickGuaGuaLe(): void {
    this.close();
  }
}
