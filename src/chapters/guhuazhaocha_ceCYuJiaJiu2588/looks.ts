export type Arm = 'chushi' | 'jiaban' | 'dai' | 'jiezhi';
/** The standing pose. In poses 0 and 1 she lies, in 2 she sits. */
export const STANDING = 3;

const ARMS = ['chushi', 'jiaban', 'dai', 'jiezhi'];
const PAIN = ['baimo', 'han'];
export const SLOTS = [
  ...['pa', 'zuo', 'zhan'].flatMap((pose) => [...ARMS, ...PAIN].map((part) => `${pose}_${part}`)),
  ...'pa_body pa_tui1 pa_tui2 pa_biao zuo_body zhan_shadow zhan_body1 zhan_body2 zhan_body3'.split(' '),
  ...'chuang danjia yujiadian2 shou nv_gan nv_5 nv_6 nv_9 nv_11 youling2'.split(' '),
];

const BEDS: Record<string, string[]> = { girl1: ['chuang', 'shou'], girl2: ['danjia'] };
const DRIPS: Record<string, string[]> = { girl5: ['nv_gan', 'nv_5'], girl6: ['nv_gan', 'nv_6'] };
const CLOTHES: Record<string, string> = { girl15: 'zhan_body2', girl16: 'zhan_body3' };

/** The slots that show, from her pose, what was chosen so far, and the state of her arm. */
export function looks(pose: number, [bed, speed, drip, , , , , clothes]: readonly string[], arm: Arm): string[] {
  if (pose === STANDING) return ['zhan_shadow', CLOTHES[clothes] ?? 'zhan_body1', `zhan_${arm}`];
  const under = BEDS[bed] ?? ['yujiadian2', 'shou'];
  const bottle = DRIPS[drip] ?? [];
  if (pose === 2) return [...under, ...bottle, 'zuo_body', `zuo_${arm}`];
  const legs = pose === 1 ? 'pa_tui2' : 'pa_tui1';
  return [...under, ...bottle, 'pa_body', legs, `pa_${arm}`, ...(speed === 'girl3' ? [] : ['pa_biao'])];
}
