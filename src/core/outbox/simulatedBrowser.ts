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

/** For tests: a small backend on a bad day, and a browser whose tabs open, close and are loaded again. */

/** The same choices for the same seed. */
export type Random = <T>(choices: readonly T[]) => T;

export function randomFrom(seed: number): Random {
  let state = seed;
  return (choices) => {
    state = (Math.imul(state, 1_103_515_245) + 12_345) >>> 0;
    return choices[Math.floor((state / 2 ** 32) * choices.length)] as never;
  };
}

const lostResponse = () =>
  new OutcomeUnknownException(new RemoteException(RemoteExceptionKind.timeout));
const offlineError = () => new RemoteException(RemoteExceptionKind.noInternet);

const simulatedOutcomes = [
  ...['answered', 'answered', 'slow', 'refused', 'offline'],
  ...['reply lost', 'request lost', 'late'],
] as const;

export type Profile = Readonly<Record<string, string>>;

interface Entry {
  readonly user: string;
  readonly content: string;
}

/** Knows what has really been done, and by whom, however the answers fare. */
export class UnreliableBackend {
  readonly payments: Entry[] = [];
  readonly posts: Entry[] = [];
  readonly profiles = new Map<string, Profile>();
  /** Values of profiles that won't be rejected later. */
  readonly #accepted = new Set(['']);

  constructor(private readonly random: Random) {}

  profileOf = (user: string): Profile => this.profiles.get(user) ?? { bio: '', hobby: '' };

  entriesWith = (content: string) =>
    [...this.payments, ...this.posts].filter((post) => post.content === content);

  async read<T>(find: () => T): Promise<T> {
    await sleep(this.random([0, 0, 200, 2000]));
    if (this.random([false, false, false, true])) throw offlineError();
    return find();
  }

  async save(user: string, profile: Profile): Promise<void> {
    const values = Object.values(profile);
    const mayReject = values.some((value) => !this.#accepted.has(value));
    await this.simulateRequest(() => {
      for (const value of values) this.#accepted.add(value);
      this.profiles.set(user, profile);
    }, mayReject);
  }

  async simulateRequest(action: () => unknown, mayReject = true): Promise<void> {
    const chosen = this.random(simulatedOutcomes);
    const simulatedOutcome = chosen === 'refused' && !mayReject ? 'answered' : chosen;
    if (simulatedOutcome === 'offline') throw offlineError();
    await sleep(this.random([20, 300, 2000]));
    if (simulatedOutcome === 'refused') throw new RejectedException('Not today');
    if (simulatedOutcome === 'request lost') throw lostResponse();
    if (simulatedOutcome === 'slow') await sleep(this.random([5000, 25_000]));
    if (simulatedOutcome === 'late') {
      void sleep(this.random([4000, 33_000, 60_000])).then(action);
      // A gateway gives up at once, the app after its thirty seconds.
      await sleep(this.random([100, 30_000]));
      throw lostResponse();
    }
    action();
    if (simulatedOutcome === 'reply lost') throw lostResponse();
  }
}

/** One person after the other uses it. */
export class SimulatedBrowser {
  user = 'ana';
  readonly #store = memoryStore();
  readonly #inTurn = createPageLock();
  #signOutCount = 0;

  constructor(private readonly backend: UnreliableBackend) {}

  open(name: string) {
    let isClosed = false;
    let end = () => {};
    const ended = new Promise<never>((resolve) => {
      end = resolve as () => void;
    });
    /** Nothing goes on in a page that is gone. */
    const whileOpen = <T>(promise: Promise<T>): Promise<T> =>
      new Promise((resolve, reject) => {
        promise.then(
          (value) => isClosed || resolve(value),
          (failure) => isClosed || reject(failure),
        );
      });
    /** The browser gives its turns back. */
    const inTurn: RunExclusive = (name, step) =>
      whileOpen(this.#inTurn(name, () => (isClosed ? ended : Promise.race([step(), ended]))));

    const place = {
      store: this.#store,
      tab: name,
      owner: () => this.user,
      signOutCount: () => this.#signOutCount,
    };
    const drafts = new Drafts(place);
    const submissions = new SubmissionStore(place, (id) => drafts.find(id) !== undefined);
    const outbox = new Outbox(submissions, inTurn, (time) => whileOpen(sleep(time)));
    const close = () => {
      drafts.releaseAll();
      submissions.releaseAll();
      isClosed = true;
      end();
    };
    return { name, drafts, sent: submissions, outbox, close, ...this.#submissions(whileOpen) };
  }

  signOut(): void {
    this.#signOutCount += 1;
    for (const key of this.#store.keys()) void this.#store.remove(key);
    this.user = this.user === 'ana' ? 'ben' : 'ana';
  }

  #submissions(whileOpen: <T>(promise: Promise<T>) => Promise<T>) {
    const { backend } = this;
    const done = { message: 'done' };
    /** A call is made in the name of whoever is signed in at that moment. */
    const call = async (action: (user: string) => unknown) => {
      const user = this.user;
      await whileOpen(backend.simulateRequest(() => action(user)));
      return done;
    };
    const whole = { dedupeKey: (content: string) => content, name: (content: string) => content };
    const payment: Submission<string> = submission({
      kind: 'payment',
      ...whole,
      send: (content: string) => call((user) => backend.payments.push({ user, content })),
    });
    const post = submission({
      kind: 'post',
      ...whole,
      prepare: async () => backend.posts.length,
      send: (content: string) => call((user) => backend.posts.push({ user, content })),
      verify: async (content, count) => {
        const isMatch = (post: Entry) => post.content === content && post.user === this.user;
        return backend.posts.slice(count).some(isMatch) ? done : undefined;
      },
    });
    const profile = editSubmission<Profile>({
      kind: 'profile',
      name: () => 'profile',
      fetch: () => {
        const user = this.user;
        return whileOpen(backend.read(() => backend.profileOf(user)));
      },
      save: (_, next) => whileOpen(backend.save(this.user, next)),
      message: () => 'done',
    });
    return { payment, post, profile };
  }
}
