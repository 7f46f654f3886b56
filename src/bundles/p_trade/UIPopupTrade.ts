import { type Label, type Node, type Prefab, ScrollView } from '#engine';
import { DataCtrl } from '#game/actions/DataCtrl';
import { askForVideo } from '#game/actions/videos';
import { GlobalData } from '#game/data/GlobalData';
import { IncomeSecondManager } from '#game/data/IncomeSecondManager';
import { perSecondFactor } from '#game/data/incomeFactors';
import { PlayerDataMgr } from '#game/data/PlayerDataMgr';
import { PropertyDataMgr } from '#game/data/PropertyDataMgr';
import { eTaskLoopType, TaskLoopManager } from '#game/data/TaskLoopManager';
import { EventCenter } from '#game/events/EventCenter';
import { EventController } from '#game/events/EventController';
import { ButtonFace } from '#game/kit/ButtonFace';
import { addBurst, confetti } from '#game/kit/celebration';
import { BaseUIPopup } from '#game/panels/BaseUIPopup';
import { UIHelp } from '#game/panels/UIHelp';
import { GameEvent } from '#game/platform/GameEvent';
import { AudioManager } from '#game/sound/AudioManager';
import { clickSound } from '#game/sound/clickSound';
import { EaseType, OpenType } from '#game/TypeManager';
import { ConfigMgr } from '#game/tables/ConfigMgr';
import { unitConversion } from '#game/tables/units';
import { coinsInto } from '#game/widgets/coinsInto';
import { eTradePart, TradeItem } from './TradeItem.ts';

/** Seconds of double income from the companies for a video. */
export const DOUBLE_TIME = 300;

/** A tab's list and the sums under it. */
export interface TradePage {
  tab: Node;
  scroll: Node;
  summary: Node;
  /** Texts of the summary, from top to bottom. */
  labels: Label[];
}

/** Turns cash into things that earn by themselves: industries, equipment, and whole companies. */
export class UIPopupTrade extends BaseUIPopup {
  override openType = OpenType.FromBottom;
  override easeType = EaseType.EasebackOut;

  tradeItemPref!: Prefab;
  /** By `eTradePart`. */
  pages: TradePage[] = [];
  purse!: Node;
  incomeBtn!: Node;
  doubleBtn!: Node;
  doubleDes!: Node;
  doubleCd!: Node;
  doubleCdLabel!: Label;

  part = eTradePart.dishang;

  override onLoad(): void {
    super.onLoad();
    EventCenter.regisEvent(EventController.GAME_DATA_CLICK_ONCE_EARNINGS, this.refresh, this);
    EventCenter.regisEvent(EventController.GAME_MAIN_GEM_UPDATE, this.syncPayable, this);
    this.clickDiShang();
  }
  override onShow(): void {
    super.onShow();
    this.syncPayable();
  }
  override onDestroy(): void {
    EventCenter.removeEventWithStarget(this);
  }

  // ------------------------------------------------------------ tabs

