import type { BundleModule } from '#engine';

/** The levels that are built, by the names that the level table gives them. One line a level, in alphabetical order. */
export const levels: Record<string, () => Promise<BundleModule>> = {
  Funny_OfficeWear2179: () => import('./Funny_OfficeWear2179/index.ts'),
  guhuazhaocha_b_butterfly: () => import('./guhuazhaocha_b_butterfly/index.ts'),
  guhuazhaocha_b_guiyilaixi: () => import('./guhuazhaocha_b_guiyilaixi/index.ts'),
  guhuazhaocha_b_heixiongjing: () => import('./guhuazhaocha_b_heixiongjing/index.ts'),
  guhuazhaocha_b_lanhantaohuanxin: () => import('./guhuazhaocha_b_lanhantaohuanxin/index.ts'),
  guhuazhaocha_b_morebaby: () => import('./guhuazhaocha_b_morebaby/index.ts'),
  guhuazhaocha_b_shuijintaosheng: () => import('./guhuazhaocha_b_shuijintaosheng/index.ts'),
  guhuazhaocha_b_weijishibu: () => import('./guhuazhaocha_b_weijishibu/index.ts'),
  guhuazhaocha_b_zhangyunvyou: () => import('./guhuazhaocha_b_zhangyunvyou/index.ts'),
  guhuazhaocha_ceCYuJiaJiu2588: () => import('./guhuazhaocha_ceCYuJiaJiu2588/index.ts'),
  guhuazhaocha_ceJiuYuanBF2633: () => import('./guhuazhaocha_ceJiuYuanBF2633/index.ts'),
  guhuazhaocha_ceRAiLaoShanQiu2619: () => import('./guhuazhaocha_ceRAiLaoShanQiu2619/index.ts'),
  guhuazhaocha_ceRTianShengLi2606: () => import('./guhuazhaocha_ceRTianShengLi2606/index.ts'),
  guhuazhaocha_ceRZhaoHuiQingChun2561: () => import('./guhuazhaocha_ceRZhaoHuiQingChun2561/index.ts'),
  guhuazhaocha_font_bFanXiangXuYuan2330: () => import('./guhuazhaocha_font_bFanXiangXuYuan2330/index.ts'),
  guhuazhaocha_font_bJiZhiJiuYuan2314: () => import('./guhuazhaocha_font_bJiZhiJiuYuan2314/index.ts'),
  guhuazhaocha_font_bKJingXianWuDao2543: () => import('./guhuazhaocha_font_bKJingXianWuDao2543/index.ts'),
  guhuazhaocha_font_meihaoweilai: () => import('./guhuazhaocha_font_meihaoweilai/index.ts'),
  guhuazhaocha_font_nannvxiangqing: () => import('./guhuazhaocha_font_nannvxiangqing/index.ts'),
  guhuazhaocha_font_xinghundumen: () => import('./guhuazhaocha_font_xinghundumen/index.ts'),
  guhuazhaocha_font_zhenjiuminglan: () => import('./guhuazhaocha_font_zhenjiuminglan/index.ts'),
  guhuazhaocha_font_zhenjiuminglan_2: () => import('./guhuazhaocha_font_zhenjiuminglan_2/index.ts'),
  guhuazhaocha_guandaotaosheng: () => import('./guhuazhaocha_guandaotaosheng/index.ts'),
  guhuazhaocha_gyczc: () => import('./guhuazhaocha_gyczc/index.ts'),
  guhuazhaocha_kBZChaoShiShouYin2657: () => import('./guhuazhaocha_kBZChaoShiShouYin2657/index.ts'),
  guhuazhaocha_mangnvqiuyi: () => import('./guhuazhaocha_mangnvqiuyi/index.ts'),
  guhuazhaocha_weizhuangqiusheng: () => import('./guhuazhaocha_weizhuangqiusheng/index.ts'),
  guhuazhaocha_xiyucuozao2: () => import('./guhuazhaocha_xiyucuozao2/index.ts'),
};
export const isBuilt = (prefab: string): boolean => Object.hasOwn(levels, prefab);
