import { expect, it, onTestFinished, vi } from 'vitest';
import { ConflictException } from '#/core/failures/conflictException';
import { UnresolvedSubmissionException } from '#/core/failures/outcomeUnknownException';
import { RemoteException, RemoteExceptionKind } from '#/core/failures/remoteException';
import { sleep } from '#/core/sleep';
import type { Draft } from './drafts';
import { type Random, randomFrom, SimulatedBrowser, UnreliableBackend } from './simulatedBrowser';
import type { AnySubmission, Submission } from './submission';

/**
 * `SEED=7 ROUNDS=1000000 npx vitest run src/core/outbox` runs other scenarios, and more of them.
 */
const SEED = Number(process.env.SEED ?? 1);
const ROUNDS = Number(process.env.ROUNDS ?? 2000);

const WEEKEND = 3 * 24 * 60 * 60_000;

type Tab = ReturnType<SimulatedBrowser['open']>;

const userActions = [
  ...['submit', 'submit form', 'submit form', 'submit again', 'edit', 'edit'],
  ...['reload', 'reload', 'resume', 'wait', 'sign out', 'let session expire'],
] as const;

/**
 * Simulates users who submit, wait, reload and retry at random, and compares what the app reports
 * to them with what the backend has really processed.
 */
class RandomScenario {
  readonly #lines: string[] = [];
  readonly #backend: UnreliableBackend;
  readonly #browser: SimulatedBrowser;
  readonly #tabs: Tab[];
  /**
   * Payments and posts that users have submitted. `allowed` counts how often they agreed to send
   * one again.
   */
  readonly #submitted = new Map<string, { user: string; allowed: number; isReported: boolean }>();
  /** The number of the newest edit that was reported as saved, by user and field. */
  readonly #saved = new Map<string, number>();
  /** Edits by their number. Those of closed pages must still be saved. */
  readonly #edits = new Map<number, { user: string; field: string; mustBeSaved: boolean }>();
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

  async run(): Promise<void> {
    for (let count = 0; count < 12; count++) {
      this.#act(this.random(userActions), this.random([0, 1]));
      await vi.advanceTimersByTimeAsync(this.random([1, 50, 3000, 20_000, 40_000, 15 * 60_000]));
    }
    await vi.advanceTimersByTimeAsync(600_000);
    // The users return to the app until everything is sent.
    for (let count = 0; count < 8; count++) {
      for (const index of [0, 1]) this.#act(count === 0 ? 'reload' : 'resume', index);
      await vi.advanceTimersByTimeAsync(100_000);
    }
    this.#checkBackend();
  }

