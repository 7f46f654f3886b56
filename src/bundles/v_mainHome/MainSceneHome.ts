import { type Node, Skeleton } from '#engine';
import { randomInt } from '#game/common/chance';
import { PlotDataMgr } from '#game/data/PlotDataMgr';
import { EventCenter } from '#game/events/EventCenter';
import { EventController } from '#game/events/EventController';
import { appear } from '#game/motion/appear';
import { shake } from '#game/motion/shake';
import { PanelDef } from '#game/PanelDef';
import { BaseUIFreeView } from '#game/panels/BaseUIFreeView';
import { UIManager } from '#game/panels/UIManager';
import { GameEvent } from '#game/platform/GameEvent';
import type { RoomPart } from '#game/plot/homeRoom';
import { Global } from '#game/run/Global';
import { AudioManager } from '#game/sound/AudioManager';
import { clickSound } from '#game/sound/clickSound';
import { eEventNum, eOtherPlot } from '#game/tables/PlotTask';

const SPEAKING = 2;
const FURNITURE: RoomPart[] = ['window', 'bed', 'dengju', 'qunuan', 'zhuozi'];
/** The face that goes with each line. */
const FACES = { liu: ['smile', 'angry', 'surprise'], xia: ['surprise', 'smile', 'smile'] };

/** The hero's room, as the story has left it. */
export class MainSceneHome extends BaseUIFreeView {
  oldNode!: Node;
  destroyNode!: Node;
  newNode!: Node;
  girl!: Node;
  girl_liu!: Skeleton;
  girl_xia!: Skeleton;
  matong!: Node;
  anmoyi!: Node;
  /** The first leads to the car wash. */
  btnList: Node[] = [];
  sayLiuList: Node[] = [];
  sayXiaList: Node[] = [];
  /** Timers that end each figure's line. */
  #ends = new Map<Skeleton, () => void>();

  override onLoad(): void {
    super.onLoad();
    void AudioManager.Instance.playBgm('房间修好后bgm', this.BundleName);
    GameEvent.sendEvent('start_myhome');
    // lamps swing, furniture rocks
    const rooms = [this.oldNode, this.destroyNode, this.newNode];
    for (const piece of [this.matong, ...rooms.flatMap((room) => FURNITURE.map((part) => room.child(part)))])
      piece.on('touch-start', () => shake(piece, { far: 2.5, seconds: 0.4 }));
    this.girl.on('touch-start', () => {
      const girl = this.girl.get(Skeleton);
      girl.play('idle7', false);
      girl.queue('idle');
    });
    EventCenter.regisEvent(EventController.GAME_UI_TASK_EVENT_UPDATE, this.syncEvent, this);
  }
  override onDestroy(): void {
    EventCenter.removeEventWithStarget(this);
  }
  override onShow(): void {
    super.onShow();
    this.btnList[0].active = true;
    this.syncEvent();
  }

  syncEvent(): void {
    const { CurrEvent: event } = PlotDataMgr.Instance;
    const repaired = PlotDataMgr.Instance.getOtherStoryFinishedByType(eOtherPlot.other_2);
    const room =
      event <= eEventNum.Task2_4
        ? this.oldNode
        : event >= eEventNum.Task5_1 && !repaired
          ? this.destroyNode
          : this.newNode;
    for (const one of [this.oldNode, this.destroyNode, this.newNode]) one.active = one === room;
    if (event < eEventNum.Task7_1 || !repaired) return;
    this.matong.active = this.girl.active = false;
    for (const one of [this.anmoyi, this.girl_liu.node.parent!, this.girl_xia.node.parent!]) one.active = true;
  }

  @clickSound()
  override click(_event: unknown, name: 'leaveHome' | 'jqhg' | 'girl_liu' | 'girl_xia'): void {
    if (name === 'leaveHome') {
      this.backToLobby();
      Global.Instance?.gotoGameLobby();
    } else if (name === 'jqhg') void UIManager.Instance.showUI(PanelDef.P_PlotRoute, false, () => this.backToLobby());
    else if (name === 'girl_liu') this.#speak(this.girl_liu, this.sayLiuList, FACES.liu);
    else if (name === 'girl_xia') this.#speak(this.girl_xia, this.sayXiaList, FACES.xia);
  }
  #speak(girl: Skeleton, lines: Node[], faces: string[]): void {
    const k = randomInt(0, lines.length - 1);
    const line = lines[k];
    for (const one of lines) one.active = one === line;
    appear(line, { from: 0.5, seconds: 0.22 });
    girl.play(faces[k]);
    const before = this.#ends.get(girl);
    if (before) this.endTimer(before);
    const end = () => {
      girl.play('idle');
      line.active = false;
    };
    this.#ends.set(girl, end);
    this.after(SPEAKING, end);
  }
}
