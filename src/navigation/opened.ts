import type { AskToLeave } from '#/views/frame/PageContext';

/** What the navigator has opened: a page, a sheet or a dialog. `closed` settles however it closes. */
export class Opened {
  answer: (result?: unknown) => void = () => {};
  readonly closed = new Promise<unknown>((resolve) => {
    this.answer = resolve;
  });
  /** What the page in it calls itself. */
  title = '';
  #ask: AskToLeave | undefined;

  /** Has it ask before the user leaves it. Returns a function that takes this back. */
  beforeLeaving(ask: AskToLeave): () => void {
    this.#ask = ask;
    return () => {
      if (this.#ask === ask) this.#ask = undefined;
    };
  }

  get asksFirst(): boolean {
    return this.#ask !== undefined;
  }

  /** Whether the user may leave it, which they may have to confirm. */
  async mayLeave(isBack: boolean): Promise<boolean> {
    return (await this.#ask?.(isBack)) ?? true;
  }
}
