import { Label, type Node, tween } from '#engine';
import { oneOf } from '#game/common/chance';
import { fromPool, Pool } from '#game/common/Pool';
import { eRedDotType } from '#game/data/eRedDotType';
import { GlobalData } from '#game/data/GlobalData';
import { HaremDataMgr } from '#game/data/HaremDataMgr';
import { PlayerDataMgr } from '#game/data/PlayerDataMgr';
import { balanceLines } from '#game/kit/balanceLines';
import { AudioManager } from '#game/sound/AudioManager';
import { ConfigMgr } from '#game/tables/ConfigMgr';
import { SOUNDS } from '../constants.ts';
import type { Lobby } from '../GameLobby.ts';
import { GirlState } from './GirlState.ts';
import { holdBetweenButtons, LADY_TIPS, TIP_LINE } from './ladyTips.ts';

const GROW = 0.5;

/** Now and then a lady of the hall has something to say: a heart comes first, and at the next tap her words. */
export class LadyTalk {
  /** Some lady's next level can be paid. */
  curLadyTip = false;
  curLadyLove: Node | null = null;
  /** She speaks when the touch ends. */
  employLadyTiping = false;
  targetLady: Node | null = null;
  targetIndex = 1;
  targetPath: string | null = null;
  /** Her bubble is loading. */
  #coming = false;

  constructor(readonly lobby: Lobby<'ladyTipView' | 'washHall' | 'pageView' | 'isFreeToWash'>) {}

  /** The speech bubble moves with the first room when the page turns. */
  update(): void {
    const { ladyTipView, node, washHall } = this.lobby;
    ladyTipView.x = washHall.placeUnder(node).x;
  }
  onTouchEnd(): void {
    // only if the player sees her
    if (this.employLadyTiping && this.lobby.pageView.index === 0) void this.changeLadyEmployStateAsync();
  }

  notifyEmployRedDot({ type, display }: { type: number; display: boolean }): void {
    if (type === eRedDotType.Employ) this.curLadyTip = display;
  }
  /** Finds a lady with something to say. */
  async ladyEmployStateASync(): Promise<void> {
    const { lobby } = this;
    if (!this.curLadyTip || this.curLadyLove || this.#coming || !lobby.isFreeToWash) return;
    const speakers = [...ConfigMgr.Instance.LadyList].filter(
      ([id, lady]) => lady.taici11 && HaremDataMgr.Instance.getSecretaryListStateById(id) > 0,
    );
    if (!speakers.length) return;
    const [id, lady] = oneOf(speakers);
    this.targetIndex = id;
    this.targetPath = lady.taici11;
    this.targetLady = lobby.washHall.child(`girl${id}`).get(GirlState).mouth;
    this.#coming = true;
    this.curLadyLove = await this.#bubble(LADY_TIPS.love, 1);
    this.#coming = false;
    if (!this.curLadyLove) return;
    // quick taps leave her heart until it has grown
    await lobby.wait(GROW);
    this.employLadyTiping = true;
  }
  /** She speaks now that the touch has ended. */
  async changeLadyEmployStateAsync(): Promise<void> {
    const { lobby } = this;
    const line = this.targetPath!;
    this.employLadyTiping = false;
    PlayerDataMgr.Instance.setEmployUpgradeTimeDalte(GlobalData.EmployUpgradeTime);
    Pool.put(LADY_TIPS.love, this.curLadyLove!);
    const onLeft = this.targetLady!.name === 'bindingLeft';
    const path = onLeft ? LADY_TIPS.left : LADY_TIPS.right;
    const words = await this.#bubble(path, onLeft ? 1 : -1, line);
    if (!words) return;
    const seconds = await new Promise<number>((resolve) =>
      AudioManager.Instance.playSoundAsyncDuration(line, SOUNDS, (length = 0) => resolve(length)),
    );
    await lobby.wait(seconds);
    tween(words)
      .to(GROW, { scale: 0 }, 'sineInOut')
      .call(() => {
        Pool.put(path, words);
        this.curLadyLove = null;
      })
      .start();
  }
  async #bubble(path: string, side: number, line = ''): Promise<Node | null> {
    const { ladyTipView } = this.lobby;
    const bubble = await fromPool(path, ladyTipView);
    if (!bubble) return null;
    const text = bubble.find('des')?.tryGet(Label);
    ladyTipView.addChild(bubble);
    bubble.position = this.targetLady!.placeUnder(ladyTipView);
    if (text) {
      text.text = line;
      balanceLines(text, TIP_LINE);
      holdBetweenButtons(bubble, side);
    }
    bubble.scale = 0;
    tween(bubble).to(GROW, { scaleX: side, scaleY: 1 }, 'sineInOut').start();
    return bubble;
  }
}