  #act(action: (typeof userActions)[number], tabIndex: number): void {
    const { user } = this.#browser;
    if (!user) return;
    const tab = this.#tabs[tabIndex] as Tab;
    this.#log(`${user}, ${tab.name}: ${action}`);
    if (action === 'submit') {
      void this.#submit(tab, this.#createContent());
    } else if (action === 'submit form') {
      void this.#submitForm(tab);
    } else if (action === 'submit again') {
      const unreported = [...this.#submitted].filter(
        ([, entry]) => entry.user === user && !entry.isReported,
      );
      if (unreported.length > 0) void this.#submit(tab, this.random(unreported)[0]);
    } else if (action === 'edit') void this.#saveEdit(tab);
    else if (action === 'reload') {
      tab.close();
      const newTab = this.#browser.open(tab.name);
      this.#tabs[tabIndex] = newTab;
      void this.#resume(newTab);
    } else if (action === 'resume') {
      void this.#resume(tab);
    } else if (action === 'let session expire') {
      void this.#signInAgain(tabIndex);
    } else if (action === 'sign out' && this.random([true, false])) {
      this.#browser.signOut();
      // Requests in flight may still arrive, but the app has deleted their submissions.
      this.#hasSignedOut = true;
      this.#submitted.clear();
    }
  }

  /** After the next sign-in, the tab continues without a reload, but the other one reloads. */
  async #signInAgain(tabIndex: number): Promise<void> {
    const { user } = this.#browser;
    this.#browser.user = '';
    (this.#tabs[tabIndex] as Tab).submissions.releaseAll();
    await sleep(this.random([50, 3000, 20_000, 40_000]));
    this.#browser.user = user;
    this.#log(`${user} signs in again`);
    this.#act('reload', 1 - tabIndex);
    this.#act('resume', tabIndex);
  }

  #createContent(kind = this.random(['payment', 'post'])): string {
    const content = `${kind} ${++this.#count}`;
    this.#submitted.set(content, { user: this.#browser.user, allowed: 0, isReported: false });
    return content;
  }

  /** Opens a form, which may show a draft from before a reload, and submits it. */
  async #submitForm(tab: Tab): Promise<void> {
    const kind = this.random(['payment', 'post']);
    const draft = tab.drafts.open(kind);
    const restored = draft.restored as string | undefined;
    const earlier = this.#submitted.get(restored ?? '');
    const isUnchanged = earlier && !earlier.isReported && this.random([true, true, false]);
    const content = restored && isUnchanged ? restored : this.#createContent(kind);
    // Users who correct a draft don't submit its first version again.
    if (earlier && !isUnchanged) earlier.isReported = true;
    draft.open();
    draft.save(JSON.stringify(content));
    await this.#submit(tab, content, draft);
    if (this.random([true, false, false])) draft.close();
  }

  /** Submits, and responds to failure messages by closing them or by retrying. */
  async #submit(tab: Tab, content: string, draft?: Draft): Promise<void> {
    const entry = this.#submitted.get(content);
    const submission = (content.startsWith('post') ? tab.post : tab.payment) as Submission<string>;
    let unresolvedId: string | undefined;
    for (let tries = 0; tries < 6 && entry === this.#submitted.get(content); tries++) {
      try {
        const promise = tab.outbox.submit(submission, content, { unresolvedId, draft: draft?.id });
        void draft?.send(promise);
        const completed = await promise;
        return this.#readSuccess(tab, completed?.input ?? content, completed?.id);
      } catch (failure) {
        this.#readFailure(content, failure);
        if (
          !entry ||
          !(failure instanceof UnresolvedSubmissionException) ||
          this.random([true, false])
        )
          return;
        if (failure.decision && this.random([true, false])) return;
        unresolvedId = failure.id;
        if (failure.decision) entry.allowed += 1;
        failure.decision?.allow();
      }
    }
  }

  async #saveEdit(tab: Tab): Promise<void> {
    const { user } = this.#browser;
    const before = this.#backend.profileOf(user);
    const [field, count] = [this.random(['bio', 'hobby']), ++this.#count];
    this.#edits.set(count, { user, field, mustBeSaved: true });
    const edit = { id: 'own', before, after: { ...before, [field]: String(count) } };
    let unresolvedId: string | undefined;
    for (let tries = 0; tries < 4; tries++) {
      try {
        const completed = await tab.outbox.submit(tab.profile, edit, { unresolvedId });
        this.#log(`${field} ${count}: ${completed ? 'saved' : 'merged with a later edit'}`);
        const key = `${user} ${field}`;
        if (completed) tab.submissions.markAsRead(completed.id);
        if (completed) this.#saved.set(key, Math.max(count, this.#saved.get(key) ?? 0));
        return;
      } catch (failure) {
        this.#readFailure(`${field} ${count}`, failure);
        this.#allowLostEdits(user);
        if (!(failure instanceof UnresolvedSubmissionException) || this.random([true, false]))
          return;
        unresolvedId = failure.id;
      }
    }
  }

  async #resume(tab: Tab): Promise<void> {
    const { submissions, outbox, payment, post, profile } = tab;
    const declarations = [payment, post, profile] as readonly AnySubmission[];
    for (const orphan of submissions.orphaned) {
      // The session has expired in the meantime.
      if (!this.#browser.user) return;
      const submission = declarations.find(({ kind }) => kind === orphan.kind) as AnySubmission;
      const completed = await outbox.resume(submission, orphan).catch((failure) => {
        this.#readFailure(submission === profile ? 'profile' : String(orphan.given), failure);
        // Nobody reads the failures of an expired session.
        if (submission === profile && !failure.isHandled)
          this.#allowLostEdits(this.#browser.user, true);
        return undefined;
      });
      if (completed && submission !== profile)
        this.#readSuccess(tab, String(completed.input), completed.id);
    }
  }

  #readSuccess({ submissions }: Tab, content: string, id = ''): void {
    submissions.markAsRead(id);
    this.#log(`${content}: sent`);
    const entry = this.#submitted.get(content);
    if (entry) entry.isReported = true;
    if (this.#backend.entriesWith(content).length === 0)
      this.#fail(`${content} was reported as sent, but hasn’t arrived`);
  }

  #checkBackend(): void {
    for (const { user, content } of [...this.#backend.payments, ...this.#backend.posts]) {
      const entry = this.#submitted.get(content);
      if (entry && entry.user !== user) this.#fail(`${content} was sent as another user`);
    }
    for (const [content, { allowed }] of this.#submitted) {
      const times = this.#backend.entriesWith(content).length;
      if (times > 1 + allowed) this.#fail(`${content} was sent ${times} times`);
    }
    for (const [key, newest] of this.#hasSignedOut ? [] : this.#saved) {
      const [user = '', field = ''] = key.split(' ');
      const current = Number(this.#backend.profileOf(user)[field]);
      if (current < newest) this.#fail(`${key} ${newest} was reported as saved, but is ${current}`);
    }
    for (const [count, { user, field, mustBeSaved }] of this.#edits) {
      const current = Number(this.#backend.profileOf(user)[field]);
      if (mustBeSaved && !this.#hasSignedOut && current < count)
        this.#fail(`${field} ${count} was lost`);
      if (current && this.#edits.get(current)?.user !== user)
        this.#fail(`${field} ${current} belongs to another user`);
    }
  }

  /**
   * After a failure, the user knows that unsaved edits may be lost. After a failed resume, this is
   * also true of edits that were reported as saved.
   */
  #allowLostEdits(user: string, includesSaved = false): void {
    for (const edit of this.#edits.values()) if (edit.user === user) edit.mustBeSaved = false;
    if (includesSaved) for (const field of ['bio', 'hobby']) this.#saved.delete(`${user} ${field}`);
  }

  #readFailure(content: string, failure: unknown): void {
    this.#log(
      `${content}: ${failure instanceof UnresolvedSubmissionException ? 'unknown' : 'failed'}`,
    );
    if (failure instanceof UnresolvedSubmissionException) failure.onDismissed();
  }

  #log(line: string): void {
    this.#lines.push(`${Math.round(Date.now() / 100) % 100_000} ${line}`);
  }

  #fail(why: string): never {
    expect.fail(`${why} (scenario ${this.seed})\n${this.#lines.join('\n')}`);
  }
}

