import { expect, it, onTestFinished, vi } from 'vitest';
import { ConflictException } from '#/core/failures/conflictException';
import { UnresolvedSubmissionException } from '#/core/failures/outcomeUnknownException';
import { RemoteException, RemoteExceptionKind } from '#/core/failures/remoteException';
import type { Draft } from './drafts';
import { type Random, randomFrom, SimulatedBrowser, UnreliableBackend } from './simulatedBrowser';
import type { AnySubmission, Submission } from './submission';

/** `SEED=7 ROUNDS=1000000` plays other games, for as long as wanted. */
const SEED = Number(process.env.SEED ?? 1);
const ROUNDS = Number(process.env.ROUNDS ?? 2000);

const WEEKEND = 3 * 24 * 60 * 60_000;

type Tab = ReturnType<SimulatedBrowser['open']>;

const moves = [
  ...['something new', 'a form', 'a form', 'the same again', 'an edit', 'an edit'],
  ...['a reload', 'a reload', 'a return', 'time', 'a sign-out'],
] as const;

/** People who press, wait, reload and begin anew, and what they have been told. */
class Game {
  readonly #log: string[] = [];
  readonly #backend: UnreliableBackend;
  readonly #browser: SimulatedBrowser;
  readonly #tabs: Tab[];
  /** What somebody has wanted once, and how often they have agreed that it may be there once more. */
  readonly #wanted = new Map<string, { by: string; allowed: number; isOver: boolean }>();
  /** By person and field, the number of the newest text that was told as saved. */
  readonly #saved = new Map<string, number>();
  /** Edits by number. Those of closed pages stay open until they are saved. */
  readonly #edits = new Map<number, { by: string; field: string; isOpen: boolean }>();
  #hasSignedOut = false;
  #count = 0;

  constructor(
    private readonly seed: number,
    private readonly random: Random = randomFrom(seed),
  ) {
    this.#backend = new UnreliableBackend(random);
    this.#browser = new SimulatedBrowser(this.#backend);
    this.#tabs = ['left', 'right'].map((name) => this.#browser.open(name));
  }

  async play(): Promise<void> {
    for (let count = 0; count < 12; count++) {
      this.#move(this.random(moves), this.random([0, 1]));
      await vi.advanceTimersByTimeAsync(this.random([1, 50, 3000, 20_000, 40_000, 15 * 60_000]));
    }
    await vi.advanceTimersByTimeAsync(600_000);
    // The users come back until everything is sent.
    for (let count = 0; count < 8; count++) {
      for (const at of [0, 1]) this.#move(count === 0 ? 'a reload' : 'a return', at);
      await vi.advanceTimersByTimeAsync(100_000);
    }
    this.#judge();
  }

  #move(move: (typeof moves)[number], at: number): void {
    const { user } = this.#browser;
    const tab = this.#tabs[at] as Tab;
    this.#note(`${user}, ${tab.name}: ${move}`);
    if (move === 'something new') {
      void this.#press(tab, this.#newWish());
    } else if (move === 'a form') {
      void this.#fillIn(tab);
    } else if (move === 'the same again') {
      // Whoever doesn't know what has come of it begins anew.
      const open = [...this.#wanted].filter(([, one]) => one.by === user && !one.isOver);
      if (open.length > 0) void this.#press(tab, this.random(open)[0]);
    } else if (move === 'an edit') void this.#save(tab);
    else if (move === 'a reload') {
      tab.close();
      const next = this.#browser.open(tab.name);
      this.#tabs[at] = next;
      void this.#resume(next);
    } else if (move === 'a return') {
      void this.#resume(tab);
    } else if (move === 'a sign-out' && this.random([true, false])) {
      this.#browser.signOut();
      // What was on its way may still arrive, and nobody remembers it.
      this.#hasSignedOut = true;
      this.#wanted.clear();
    }
  }

