type Listener = (announcement: object) => void;

/** Events that aren't kept: only the listeners of that moment learn of them. */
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
