import { type Skeleton, warn } from '#engine';

export class SpineUtils {
  static hideSlots(skeleton: Skeleton | null, slots: string | string[]): void {
    setSlots(skeleton, slots, 0);
  }
  static showSlots(skeleton: Skeleton | null, slots: string | string[]): void {
    setSlots(skeleton, slots, 1);
  }
}

function setSlots(skeleton: Skeleton | null, slots: string | string[], alpha: number): void {
  if (!skeleton) return warn('找不到Skeleton组件');
  for (const slot of [slots].flat()) skeleton.setSlot(slot, alpha);
}
