import { OutcomeUnknownException } from '#/core/failures/outcomeUnknownException';
import { RejectedException } from '#/core/failures/rejectedException';
import { RemoteException, RemoteExceptionKind } from '#/core/failures/remoteException';
import { sleep } from '#/core/sleep';
import type { KeyValueStore } from '#/platform/keyValueStore';
import type { RunExclusive } from '#/platform/lock';
import type { SimulatedBrowser } from './simulatedBrowser';
import type { Fault } from './unreliableBackend';

const { noInternet, serverDefined, serverUndefined, timeout } = RemoteExceptionKind;

const exceptions: Record<Fault, () => RemoteException> = {
  'no connection': () => new RemoteException(noInternet),
  'no response': () => new OutcomeUnknownException(new RemoteException(timeout)),
  overloaded: () => new RemoteException(serverUndefined, { httpErrorCode: 503 }),
  rejected: () => new RejectedException('Not today'),
};

const expiredSession = () => new RemoteException(serverDefined, { httpErrorCode: 401 });

/** A page that stops running when it closes. */
export class ClosablePage {
  /** Whether the browser is closing the page. Its requests fail, but its code still runs. */
  isClosing = false;
  isClosed = false;
  #abortRequests = () => {};
  readonly #aborted = new Promise<Fault>((resolve) => {
    this.#abortRequests = () => resolve('no connection');
  });
  #releaseLocks = () => {};
  readonly #closed = new Promise<never>((resolve) => {
    this.#releaseLocks = resolve as () => void;
  });

  constructor(readonly browser: SimulatedBrowser) {}

  /** After the end of the session, the page is hidden until the app restarts. */
  get isVisible(): boolean {
    return !this.isClosed && this.browser.user !== '';
  }

  /** Returns a promise that never settles if the page closes before. */
  whileOpen<T>(promise: Promise<T>): Promise<T> {
    return new Promise((resolve, reject) => {
      promise.then(
        (value) => this.isClosed || resolve(value),
        (failure) => this.isClosed || reject(failure),
      );
    });
  }

  /** Releases the lock when the page closes, as browsers do. */
  readonly runExclusive: RunExclusive = (name, step) =>
    this.whileOpen(
      this.browser.runExclusive(name, () =>
        this.isClosed ? this.#closed : Promise.race([step(), this.#closed]),
      ),
    );

  /** Returns the store, which ignores timers of this page after it has closed. */
  protected whileOpenStore(store: KeyValueStore): KeyValueStore {
    return {
      ...store,
      write: async (key, value) => (this.isClosed ? undefined : store.write(key, value)),
      remove: async (key) => (this.isClosed ? undefined : store.remove(key)),
    };
  }

  async read<T>(find: () => T): Promise<T> {
    await this.#checkSession();
    const response = await this.whileOpen(this.browser.backend.read(find));
    if (!response) throw exceptions['no connection']();
    return response.result;
  }

  async mutate(action: () => void): Promise<void> {
    await this.#checkSession();
    const request = this.browser.backend.process(action);
    const fault = await this.whileOpen(Promise.race([request, this.#aborted]));
    if (fault) throw exceptions[fault]();
  }

  async #checkSession(): Promise<void> {
    const { browser } = this;
    if (!browser.isSessionExpired && browser.user) return;
    await this.whileOpen(sleep(20));
    browser.endSession();
    throw expiredSession();
  }

  protected async stop(hasCrashed: boolean): Promise<void> {
    this.isClosing = true;
    if (!hasCrashed) {
      this.#abortRequests();
      await sleep(1);
    }
    this.isClosed = true;
    this.#releaseLocks();
  }
}
