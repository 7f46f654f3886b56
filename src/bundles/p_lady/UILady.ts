import { type Label, type Node, type PageView, type Prefab, perRun } from '#engine';
import { GameUtils } from '#game/actions/GameUtils';
import { askForVideo } from '#game/actions/videos';
import { DATE_LEVEL, HaremDataMgr, HIGHEST_LADY_LEVEL } from '#game/data/HaremDataMgr';
import { IncomeSecondManager } from '#game/data/IncomeSecondManager';
import { PlayerDataMgr } from '#game/data/PlayerDataMgr';
import { PropertyDataMgr } from '#game/data/PropertyDataMgr';
import { EventCenter } from '#game/events/EventCenter';
import { EventController } from '#game/events/EventController';
import { PopupGuide } from '#game/guide/PopupGuide';
import { sparkle } from '#game/kit/sparkle';
import { popUp } from '#game/motion/popUp';
import { pulse } from '#game/motion/pulse';
import { BaseUIPopup } from '#game/panels/BaseUIPopup';
import { UIHelp } from '#game/panels/UIHelp';
import { GameEvent } from '#game/platform/GameEvent';
import { eRole } from '#game/plot/eRole';
import { clickSound } from '#game/sound/clickSound';
import { EaseType, OpenType } from '#game/TypeManager';
import { ConfigMgr } from '#game/tables/ConfigMgr';
import type { Lady } from '#game/tables/rows';
import { unitConversion, unitConversionReverse } from '#game/tables/units';
import { LadyItem } from './LadyItem.ts';
import { lockStateOf } from './lockState.ts';

const CARD_TIME = 0.05;
const CARD_X = 163;
/** Seconds between two looks for a lady who can be hired now. */
const MARK_TIME = 0.2;
const LADIES_FOR_TRAINING = 12;
const GUIDE_STEP = 2;
const GUIDE_BOX_Y = 190;
/** Keeps the finger off the button's price. */
const BESIDE_PRICE = { x: 84, y: -8 };
/** The lady paid for last. The list opens at her. */
const lastPaidFor = perRun(() => ({ group: 0 }));

/** All ladies, two to a page: hiring, levels, and training for everybody. */
export class UILady extends BaseUIPopup {
  override openType = OpenType.FromBottom;
  override easeType = EaseType.EasebackOut;

  pageView!: PageView;
  dots!: Node;
  /** A red dot at the page where a lady can be hired now. */
  hireMark!: Node;
  /** One page; the cards go into it. */
  pageLayout!: Prefab;
  ladyItem!: Prefab;
  /** Used by the cards in turn. */
  bgIconList: string[] = [];
  incomeLabel!: Label;
  upgradeGuide!: Node;
  employGuide!: Node;
  trainPanel!: Node;
  trainCurrLevelLabel!: Label;
  trainNextLevelLabel!: Label;
  trainCurrValueLabel!: Label;
  trainNextValueLabel!: Label;

  #cards: LadyItem[] = [];
  #firstPage = 0;
  #guide = new PopupGuide();
  #guided: 'upgrade' | 'employ' | null = null;

  // ------------------------------------------------------------ opening

