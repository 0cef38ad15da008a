import type { LeaveGuard } from '#/views/frame/PageContext';

/** What the navigator has opened: a page, a sheet or a dialog. `closed` settles however it closes. */
export class NavigationEntry {
  resolve: (result?: unknown) => void = () => {};
  readonly closed = new Promise<unknown>((resolve) => {
    this.resolve = resolve;
  });
  /** What the page in it calls itself. */
  title = '';
  #leaveGuard: LeaveGuard | undefined;

  /** Has it ask before the user leaves it. Returns a function that takes this back. */
  setLeaveGuard(guard: LeaveGuard): () => void {
    this.#leaveGuard = guard;
    return () => {
      if (this.#leaveGuard === guard) this.#leaveGuard = undefined;
    };
  }

  get hasLeaveGuard(): boolean {
    return this.#leaveGuard !== undefined;
  }

  /** Whether the user may leave it, which they may have to confirm. */
  async confirmLeaving(isBack: boolean): Promise<boolean> {
    return (await this.#leaveGuard?.(isBack)) ?? true;
  }
}
