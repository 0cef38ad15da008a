type Listener = (announcement: object) => void;

/** What happened once and is over: who listens at that moment learns of it, nobody finds it later. */
export class Announcements {
  readonly #listeners = new Set<Listener>();

  announce(announcement: object): void {
    for (const listener of [...this.#listeners]) listener(announcement);
  }

  readonly listen = (listener: Listener): (() => void) => {
    this.#listeners.add(listener);
    return () => this.#listeners.delete(listener);
  };
}