  override onLoad(): void {
    super.onLoad();
    GameEvent.sendFirst('open_employView');
    EventCenter.regisEvent(EventController.GAME_EVENT_GUIDE_TWO_FINISHED_STATE, this.closeLady, this);
    EventCenter.regisEvent(EventController.GAME_DATA_CLICK_ONCE_EARNINGS, this.#redraw, this);
    this.trainPanel.active = false;
    if (this.#guideDone) this.#firstPage = this.#pageToOpen();
    this.#createCards();
    this.every(MARK_TIME, () => this.#markHireable());
    if (this.#guideDone) return;
    // only after it has turned to its first page
    this.nextFrame(() => {
      this.pageView.enabled = this.#guideDone;
    });
    this.#resumeGuide();
  }
  override onEnable(): void {
    this.syncIncome();
  }
  override onDestroy(): void {
    EventCenter.removeEventWithStarget(this);
    this.#guide.hide();
  }

  /** The page of the lady last paid for, else of the first one below the highest level. */
  #pageToOpen(): number {
    const groups = [...ConfigMgr.Instance.GetLadyAllData().keys()];
    const isBelowMax = (group: number) => HaremDataMgr.Instance.getSecretaryListStateById(group) < HIGHEST_LADY_LEVEL;
    const { group: last } = lastPaidFor.get();
    const next = last && isBelowMax(last) ? groups.indexOf(last) : groups.findIndex(isBelowMax);
    return Math.max(0, Math.floor(next / 2));
  }
  #createCards(): void {
    const ladies = [...ConfigMgr.Instance.GetLadyAllData().values()];
    const pages: Node[] = [];
    this.nextFrame(() => this.pageView.turnTo(this.#firstPage, 0));
    ladies.forEach((lady, i) => {
      const place = Math.floor(i / 2);
      // visible cards are made first
      const turn = (i - 2 * this.#firstPage + ladies.length) % ladies.length;
      if (i % 2 === 0) this.pageView.addPage((pages[place] = this.pageLayout()));
      this.after(CARD_TIME * turn, () => {
        const card = this.ladyItem();
        card.setPosition(i % 2 ? CARD_X : -CARD_X, 0);
        pages[place].addChild(card);
        const item = card.get(LadyItem);
        item.setData(lady, this.bgIconList[i % this.bgIconList.length], (group) => this.refresh(group));
        this.#cards.push(item);
      });
    });
  }

  /** Marks the page where a lady can be hired now, but doesn't turn to it: the player may be about to tap a card. */
  #markHireable(): void {
    const cash = PlayerDataMgr.Instance.getGemCount();
    const canHireNow = (lady: Lady) => {
      const price = ConfigMgr.Instance.GetLayd_AttributeInfoByIdAndLevel(lady.group, 0)?.coin;
      const isHired = HaremDataMgr.Instance.getSecretaryListStateById(lady.group) > 0;
      return !isHired && lockStateOf(lady).canHire && cash > unitConversionReverse(price ?? '0');
    };
    const place = [...ConfigMgr.Instance.GetLadyAllData().values()].findIndex(canHireNow);
    const page = Math.floor(place / 2);
    const { hireMark, dots } = this;
    hireMark.active = page >= 0 && page !== this.pageView.index;
    if (hireMark.active) hireMark.x = dots.children[page].placeUnder(hireMark.parent!).x;
  }

  // ------------------------------------------------------------ drawing

  #redraw(): void {
    for (const card of this.#cards) card.resetData();
  }
  syncIncome(): void {
    this.#redraw();
    this.incomeLabel.text = unitConversion(IncomeSecondManager.Instance.LadiesIncome, 1);
  }
  /** After a change on a card. `group`: the lady just paid for. */
  refresh(group?: number): void {
    this.syncIncome();
    if (group) lastPaidFor.get().group = group;
    if (this.#guideDone) return;
    if (group === 1 && this.#guided === 'upgrade') this.#guideToHire();
    if (group === 2) this.#endGuide();
  }

  // ------------------------------------------------------------ training

  #openTraining(): void {
    const ladies = [...ConfigMgr.Instance.GetLadyAllData().keys()];
    const hired = ladies.filter((group) => HaremDataMgr.Instance.getSecretaryListStateById(group) > 0).length;
    if (hired < LADIES_FOR_TRAINING) return UIHelp.showTip('拥有助理达到12位以上时开放');
    popUp(this.trainPanel);
    this.#fillTraining();
  }
  #fillTraining(): void {
    const level = PropertyDataMgr.Instance.getLadyTrainLevel();
    this.trainCurrLevelLabel.text = String(level);
    this.trainNextLevelLabel.text = String(level + 1);
    this.trainCurrValueLabel.text = `${level}00%`;
    this.trainNextValueLabel.text = `${level + 1}00%`;
  }
  #train(): void {
    askForVideo('trainLevelUp', () => {
      PropertyDataMgr.Instance.setLadyTrainLevel(PropertyDataMgr.Instance.getLadyTrainLevel() + 1);
      if (!this.isValid) return;
      this.#fillTraining();
      this.syncIncome();
      const raised = this.trainCurrValueLabel.node;
      pulse(raised, 1.4);
      sparkle(raised);
    });
  }

  // ------------------------------------------------------------ the guide for new players

  get #guideDone(): boolean {
    return PlayerDataMgr.Instance.getSyncLobbyGuideStateByStep(GUIDE_STEP);
  }
  #pointAt(marker: Node, text: string, done?: () => void): void {
    const frame = { pos: marker.position, width: 260, height: 80, forced: true, offset: BESIDE_PRICE };
    void this.#guide.show(this.content, frame, { text, speaker: eRole.yoyo, boxY: GUIDE_BOX_Y, done });
  }
  /** The guide goes on at the step where the player left it. */
  #resumeGuide(): void {
    const levelOf = (group: number) => HaremDataMgr.Instance.getSecretaryListStateById(group);
    if (levelOf(2) > 0) return this.#endGuide();
    if (levelOf(1) > 1) this.#guideToHire();
    else if (levelOf(1)) this.#guideToUpgrade(); // else the lobby's guide brings her first
  }
  #guideToUpgrade(): void {
    this.#guided = 'upgrade';
    this.#pointAt(
      this.upgradeGuide,
      `点击升级助理，每秒就能赚更多钱啦。把助理升到<color=#FF0000>${DATE_LEVEL}级</c>，就可以解锁约会系统，助理可以在挑战中提供加成哦!`,
    );
  }
  #guideToHire(): void {
    this.#guided = 'employ';
    this.#guide.hideLine();
    const sister = ConfigMgr.Instance.getLadyInfoById(2)?.name;
    this.nextFrame(() =>
      this.#pointAt(this.employGuide, `这是我的妹妹${sister}，快雇她来帮忙！助理越多，每秒赚得越多哦！`, () => {
        this.pageView.enabled = true;
      }),
    );
  }
  #endGuide(): void {
    PlayerDataMgr.Instance.setSyncLobbyGuideState(GUIDE_STEP, true);
    this.#guided = null;
    this.#guide.hide();
    GameEvent.sendFirst('employ_SecondLady');
  }

  // ------------------------------------------------------------ buttons

  @clickSound(200)
  override click(_event: unknown, name: 'close' | 'allUpdate' | 'peixunCloseUi' | 'trainLevelUp'): void {
    if (name === 'close') this.closeLady();
    else if (name === 'allUpdate') this.#openTraining();
    else if (name === 'peixunCloseUi') this.trainPanel.active = false;
    else this.#train();
  }
  closeLady(): void {
    this.backToLobby();
    GameUtils.ForcedGuideLottery();
  }
}
