// The main story as data: seven tasks, each a chain of events. `PlotManager` walks it.
import { PanelDef } from '../PanelDef.ts';

/** What ends an event; `activity` holds the value. */
export enum eActivityEventType {
  null = -1,
  /** Cash reached. */
  money = 0,
  exChange = 1,
  /** Something arrived in the bag. */
  item = 2,
  /** A message thread was read. */
  mail = 3,
  /** Another screen reported it: `eImportantEventId`. */
  event = 4,
}

/** Where the story jumps; the id says to which one. */
export enum eGotoType {
  over = 0,
  message = 1,
  guide = 2,
  mail = 3,
  event = 4,
  plotGame = 5,
  toPanel = 6,
}

/** Moments that screens report. */
export enum eImportantEventId {
  showLady = 0,
  getLady = 1,
  choujiang = 2,
  zhuangxiu = 3,
  chezhengOver = 4,
  yueding = 5,
  destroyHome = 6,
  fightWFG = 7,
  plot_FightWFG = 8,
  WeddingOver = 9,
  fightLFC = 10,
}

/** Saves hold these numbers, so new events must not be inserted in between. */
export enum eEventNum {
  Task1_1 = 1,
  Task1_2,
  Task1_3,
  Task1_4,
  Task1_5,
  Task1_6,
  Task1_7,
  Task1_8,
  Task1_9,
  Task2_1,
  Task2_2,
  Task2_3,
  Task2_4,
  Task3_1,
  Task3_2,
  Task3_3,
  Task4_1,
  Task4_2,
  Task4_3,
  Task5_1,
  Task5_2,
  Task6_1,
  Task6_2,
  Task7_1,
  /** Follows the last event; there is no more story. */
  Task7_2,
}

/** Side stories beside the main line. */
export enum eOtherPlot {
  other_1 = 1,
  other_2 = 2,
}

export interface ActivityEvent {
  id: eEventNum;
  activityType: eActivityEventType;
  activity?: number;
  /** Jump at the start of the event, in place of checking its goal. */
  startType?: eGotoType;
  startId?: number | string;
  /** Where the lobby's main-line button leads. */
  gotoType?: eGotoType;
  gotoId?: number | string;
  /** Jump when the goal is met; without one the event stays. */
  endGotoType?: eGotoType;
  endGotoId?: number | string;
}
/** Lines of the table `plotTalk`, spoken when the player is in the scene. */
export interface SceneMsg {
  id: number;
  startTalkId: number;
  overTalkId: number;
  scene?: string;
  /** Below 0: the task is finished. */
  gotoType: number;
  gotoId?: number | string;
}
/** A button to press, by its node's name. */
export interface GuideStep {
  id: number;
  btn: string;
  scene?: string;
  gotoType: eGotoType;
  gotoId?: number | string;
}
export interface PlotTask {
  id: number;
  /** The event that announces the task. */
  startId: eEventNum;
  taskInfo: string;
  activityEvent: ActivityEvent[];
  sceneMsg: SceneMsg[];
  guide: GuideStep[];
}

const { money, event } = eActivityEventType;
const none = { activityType: eActivityEventType.null };
const cash = (activity: number) => ({ activityType: money, activity });
const report = (activity: eImportantEventId) => ({ activityType: event, activity });
const start = (startType: eGotoType, startId: number | string) => ({ startType, startId });
const button = (gotoId: string) => ({ gotoType: eGotoType.toPanel, gotoId });
const then = (endGotoId: eEventNum) => ({ endGotoType: eGotoType.event, endGotoId });
const over = { endGotoType: eGotoType.over };

