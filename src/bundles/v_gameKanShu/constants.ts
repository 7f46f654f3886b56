import { BundleDef } from '#game/BundleDef';

export const BUNDLE = BundleDef.V_GameKanShu;
export const SOUNDS = `bundle/${BUNDLE}/audio/`;

const prefab = (name: string) => `${BUNDLE}/prefab/${name}`;
export const POOLED = {
  axe: prefab('axe'),
  drop: prefab('dropPropsItem'),
  tip: prefab('dropTipItem'),
  crash: prefab('dropCrashItem'),
  trace: prefab('dropTraceItem'),
  bits: prefab('dropBitsItem'),
  leaf: prefab('dropLeafItem'),
};
