/** Bundles that are always needed at once. Loaded together they come faster on a phone. */
export const FIRST = ['first_scene', 'Script', 'res', 'communal1', 'communal2', 'hanzi_script', 'l_loading'];
/** Bundles that a new player sees first. Their texts use the first part of the fonts. */
export const OPENING = ['resources', ...FIRST, 'v_chapterone'];
/** Bundles of the rest of the prologue and of the hall. Their texts use the second part. */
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
