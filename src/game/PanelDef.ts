/**
 * Paths of all panels. The first part of a path names the bundle, the last one the prefab and its component. Keys begin
 * with the kind: V_ view, P_ popup, S_ mini-game, H_ head-up display, T_ and TP_ transition and tips, L_ loading. R_
 * keys are folders, to which the name of a picture or a figure is added.
 */
export class PanelDef {
  static readonly V_GameLobby = 'v_gameLobby/prefab/GameLobby';
  static readonly P_Upgrade = 'p_upgrade/prefab/UIPopupUpgrade';
  static readonly P_Challenge = 'p_challenge/prefab/UIChallenge';
  static readonly P_Lady = 'p_lady/prefab/UILady';
  static readonly P_DaWuWu = 'p_dawuwu/prefab/UIPopupDaWuWu';
  static readonly P_OnlineReward = 'p_onlineReward/prefab/UIOnlineReward';
  static readonly P_OfflineReward = 'p_offline/prefab/UIOfflineReward';
  static readonly P_Lottery = 'p_lottery/prefab/UIPopupLottery';
  static readonly P_Remake = 'p_remake/prefab/UIPopupRemake';
  static readonly P_Fight = 'v_fight/prefab/GameFighting';
  static readonly P_FightWinPopup = 'v_fight/prefab/FightingWinPopup';
  static readonly P_FightFailPopup = 'v_fight/prefab/FightingFailPopup';
  static readonly P_plotGame_getLady = 'p_plotGame_getLady/prefab/plotGame_getLady';
  static readonly R_GameHead = 'r_gameHead/head/';
  static readonly R_GameBust = 'r_gameHead/bust/';
  static readonly R_GameSpine = 'r_gameHead/spine/';
  static readonly R_GameIcon = 'r_gameHead/icon/';
  static readonly R_GameSkin = 'r_gameHead/skin/';
  static readonly V_GamePrologue = 'v_chapterone/prefab/GamePrologue';
  static readonly V_GamePrologueNext = 'v_gamePrologueNext/prefab/GamePrologueNext';
  static readonly P_plotGame_PoWu = 'p_plotGame_PoWu/prefab/plotGame_PoWu';
  static readonly V_plotGame_ZhuangXiu = 'p_plotGame_ZhuangXiu/prefab/plotGame_ZhuangXiu';
  static readonly P_LadyReward = 'p_ladyReward/prefab/UIPopupLadyReward';
  static readonly V_plotGame_chezheng = 'p_plotGame_chezheng/prefab/plotGame_chezheng';
  static readonly V_plotGame_YueDing = 'p_plotGame_YueDing/prefab/plotGame_YueDing';
  static readonly V_plotGame_chezhengNext = 'p_plotGame_chezhengNext/prefab/plotGame_chezhengNext';
  static readonly V_plotGame_DestroyHome = 'p_plotGame_DestroyHome/prefab/plotGame_DestroyHome';
  static readonly V_plotGame_Wedding = 'p_plotGame_Wedding/prefab/plotGame_Wedding';
  static readonly V_plotGame_DefeatWFG = 'p_plotGame_DefeatWFG/prefab/plotGame_DefeatWFG';
  static readonly V_plotGame_OtherStory = 'p_plotGame_otherStory/prefab/plotGame_otherStory';
  static readonly V_plotGame_ZhuangXiu2 = 'p_plotGame_ZhuangXiu2/prefab/plotGame_ZhuangXiu2';
  static readonly P_CarReward = 'p_carReward/prefab/UIPopupCarReward';
  static readonly P_MiniGame = 'p_minigame/prefab/UIPopupMiniGame';
  static readonly P_MiniGameEnd = 'p_minigameEnd/prefab/UIPopupMiniGameEnd';
  static readonly P_Complaint = 'p_complaint/prefab/UIPopupComplaint';
  static readonly S_MiniGameAPF = 's_autoPartsFactory/prefab/MiniGameAPF';
  static readonly P_APFGamePause = 's_autoPartsFactory/prefab/APFPopupGamePause';
  static readonly P_APFGameFail = 's_autoPartsFactory/prefab/APFPopupGameFail';
  static readonly P_APFGameWin = 's_autoPartsFactory/prefab/APFPopupGameWin';
  static readonly P_APFGameLottery = 's_autoPartsFactory/prefab/APFPopupGameLottery';
  static readonly P_LadyInteract = 'p_ladyInteract/prefab/UILadyInteract';
  static readonly P_LadyInteract_Live = 'p_ladyInteract_live/prefab/UILadyInteract_live';
  static readonly P_Ranking = 'p_ranking/prefab/UIPopupRanking';
  static readonly P_RankingReward = 'p_ranking/prefab/UIPopupRankingReward';
  static readonly R_HomeSpine = 'r_gameHead/homeSpine/';
  static readonly R_HomeSkinSpine = 'r_gameHead/homeSpine_skin/';
  static readonly P_LadyInteract_Gift = 'p_ladyInteract/prefab/UILadyInteract_Gift';
  static readonly V_GameCity = 'v_city/prefab/GameCity';
  static readonly P_Trade = 'p_trade/prefab/UIPopupTrade';
  static readonly P_QuickMoney = 'p_quickMoney/prefab/UIPopupQuickMoney';
  static readonly P_Desktop = 'p_desktop/prefab/UIPopupDesktop';
  static readonly V_ZhaHuoPo = 'v_zhahuopu/prefab/UIZhaHuoPu';
  static readonly V_GameKanShu = 'v_gameKanShu/prefab/GameKanShu';
  static readonly V_GameMail = 'v_gameMail/prefab/GameMail';
  static readonly V_Stall = 'v_stall/prefab/Stall';
  static readonly V_MainSceneHome = 'v_mainHome/prefab/MainSceneHome';
  static readonly V_ChangLeFang = 'v_changLeFang/prefab/ChangLeFang';
  static readonly P_SignIn = 'p_signin/prefab/UIPopupSignIn';
  static readonly P_Bag = 'p_bag/prefab/UIPopupBag';
  static readonly P_Restart = 'p_restart/prefab/UIPopupRestartTip';
  static readonly P_Setting = 'p_setting/prefab/UIPopupSetting';
  static readonly P_PlotInteract = 'p_plotInteract/prefab/p_PlotInteract';
  static readonly P_PlotTip = 'p_plotTip/prefab/UIPlotTip';
  static readonly P_PlotRoute = 'p_plotRoute/prefab/UIPlotRout';
  static readonly P_GameRestock = 'p_game_restock/prefab/GameRestockPopup';
  static readonly P_GameReward = 'p_gameReward/prefab/UIRewardPopup';
  static readonly V_HanZiEnter = 'v_hanZiEnter/prefab/UIHanZiEnter';
  static readonly S_MiniGameJSGGW = 's_jisuguanggaowang/prefab/MiniGameJSGGW';
  static readonly S_MonstAttack = 's_monsterAttack/prefab/UIMonsterAttack';
  static readonly S_Guaguale = 's_guaguale/prefab/UIGuaGuaLe';
  static readonly S_Cxz_DaQiQiu = 's_cxz_DaQiQiu/prefab/cxz_DaQiQiu';
  static readonly S_FuGuTanQiu = 's_fugutanqiu/prefab/FuGuTanQiu';
  static readonly S_GuaGuaGun = 's_guaguagun/prefab/GuaGuaGun';
  static readonly S_Cxz_GouWu = 's_cxz_GouWu/prefab/cxz_GouWu';
  static readonly S_Cxz_YuChang = 's_cxz_YuChang/prefab/cxz_YuChang';
  static readonly S_Cxz_YuChang2 = 's_cxz_YuChang2/prefab/cxz_YuChang2';
  static readonly S_Zhengjiuruyan = 's_zhengjiuruyan/prefab/ZhengJiuRuYan';
  static readonly V_ChapterList = 'hanzi_chapters/prefab/ChapterListView';
  static readonly V_ChapterMain = 'hanzi_chapters/prefab/ChapterMainView';
  static readonly P_ChapterWin = 'hanzi_chapters/prefab/ChapterWinPopup';
  static readonly P_ChapterFail = 'hanzi_chapters/prefab/ChapterFailPopup';
  static readonly P_ChapterPause = 'hanzi_chapters/prefab/ChapterPausePopup';
  static readonly P_ChapterAddtime = 'hanzi_chapters/prefab/ChapterAddTimePopup';
  static readonly P_ChapterTip = 'hanzi_chapters/prefab/ChapterTipPopup';
  static readonly P_ChapterUnLock = 'hanzi_chapters/prefab/ChapterUnlockPopup';
  static readonly P_ChapterFriReminder = 'hanzi_chapters/prefab/ChapterFriReminderPopup';
  static readonly P_Douyin = 'p_douyin/prefab/UIPopupSidebar';
  static readonly P_GM = 'p_gm/prefab/UIPopupGM';
  static readonly P_KanshuSellPopup = 'v_gameKanShu/prefab/KanshuRewardSell';
  static readonly P_KanshuTBoxPopup = 'v_gameKanShu/prefab/KanshuRewardBox';
  static readonly P_KanshuRewardPopup = 'v_gameKanShu/prefab/KanshuRewardPopup';
  static readonly P_CxzGouWuPrice = 's_cxz_GouWu/prefab/StallPricePopup';
  static readonly P_CxzGouWuStepTip = 's_cxz_GouWu/prefab/StallStepTipPopup';
  static readonly P_CxzGouWuThief = 's_cxz_GouWu/prefab/StallThiefPopup';
  static readonly T_TransitionLayer = 'communal2/prefab/UITransitionLayer';
  static readonly H_HudBack = 'communal2/prefab/hud/UIHudBack';
  static readonly H_HudHead = 'communal2/prefab/hud/UIHudHead';
  static readonly T_TaskTip = 'communal2/prefab/hud/UIHudPopupTip';
  static readonly TP_Tip = 'tp_tip/prefab/UItext';
  static readonly L_Loading = 'l_loading/prefab/UILoading';

  static getKeyByValue(path: string): string | undefined {
    return Object.entries(PanelDef).find(([, value]) => value === path)?.[0];
  }
  /** The first path that ends with the name. */
  static getPanelByName(name: string): string | undefined {
    return Object.values(PanelDef).find((path: string) => path.endsWith(name));
  }
  /** Keys of real panels, in the order of the table. */
  static get panels(): string[] {
    return Object.keys(PanelDef).filter((key) => !key.startsWith('R_'));
  }
}