it('never duplicates, loses or misreports a submission in random scenarios', {
  timeout: ROUNDS * 100,
}, async () => {
  vi.useFakeTimers();
  onTestFinished(() => void vi.useRealTimers());
  for (let round = 0; round < ROUNDS; round++)
    await new RandomScenario(SEED * 1_000_000 + round).run();
});

it('sends an equal payment again if the user knows that the first one arrived', async () => {
  const backend = new UnreliableBackend(([first]) => first as never);
  const { outbox, payment } = new SimulatedBrowser(backend).open('left');
  await outbox.submit(payment, 'lunch');
  await outbox.submit(payment, 'lunch');
  expect(backend.entriesWith('lunch')).toHaveLength(2);
});

it('does not resend a payment from a stale dialog after another tab has resent it', async () => {
  vi.useFakeTimers({ shouldAdvanceTime: true });
  onTestFinished(() => void vi.useRealTimers());
  const outcomes = ['response lost', 'success', 'success'];
  const backend = new UnreliableBackend(
    ([first]) => (typeof first === 'string' ? outcomes.shift() : first) as never,
  );
  const browser = new SimulatedBrowser(backend);
  const tabs = [browser.open('left'), browser.open('right')] as const;
  const failures: UnresolvedSubmissionException[] = [];
  for (const { outbox, payment } of tabs) {
    failures.push(await outbox.submit(payment, 'lunch').catch((failure) => failure));
  }
  for (const [index, { outbox, payment }] of tabs.entries()) {
    failures[index]?.decision?.allow();
    const unresolvedId = failures[index]?.id;
    await outbox.submit(payment, 'lunch', { unresolvedId }).catch(() => {});
    // The other dialog stays open for an hour.
    await vi.advanceTimersByTimeAsync(3_600_000);
  }
  expect(backend.entriesWith('lunch')).toHaveLength(2);
});

