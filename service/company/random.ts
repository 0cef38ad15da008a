/** Seeded random numbers, so that tests find the same data at every start. */
export class Random {
  private state: number;

  constructor(seed: string) {
    this.state = [...seed].reduce(
      (hash, character) => Math.imul(hash ^ character.charCodeAt(0), 16777619),
      2166136261,
    );
  }

  /** Returns a number from 0 (included) to 1 (excluded). */
  next(): number {
    this.state = (this.state + 0x6d2b79f5) | 0;
    let mixedBits = Math.imul(this.state ^ (this.state >>> 15), 1 | this.state);
    mixedBits = (mixedBits + Math.imul(mixedBits ^ (mixedBits >>> 7), 61 | mixedBits)) ^ mixedBits;
    return ((mixedBits ^ (mixedBits >>> 14)) >>> 0) / 4294967296;
  }

  /** Returns an integer between two others, both included. */
  between(min: number, max: number): number {
    return min + Math.floor(this.next() * (max - min + 1));
  }

  hasChance(likelihood: number): boolean {
    return this.next() < likelihood;
  }

  pick<T>(items: readonly T[]): T {
    return items[this.between(0, items.length - 1)] as T;
  }

  /** Returns different elements in random order. If there are fewer than `count`, it returns all. */
  sample<T>(items: readonly T[], count: number): T[] {
    const remainingItems = [...items];
    return Array.from({ length: Math.min(count, remainingItems.length) }, () => {
      const index = this.between(0, remainingItems.length - 1);
      const pickedItem = remainingItems[index] as T;
      remainingItems[index] = remainingItems.at(-1) as T;
      remainingItems.pop();
      return pickedItem;
    });
  }

  hex(length: number): string {
    return Array.from({ length }, () => this.between(0, 15).toString(16)).join('');
  }
}
