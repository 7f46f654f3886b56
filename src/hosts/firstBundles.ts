/** Bundles that every game needs at once. Together they load faster on a phone's network. */
export const FIRST = ['first_scene', 'Script', 'res', 'communal1', 'communal2', 'hanzi_script', 'l_loading'];
/** Bundles that somebody new meets before he plays. Their texts are written with the first part of the fonts. */
export const OPENING = ['resources', ...FIRST, 'v_chapterone'];
/** Bundles of the rest of the prologue and of the hall: the second part, with what the game's own code writes. */
export const NEXT = [
  'r_gameHead',
  'tp_tip',
  'v_gamePrologueNext',
  'p_plotGame_PoWu',
  'p_plotTip',
  'v_gameLobby',
  'p_signin',
  'p_offline',
  'p_ladyReward',
];
