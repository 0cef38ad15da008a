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
 * as "Copied", interrupts those that can wait, which are shown again afterwards. It replaces earlier responses,
 * which users would mistake for the outcome of this action. Only errors stay until they have been read.
 */
export class ToastQueue extends Observable<QueuedToast | undefined> {
  #toasts: readonly QueuedToast[] = [];
  #lastId = 0;

  constructor() {
    super(undefined);
  }

  /** Returns a function that removes the toast. */
  add(toast: Toast): () => void {
    this.#lastId += 1;
    const newToast = { ...toast, id: this.#lastId };
    const isUrgent = ({ canWait }: Toast) => !canWait;
    const toasts = [...this.#toasts.filter((other) => !isReplaced(other, newToast)), newToast];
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
    this.set(toasts[0]);
  }
}

/** Errors are only replaced by the same error. */
const isReplaced = (toast: Toast, newToast: Toast) =>
  !toast.canWait &&
  !newToast.canWait &&
  (toast.kind !== 'error' || toast.message === newToast.message);