  #newWish(kind = this.random(['payment', 'post'])): string {
    const content = `${kind} ${++this.#count}`;
    this.#wanted.set(content, { by: this.#browser.user, allowed: 0, isOver: false });
    return content;
  }

  /** Opens a form, which offers what was typed there before a reload. */
  async #fillIn(tab: Tab): Promise<void> {
    const kind = this.random(['payment', 'post']);
    const draft = tab.drafts.open(kind);
    const restored = draft.restored as string | undefined;
    const known = this.#wanted.get(restored ?? '');
    const isWanted = known && !known.isOver && this.random([true, true, false]);
    const content = restored && isWanted ? restored : this.#newWish(kind);
    // Users who have corrected what they sent don't want the first version any more.
    if (known && !isWanted) known.isOver = true;
    draft.open();
    draft.save(JSON.stringify(content));
    await this.#press(tab, content, draft);
    if (this.random([true, false, false])) draft.close();
  }

  /** Presses, and answers what the app asks. */
  async #press(tab: Tab, content: string, draft?: Draft): Promise<void> {
    const known = this.#wanted.get(content);
    const submission = (content.startsWith('post') ? tab.post : tab.payment) as Submission<string>;
    let unresolvedId: string | undefined;
    for (let tries = 0; tries < 6 && known === this.#wanted.get(content); tries++) {
      try {
        const promise = tab.outbox.submit(submission, content, { unresolvedId, draft: draft?.id });
        void draft?.send(promise);
        const completed = await promise;
        return this.#told(tab, completed?.input ?? content, completed?.id);
      } catch (failure) {
        this.#read(content, failure);
        if (
          !known ||
          !(failure instanceof UnresolvedSubmissionException) ||
          this.random([true, false])
        )
          return;
        if (failure.decision && this.random([true, false])) return;
        unresolvedId = failure.id;
        if (failure.decision) known.allowed += 1;
        failure.decision?.allow();
      }
    }
  }

  async #save(tab: Tab): Promise<void> {
    const by = this.#browser.user;
    const before = this.#backend.profileOf(by);
    const [field, count] = [this.random(['bio', 'hobby']), ++this.#count];
    this.#edits.set(count, { by, field, isOpen: true });
    const edit = { id: 'own', before, after: { ...before, [field]: String(count) } };
    let unresolvedId: string | undefined;
    for (let tries = 0; tries < 4; tries++) {
      try {
        const done = await tab.outbox.submit(tab.profile, edit, { unresolvedId });
        this.#note(`${field} ${count}: ${done ? 'saved' : 'taken along'}`);
        const key = `${by} ${field}`;
        if (done) tab.sent.markAsRead(done.id);
        if (done) this.#saved.set(key, Math.max(count, this.#saved.get(key) ?? 0));
        return;
      } catch (failure) {
        this.#read(`${field} ${count}`, failure);
        this.#endEdits(by);
        if (!(failure instanceof UnresolvedSubmissionException) || this.random([true, false]))
          return;
        unresolvedId = failure.id;
      }
    }
  }

  /** A tab that starts asks what has become of what was left. */
  async #resume(tab: Tab): Promise<void> {
    const { sent, outbox, payment, post, profile } = tab;
    const changes = [payment, post, profile] as readonly AnySubmission[];
    for (const remaining of sent.orphaned) {
      const submission = changes.find(({ kind }) => kind === remaining.kind) as AnySubmission;
      const completed = await outbox.resume(submission, remaining).catch((failure) => {
        this.#read(submission === profile ? 'profile' : String(remaining.given), failure);
        if (submission === profile) this.#endEdits(this.#browser.user, true);
        return undefined;
      });
      if (completed && submission !== profile)
        this.#told(tab, String(completed.input), completed.id);
    }
  }

  #told({ sent }: Tab, content: string, id = ''): void {
    sent.markAsRead(id);
    this.#note(`${content}: made`);
    const known = this.#wanted.get(content);
    if (known) known.isOver = true;
    if (this.#backend.entriesWith(content).length === 0) this.#fail(`${content} was told as made`);
  }

  #judge(): void {
    for (const { user, content } of [...this.#backend.payments, ...this.#backend.posts]) {
      const requested = this.#wanted.get(content);
      if (requested && requested.by !== user) this.#fail(`${content} was made in another’s name`);
    }
    for (const [what, { allowed }] of this.#wanted) {
      const times = this.#backend.entriesWith(what).length;
      if (times > 1 + allowed) this.#fail(`${what} was made ${times} times`);
    }
    for (const [key, newest] of this.#hasSignedOut ? [] : this.#saved) {
      const [by = '', field = ''] = key.split(' ');
      const now = Number(this.#backend.profileOf(by)[field]);
      if (now < newest) this.#fail(`${key} was told as saved with ${newest}, and is ${now}`);
    }
    for (const [count, { by, field, isOpen }] of this.#edits) {
      const now = Number(this.#backend.profileOf(by)[field]);
      if (isOpen && !this.#hasSignedOut && now < count) this.#fail(`${field} ${count} got lost`);
      if (now && this.#edits.get(now)?.by !== by) this.#fail(`${field} ${now} is another user’s`);
    }
  }

  /** The user knows that their edits may not be saved, perhaps even after reading that they were. */
  #endEdits(by: string, areAllInDoubt = false): void {
    for (const edit of this.#edits.values()) if (edit.by === by) edit.isOpen = false;
    if (areAllInDoubt) for (const field of ['bio', 'hobby']) this.#saved.delete(`${by} ${field}`);
  }

  #read(content: string, failure: unknown): void {
    this.#note(
      `${content}: ${failure instanceof UnresolvedSubmissionException ? 'unknown' : 'failed'}`,
    );
    if (failure instanceof UnresolvedSubmissionException) failure.onDismissed();
  }

  #note(content: string): void {
    this.#log.push(`${Math.round(Date.now() / 100) % 100_000} ${content}`);
  }

  #fail(why: string): never {
    expect.fail(`${why} (game ${this.seed})\n${this.#log.join('\n')}`);
  }
}

