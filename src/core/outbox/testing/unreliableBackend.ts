import { sleep } from '#/core/sleep';

/** Picks one of the choices. The sequence depends only on the seed. */
export type Random = <T>(choices: readonly T[]) => T;

/** The Mulberry32 generator. Its first numbers differ even if the seeds are close. */
export function randomFrom(seed: number): Random {
  let state = seed;
  return (choices) => {
    state = (state + 0x6d2b79f5) | 0;
    let hash = Math.imul(state ^ (state >>> 15), state | 1);
    hash ^= hash + Math.imul(hash ^ (hash >>> 7), hash | 61);
    const fraction = ((hash ^ (hash >>> 14)) >>> 0) / 2 ** 32;
    return choices[Math.floor(fraction * choices.length)] as never;
  };
}

/** The reason why a request fails in the app. */
export type Fault = 'no connection' | 'no response' | 'overloaded' | 'rejected';

const outcomes = [
  ...['success', 'success', 'success', 'slow', 'rejected', 'overloaded', 'no connection'],
  ...['response lost', 'request lost', 'late'],
] as const;
export type Outcome = (typeof outcomes)[number];

export interface SentRequest {
  /** Whether the app knows that the request hasn't arrived, and won't. */
  hasFailed: boolean;
}

/** A payment or a post. */
interface SentItem extends SentRequest {
  readonly user: string;
  readonly content: string;
  hasArrived: boolean;
}

/** A record that several people may edit. */
export type SharedRecord = Readonly<Record<string, string>>;

/**
 * A backend whose requests and responses may be slow or lost. It records what it has really
 * received.
 */
export class UnreliableBackend {
  readonly items: SentItem[] = [];
  /** All states of the shared record, oldest first. */
  readonly versions: { readonly record: SharedRecord; readonly savedAt: number }[] = [];
  /** Whether all requests succeed. */
  isReliable = false;
  /** Called when a page sends the whole record. */
  onSave = (_newRecord: SharedRecord, _currentRecord: SharedRecord): SentRequest => ({
    hasFailed: false,
  });

  constructor(
    private readonly random: Random,
    /** The outcomes of the first mutations. The others are random. */
    private readonly nextOutcomes: Outcome[] = [],
  ) {
    this.saveRecord({
      name: 'Larks',
      about: 'Early birds',
      posts: 'on',
      running: 'on',
      chess: 'off',
    });
  }

  get record(): SharedRecord {
    return this.versions.at(-1)?.record ?? {};
  }

  saveRecord(record: SharedRecord): void {
    this.versions.push({ record, savedAt: Date.now() });
  }

  arrivalsOf = (content: string) =>
    this.items.filter((item) => item.hasArrived && item.content === content);

  /** @returns `undefined` if there is no connection */
  async read<T>(find: () => T): Promise<{ readonly result: T } | undefined> {
    await sleep(this.random([0, 0, 200, 2000]));
    if (!this.isReliable && this.random([false, false, false, true])) return undefined;
    const result = find();
    await sleep(this.random([0, 0, 200]));
    return { result };
  }

  async process(action: () => void): Promise<Fault | undefined> {
    const randomOutcome = this.isReliable ? 'success' : this.random(outcomes);
    const outcome = this.nextOutcomes.shift() ?? randomOutcome;
    if (outcome === 'no connection') return outcome;
    await sleep(this.random([20, 300, 2000]));
    if (outcome === 'rejected' || outcome === 'overloaded') return outcome;
    if (outcome === 'slow') await sleep(this.random([5000, 25_000]));
    if (outcome === 'late') void sleep(this.random([4000, 33_000, 60_000])).then(action);
    else if (outcome !== 'request lost') action();
    if (outcome === 'success' || outcome === 'slow') return undefined;
    // A gateway may fail at once, the app after its timeout of 30 seconds.
    await sleep(this.random([100, 30_000]));
    return 'no response';
  }
}
