/*
 * Simulates two users who submit payments, posts and profile edits from several tabs over an
 * unreliable network. One seeded random source picks the delays and failures, so the same seed and
 * order of calls give the same choices. The tabs share the store, the lock and the signed-in user,
 * while each has its own drafts, submissions and outbox. The backend changes its records only when
 * it really processes a request, so they can be compared with what a tab was told.
 */
import { OutcomeUnknownException } from '#/core/failures/outcomeUnknownException';
import { RejectedException } from '#/core/failures/rejectedException';
import { RemoteException, RemoteExceptionKind } from '#/core/failures/remoteException';
import { sleep } from '#/core/sleep';
import { memoryStore } from '#/platform/keyValueStore';
import { createPageLock, type RunExclusive } from '#/platform/lock';
import { Drafts } from './drafts';
import { Outbox } from './outbox';
import { editSubmission } from './recordEdits';
import { type Submission, submission } from './submission';
import { SubmissionStore } from './submissionStore';

/** Picks one of the choices. The sequence depends only on the seed. */
export type Random = <T>(choices: readonly T[]) => T;

export function randomFrom(seed: number): Random {
  let state = seed;
  return (choices) => {
    // Math.imul keeps the product within 32 bits, where a plain one could lose its low bits. The
    // unsigned shift rules out negative states, so the index stays below the length. Seed 1 gives
    // 1103527590, about 0.257 of 2 ** 32, which picks index 2 of 8.
    state = (Math.imul(state, 1_103_515_245) + 12_345) >>> 0;
    return choices[Math.floor((state / 2 ** 32) * choices.length)] as never;
  };
}

const lostResponse = () =>
  new OutcomeUnknownException(new RemoteException(RemoteExceptionKind.timeout));
const offlineError = () => new RemoteException(RemoteExceptionKind.noInternet);

/**
 * Success is listed twice, so it has 2 of 8 chances, or 3 of 8 if a rejection is ruled out.
 */
const simulatedOutcomes = [
  ...['success', 'success', 'slow', 'rejected', 'offline'],
  ...['response lost', 'request lost', 'late'],
] as const;

export type Profile = Readonly<Record<string, string>>;

interface Entry {
  readonly user: string;
  readonly content: string;
}

/**
 * A fake backend whose requests and responses may be slow or lost. It records what it has really
 * processed.
 */
export class UnreliableBackend {
  readonly payments: Entry[] = [];
  readonly posts: Entry[] = [];
  readonly profiles = new Map<string, Profile>();
  /** Profile values that were saved once, and are never rejected afterwards. */
  readonly #accepted = new Set(['']);

  constructor(private readonly random: Random) {}

  profileOf = (user: string): Profile => this.profiles.get(user) ?? { bio: '', hobby: '' };

  entriesWith = (content: string) =>
    [...this.payments, ...this.posts].filter((post) => post.content === content);

  async read<T>(find: () => T): Promise<T> {
    await sleep(this.random([0, 0, 200, 2000]));
    if (this.random([false, false, false, true])) throw offlineError();
    // Looks up the data after the delay, so the caller gets what is stored at the end of the read,
    // not at its start.
    return find();
  }

  async save(user: string, profile: Profile): Promise<void> {
    const values = Object.values(profile);
    const mayReject = values.some((value) => !this.#accepted.has(value));
    await this.simulateRequest(() => {
      // Runs only if the request is processed. A rejected or lost profile adds nothing here, so
      // its new values can be rejected again.
      for (const value of values) this.#accepted.add(value);
      this.profiles.set(user, profile);
    }, mayReject);
  }

  async simulateRequest(action: () => unknown, mayReject = true): Promise<void> {
    const randomOutcome = this.random(simulatedOutcomes);
    const outcome = randomOutcome === 'rejected' && !mayReject ? 'success' : randomOutcome;
    if (outcome === 'offline') throw offlineError();
    await sleep(this.random([20, 300, 2000]));
    if (outcome === 'rejected') throw new RejectedException('Not today');
    // This is the same error as for a lost response, so the caller can't tell whether the action
    // has run.
    if (outcome === 'request lost') throw lostResponse();
    // The total is at most 2 + 25 = 27 seconds, so a slow request still succeeds within
    // CLIENT_TIMEOUT_MS.
    if (outcome === 'slow') await sleep(this.random([5000, 25_000]));
    if (outcome === 'late') {
      // Not awaited, so the action runs although the request fails. With 4000 here and 30,000
      // below, it runs before the error; with 33,000 and 100, long after it. The latest is 2 + 60
      // = 62 seconds after the start, within SERVER_TIMEOUT_MS.
      void sleep(this.random([4000, 33_000, 60_000])).then(action);
      // A gateway may fail at once, the app after its timeout of 30 seconds.
      await sleep(this.random([100, 30_000]));
      throw lostResponse();
    }
    action();
    if (outcome === 'response lost') throw lostResponse();
  }
}

/** Simulates a browser with several tabs, in which two users sign in alternately. */
export class SimulatedBrowser {
  user = 'ana';
  readonly #store = memoryStore();
  readonly #lock = createPageLock();
  #signOutCount = 0;

