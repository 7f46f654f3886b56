import type { SkeletonData, SlotData } from '../../assets/manifest.ts';
import { owns, Rig } from './Rig.ts';

/** Which slots of a figure show. What code sets stays when the animation or the figure changes. */
export class Outfit {
  /** Alphas set by code, by name of a garment or a single slot. */
  readonly #settings = new Map<string, number>();
  #data: SkeletonData | null = null;
  /** Alphas by index of the slot; empty where code has set nothing. */
  #alphas: number[] = [];
  /** Picture of each slot when no clip changes it. */
  #pictures: string[] = [];

  get settings(): [name: string, alpha: number][] {
    return [...this.#settings];
  }
  set(name: string, alpha: number): void {
    this.#settings.delete(name); // the last setting counts, also between a garment and its parts
    this.#settings.set(name, alpha);
    this.wornBy(this.#data);
  }
  /** Applies the settings to another figure. */
  wornBy(data: SkeletonData | null): void {
    this.#data = data;
    this.#alphas = [];
    this.#pictures = [];
    if (!data) return;
    for (const [name, alpha] of this.#settings)
      for (const slot of Rig.of(data).slotsOf(name)) this.#alphas[slot] = alpha;
    const hats = data.fullHats ?? [];
    const hasHat = data.slots.some(({ name }, i) => this.alpha(i) > 0 && hats.some((hat) => owns(hat, name)));
    const hair = hasHat ? 'hat' : 'main';
    this.#pictures = data.slots.map((slot) => (hats.length && isHair(slot, data) ? hair : slot.picture));
  }

  /** Alpha of a slot; `moved`: as set by the clip. */
  alpha(slot: number, moved?: number): number {
    return this.#alphas[slot] ?? moved ?? this.#data!.slots[slot].alpha;
  }
  picture(slot: number): string {
    return this.#pictures[slot];
  }
  /** Alpha of a slot or garment; null: there is none. */
  shown(name: string): number | null {
    const [first] = this.#data ? Rig.of(this.#data).slotsOf(name) : [];
    return first === undefined ? (this.#settings.get(name) ?? null) : this.alpha(first);
  }
}

/** Hair has pictures for under a hat. Parts without one are hidden there. */
function isHair({ name, picture }: SlotData, { slots }: SkeletonData): boolean {
  const [whole] = name.split('.');
  return picture === 'hat' || slots.some((other) => owns(whole, other.name) && !!other.pictures.hat);
}
