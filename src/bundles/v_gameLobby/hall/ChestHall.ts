import { Button, Label, type Node, stopTweens, tween } from '#engine';
import { PlayerDataMgr } from '#game/data/PlayerDataMgr';
import { ComWobble } from '#game/motion/ComWobble';
import { UIHelp } from '#game/panels/UIHelp';
import type { Lobby } from '../GameLobby.ts';
import { TreasureChestsGray } from './TreasureChestsGray.ts';

/** Places of the waiting chests on their shelf. */
export const SLOTS = [-2, -1, 0, 1, 2].map((place) => ({ x: place * 128, y: 0 }));
export const TAPS_A_CHEST = 50;
const FULL_BAR = 224;
const SMALL = 0.55;
const APART = 0.05;

/** Every fifty taps earn a chest of cash if the shelf has room. */
export class ChestHall {
  occupiedSlots = SLOTS.map(() => false);

  constructor(
    readonly lobby: Lobby<
      'treaboxHall' | 'treasureChestsGray' | 'treasurnChestsPref' | 'progressBar' | 'isInFront' | 'playInHall'
    >,
  ) {}

  /** Shows the saved chests. */
  restore(): void {
    for (const _ of SLOTS) this.#drop();
    this.syncProgressReward();
  }
  /** Taps towards the next chest. While a chest flies, taps don't count. */
  get clickCount(): number {
    return PlayerDataMgr.Instance.getChestTaps();
  }
  set clickCount(taps: number) {
    if (!this.#isFlying) PlayerDataMgr.Instance.setChestTaps(taps);
  }
  /** The grey chest is hidden while the earned one flies. */
  get #isFlying(): boolean {
    return !this.lobby.treasureChestsGray.active;
  }

  syncProgressReward(): void {
    if (this.#isFlying) return;
    this.#fillBar(Math.min(this.clickCount, TAPS_A_CHEST));
    // the first visit hides the shelf: a chest would stop in the air, and no more taps would count
    if (PlayerDataMgr.Instance.getFirstPlotLadyCompleted()) return;
    if (this.clickCount >= TAPS_A_CHEST && !this.#isFull) this.#flyIn();
  }

  #fillBar(taps: number): void {
    const { progressBar } = this.lobby;
    progressBar.width = (taps / TAPS_A_CHEST) * FULL_BAR;
    progressBar.parent!.child('count').get(Label).text = `${taps}/${TAPS_A_CHEST}`;
  }
  #flyIn(): void {
    const { lobby } = this;
    const slot = this.#takeSlot();
    const chest = this.#make(SMALL);
    lobby.treasureChestsGray.active = false;
    PlayerDataMgr.Instance.setChests(1);
    PlayerDataMgr.Instance.setChestTaps(0);
    this.#hop(chest.child('closed'));
    tween(chest)
      .delay(0.1)
      .to(0.1, { angle: -5 }, 'backOut')
      .to(0.1, { angle: 5 }, 'backOut')
      .to(0.5, { ...SLOTS[slot], angle: 0, scale: 1 })
      .call(() => {
        this.#fillBar(0);
        lobby.treasureChestsGray.active = true;
        this.#landed(chest, slot);
      })
      .start();
  }
  /** Jumps in an arc and lands heavily. */
  #hop(box: Node): void {
    tween(box)
      .delay(0.3)
      .to(0.26, { y: 64 }, 'sineOut')
      .to(0.24, { y: 0 }, 'quadIn')
      .call(() => this.lobby.playInHall('落箱'))
      .to(0.07, { scaleX: 1.25, scaleY: 0.7 })
      .to(0.25, { scaleX: 1, scaleY: 1 }, 'backOut')
      .start();
  }
  fullScreenTreaBox(): void {
    if (this.#isFull) UIHelp.showTip('宝箱摆满啦，开一个补一个！');
    else if (!this.lobby.isInFront) UIHelp.showTip('宝箱送到洗车行啦，快去打开！');
    PlayerDataMgr.Instance.setChests(SLOTS.length);
    for (let k = 0; k < SLOTS.length; k++) this.lobby.after(APART * k, () => this.#drop());
  }
  get #isFull(): boolean {
    return this.lobby.treaboxHall.children.length >= SLOTS.length;
  }
  /** Shows one more of the player's chests. If the shelf is full, it comes when another one is opened. */
  #drop(): void {
    if (this.#isFull || PlayerDataMgr.Instance.getChests() <= this.lobby.treaboxHall.children.length) return;
    const slot = this.#takeSlot();
    const chest = this.#make(1);
    stopTweens(chest);
    tween(chest)
      .to(0.01, { ...SLOTS[slot], angle: 0 })
      .call(() => this.#landed(chest, slot))
      .start();
  }

  /** Reserves a slot before the chest arrives, so that no other one flies to it. */
  #takeSlot(): number {
    const slot = this.occupiedSlots.indexOf(false);
    this.occupiedSlots[slot] = true;
    return slot;
  }
  #make(scale: number): Node {
    const { treaboxHall, treasureChestsGray, treasurnChestsPref } = this.lobby;
    const chest = treasurnChestsPref();
    chest.scale = scale;
    chest.position = treasureChestsGray.placeUnder(treaboxHall);
    chest.get(Button).enabled = false;
    chest.get(ComWobble).enabled = false;
    treaboxHall.addChild(chest);
    return chest;
  }
  #landed(chest: Node, slot: number): void {
    chest.get(ComWobble).enabled = true;
    chest.get(Button).enabled = true;
    chest.get(TreasureChestsGray).setData((freed) => this.#opened(freed), slot);
  }
  #opened(slot: number): void {
    PlayerDataMgr.Instance.setChests(-1);
    this.syncOccupiedStateAfterRecycle(slot);
    this.#drop();
    this.syncProgressReward();
  }

  syncOccupiedStateAfterRecycle(slot: number): void {
    this.occupiedSlots[slot] = false;
  }

  // ------------------------------------------------------------ no screen uses these at present

  syncOccupiedState(): void {
    for (const { x, y } of this.lobby.treaboxHall.children) {
      const slot = SLOTS.findIndex((place) => place.x === x && place.y === y);
      if (slot >= 0) this.occupiedSlots[slot] = true;
    }
  }
}
