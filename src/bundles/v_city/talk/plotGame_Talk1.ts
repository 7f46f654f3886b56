import { Component, type Node, stopTweens, type TouchEvent } from '#engine';
import { askForVideo, videoComesFirst } from '#game/actions/videos';
import { PlayerDataMgr } from '#game/data/PlayerDataMgr';
import { eSSRPlot, PlotDataMgr } from '#game/data/PlotDataMgr';
import { EventCenter } from '#game/events/EventCenter';
import { EventController } from '#game/events/EventController';
import { offer } from '#game/kit/offer';
import { appear } from '#game/motion/appear';
import { PanelDef } from '#game/PanelDef';
import { UIHelp } from '#game/panels/UIHelp';
import { UIManager } from '#game/panels/UIManager';
import type { HintHand } from '#game/plot/HintHand';
import { clickSound } from '#game/sound/clickSound';
import { unitConversion } from '#game/tables/units';
import { ANSWERS, CLOSING, type Line, OPENING, PROMPT } from './lines.ts';

const RED_PACKET = 6666666;
/** The hand points at a question's outer end and covers no words. */
const AT_END = { x: 134, y: -22 };

/** The storyteller of the city answers four questions. */
export class plotGame_Talk1 extends Component {
  /** The four questions. */
  allSelect!: Node;
  jumpBtn!: Node;
  /** Marks of the questions that were answered, by question. */
  marks: Node[] = [];
  /** Buttons by question, and the hand that shows one not asked yet. */
  questions: Node[] = [];
  hand!: HintHand;
  talkList: number[] = [];

  override onLoad(): void {
    this.node.on('touch-start', ({ target }: TouchEvent) => {
      if (target === this.node) UIManager.Instance.getUIByName(PanelDef.P_PlotInteract)?.touchedBeside();
    });
  }
  override start(): void {
    EventCenter.postEvent(EventController.GAME_HIDE_BACK_STATE, false);
    this.#tell(OPENING, () => this.showSelect());
  }

  #tell([line, ...more]: Line[], then: () => void): void {
    this.#talk(line, () => (more.length ? this.#tell(more, then) : then()));
  }
  #talk([speaker, text]: Line, then: () => void, withMask = true): void {
    void UIManager.Instance.showUI(PanelDef.P_PlotInteract, false, (panel) =>
      panel.setString(text, speaker, () => this.isValid && then(), withMask),
    );
  }

  async showSelect(): Promise<void> {
    if (this.talkList.length === Object.keys(ANSWERS).length) return this.#close();
    const { allSelect } = this;
    this.jumpBtn.active = allSelect.active = true;
    for (const [i, mark] of this.marks.entries()) mark.active = this.talkList.includes(i + 1);
    stopTweens(allSelect);
    allSelect.scale = 1;
    const next = this.questions.find((_, i) => !this.talkList.includes(i + 1))!.placeUnder(this.node);
    const side = Math.sign(next.x);
    this.hand.node.scaleX = side;
    appear(allSelect, { from: 0.7, seconds: 0.25 });
    this.#talk(PROMPT, () => {}, false);
    // who taps on where he has asked would ask again, and start another video
    await offer(this, [...this.questions, this.jumpBtn]);
    this.hand.pointAt({ x: next.x + side * AT_END.x, y: next.y + AT_END.y });
  }
  #answer(question: number): void {
    if (videoComesFirst()) return;
    if (!this.talkList.includes(question)) this.talkList.push(question);
    this.#putAway();
    this.#talk(ANSWERS[question], () => this.showSelect());
  }

  @clickSound()
  select1(): void {
    this.#answer(1);
  }
  @clickSound()
  select2(): void {
    this.#answer(2);
  }
  @clickSound()
  select3(): void {
    this.#answer(3);
  }
  /** This answer takes a video and adds a red packet. */
  @clickSound()
  select4(): void {
    askForVideo('video_plotGame_talk1', () => {
      UIHelp.showTip(`获得:${unitConversion(RED_PACKET)}红包`);
      PlayerDataMgr.Instance.setGemCount(RED_PACKET, true);
      if (this.isValid) this.#answer(4);
    });
  }
  @clickSound()
  jump(): void {
    if (!videoComesFirst()) this.#close();
  }

  #putAway(): void {
    this.allSelect.active = this.jumpBtn.active = false;
    this.hand.hide();
  }
  #close(): void {
    this.#putAway();
    this.#tell(CLOSING, () => {
      PlotDataMgr.Instance.setSSRPlotFinishList(eSSRPlot.one, true);
      EventCenter.postEvent(EventController.GAME_HIDE_BACK_STATE, true);
      this.node.destroy();
    });
  }
}
