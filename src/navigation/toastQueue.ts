import { Observable } from '#/core/observable';

export interface Toast {
  readonly kind: 'error' | 'success' | 'neutral' | 'toast';
  readonly message: string;
  /** Whether the toast has a button that closes it. */
  readonly hasCloseButton?: boolean;
  /**
   * Whether the toast reports an earlier action, so that responses to the current one are shown
   * first.
   */
  readonly canWait?: boolean;
  /** Called when the user can see the toast, and again if it is shown a second time. */
  readonly onVisible?: () => void;
}

interface QueuedToast extends Toast {
  readonly id: number;
}

/**
 * Shows toasts one after the other, so that each can be read. A response to the user's current action, such
 * as "Copied", interrupts those that can wait, which are shown again afterwards. If another response is visible,
 * it waits for half of that one's time, or for all of it after an error.
 */
export class ToastQueue extends Observable<QueuedToast | undefined> {
  /** Whether the visible toast should close early to make room for the next one. */
  readonly isHurried = new Observable(false);
  #toasts: readonly QueuedToast[] = [];
  #lastId = 0;

  constructor() {
    super(undefined);
  }

  /** Returns a function that removes the toast. */
  add(toast: Toast): () => void {
    this.#lastId += 1;
    const newToast = { ...toast, id: this.#lastId };
    const otherToasts = this.#toasts.filter((other) => !isRepeated(other, newToast));
    const isUrgent = ({ canWait }: Toast) => !canWait;
    const toasts = [...otherToasts, newToast];
    this.#update([...toasts.filter(isUrgent), ...toasts.filter((toast) => !isUrgent(toast))]);
    return () => this.remove(newToast);
  }

  remove(toast: QueuedToast): void {
    this.#update(this.#toasts.filter(({ id }) => id !== toast.id));
  }

  clear(): void {
    this.#update([]);
  }

  #update(toasts: readonly QueuedToast[]): void {
    this.#toasts = toasts;
    const [visible, next] = toasts;
    this.set(visible);
    this.isHurried.set(visible?.kind !== 'error' && next !== undefined && !next.canWait);
  }
}

/** Outcomes of two earlier actions can have the same text, but both have to be reported. */
const isRepeated = (a: Toast, b: Toast) =>
  !a.canWait && !b.canWait && a.kind === b.kind && a.message === b.message;