it.each([
  ['whose request was aborted by closing the page', false, 0],
  ['that arrived while the page was closing', true, 0],
  ['whose message was visible for half a second', true, 500],
])('reports a post %s once more after a reload', async (_, hasResponse, visibleTime) => {
  vi.useFakeTimers({ shouldAdvanceTime: true });
  onTestFinished(() => void vi.useRealTimers());
  const backend = new UnreliableBackend(([first]) => first as never);
  const browser = new SimulatedBrowser(backend);
  const { submissions, outbox, post, close } = browser.open('left');
  const send = async (content: string, count: number) => {
    const result = await post.send(content, count);
    if (hasResponse) return result;
    submissions.releaseAll();
    throw new RemoteException(RemoteExceptionKind.noInternet);
  };
  const completed = await outbox.submit({ ...post, send }, 'lunch').catch(() => undefined);
  if (completed && visibleTime) submissions.markAsRead(completed.id);
  await vi.advanceTimersByTimeAsync(visibleTime);
  close();
  vi.setSystemTime(Date.now() + WEEKEND);

  const next = browser.open('left');
  const [orphan] = next.submissions.orphaned;
  const result = orphan && (await next.outbox.resume(next.post as AnySubmission, orphan));
  expect(result).toMatchObject({ input: 'lunch', result: { message: 'done' } });
  next.submissions.markAsRead(result?.id ?? '');
  await vi.advanceTimersByTimeAsync(2000);
  next.close();
  expect(browser.open('left').submissions.orphaned).toEqual([]);
});

const restoredForms = [
  ['creates a second group under another name', 'Owls', false, ['Larks', 'Owls']],
  ['does not create the same group again', 'Larks', false, ['Larks']],
  ['does not create the same group again after a lost response', 'Larks', true, ['Larks']],
  // The new name is a correction. The page then edits the group that has arrived.
  ['does not create a renamed group after a lost response', 'Owls', true, ['Larks']],
] as const;

it.each(
  Object.entries({ 'a second': 1000, '15 minutes': 15 * 60_000, 'a weekend': WEEKEND }).flatMap(
    ([name, pause]) => restoredForms.map((form) => [name, ...form, pause] as const),
  ),
)(
  '%s after a reload during a request, the restored form %s',
  async (_, __, name, isFailureRead, createdGroups, pause) => {
    vi.useFakeTimers({ shouldAdvanceTime: true });
    onTestFinished(() => void vi.useRealTimers());
    const backend = new UnreliableBackend(
      ([first]) => (first === 'success' ? outcomes.shift() : first) as never,
    );
    const outcomes = ['response lost', 'success'];
    const browser = new SimulatedBrowser(backend);
    const page = browser.open('left');
    const draft = page.drafts.open('a new group');
    draft.open();
    draft.save('"Larks"');
    const group = { ...page.post, isNewIfKeyChanges: true };
    const failed = page.outbox
      .submit(group, 'Larks', { draft: draft.id })
      .catch((failure) => failure.onDismissed());
    // The request takes 20 ms.
    await (isFailureRead ? failed : vi.advanceTimersByTimeAsync(10));
    page.close();
    await vi.advanceTimersByTimeAsync(pause);
    const later = browser.open('left');
    const restored = later.drafts.open('a new group');
    expect(restored.restored).toBe('Larks');
    await later.outbox.submit({ ...later.post, isNewIfKeyChanges: true }, name, {
      draft: restored.id,
    });
    expect(backend.posts.map(({ content }) => content)).toEqual(createdGroups);
  },
);

