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
      const unreportedContents = [...this.#submitted].filter(
        ([, entry]) => entry.user === user && !entry.isReported,
      );
      if (unreportedContents.length > 0) void this.#submit(tab, this.random(unreportedContents)[0]);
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
    const restoredContent = draft.restored as string | undefined;
    const earlierSubmission = this.#submitted.get(restoredContent ?? '');
    const isUnchanged =
      earlierSubmission && !earlierSubmission.isReported && this.random([true, true, false]);
    const content = restoredContent && isUnchanged ? restoredContent : this.#createContent(kind);
    // Users who correct a draft don't submit its first version again.
    if (earlierSubmission && !isUnchanged) earlierSubmission.isReported = true;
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
        const completedSubmission = await promise;
        return this.#readSuccess(
          tab,
          completedSubmission?.input ?? content,
          completedSubmission?.id,
        );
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
        const completedSubmission = await tab.outbox.submit(tab.profile, edit, { unresolvedId });
        this.#log(
          `${field} ${count}: ${completedSubmission ? 'saved' : 'merged with a later edit'}`,
        );
        const key = `${user} ${field}`;
        if (completedSubmission) tab.submissions.markAsRead(completedSubmission.id);
        if (completedSubmission) this.#saved.set(key, Math.max(count, this.#saved.get(key) ?? 0));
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
      const completedSubmission = await outbox.resume(submission, orphan).catch((failure) => {
        this.#readFailure(submission === profile ? 'profile' : String(orphan.given), failure);
        // Nobody reads the failures of an expired session.
        if (submission === profile && !failure.isHandled)
          this.#allowLostEdits(this.#browser.user, true);
        return undefined;
      });
      if (completedSubmission && submission !== profile)
        this.#readSuccess(tab, String(completedSubmission.input), completedSubmission.id);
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
      const arrivalCount = this.#backend.entriesWith(content).length;
      if (arrivalCount > 1 + allowed) this.#fail(`${content} was sent ${arrivalCount} times`);
    }
    for (const [key, newest] of this.#hasSignedOut ? [] : this.#saved) {
      const [user = '', field = ''] = key.split(' ');
      const savedCount = Number(this.#backend.profileOf(user)[field]);
      if (savedCount < newest)
        this.#fail(`${key} ${newest} was reported as saved, but is ${savedCount}`);
    }
    for (const [count, { user, field, mustBeSaved }] of this.#edits) {
      const savedCount = Number(this.#backend.profileOf(user)[field]);
      if (mustBeSaved && !this.#hasSignedOut && savedCount < count)
        this.#fail(`${field} ${count} was lost`);
      if (savedCount && this.#edits.get(savedCount)?.user !== user)
        this.#fail(`${field} ${savedCount} belongs to another user`);
    }
  }

  /**
   * Records that edits may be lost, because the user has read about a failure. `includesSaved` also
   * allows the loss of edits that were reported as saved.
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

  #fail(reason: string): never {
    expect.fail(`${reason} (scenario ${this.seed})\n${this.#lines.join('\n')}`);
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
  const completedSubmission = await outbox
    .submit({ ...post, send }, 'lunch')
    .catch(() => undefined);
  if (completedSubmission && visibleTime) submissions.markAsRead(completedSubmission.id);
  await vi.advanceTimersByTimeAsync(visibleTime);
  close();
  vi.setSystemTime(Date.now() + WEEKEND);

  const reopenedTab = browser.open('left');
  const [orphan] = reopenedTab.submissions.orphaned;
  const result =
    orphan && (await reopenedTab.outbox.resume(reopenedTab.post as AnySubmission, orphan));
  expect(result).toMatchObject({ input: 'lunch', result: { message: 'done' } });
  reopenedTab.submissions.markAsRead(result?.id ?? '');
  await vi.advanceTimersByTimeAsync(2000);
  reopenedTab.close();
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
    ([name, pauseTime]) => restoredForms.map((form) => [name, ...form, pauseTime] as const),
  ),
)(
  '%s after a reload during a request, the restored form %s',
  async (_, __, name, isFailureRead, createdGroups, pauseTime) => {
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
    const unresolvedFailure = page.outbox
      .submit(group, 'Larks', { draft: draft.id })
      .catch((failure) => failure.onDismissed());
    // The request takes 20 ms.
    await (isFailureRead ? unresolvedFailure : vi.advanceTimersByTimeAsync(10));
    page.close();
    await vi.advanceTimersByTimeAsync(pauseTime);
    const reopenedTab = browser.open('left');
    const reopenedDraft = reopenedTab.drafts.open('a new group');
    expect(reopenedDraft.restored).toBe('Larks');
    await reopenedTab.outbox.submit({ ...reopenedTab.post, isNewIfKeyChanges: true }, name, {
      draft: reopenedDraft.id,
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
  async (_, othersEdit, savedProfile) => {
    const outcomes = ['request lost', 'success'];
    const backend = new UnreliableBackend(
      ([first]) => (first === 'success' ? outcomes.shift() : first) as never,
    );
    const { outbox, profile } = new SimulatedBrowser(backend).open('left');
    const before = backend.profileOf('ana');
    const edit = { id: 'own', before, after: { ...before, bio: 'mine' } };
    const unresolvedFailure = await outbox.submit(profile, edit).catch((failure) => failure);
    backend.profiles.set('ana', { ...before, ...othersEdit });
    const retry = outbox.submit(profile, edit, { unresolvedId: unresolvedFailure.id });
    await (savedProfile.bio === 'theirs'
      ? expect(retry).rejects.toThrow(ConflictException)
      : retry);
    expect(backend.profileOf('ana')).toEqual(savedProfile);
  },
);

it.each([
  ['on an open page', false, {}, 'newest'],
  ['after the page has closed', true, {}, 'newest'],
  ['unless others have edited the same field', false, { bio: 'theirs' }, 'theirs'],
  ['with what others have entered in another field', false, { hobby: 'theirs' }, 'newest'],
])(
  'saves the next edit at once after a timeout, and restores it if the first request overwrites it: %s',
  async (_, isClosed, othersEdit, bio) => {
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
    const unresolvedFailure = await save().catch((failure) => failure);
    await save(empty, first, unresolvedFailure.id);
    const start = Date.now();
    page.submissions.markAsRead((await save(first, newest))?.id ?? '');
    expect(Date.now() - start).toBeLessThan(1000);
    await vi.advanceTimersByTimeAsync(2000);

    if (isClosed) page.close();
    backend.profiles.set('ana', { bio: 'first', hobby: '', ...othersEdit });
    await vi.advanceTimersByTimeAsync(100_000);
    const reopenedTab = browser.open('left');
    const orphans = isClosed ? reopenedTab.submissions.orphaned : [];
    for (const orphan of orphans)
      await reopenedTab.outbox.resume(reopenedTab.profile as AnySubmission, orphan);
    await vi.advanceTimersByTimeAsync(1000);
    expect(backend.profileOf('ana')).toEqual({ hobby: '', ...othersEdit, bio });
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
    const expectedFailure = expect(resume()).rejects.toThrow();
    await vi.advanceTimersByTimeAsync(100);
    browser.user = '';
    await expectedFailure;
    submissions.releaseAll();
    browser.user = 'ana';
    await resume();
    expect(backend.profileOf('ana').bio).toBe('mine');
  },
);
