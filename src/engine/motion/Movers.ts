import { everyFrame, whenClosed } from '../scene/phases.ts';

interface Member {
  readonly running: boolean;
  frame(dt: number): void;
}

/** Everything of one kind that moves with the frames. What joins during a frame begins in the next one. */
export class Movers<T extends Member> {
  #members = new Set<T>();

  constructor() {
    everyFrame('motion', (dt) => this.#frame(dt));
    whenClosed(() => this.#members.clear());
  }
  add(member: T): void {
    this.#members.add(member);
  }
  get members(): T[] {
    return [...this.#members];
  }
  #frame(dt: number): void {
    let left = this.#members.size;
    for (const member of this.#members) {
      if (left-- === 0) return;
      if (member.running) member.frame(dt);
      if (!member.running) this.#members.delete(member);
    }
  }
}
