/** Counts the items of ordered lists, level by level, through one message. */
export class ListNumbering {
  /** The latest number on each level that is open. */
  #numbers: number[] = [];

  next(level: number): number {
    const number = (this.#numbers[level] ?? 0) + 1;
    this.#numbers[level] = number;
    this.#numbers.length = level + 1;
    return number;
  }

  /** An unordered item ends the lists before it. */
  restart(): void {
    this.#numbers = [];
  }
}
