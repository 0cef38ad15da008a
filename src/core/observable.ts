/** A value that notifies its listeners when it changes. */
export class Observable<T> {
  #value: T;
  readonly #listeners = new Set<() => void>();

  constructor(initial: T) {
    this.#value = initial;
  }

  get value(): T {
    return this.#value;
  }

  set(value: T): void {
    // Setting the same object again notifies nobody, even if its contents have changed.
    if (Object.is(value, this.#value)) return;
    this.#value = value;
    // Iterates over a copy, so listeners may unsubscribe or add others meanwhile. Added ones
    // aren't called until the next change.
    for (const listener of [...this.#listeners]) listener();
  }

  async waitUntil(predicate: (value: T) => boolean): Promise<void> {
    if (predicate(this.#value)) return;
    await new Promise<void>((resolve) => {
      const unsubscribe = this.subscribe(() => {
        if (!predicate(this.#value)) return;
        unsubscribe();
        resolve();
      });
    });
  }

  /**
   * An arrow function keeps `this` when passed on detached. Adding the same function twice
   * registers it once.
   */
  readonly subscribe = (listener: () => void): (() => void) => {
    this.#listeners.add(listener);
    return () => this.#listeners.delete(listener);
  };
}
