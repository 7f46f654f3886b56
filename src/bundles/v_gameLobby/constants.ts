export const BUNDLE = 'v_gameLobby';
/** Where `AudioManager` finds the lobby's effects. */
export const SOUNDS = 'bundle/v_gameLobby/audio/';

const prefab = (name: string) => `${BUNDLE}/prefab/${name}`;
/** Short-lived things come from pools. */
export const POOLED = {
  car: prefab('CarWash'),
  ripple: prefab('ripple'),
  coin: 'communal2/prefab/GlobalGold',
  earned: 'communal2/prefab/MoneyTipView',
  flash: prefab('waterStart'),
  jet: prefab('waterCenter'),
  drop: prefab('waterdrop'),
  foam: prefab('paomo'),
  bubble: prefab('paopao'),
  income: prefab('PerSecondRewardTip'),
};
