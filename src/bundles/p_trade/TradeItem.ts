import { Component, type Label, type Node, Sprite } from '#engine';
import { DataCtrl } from '#game/actions/DataCtrl';
import { acquisitionPrice, HIGHEST_ACQUISITION_LEVEL } from '#game/data/incomeFactors';
import { PlayerDataMgr } from '#game/data/PlayerDataMgr';
import { PlayerFormula } from '#game/data/PlayerFormula';
import { PropertyDataMgr, type PropertyState } from '#game/data/PropertyDataMgr';
import { ButtonFace } from '#game/kit/ButtonFace';
import { sparkle } from '#game/kit/sparkle';
import { COLOR } from '#game/kit/style';
import { pulse } from '#game/motion/pulse';
import { AudioManager } from '#game/sound/AudioManager';
import { clickSound } from '#game/sound/clickSound';
import type { Industry, Invest, Takeover } from '#game/tables/rows';
import { unitConversion, unitConversionReverse } from '#game/tables/units';
import { coinsInto } from '#game/widgets/coinsInto';

export enum eTradePart {
  /** Industries. */
  dishang = 0,
  /** Equipment. */
  shebei = 1,
  /** Acquisitions. */
  dixia = 2,
}

/** One row of the trade popup. Industries and equipment are bought and sold, acquisitions raised level by level. */
export class TradeItem extends Component {
  frame!: Sprite;
  tile!: Node;
  iconSprite!: Sprite;
  nameLabel!: Label;

  assetPart!: Node;
  /** What it earns, whether it is owned or not. */
  rateLabel!: Label;
  bonusLabel!: Label;
  buyPriceLabel!: Label;
  nowPriceLabel!: Label;
  sellBtn!: Node;

  takeoverPart!: Node;
  levelLabel!: Label;
  incomeLabel!: Label;
  priceLabel!: Label;
  upgradeBtn!: Node;
  unlockLabel!: Label;

  buyBtn!: Node;
  /** Where coins fly to. */
  purse: Node | null = null;
  /** Called after each purchase and sale; of a company only the first level is a purchase. */
  dealt: () => void = () => {};

  part = eTradePart.dishang;
  declare info: Industry | Invest | Takeover;
  propertyState: PropertyState | null = null;
  level = 0;
  #price = 0;

  // ------------------------------------------------------------ what is shown