it('nothing is doubled, lost, told wrongly or made in another’s name, whatever happens', async () => {
  vi.useFakeTimers();
  onTestFinished(() => void vi.useRealTimers());
  for (let round = 0; round < ROUNDS; round++) await new Game(SEED * 1_000_000 + round).play();
});

it('what has been done and told can be wanted again', async () => {
  const backend = new UnreliableBackend(([first]) => first as never);
  const { outbox, payment } = new SimulatedBrowser(backend).open('left');
  await outbox.submit(payment, 'lunch');
  await outbox.submit(payment, 'lunch');
  expect(backend.entriesWith('lunch')).toHaveLength(2);
});

it('what was sent again in one tab is not sent once more by the question left open in another', async () => {
  vi.useFakeTimers({ shouldAdvanceTime: true });
  onTestFinished(() => void vi.useRealTimers());
  const simulatedOutcomes = ['reply lost', 'answered', 'answered'];
  const backend = new UnreliableBackend(
    ([first]) => (typeof first === 'string' ? simulatedOutcomes.shift() : first) as never,
  );
  const browser = new SimulatedBrowser(backend);
  const tabs = [browser.open('left'), browser.open('right')] as const;
  const questions: UnresolvedSubmissionException[] = [];
  for (const { outbox, payment } of tabs) {
    questions.push(await outbox.submit(payment, 'lunch').catch((failure) => failure));
  }
  for (const [at, { outbox, payment }] of tabs.entries()) {
    questions[at]?.decision?.allow();
    const unresolvedId = questions[at]?.id;
    await outbox.submit(payment, 'lunch', { unresolvedId }).catch(() => {});
    // However long the other question stays open.
    await vi.advanceTimersByTimeAsync(3_600_000);
  }
  expect(backend.entriesWith('lunch')).toHaveLength(2);
});

it.each([
  ['breaks off because its page closes', false, 0],
  ['is answered while its page closes', true, 0],
  ['has shown for a moment only', true, 500],
])('what %s waits for whoever comes next, once', async (_, isAnswered, shown) => {
  vi.useFakeTimers({ shouldAdvanceTime: true });
  onTestFinished(() => void vi.useRealTimers());
  const backend = new UnreliableBackend(([first]) => first as never);
  const browser = new SimulatedBrowser(backend);
  const { sent, outbox, post, close } = browser.open('left');
  const send = async (what: string, count: number) => {
    const done = await post.send(what, count);
    if (isAnswered) return done;
    sent.releaseAll();
    throw new RemoteException(RemoteExceptionKind.noInternet);
  };
  const made = await outbox.submit({ ...post, send }, 'lunch').catch(() => undefined);
  if (made && shown) sent.markAsRead(made.id);
  await vi.advanceTimersByTimeAsync(shown);
  close();
  vi.setSystemTime(Date.now() + WEEKEND);

  const next = browser.open('left');
  const [left] = next.sent.orphaned;
  const result = left && (await next.outbox.resume(next.post as AnySubmission, left));
  expect(result).toMatchObject({ input: 'lunch', result: { message: 'done' } });
  next.sent.markAsRead(result?.id ?? '');
  await vi.advanceTimersByTimeAsync(2000);
  next.close();
  expect(browser.open('left').sent.orphaned).toEqual([]);
});

const restoredForms = [
  ['another one', 'Owls', false, ['Larks', 'Owls']],
  ['the same again', 'Larks', false, ['Larks']],
  ['the same again after its outcome was unknown', 'Larks', true, ['Larks']],
  // What has been changed since is a correction: its page goes on editing what has arrived.
  ['another name for what got lost', 'Owls', true, ['Larks']],
] as const;

