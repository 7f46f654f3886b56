/** Which screens go with which head-up display, by component name. */
export class UIConfig {
  static readonly HudBackShowingList = ['cxz_YuChang2', 'FuGuTanQiu', 'UIGuaGuaLe', 'GuaGuaGun', 'UIZhaHuoPu'];
  static readonly HudBackSyncGLobbyList = ['cxz_YuChang2', 'UIZhaHuoPu', 'FuGuTanQiu', 'UIGuaGuaLe', 'GuaGuaGun'];
  static readonly HudBackHideYuanBao: string[] = [];
  static readonly HudHeadShowingList = ['MainSceneHome', 'GameLobby'];

  // ------------------------------------------------------------ no screen uses these at present

  static readonly ResidentUIList = ['MainSceneHome', 'MainSceneSuburb'];
  static readonly NonHideLoadingList = ['MainSceneHome', 'MainSceneSuburb', 'MainSceneSuburb2'];
  static readonly OnAutoBackList = ['MainSceneHome', 'plotGame_ZhuangXiu'];
}
