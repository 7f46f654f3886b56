/** Who speaks in the dialogue panel. */
export enum eRole {
  me = 0,
  lry = 1,
  yoyo = 2,
  xs = 3,
  xm = 4,
  wfg = 5,
  lfc = 6,
  mqx = 7,
  ldy = 8,
  ssr = 9,
  /** 夏树 in her work clothes. */
  xsAtWork = 10,
  /** In the pullover that keeps her warm in the broken house. */
  xsInWool = 11,
}
interface Character {
  /** Name of the portrait. */
  identity: string;
  name: string;
  sex: 'man' | 'woman';
}
const man = (identity: string, name: string): Character => ({ identity, name, sex: 'man' });
const woman = (identity: string, name: string): Character => ({ identity, name, sex: 'woman' });

/** By `eRole`. */
export const CHARACTERS: readonly Character[] = [
  man('me', '我'),
  woman('lry', '柳如烟'),
  woman('yoyo', '遥遥'),
  woman('xs', '夏树'),
  woman('xm', '夏母'),
  man('wfg', '王富贵'),
  man('st_bsx', '柳飞驰'),
  woman('mqx', '慕清雪'),
  woman('daiyu', '林教头'),
  man('ssr', '说书人'),
  woman('xsAtWork', '夏树'),
  woman('xsInWool', '夏树'),
];
