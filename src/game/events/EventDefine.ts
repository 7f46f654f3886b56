export enum eGameType {
  ONE,
  TWO,
}
/** Names of the events that come from the host. */
export class EventDefine {
  static readonly EVENT_ONHIDE = 'EVENT_ONHIDE';
  static readonly EVENT_ONSHOW = 'EVENT_ONSHOW';
  static readonly EVENT_UPDATE = 'EVENT_UPDATE';
  static readonly EVENT_BLUR = 'EVENT_BLUR';
  static readonly EVENT_SERVERDATAENTER = 'EVENT_SERVERDATAENTER';
  static readonly EVENT_TILINUM = 'EVENT_TILINUM';
  static readonly EVENT_SHOWNOTICE = 'EVENT_SHOWNOTICE';
  static readonly EVENT_HOME_INFO = 'EVENT_HOME_INFO';
  static readonly EVENT_PUT = 'EVENT_PUT';
  static readonly EVENT_TILITIME = 'EVENT_TILITIME';
  static readonly EVENT_GAME_VICTORY = 'EVENT_GAME_VICTORY';
  static readonly EVENT_GAME_FAIL = 'EVENT_GAME_FAIL';
  static readonly EVENT_REFRESH_JUMP = 'EVENT_REFRESH_JUMP';
  static readonly EVENT_BANNERSHOW = 'bannershow';
  static readonly EVENT_CHANGE_CUSTOM = 'change_custom';
  static readonly EVENT_PLAYVIDEO = 'playvideo';

  // ------------------------------------------------------------ no screen uses these at present

  static gametype = eGameType.ONE;
  static readonly SHOW_RANKING = 'showwxsub';
  static readonly HIDE_RANKING = 'hidwxsub';
  static readonly SHOW_LARGE_RANKING = 'showbigrank';
  static readonly LOAD_RANKING = 'loadSub';
}

// ------------------------------------------------------------ no screen uses these at present

export enum REWORLD {
  zhuawawa,
  zadan,
}
