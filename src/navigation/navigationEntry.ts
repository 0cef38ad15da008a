import type { LeaveGuard } from '#/views/frame/PageContext';

/** An open page, sheet or dialog. `closed` resolves when it closes, for whatever reason. */
export class NavigationEntry {
  resolve: (result?: unknown) => void = () => {};
  readonly closed = new Promise<unknown>((resolve) => {
    this.resolve = resolve;
  });
  title = '';
  #leaveGuard: LeaveGuard | undefined;

  /** Sets a guard that can keep the user from leaving. Returns a function that removes it. */
  setLeaveGuard(guard: LeaveGuard): () => void {
    this.#leaveGuard = guard;
    return () => {
      if (this.#leaveGuard === guard) this.#leaveGuard = undefined;
    };
  }

  get hasLeaveGuard(): boolean {
    return this.#leaveGuard !== undefined;
  }

  /** Returns whether the user may leave. A leave guard can ask them to confirm. */
  async confirmLeaving(isBack: boolean): Promise<boolean> {
    return (await this.#leaveGuard?.(isBack)) ?? true;
  }
}
