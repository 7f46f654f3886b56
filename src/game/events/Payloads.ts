import type { RedDotNotice } from '../data/RedDotManager.ts';
import type { Launch } from '../platform/hostServices.ts';
import type { Hanzi_LevelConfig } from '../tables/rows.ts';
import type { EventController } from './EventController.ts';
import type { EventDefine } from './EventDefine.ts';

/** What an event carries. A name that isn't listed carries nothing. */
export interface Payloads {
  [EventController.GAME_DATA_PER_SECOND_EARNINGS]: number;
  /** By how much the multiplier grew. */
  [EventController.GAME_DOTTER_DATA_SYNCHRO]: number;
  /** Name of its node. */
  [EventController.GAME_SCENE_ENTERED]: string;
  [EventController.GAME_HUD_TASKBAR_SHOW_INFORM]: { title: string; des: string };
  [EventController.GAME_HUD_TASKBAR_LOOP_INFORM]: boolean;
  [EventController.GAME_LOBBY_LADY_SHOW_UPDATE]: boolean;
  [EventController.GAME_APF_SCORE_ONTICE]: number;
  [EventController.GAME_HIDE_BACK_STATE]: boolean;
  [EventController.GAME_MAIL_SEND_HANZI_CHAPTER_STATE]: Hanzi_LevelConfig | undefined;
  [EventController.GAME_MAIN_MAIL_SYS_UI_UPDATE]: 'list' | 'talk';
  [EventController.GAME_MAIN_MAIL_LIST_UPDATE]: number;
  [EventController.GAME_UI_BIRD_UPDATE]: string;
  [EventController.GAME_MAIN_MINIGAME_SUCCESS_UPDATE]: object;
  [EventController.GAME_SKILL_CD_PER_SECOND_UPDATE]: number;
  [EventController.GAME_MAIN_DAYS_UPDATE]: number;
  [EventController.GAME_LOOP_TASK_FINISHED_STATE]: number;
  [EventController.GAME_RED_DOT_NOTIFY]: RedDotNotice;
  [EventController.ADD_GAME_TIME]: number;
  /** How the game was entered. */
  [EventDefine.EVENT_ONSHOW]: Launch | undefined;
  [EventDefine.EVENT_ONHIDE]: unknown;
  [EventDefine.EVENT_TILITIME]: number;
  [EventDefine.EVENT_UPDATE]: number;
  /** Which grid of ads has failed. */
  [EventDefine.EVENT_CHANGE_CUSTOM]: number;
  /** Where the host has put the recorded video. */
  [EventDefine.EVENT_PLAYVIDEO]: string;
}
/** Names that are known only at run time carry anything. */
export type PayloadArgs<Name extends string> = string extends Name
  ? [payload?: any]
  : Name extends keyof Payloads
    ? [payload: Payloads[Name]]
    : [];

type NamesIn<Table> = Extract<Table[keyof Table], string>;
type EventName = NamesIn<typeof EventController> | NamesIn<typeof EventDefine>;
/** The name itself, unless it is misspelt or new: then the compiler says what to do. */
export type KnownEvent<Name extends string> = string extends Name
  ? Name
  : Name extends EventName
    ? Name
    : 'an event that is listed in EventController.ts';