it.each([
  ['nothing', {}, { bio: 'mine', hobby: '' }],
  ['another field', { hobby: 'theirs' }, { bio: 'mine', hobby: 'theirs' }],
  ['only spaces', { bio: ' mine' }, { bio: 'mine', hobby: '' }],
  ['the same field', { bio: 'theirs' }, { bio: 'theirs', hobby: '' }],
])(
  'a retried edit does not overwrite what others have changed since: %s',
  async (_, theirs, saved) => {
    const outcomes = ['request lost', 'success'];
    const backend = new UnreliableBackend(
      ([first]) => (first === 'success' ? outcomes.shift() : first) as never,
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
  ['on an open page', false, {}, 'newest'],
  ['after the page has closed', true, {}, 'newest'],
  ['unless others have edited the same field', false, { bio: 'theirs' }, 'theirs'],
  ['with what others have entered in another field', false, { hobby: 'theirs' }, 'newest'],
])(
  'saves the next edit at once after a timeout, and restores it if the first request overwrites it: %s',
  async (_, isClosed, theirs, bio) => {
    vi.useFakeTimers({ shouldAdvanceTime: true });
    onTestFinished(() => void vi.useRealTimers());
    const outcomes = ['request lost'];
    const backend = new UnreliableBackend(
      ([first]) => (first === 'success' ? (outcomes.shift() ?? first) : first) as never,
    );
    const browser = new SimulatedBrowser(backend);
    const page = browser.open('left');
    const [empty, first, newest] = ['', 'first', 'newest'].map((bio) => ({ bio, hobby: '' }));
    const save = (before = empty, after = first, unresolvedId?: string) =>
      page.outbox.submit(page.profile, { id: 'own', before, after } as never, { unresolvedId });
    const failed = await save().catch((failure) => failure);
    await save(empty, first, failed.id);
    const start = Date.now();
    page.submissions.markAsRead((await save(first, newest))?.id ?? '');
    expect(Date.now() - start).toBeLessThan(1000);
    await vi.advanceTimersByTimeAsync(2000);

    if (isClosed) page.close();
    backend.profiles.set('ana', { bio: 'first', hobby: '', ...theirs });
    await vi.advanceTimersByTimeAsync(100_000);
    const next = browser.open('left');
    const orphans = isClosed ? next.submissions.orphaned : [];
    for (const orphan of orphans) await next.outbox.resume(next.profile as AnySubmission, orphan);
    await vi.advanceTimersByTimeAsync(1000);
    expect(backend.profileOf('ana')).toEqual({ hobby: '', ...theirs, bio });
  },
);

it.each([
  ['before it is sent', 0],
  ['while it is being sent', 100],
])(
  'saves an edit whose page closes %s, even if the session expires in the meantime',
  async (_, delay) => {
    vi.useFakeTimers({ shouldAdvanceTime: true });
    onTestFinished(() => void vi.useRealTimers());
    // Reading takes 200 ms.
    const backend = new UnreliableBackend(([first]) => (first === 0 ? 200 : first) as never);
    const browser = new SimulatedBrowser(backend);
    const page = browser.open('left');
    const before = backend.profileOf('ana');
    const edit = { id: 'own', before, after: { ...before, bio: 'mine' } };
    void page.outbox.submit(page.profile, edit);
    if (delay) await vi.advanceTimersByTimeAsync(delay);
    page.close();

    const { submissions, outbox, profile } = browser.open('left');
    const resume = async () => {
      for (const orphan of submissions.orphaned)
        await outbox.resume(profile as AnySubmission, orphan);
    };
    const interrupted = expect(resume()).rejects.toThrow();
    await vi.advanceTimersByTimeAsync(100);
    browser.user = '';
    await interrupted;
    submissions.releaseAll();
    browser.user = 'ana';
    await resume();
    expect(backend.profileOf('ana').bio).toBe('mine');
  },
);
