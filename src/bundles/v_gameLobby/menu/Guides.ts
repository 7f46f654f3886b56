import type { Node } from '#engine';
import { DataCtrl } from '#game/actions/DataCtrl';
import { fromPool, Pool } from '#game/common/Pool';
import { HaremDataMgr } from '#game/data/HaremDataMgr';
import { PlayerDataMgr } from '#game/data/PlayerDataMgr';
import { PlotDataMgr } from '#game/data/PlotDataMgr';
import { EventCenter } from '#game/events/EventCenter';
import { EventController } from '#game/events/EventController';
import { ForcedGuide } from '#game/guide/ForcedGuide';
import { eRole } from '#game/plot/eRole';
import { eEventNum } from '#game/tables/PlotTask';
import type { Lobby } from '../GameLobby.ts';
import { Moods, WELCOME } from '../hall/Moods.ts';

const GUIDE = 'communal2/prefab/ForcedGuide';
const BOX_Y = -200;
const EDGE = 8;
/** Turns the hand to point from above. From below it would leave the screen and hide the caption. */
const TURN = 130;

type GuideField = 'upgradeGuideNode' | 'employGuideNode' | 'challengeGuideNode';
interface Step {
  /** The key that the button sends. */
  key: string;
  target: 'upgradeGuide' | 'ladyGuide' | 'challengeGuide';
  /** The button in `target`. */
  button: string;
  field: GuideField;
  line: string;
  start: () => void;
}

/** Shows a new player three buttons, one after another. Nothing else can be tapped. */
export class Guides {
  isForcing = false;
  upgradeGuideNode: Node | null = null;
  employGuideNode: Node | null = null;
  challengeGuideNode: Node | null = null;

  constructor(readonly lobby: Lobby<Step['target'] | 'uiList' | 'washHall' | 'isInFront'>) {}

  /** In their order. The panels that the buttons open mark the steps as done. */
  readonly #steps: Step[] = [
    {
      key: 'upgrade',
      target: 'upgradeGuide',
      button: 'upgradeBtn',
      field: 'upgradeGuideNode',
      line: '老板，小费攒够啦！赶快去<color=#E8453C>升级</color>，洗一下就能赚更多！',
      start: () => this.gameUpgradeGuide(),
    },
    {
      key: 'employ',
      target: 'ladyGuide',
      button: 'employBtn',
      field: 'employGuideNode',
      line: '我的姐妹们听说这里管饭，都想来上班！快去多请几位<color=#E8453C>助理</color>吧！',
      start: () => this.gameEmployLadyGuide(),
    },
    {
      key: 'challenge',
      target: 'challengeGuide',
      button: 'challengeBtn',
      field: 'challengeGuideNode',
      line: '老板，差点忘了，今天有洗车大赛！快去<color=#E8453C>挑战</color>他们，让泡沫飞！',
      start: () => this.gameChallengeGuide(),
    },
  ];

  /** The next step that is still to be done. */
  get pending(): Step | undefined {
    return this.#steps.find((_, i) => !PlayerDataMgr.Instance.getSyncLobbyGuideStateByStep(i + 1));
  }
  syncForceGuide(): void {
    if (this.isForcing || !this.lobby.uiList.active) return;
    this.lobby.endTimer(this.#later);
    if (this.pending && this.#isBusy) return this.lobby.after(0.3, this.#later);
    this.isForcing = true;
    this.pending?.start();
  }
  readonly #later = (): void => this.syncForceGuide();
  /** The player has opened a panel, or the story is about to begin a scene. */
  get #isBusy(): boolean {
    return !this.lobby.isInFront || PlotDataMgr.Instance.CurrEvent < eEventNum.Task1_6;
  }
  gameUpgradeGuide(): void {
    void this.#lead(this.#steps[0]);
  }
  gameEmployLadyGuide(): void {
    if (HaremDataMgr.Instance.getSecretaryListStateById(1) <= 0) {
      console.log('没有解锁直接解锁！');
      HaremDataMgr.Instance.setSecretaryListState(1, 1);
    }
    void this.#lead(this.#steps[1]);
  }
  gameChallengeGuide(): void {
    void this.#lead(this.#steps[2]);
  }

  async #lead(step: Step): Promise<void> {
    const { lobby } = this;
    const { target, button, field, line } = step;
    const guide = await fromPool(GUIDE, lobby);
    if (!guide) return;
    // who presses the button before its guide has loaded needs none; two guides would cover each other's buttons
    const isLate = !this.isForcing || this.pending !== step;
    if (isLate || this[field]) return Pool.put(GUIDE, guide);
    this[field] = guide;
    // margins have settled by then
    lobby.nextFrame(() => {
      if (this[field] !== guide) return;
      const shown = lobby[target].child(button);
      // the guide darkens the hall, so it waits until a new lady has been welcomed
      const wait = lobby.washHall.get(Moods).isWelcoming ? WELCOME : 0;
      lobby.node.addChild(guide);
      guide.get(ForcedGuide).showGameGuide({
        get pos() {
          return shown.placeUnder(lobby.node);
        },
        width: shown.width + EDGE,
        height: shown.height + EDGE,
        forced: true,
        offset: { x: 0, y: shown.height / 2 - 14 },
        turn: TURN,
        wait,
      });
      DataCtrl.syncTalk(line, eRole.yoyo, undefined, false, BOX_Y);
    });
  }

  /** Whether a step shows this button. */
  leadsTo(key: string): boolean {
    return this.#steps.some((step) => step.key === key);
  }
  /** Whether a guide now shows another button. A finger may have been on this one before the guide came. */
  refuses(key: string): boolean {
    return this.#steps.some((step) => step.key !== key && this[step.field]);
  }
  /** The player has pressed the button that the guide shows. */
  followed(key: string): void {
    if (!this.isForcing) return;
    this.isForcing = false;
    const field = this.#steps.find((step) => step.key === key)!.field;
    const guide: Node | null = this[field];
    if (!guide) return;
    this[field] = null;
    Pool.put(GUIDE, guide);
    EventCenter.postEvent(EventController.GAME_PLOT_CONTINUE_INFORM);
  }
}
