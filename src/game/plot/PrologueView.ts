import { handler, type Node, Widget } from '#engine';
import { GameStep, GameStorage } from '../data/GameStorage.ts';
import { textButton } from '../kit/ButtonFace.ts';
import { PanelDef } from '../PanelDef.ts';
import { UIManager } from '../panels/UIManager.ts';
import { GameEvent } from '../platform/GameEvent.ts';
import { isTestBuild } from '../platform/hostObject.ts';
import { ServerConfig } from '../platform/ServerConfig.ts';
import { AudioManager } from '../sound/AudioManager.ts';
import { BaseUIPlotView } from './BaseUIPlotView.ts';
import type { Camera } from './Camera.ts';
import { HintHand } from './HintHand.ts';
import { Stage } from './Stage.ts';

/** Base of both parts of the prologue: a stage, a pointing hand and skip buttons. */
export abstract class PrologueView extends BaseUIPlotView {
  /** Skips the prologue for a video. */
  jumpBtn!: Node;
  /** Opens the lobby at once, for developers. */
  jumpPrologueBtn: Node | null = null;
  hand!: Node;
  camera!: Camera;
  clickJumpEd = false;
  #begun = false;

  override onLoad(): void {
    super.onLoad();
    this.stage = new Stage(this, this.hand.get(HintHand));
  }
  override start(): void {
    if (this.openType) for (const skip of [this.jumpBtn, this.jumpPrologueBtn]) if (skip) skip.active = false;
    if (!this.#begun || this.reportsStartTwice) void this.startPrologue();
  }
  /** The second part reports its start twice: as it is opened, and by itself. */
  protected reportsStartTwice = false;
  protected abstract readonly startEvent: string;
  protected abstract play(): Promise<void>;
  abstract override click(event: unknown, name: 'jump' | 'jumpPrologue'): void;

  /** Begins the scene; later calls are only reported. */
  async startPrologue(): Promise<void> {
    GameEvent.sendEvent(this.startEvent);
    if (this.#begun) return;
    this.#begun = true;
    this.stage.run(() => this.play());
  }

  /** Skip buttons in the upper left corner. */
  static skips(view: PrologueView): Pick<PrologueView, 'jumpBtn' | 'jumpPrologueBtn'> {
    const skip = (name: 'jump' | 'jumpPrologue', text: string, tone: 'purple' | 'blue', left: number) => {
      const corner = new Widget({ left, top: 26 });
      const click = handler(view, 'click', name);
      return textButton(`${name}Btn`, text, { size: 'S', w: 150, tone, z: 50, click, use: [corner] });
    };
    const forDevelopers = ServerConfig.Instance.gameconfig.config.gm || isTestBuild();
    return {
      jumpBtn: skip('jump', '跳过', 'purple', 20),
      jumpPrologueBtn: forDevelopers ? skip('jumpPrologue', '去大厅', 'blue', 184) : null,
    };
  }

  /** Saved first: who closes the game while the house loads has seen the prologue. */
  protected toHouse(): void {
    GameStorage.Instance.setGameStep(GameStep.House);
    void UIManager.Instance.showUI(PanelDef.P_plotGame_PoWu, true);
  }
  protected skipToLobby(): void {
    if (this.clickJumpEd) return;
    this.clickJumpEd = true;
    GameEvent.sendEvent('jumpPlot');
    void UIManager.Instance.showUI(PanelDef.V_GameLobby, false, () => {
      AudioManager.Instance.stopBgm();
      AudioManager.Instance.stopAllSound();
      this.close();
    });
  }
}
