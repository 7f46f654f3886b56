/** Sizes on a ticket: the area under the cover, and the height of what is printed uncovered above it. */
export interface Paper {
  /** Multiples of the surface's grid. */
  area: { w: number; h: number };
  open: number;
}
export const PAPER_WIDTH = 706;
/** Title and rule above the area; the again button below it. */
export const HEAD = 168;
export const FOOT = 146;

const small: Paper = { area: { w: 640, h: 560 }, open: 0 };
export const PAPERS = {
  zuigaojiangjing: small,
  chaojimajiang: { area: { w: 640, h: 720 }, open: 0 },
  daxiaopk: { area: { w: 640, h: 240 }, open: 210 },
  shilaiyunzhuang: small,
  ruiniaoyingfu: small,
  niuniupk: small,
} satisfies Record<string, Paper>;
export type TicketName = keyof typeof PAPERS;

export const paperHeight = ({ area, open }: Paper) => HEAD + open + area.h + FOOT;
/** Middle of the area, relative to the middle of the paper. */
export const areaMiddle = (paper: Paper) => paperHeight(paper) / 2 - HEAD - paper.open - paper.area.h / 2;
