import type { SkeletonData, SlotData } from '../../assets/manifest.ts';
import { Kind, owns } from './Kind.ts';

/** What shows of a figure's slots. The word of code holds through animations and changes of the figure. */
export class Outfit {
  /** By the names that code uses: of a garment, with all its parts, or of a single slot. */
  readonly #words = new Map<string, number>();
  #data: SkeletonData | null = null;
  /** The same by place in the figure; nothing where code hasn't said a word. */
  #alphas: number[] = [];
  /** What each slot shows when no clip asks for another picture. */
  #pictures: string[] = [];

  get words(): [name: string, alpha: number][] {
    return [...this.#words];
  }
  set(name: string, alpha: number): void {
    this.#words.delete(name); // the last word counts, also of a garment and its parts
    this.#words.set(name, alpha);
    this.wornBy(this.#data);
  }
  wornBy(data: SkeletonData | null): void {
    this.#data = data;
    this.#alphas = [];
    this.#pictures = [];
    if (!data) return;
    for (const [name, alpha] of this.#words) for (const slot of Kind.of(data).slotsOf(name)) this.#alphas[slot] = alpha;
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
  /** What shows of the slot, or garment, of that name; null: nobody knows it. */
  shown(name: string): number | null {
    const [first] = this.#data ? Kind.of(this.#data).slotsOf(name) : [];
    return first === undefined ? (this.#words.get(name) ?? null) : this.alpha(first);
  }
}

/** It lies flat under a hat; a part of it without such a picture is hidden there. */
function isHair({ name, picture }: SlotData, { slots }: SkeletonData): boolean {
  const [whole] = name.split('.');
  return picture === 'hat' || slots.some((other) => owns(whole, other.name) && !!other.pictures.hat);
}
