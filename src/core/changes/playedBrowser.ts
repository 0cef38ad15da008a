/*
 * Runs the real drafts, sent changes and outbox against simulated calls that are delayed, refused
 * or lost. Delays and fates come from the `Random` passed to the backend, so the same seed and
 * order of calls give the same course. Tabs of one browser share a store and turns, and their
 * changes end in the backend's lists, where a test can count what was really done. Closing a tab
 * cuts it off from its results, while a call that is already under way still takes effect.
 */
import { OutcomeUnknown } from '#/core/failures/outcomeUnknown';
import { Refusal } from '#/core/failures/refusal';
import { RemoteException, RemoteExceptionKind } from '#/core/failures/remoteException';
import { pause } from '#/core/pause';
import { memoryStore } from '#/platform/keyValueStore';
import { inThisPage, type Turns } from '#/platform/turns';
import { type Change, change } from './change';
import { Drafts } from './drafts';
import { editing } from './edits';
import { Outbox } from './outbox';
import { SentChanges } from './sentChanges';

/** For tests: a small backend on a bad day, and a browser whose tabs open, close and are loaded again. */

/** The same choices for the same seed. */
export type Random = <T>(choices: readonly T[]) => T;

/**
 * The state stays an unsigned 32-bit number, so the fraction is below 1 and the index within the
 * list. Seed 1 gives 1103527590, about 0.257 of the range: of eight choices, that is index 2.
 */
export function randomFrom(seed: number): Random {
  let state = seed;
  return (choices) => {
    state = (Math.imul(state, 1_103_515_245) + 12_345) >>> 0;
    return choices[Math.floor((state / 2 ** 32) * choices.length)] as never;
  };
}

/**
 * Thrown whether the act has run, will run later or never runs, so the caller can't tell these
 * apart.
 */
const lost = () => new OutcomeUnknown(new RemoteException(RemoteExceptionKind.timeout));
const offline = () => new RemoteException(RemoteExceptionKind.noInternet);

/**
 * Each entry is equally likely: being listed twice, 'answered' has two chances in eight.
 */
const fates = [
  ...['answered', 'answered', 'slow', 'refused', 'offline'],
  ...['reply lost', 'request lost', 'late'],
] as const;

export type Profile = Readonly<Record<string, string>>;

interface Post {
  readonly by: string;
  readonly what: string;
}

/** Knows what has really been done, and by whom, however the answers fare. */
export class BadBackend {
  readonly payments: Post[] = [];
  readonly posts: Post[] = [];
  readonly profiles = new Map<string, Profile>();
  /** Values of profiles that won't be rejected later. */
  readonly #accepted = new Set(['']);

  constructor(private readonly random: Random) {}

  profileOf = (user: string): Profile => this.profiles.get(user) ?? { bio: '', hobby: '' };

  made = (what: string) => [...this.payments, ...this.posts].filter((one) => one.what === what);

  async read<T>(find: () => T): Promise<T> {
    await pause(this.random([0, 0, 200, 2000]));
    if (this.random([false, false, false, true])) throw offline();
    return find();
  }

  /**
   * Only a profile with a value that was never stored may be refused, so putting back an earlier
   * value can't fail that way. Values count as accepted when the save takes effect, not when it is
   * sent.
   */
  async save(by: string, profile: Profile): Promise<void> {
    const values = Object.values(profile);
    const mayReject = values.some((value) => !this.#accepted.has(value));
    await this.take(() => {
      for (const value of values) this.#accepted.add(value);
      this.profiles.set(by, profile);
    }, mayReject);
  }

  /**
   * Being offline, refused or losing the request ends the call before `act`; a lost reply ends it
   * after.
   */
  async take(act: () => unknown, mayReject = true): Promise<void> {
    const chosen = this.random(fates);
    const fate = chosen === 'refused' && !mayReject ? 'answered' : chosen;
    if (fate === 'offline') throw offline();
    await pause(this.random([20, 300, 2000]));
    if (fate === 'refused') throw new Refusal('Not today');
    if (fate === 'request lost') throw lost();
    if (fate === 'slow') await pause(this.random([5000, 25_000]));
    if (fate === 'late') {
      // Not awaited, so it takes effect even if the page has closed, up to 62 seconds after the
      // call, and may overwrite a newer save.
      void pause(this.random([4000, 33_000, 60_000])).then(act);
      // A gateway gives up at once, the app after its thirty seconds.
      await pause(this.random([100, 30_000]));
      throw lost();
    }
    act();
    if (fate === 'reply lost') throw lost();
  }
}

/** One person after the other uses it. */
export class PlayedBrowser {
  user = 'ana';
  readonly #store = memoryStore();
  readonly #inTurn = inThisPage();
  #farewells = 0;

