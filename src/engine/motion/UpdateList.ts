import { onClose } from '../scene/perRun.ts';
import { everyFrame } from '../scene/phases.ts';

interface Member {
  readonly running: boolean;
  frame(dt: number): void;
}

/** Objects that get `frame` while they run. A new one begins in the next frame. */
export class UpdateList<T extends Member> {
  #members = new Set<T>();

  constructor() {
    everyFrame('motion', (dt) => this.#frame(dt));
    onClose(() => this.#members.clear());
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
