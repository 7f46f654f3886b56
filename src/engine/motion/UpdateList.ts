import { perRun } from '../scene/perRun.ts';
import { everyFrame } from '../scene/phases.ts';

interface Member {
  readonly running: boolean;
  frame(dt: number): void;
}

/** Objects that get `frame` while they run. A new one begins in the next frame. */
export class UpdateList<T extends Member> {
  #members = perRun(() => new Set<T>());

  constructor() {
    everyFrame('motion', (dt) => this.#frame(dt));
  }
  add(member: T): void {
    this.#members.get().add(member);
  }
  get members(): T[] {
    return [...this.#members.get()];
  }
  #frame(dt: number): void {
    const members = this.#members.get();
    let left = members.size;
    for (const member of members) {
      if (left-- === 0) return;
      if (member.running) member.frame(dt);
      if (!member.running) members.delete(member);
    }
  }
}