export const PlotTaskInfo: PlotTask[] = [
  {
    id: 1,
    startId: eEventNum.Task1_2,
    taskInfo: '赚取50万后点击主线剧情',
    activityEvent: [
      { id: eEventNum.Task1_1, ...none, ...start(eGotoType.message, 1) },
      { id: eEventNum.Task1_2, ...none, ...start(eGotoType.mail, 1), ...then(eEventNum.Task1_3) },
      { id: eEventNum.Task1_3, ...report(eImportantEventId.showLady), ...then(eEventNum.Task1_4) },
      { id: eEventNum.Task1_4, ...none, ...start(eGotoType.message, 2) },
      {
        id: eEventNum.Task1_5,
        ...report(eImportantEventId.getLady),
        ...start(eGotoType.toPanel, PanelDef.P_plotGame_getLady),
        ...then(eEventNum.Task1_6),
      },
      { id: eEventNum.Task1_6, ...none, ...start(eGotoType.event, eEventNum.Task1_7) },
      { id: eEventNum.Task1_7, ...none, ...start(eGotoType.event, eEventNum.Task1_8) },
      { id: eEventNum.Task1_8, ...none, ...start(eGotoType.event, eEventNum.Task1_9) },
      { id: eEventNum.Task1_9, ...cash(500_000), ...over },
    ],
    sceneMsg: [
      {
        id: 1,
        startTalkId: 1,
        overTalkId: 2,
        scene: PanelDef.V_GameLobby,
        gotoType: eGotoType.event,
        gotoId: eEventNum.Task1_2,
      },
      {
        id: 2,
        startTalkId: 3,
        overTalkId: 3,
        scene: PanelDef.V_GameLobby,
        gotoType: eGotoType.event,
        gotoId: eEventNum.Task1_5,
      },
    ],
    guide: [],
  },
  {
    id: 2,
    startId: eEventNum.Task2_3,
    taskInfo: '装修好房间',
    activityEvent: [
      { id: eEventNum.Task2_1, ...none, ...start(eGotoType.mail, 2), ...then(eEventNum.Task2_2) },
      { id: eEventNum.Task2_2, ...none, ...start(eGotoType.mail, 3), ...then(eEventNum.Task2_3) },
      { id: eEventNum.Task2_3, ...none, ...start(eGotoType.event, eEventNum.Task2_4) },
      {
        id: eEventNum.Task2_4,
        ...report(eImportantEventId.zhuangxiu),
        ...button(PanelDef.V_plotGame_ZhuangXiu),
        ...over,
      },
    ],
    sceneMsg: [],
    guide: [],
  },
  {
    id: 3,
    startId: eEventNum.Task3_1,
    taskInfo: '完成洗车小游戏',
    activityEvent: [
      {
        id: eEventNum.Task3_1,
        ...report(eImportantEventId.chezhengOver),
        ...button(PanelDef.V_plotGame_chezheng),
        ...then(eEventNum.Task3_2),
      },
      {
        id: eEventNum.Task3_2,
        ...report(eImportantEventId.yueding),
        ...button(PanelDef.V_plotGame_YueDing),
        ...then(eEventNum.Task3_3),
      },
      { id: eEventNum.Task3_3, ...none, ...start(eGotoType.mail, 4), ...over },
    ],
    sceneMsg: [],
    guide: [],
  },
  {
    id: 4,
    startId: eEventNum.Task4_1,
    taskInfo: '赚到10个亿后点击主线剧情',
    activityEvent: [
      { id: eEventNum.Task4_1, ...cash(1e9), ...then(eEventNum.Task4_2) },
      {
        id: eEventNum.Task4_2,
        ...report(eImportantEventId.destroyHome),
        ...button(PanelDef.V_plotGame_DestroyHome),
        ...then(eEventNum.Task4_3),
      },
      { id: eEventNum.Task4_3, ...none, ...start(eGotoType.mail, 5), ...over },
    ],
    sceneMsg: [],
    guide: [],
  },
  {
    id: 5,
    startId: eEventNum.Task5_1,
    taskInfo: '在挑战中击败物理超度王',
    activityEvent: [
      { id: eEventNum.Task5_1, ...report(eImportantEventId.fightWFG), ...then(eEventNum.Task5_2) },
      {
        id: eEventNum.Task5_2,
        ...report(eImportantEventId.plot_FightWFG),
        ...button(PanelDef.V_plotGame_DefeatWFG),
        ...over,
      },
    ],
    sceneMsg: [],
    guide: [],
  },
  {
    id: 6,
    startId: eEventNum.Task6_1,
    taskInfo: '赚取100兆后点击主线剧情',
    activityEvent: [
      { id: eEventNum.Task6_1, ...cash(1e14), ...then(eEventNum.Task6_2) },
      {
        id: eEventNum.Task6_2,
        ...report(eImportantEventId.WeddingOver),
        ...button(PanelDef.V_plotGame_Wedding),
        ...over,
      },
    ],
    sceneMsg: [],
    guide: [],
  },
  {
    id: 7,
    startId: eEventNum.Task7_1,
    taskInfo: '击败柳飞驰',
    activityEvent: [{ id: eEventNum.Task7_1, ...report(eImportantEventId.fightLFC), ...then(eEventNum.Task7_2) }],
    sceneMsg: [],
    guide: [],
  },
];