  constructor(private readonly backend: UnreliableBackend) {}

  open(name: string) {
    let isClosed = false;
    let releaseLocks = () => {};
    const closed = new Promise<never>((resolve) => {
      releaseLocks = resolve as () => void;
    });
    /**
     * Returns a promise that never settles if the tab closes before, since its code stops running.
     */
    const whileOpen = <T>(promise: Promise<T>): Promise<T> =>
      new Promise((resolve, reject) => {
        promise.then(
          (value) => isClosed || resolve(value),
          (failure) => isClosed || reject(failure),
        );
      });
    /** Releases the lock when the tab closes, as browsers do. */
    const runExclusive: RunExclusive = (name, step) =>
      whileOpen(this.#lock(name, () => (isClosed ? closed : Promise.race([step(), closed]))));

    const context = {
      store: this.#store,
      tab: name,
      owner: () => this.user,
      // The name alone isn't enough: after two sign-outs it is the same again, but sameUserGuard
      // compares "ana 0" with "ana 2" and throws.
      signOutCount: () => this.#signOutCount,
    };
    const drafts = new Drafts(context);
    const submissions = new SubmissionStore(context, (id) => drafts.find(id) !== undefined);
    const outbox = new Outbox(submissions, runExclusive, (time) => whileOpen(sleep(time)));
    const close = () => {
      drafts.releaseOnClose();
      submissions.releaseOnClose();
      // From now on, whileOpen drops outcomes, also that of a step whose lock is released next. A
      // step still waiting for the lock never starts.
      isClosed = true;
      releaseLocks();
    };
    return { name, drafts, submissions, outbox, close, ...this.#declarations(whileOpen) };
  }

  signOut(): void {
    this.#signOutCount += 1;
    for (const key of this.#store.keys()) void this.#store.remove(key);
    this.user = this.user === 'ana' ? 'ben' : 'ana';
  }

  #declarations(whileOpen: <T>(promise: Promise<T>) => Promise<T>) {
    const { backend } = this;
    const successResult = { message: 'done' };
    const send = async (action: (user: string) => unknown) => {
      // Read before the request, since a late action may run after the other user has signed in,
      // and the entry must still belong to the sender.
      const user = this.user;
      await whileOpen(backend.simulateRequest(() => action(user)));
      return successResult;
    };
    const contentAsKey = {
      dedupeKey: (content: string) => content,
      name: (content: string) => content,
    };
    // Has no way to verify a lost response, so SubmissionSender leaves it to the user whether to
    // send it again.
    const payment: Submission<string> = submission({
      kind: 'payment',
      ...contentAsKey,
      send: (content: string) => send((user) => backend.payments.push({ user, content })),
    });
    const post = submission({
      kind: 'post',
      ...contentAsKey,
      // Posts are only appended, so this count marks where new ones start. With 3 posts before,
      // verify searches from index 3 and doesn't mistake an older post with the same content for
      // this one.
      prepare: async () => backend.posts.length,
      send: (content: string) => send((user) => backend.posts.push({ user, content })),
      verify: async (content, count) => {
        const isMatch = (post: Entry) => post.content === content && post.user === this.user;
        return backend.posts.slice(count).some(isMatch) ? successResult : undefined;
      },
    });
    const profile = editSubmission<Profile>({
      kind: 'profile',
      name: () => 'profile',
      fetch: async () => {
        const { user } = this;
        const profile = await whileOpen(backend.read(() => backend.profileOf(user)));
        // The user may have changed during the read, and must not get the profile of the previous
        // one.
        if (this.user !== user) throw new RejectedException('The session has expired');
        return profile;
      },
      save: (_, next) => whileOpen(backend.save(this.user, next)),
      message: () => 'done',
    });
    return { payment, post, profile };
  }
}