  constructor(private readonly backend: BadBackend) {}

  open(name: string) {
    let isClosed = false;
    let end = () => {};
    // Closing resolves this, which ends the running step's race and frees the turn for other tabs.
    // A step whose turn comes after closing never starts.
    const ended = new Promise<never>((resolve) => {
      end = resolve as () => void;
    });
    /** Nothing goes on in a page that is gone. */
    const whileOpen = <T>(work: Promise<T>): Promise<T> =>
      new Promise((resolve, reject) => {
        // Checked when the work settles: after closing, the promise stays pending forever.
        work.then(
          (value) => isClosed || resolve(value),
          (failure) => isClosed || reject(failure),
        );
      });
    /** The browser gives its turns back. */
    const inTurn: Turns = (name, step) =>
      whileOpen(this.#inTurn(name, () => (isClosed ? ended : Promise.race([step(), ended]))));

    const place = {
      store: this.#store,
      tab: name,
      // Read anew at each call, so work in an open tab notices a sign-out.
      owner: () => this.user,
      farewells: () => this.#farewells,
    };
    const drafts = new Drafts(place);
    const sent = new SentChanges(place, (id) => drafts.find(id) !== undefined);
    const outbox = new Outbox(sent, inTurn, (time) => whileOpen(pause(time)));
    const close = () => {
      drafts.leave();
      sent.leave();
      isClosed = true;
      end();
    };
    return { name, drafts, sent, outbox, close, ...this.#changes(whileOpen) };
  }

  signOut(): void {
    // Tells sign-outs apart even when two of them bring the same user back.
    this.#farewells += 1;
    for (const key of this.#store.keys()) void this.#store.remove(key);
    this.user = this.user === 'ana' ? 'ben' : 'ana';
  }

  /**
   * The profile edit has a `join` and goes through the edit queue; the other two are sent once
   * each.
   */
  #changes(whileOpen: <T>(work: Promise<T>) => Promise<T>) {
    const { backend } = this;
    const done = { message: 'done' };
    /** A call is made in the name of whoever is signed in at that moment. */
    const call = async (act: (by: string) => unknown) => {
      // Taken before the delay, so a late call still counts for whoever sent it.
      const by = this.user;
      await whileOpen(backend.take(() => act(by)));
      return done;
    };
    const whole = { thing: (what: string) => what, name: (what: string) => what };
    // Without `verify`, a lost payment can't be looked up afterwards.
    const payment: Change<string> = change({
      kind: 'payment',
      ...whole,
      send: (what: string) => call((by) => backend.payments.push({ by, what })),
    });
    const post = change({
      kind: 'post',
      ...whole,
      // Marks where new posts begin: with 3 posts before, `verify` looks from index 3 on, and an
      // older post with the same text doesn't pass for this one.
      prepare: async () => backend.posts.length,
      send: (what: string) => call((by) => backend.posts.push({ by, what })),
      verify: async (what, count) => {
        const isIt = (one: Post) => one.what === what && one.by === this.user;
        return backend.posts.slice(count).some(isIt) ? done : undefined;
      },
    });
    const profile = editing<Profile>({
      kind: 'profile',
      name: () => 'profile',
      fetch: () => {
        const by = this.user;
        return whileOpen(backend.read(() => backend.profileOf(by)));
      },
      // The id is ignored, since each user has just one profile.
      save: (_, next) => whileOpen(backend.save(this.user, next)),
      message: () => 'done',
    });
    return { payment, post, profile };
  }
}
