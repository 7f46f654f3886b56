import type { SkeletonData, SlotData } from '../../assets/manifest.ts';
import { Kind, owns } from './Kind.ts';

/** What shows of a figure's slots. What code sets holds through animations and changes of the figure. */
export class Outfit {
  /** Set by code, by the names that it uses: of a garment with all its parts, or of a single slot. */
  readonly #settings = new Map<string, number>();
  #data: SkeletonData | null = null;
  /** The same by place in the figure; empty where code has set nothing. */
  #alphas: number[] = [];
  /** What each slot shows when no clip asks for another picture. */
  #pictures: string[] = [];

  get settings(): [name: string, alpha: number][] {
    return [...this.#settings];
  }
  set(name: string, alpha: number): void {
    this.#settings.delete(name); // the last word counts, also of a garment and its parts
    this.#settings.set(name, alpha);
    this.wornBy(this.#data);
  }
  /** Another figure wears it from now on. */
  wornBy(data: SkeletonData | null): void {
    this.#data = data;
    this.#alphas = [];
    this.#pictures = [];
    if (!data) return;
    for (const [name, alpha] of this.#settings)
      for (const slot of Kind.of(data).slotsOf(name)) this.#alphas[slot] = alpha;
    const hats = data.fullHats ?? [];
    const hasHat = data.slots.some(({ name }, i) => this.alpha(i) > 0 && hats.some((hat) => owns(hat, name)));
    const hair = hasHat ? 'hat' : 'main';
    this.#pictures = data.slots.map((slot) => (hats.length && isHair(slot, data) ? hair : slot.picture));
  }

  /** How much of a slot shows; `moved`: what the clip says. */
  alpha(slot: number, moved?: number): number {
    return this.#alphas[slot] ?? moved ?? this.#data!.slots[slot].alpha;
  }
  picture(slot: number): string {
    return this.#pictures[slot];
  }
  /** What shows of the slot, or garment, of that name; null: there is none. */
  shown(name: string): number | null {
    const [first] = this.#data ? Kind.of(this.#data).slotsOf(name) : [];
    return first === undefined ? (this.#settings.get(name) ?? null) : this.alpha(first);
  }
}

/** It lies flat under a hat; a part of it without such a picture is hidden there. */
function isHair({ name, picture }: SlotData, { slots }: SkeletonData): boolean {
  const [whole] = name.split('.');
  return picture === 'hat' || slots.some((other) => owns(whole, other.name) && !!other.pictures.hat);
}
