/**
 * Bundles of the start, the prologue and the hall. Their texts, and those of the game's own code, are written with the
 * first part of the fonts.
 */
export const WAY_IN = [
  'resources',
  'first_scene',
  'Script',
  'res',
  'communal1',
  'communal2',
  'hanzi_script',
  'l_loading',
  'r_gameHead',
  'tp_tip',
  'v_chapterone',
  'v_gamePrologueNext',
  'p_plotGame_PoWu',
  'p_plotTip',
  'v_gameLobby',
  'p_signin',
  'p_offline',
  'p_ladyReward',
];
