import { memoryStore } from '#/platform/keyValueStore';
import { createPageLock } from '#/platform/lock';
import type { UnreliableBackend } from './unreliableBackend';

/** The storage, the locks and the session that all tabs of a browser share. */
export class SimulatedBrowser {
  readonly plainStore = memoryStore();
  readonly secureStore = memoryStore();
  readonly runExclusive = createPageLock();
  /** Whether the backend has ended the session. The app notices it at the next request. */
  isSessionExpired = false;
  /** Called when the app notices the end of the session. */
  onSessionEnd = () => {};

  constructor(readonly backend: UnreliableBackend) {
    this.signIn('ana');
  }

  /** The signed-in user, or an empty string. */
  get user(): string {
    return this.secureStore.read('user_id') ?? '';
  }

  signIn(user: string): void {
    this.isSessionExpired = false;
    void this.secureStore.write('user_id', user);
  }

  endSession(): void {
    if (!this.user) return;
    void this.secureStore.remove('user_id');
    this.onSessionEnd();
  }
}
