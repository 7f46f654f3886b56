/** 0.3 is "30%"; sums of such shares are not exact. */
export const percent = (share: number): string => `${Number((share * 100).toFixed(3))}%`;
