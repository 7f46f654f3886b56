class Items<T> {
  /** The live list. */
  allItems: T[] = [];

  push(item: T): void {
    this.allItems.push(item);
  }
  isEmpty(): boolean {
    return !this.allItems.length;
  }
  size(): number {
    return this.allItems.length;
  }
  clear(): void {
    this.allItems.length = 0;
  }
}

/** Last in, first out. */
export class Stack<T> extends Items<T> {
  /** Gives nothing; `peek` reads it before. */
  pop(): void {
    this.allItems.pop();
  }
  peek(): T | undefined {
    return this.allItems.at(-1);
  }
}

/** First in, first out. */
export class Queue<T> extends Items<T> {
  pop(): T | undefined {
    return this.allItems.shift();
  }
  head(): T | undefined {
    return this.allItems[0];
  }
  tail(): T | undefined {
    return this.allItems.at(-1);
  }
  remove(item: T): void {
    const place = this.allItems.indexOf(item);
    if (place >= 0) this.allItems.splice(place, 1);
  }
}