  syncDiShangData(row: Industry): void {
    this.#begin(eTradePart.dishang, row);
    this.rateLabel.text = `+${row.income}/秒`;
    this.#showAsset();
  }
  syncSheBeiData(row: Invest): void {
    this.#begin(eTradePart.shebei, row);
    this.rateLabel.text = `+${row.income}/秒`;
    this.bonusLabel.text = `点击+${Number(row.overshoot) * 100}%`;
    this.buyBtn.y = this.sellBtn.y = -18;
    this.#showAsset();
  }
  syncDiXiaData(row: Takeover): void {
    this.#begin(eTradePart.dixia, row);
    this.buyBtn.y = this.upgradeBtn.y;
    this.#showTakeover();
  }
  #begin(part: eTradePart, row: Industry | Invest | Takeover): void {
    this.part = part;
    this.info = row;
    this.#price = unitConversionReverse(row.value);
    this.assetPart.active = part !== eTradePart.dixia;
    this.takeoverPart.active = part === eTradePart.dixia;
    this.nameLabel.text = row.name;
    if (row.png) this.iconSprite.picture = `r_gameHead/trade/${row.png}`;
  }

  #showAsset(): void {
    this.propertyState = this.#records.read(this.info.id);
    const owned = this.#owned;
    this.#showOwned(owned);
    this.sellBtn.active = owned;
    this.buyPriceLabel.text = this.info.value;
    this.#showWorth();
  }
  #showWorth(): void {
    const owned = this.#owned;
    this.nowPriceLabel.text = owned ? unitConversion(this.propertyState!.income + this.#price) : this.info.value;
    this.nowPriceLabel.node.color = owned ? COLOR.green : COLOR.brown;
  }
  #showTakeover(): void {
    const { level } = this;
    this.level = PropertyDataMgr.Instance.getAcquisitionListLevelById(this.info.id);
    const owned = this.level > 0;
    const income = owned
      ? unitConversion(PlayerFormula.acquisitionIncome(unitConversionReverse(this.info.income), this.level))
      : this.info.income;
    this.#showOwned(owned);
    this.levelLabel.text = String(this.level);
    this.incomeLabel.text = `+${income}/秒`;
    this.priceLabel.text = owned ? unitConversion(this.#nextPrice) : this.info.value;
    this.upgradeBtn.active = owned && this.level < HIGHEST_ACQUISITION_LEVEL;
    this.unlockLabel.text = this.level < HIGHEST_ACQUISITION_LEVEL ? '' : '已满级';
    if (level && level !== this.level)
      for (const changed of [this.levelLabel, this.incomeLabel]) pulse(changed.node, 1.25);
  }
  #showOwned(owned: boolean): void {
    this.frame.picture = `communal2/texture/card${owned ? 'Chosen' : ''}`;
    this.tile.get(Sprite).picture = `communal2/texture/tile/${owned ? 'yellow' : 'blue'}`;
    this.buyBtn.active = !owned;
    this.syncPayable();
  }
  /** Buttons are grey while the money is short. A tap tells why. */
  syncPayable(): void {
    const payable = PlayerDataMgr.Instance.getGemCount() >= this.#nextPrice;
    for (const button of [this.buyBtn, this.upgradeBtn]) button.get(ButtonFace).setTone(payable ? 'yellow' : 'grey');
  }

  // ------------------------------------------------------------ industries and equipment

  get #records() {
    const property = PropertyDataMgr.Instance;
    return this.part === eTradePart.dishang
      ? { read: property.getIndustryListStateById, store: property.setIndustryListState }
      : { read: property.getInvestListStateById, store: property.setInvestListState };
  }
  get #owned(): boolean {
    return this.propertyState?.lock ?? false;
  }
  #store(lock: boolean, income: number): void {
    this.#records.store(this.info.id, { lock, income });
    this.#showAsset();
  }

  /** What was paid for the asset; 0 unless it is owned. */
  getDiShangCountValue = (): number => (this.#owned ? this.#price : 0);
  /** Shows what the asset is worth now, and returns its income not yet collected. */
  refreshDiShangPerSecond = (): number => {
    this.propertyState = this.#records.read(this.info.id);
    this.#showWorth();
    return this.propertyState?.income ?? 0;
  };
  /** Takes the income out and returns it. The caller has to credit it. */
  getDiShangIncome = (): number => {
    const income = this.refreshDiShangPerSecond();
    if (!this.#owned) return 0;
    this.#store(true, 0);
    return income;
  };

  // ------------------------------------------------------------ buttons

  /** Nobody waits between the taps on one row and on the next. */
  @clickSound(0)
  click(_event: unknown, name: 'sell' | 'buy'): void {
    if (name === 'sell') this.#sell();
    else if (this.part === eTradePart.dixia) this.#raise();
    else this.#buy();
  }
  /** A company has fifty levels, and two thumbs tap quickly. */
  @clickSound(0)
  upgrade(): void {
    this.#raise();
  }
  get #nextPrice(): number {
    return acquisitionPrice(this.#price, this.level);
  }
  #pay(): boolean {
    if (!DataCtrl.useGemGetClaim(this.#nextPrice, undefined, true)) return false;
    AudioManager.Instance.playSound('成交', 'bundle/p_trade/audio/');
    pulse(this.tile, 1.18);
    sparkle(this.tile);
    return true;
  }
  /** A new asset comes with the income of its first second. */
  #buy(): void {
    if (!this.#pay()) return;
    this.#store(true, unitConversionReverse(this.info.income));
    this.dealt();
  }
  #sell(): void {
    const income = this.refreshDiShangPerSecond();
    if (!this.#owned) return;
    PlayerDataMgr.Instance.setGemCount(income + this.#price);
    this.#store(false, 0);
    coinsInto(this.purse, this.sellBtn);
    this.dealt();
  }
  #raise(): void {
    if (this.level >= HIGHEST_ACQUISITION_LEVEL || !this.#pay()) return;
    const isNew = !this.level;
    PropertyDataMgr.Instance.setAcquisitionListLevel(this.info.id, this.level + 1);
    this.#showTakeover();
    if (isNew) this.dealt();
  }

  // ------------------------------------------------------------ no screen uses these at present

  getSheBeiCountValue = this.getDiShangCountValue;
  refreshSheBeiPerSecond = this.refreshDiShangPerSecond;
  getSheBeiIncomeValue = this.getDiShangIncome;
}
