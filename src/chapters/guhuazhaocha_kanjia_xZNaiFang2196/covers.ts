/** All blankets. A blanket has the same number in the room and on her. */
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

/** Blankets with a place of their own. All others lie on each other. */
export const APART: readonly Cover[] = ['shouBanBoxBei', 'yiZiDianBei'];

/** The pile on her lap: its first layer, the step to the next, and where they fall from. */
export const PILE = { x: -130, y: 36, dx: -0.5, dy: 12, from: 580, z: 7 };