it.each(
  Object.entries({ 'a second': 1000, '15 minutes': 15 * 60_000, 'a weekend': WEEKEND }).flatMap(
    ([name, pause]) => restoredForms.map((form) => [name, ...form, pause] as const),
  ),
)(
  '%s after a reload, a form that still shows what is on its way gives %s',
  async (_, __, name, isTold, made, pause) => {
    vi.useFakeTimers({ shouldAdvanceTime: true });
    onTestFinished(() => void vi.useRealTimers());
    const backend = new UnreliableBackend(
      ([first]) => (first === 'answered' ? simulatedOutcomes.shift() : first) as never,
    );
    const simulatedOutcomes = ['reply lost', 'answered'];
    const browser = new SimulatedBrowser(backend);
    const page = browser.open('left');
    const draft = page.drafts.open('a new group');
    draft.open();
    draft.save('"Larks"');
    const group = { ...page.post, isNewIfKeyChanges: true };
    const context = { draft: draft.id };
    const failed = page.outbox
      .submit(group, 'Larks', context)
      .catch((failure) => failure.onDismissed());
    // The backend has it after 20 ms.
    await (isTold ? failed : vi.advanceTimersByTimeAsync(10));
    page.close();
    await vi.advanceTimersByTimeAsync(pause);
    const later = browser.open('left');
    const restored = later.drafts.open('a new group');
    expect(restored.restored).toBe('Larks');
    await later.outbox.submit({ ...later.post, isNewIfKeyChanges: true }, name, {
      draft: restored.id,
    });
    expect(backend.posts.map(({ content }) => content)).toEqual(made);
  },
);

it.each([
  ['nothing', {}, { bio: 'mine', hobby: '' }],
  ['something else', { hobby: 'theirs' }, { bio: 'mine', hobby: 'theirs' }],
  ['nothing but blanks', { bio: ' mine' }, { bio: 'mine', hobby: '' }],
  ['the same', { bio: 'theirs' }, { bio: 'theirs', hobby: '' }],
])(
  'an edit that is tried again keeps what others have changed since: %s',
  async (_, theirs, saved) => {
    const simulatedOutcomes = ['request lost', 'answered'];
    const backend = new UnreliableBackend(
      ([first]) => (first === 'answered' ? simulatedOutcomes.shift() : first) as never,
    );
    const { outbox, profile } = new SimulatedBrowser(backend).open('left');
    const before = backend.profileOf('ana');
    const edit = { id: 'own', before, after: { ...before, bio: 'mine' } };
    const failed = await outbox.submit(profile, edit).catch((failure) => failure);
    backend.profiles.set('ana', { ...before, ...theirs });
    const again = outbox.submit(profile, edit, { unresolvedId: failed.id });
    await (saved.bio === 'theirs' ? expect(again).rejects.toThrow(ConflictException) : again);
    expect(backend.profileOf('ana')).toEqual(saved);
  },
);

it.each([
  ['nothing else happens', false, {}, 'newest'],
  ['the page was closed before', true, {}, 'newest'],
  ['others have edited it again', false, { bio: 'theirs' }, 'theirs'],
  ['others have edited something else', false, { hobby: 'theirs' }, 'newest'],
])(
  'after a lost request, the next edit is saved at once, and restored if that request arrives: %s',
  async (_, isClosed, theirs, bio) => {
    vi.useFakeTimers({ shouldAdvanceTime: true });
    onTestFinished(() => void vi.useRealTimers());
    const simulatedOutcomes = ['request lost'];
    const backend = new UnreliableBackend(
      ([first]) => (first === 'answered' ? (simulatedOutcomes.shift() ?? first) : first) as never,
    );
    const browser = new SimulatedBrowser(backend);
    const page = browser.open('left');
    const [empty, first, newest] = ['', 'first', 'newest'].map((bio) => ({ bio, hobby: '' }));
    const save = (before = empty, after = first, unresolvedId?: string) =>
      page.outbox.submit(page.profile, { id: 'own', before, after } as never, { unresolvedId });
    const failed = await save().catch((failure) => failure);
    await save(empty, first, failed.id);
    const start = Date.now();
    page.sent.markAsRead((await save(first, newest))?.id ?? '');
    expect(Date.now() - start).toBeLessThan(1000);
    await vi.advanceTimersByTimeAsync(2000);

    if (isClosed) page.close();
    backend.profiles.set('ana', { bio: 'first', hobby: '', ...theirs });
    await vi.advanceTimersByTimeAsync(100_000);
    const next = browser.open('left');
    const left = isClosed ? next.sent.orphaned : [];
    for (const one of left) await next.outbox.resume(next.profile as AnySubmission, one);
    await vi.advanceTimersByTimeAsync(1000);
    expect(backend.profileOf('ana')).toEqual({ hobby: '', ...theirs, bio });
  },
);
