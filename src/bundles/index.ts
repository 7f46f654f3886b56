import type { BundleModule } from '#engine';

/** The code of each bundle, fetched when the bundle is loaded. One line a bundle, in alphabetical order. */
export const bundles: Record<string, () => Promise<BundleModule>> = {
  communal2: () => import('./communal2/index.ts'),
  first_scene: () => import('./first_scene/index.ts'),
  l_loading: () => import('./l_loading/index.ts'),
  p_carReward: () => import('./p_carReward/index.ts'),
  p_gm: () => import('./p_gm/index.ts'),
  p_lady: () => import('./p_lady/index.ts'),
  p_ladyReward: () => import('./p_ladyReward/index.ts'),
  p_offline: () => import('./p_offline/index.ts'),
  p_onlineReward: () => import('./p_onlineReward/index.ts'),
  p_plotGame_getLady: () => import('./p_plotGame_getLady/index.ts'),
  p_plotGame_PoWu: () => import('./p_plotGame_PoWu/index.ts'),
  p_plotInteract: () => import('./p_plotInteract/index.ts'),
  p_plotRoute: () => import('./p_plotRoute/index.ts'),
  p_plotTip: () => import('./p_plotTip/index.ts'),
  p_trade: () => import('./p_trade/index.ts'),
  p_upgrade: () => import('./p_upgrade/index.ts'),
  r_gameHead: () => import('./r_gameHead/index.ts'),
  res: () => import('./res/index.ts'),
  resources: () => import('./resources/index.ts'),
  tp_tip: () => import('./tp_tip/index.ts'),
  v_chapterone: () => import('./v_chapterone/index.ts'),
  v_gameLobby: () => import('./v_gameLobby/index.ts'),
  v_gamePrologueNext: () => import('./v_gamePrologueNext/index.ts'),
};
