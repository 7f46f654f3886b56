/** All blankets. Their index is the same in the room, on her and in the count. */
export const COVERS = [
  'chuangLianBei',
  'yiJiaYiFuBei',
  'yiGuiYiFuBei',
  'siWaDuiBei',
  'jiafaBei',
  'maoWoBei',
  'maoDianZiBei',
  'maoGaiBei',
  'shouBanBoxBei',
  'yiZiDianBei',
  'diTanBei',
  'zhuoBuBei',
  'diPiBei',
  'qiangBei',
  'baoZhiBei',
] as const;
export type Cover = (typeof COVERS)[number];

/** These have a place of their own; all others lie on each other. */
export const APART: readonly Cover[] = ['shouBanBoxBei', 'yiZiDianBei'];

/** The pile on her lap: its first layer, the step to the next, and where they fall from. */
export const PILE = { x: -130, y: 36, dx: -0.5, dy: 12, from: 580, z: 7 };