  clickDiShang(): void {
    this.syncScrollViewState('1');
    GameEvent.sendEvent('click_dishangCount');
    this.#fill(ConfigMgr.Instance.IndustryList, (item, row) => item.syncDiShangData(row));
  }
  clickSheBei(): void {
    this.syncScrollViewState('2');
    GameEvent.sendEvent('click_shebeiCount');
    this.#fill(ConfigMgr.Instance.InvestList, (item, row) => item.syncSheBeiData(row));
  }
  clickDiXia(): void {
    this.syncScrollViewState('3');
    GameEvent.sendEvent('click_dixiaCount');
    this.#fill(ConfigMgr.Instance.TakeoverList, (item, row) => item.syncDiXiaData(row));
  }
  syncScrollViewState(tab: string): void {
    this.part = Number(tab) - 1;
    this.pages.forEach(({ scroll, summary }, part) => {
      scroll.active = summary.active = part === this.part;
    });
    this.doubleBtn.active = this.part === eTradePart.dixia;
    this.incomeBtn.active = !this.doubleBtn.active;
  }
  get #content(): Node {
    return this.pages[this.part].scroll.get(ScrollView).content;
  }
  /** The rows of the open tab. */
  get items(): TradeItem[] {
    return this.#content.children.map((row) => row.get(TradeItem));
  }
  /** Rows are made when their tab is first opened. */
  #fill<T extends { id: number }>(rows: Map<number, T>, show: (item: TradeItem, row: T) => void): void {
    if (!this.items.length)
      for (const row of rows.values()) {
        const made = this.tradeItemPref();
        const item = made.get(TradeItem);
        made.name = `item${row.id}`;
        item.purse = this.purse;
        item.dealt = () => this.#dealt();
        this.#content.addChild(made);
        show(item, row);
      }
    this.syncPayable();
    this.refresh();
  }
  syncPayable(): void {
    if (!this.node.active) return;
    for (const item of this.items) item.syncPayable();
  }
  #dealt(): void {
    // a whole company has become the player's
    if (this.part === eTradePart.dixia) addBurst(this.node, confetti('paper', { y: -160 }));
    this.refresh();
  }

  // ------------------------------------------------------------ what the open tab earns

  /** Every second, and after each deal. */
  refresh(): void {
    if (this.part === eTradePart.dixia) {
      const { AcquisitionIncome, AllSecondCount } = IncomeSecondManager.Instance;
      const total = unitConversion(AllSecondCount * perSecondFactor());
      this.#write(`${unitConversion(AcquisitionIncome)}元/秒`, `${total}元/秒`);
      this.doubleBtn.get(ButtonFace).setTone(this.#ownsCompany ? 'purple' : 'grey');
      return this.syncDoubleCd();
    }
    const [paid, income] = this.#sumUp();
    this.#write(unitConversion(paid), unitConversion(paid + income), unitConversion(income));
    // green only when there is something to take
    this.incomeBtn.get(ButtonFace).setTone(income > 0 ? 'green' : 'grey');
  }
  /** What the assets in the list have cost, and their income not yet collected. */
  #sumUp(): [paid: number, income: number] {
    let paid = 0;
    let income = 0;
    for (const item of this.items) {
      income += item.refreshDiShangPerSecond();
      paid += item.getDiShangCountValue();
    }
    return [paid, income];
  }
  #write(...texts: string[]): void {
    texts.forEach((text, i) => {
      this.pages[this.part].labels[i].text = text;
    });
  }
  syncDoubleCd(): void {
    const left = PlayerDataMgr.Instance.getAcIncomeCdState();
    this.doubleCd.active = left > 0;
    this.doubleDes.active = left <= 0;
    if (left > 0) this.doubleCdLabel.text = DataCtrl.formatMinutesAndSeconds(left);
  }

  // ------------------------------------------------------------ buttons

  @clickSound()
  override click(_event: unknown, name: 'getIncome' | 'double' | 'close'): void {
    if (name === 'getIncome') this.#collect();
    else if (name === 'double') this.#double();
    else if (name === 'close') this.hide();
  }
  #collect(): void {
    if (this.part === eTradePart.dixia) return;
    const [, income] = this.#sumUp();
    PlayerDataMgr.Instance.setGemCount(income);
    for (const item of this.items) item.getDiShangIncome();
    this.refresh();
    if (income <= 0) return UIHelp.showTip('暂时没有可领取收益');
    void AudioManager.Instance.playCommunalSound('升级音效');
    TaskLoopManager.Instance.syncLTaskState(eTaskLoopType.Type10);
    coinsInto(this.purse, this.incomeBtn);
  }
  get #ownsCompany(): boolean {
    const level = PropertyDataMgr.Instance.getAcquisitionListLevelById;
    return [...ConfigMgr.Instance.TakeoverList.keys()].some((id) => level(id) > 0);
  }
  #double(): void {
    if (!this.#ownsCompany) return UIHelp.showTip('还没有公司，先收购一家吧');
    askForVideo('video_dixiaDouble', () => {
      GlobalData.AcIncomeMultiple = 2;
      PlayerDataMgr.Instance.setAcIncomeCdState(DOUBLE_TIME);
      if (this.isValid) this.syncDoubleCd();
    });
  }
}
