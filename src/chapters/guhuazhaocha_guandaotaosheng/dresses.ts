/** Colours of the dresses, the only difference between the sisters. */
export const DRESSES = ['#ff6b7d', '#ff9a3d', '#ffcf3d', '#6fcf5a', '#3fc7b0', '#4aa8ff', '#8a7bf0', '#f07bd0'];
