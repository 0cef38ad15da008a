/*
 * Tests the outbox, the drafts and the record of sent changes together, against a played browser
 * with two tabs and a backend that loses requests and replies. Random games let people press,
 * reload and sign out under fake timers, note what they were told, and finally compare that with
 * what the backend holds. The tests after them fix the fates of the requests to play single
 * situations. A game draws everything from its seed, so a failing one can be played again.
 */
import { expect, it, onTestFinished, vi } from 'vitest';
import { Unsettled } from '#/core/failures/outcomeUnknown';
import { Overtaken } from '#/core/failures/overtaken';
import { RemoteException, RemoteExceptionKind } from '#/core/failures/remoteException';
import type { AnyChange, Change } from './change';
import type { Draft } from './drafts';
import { BadBackend, PlayedBrowser, type Random, randomFrom } from './playedBrowser';

/** `SEED=7 ROUNDS=1000000` plays other games, for as long as wanted. */
const SEED = Number(process.env.SEED ?? 1);
const ROUNDS = Number(process.env.ROUNDS ?? 2000);

const WEEKEND = 3 * 24 * 60 * 60_000;

type Tab = ReturnType<PlayedBrowser['open']>;

/**
 * Entries that stand here twice take up more of the draw. `time` has no branch in `#move`: nobody
 * does anything, and just the clock goes on.
 */
const moves = [
  ...['something new', 'a form', 'a form', 'the same again', 'an edit', 'an edit'],
  ...['a reload', 'a reload', 'a return', 'time', 'a sign-out'],
] as const;

/** People who press, wait, reload and begin anew, and what they have been told. */
class Game {
  readonly #log: string[] = [];
  readonly #backend: BadBackend;
  readonly #browser: PlayedBrowser;
  readonly #tabs: Tab[];
  /** What somebody has wanted once, and how often they have agreed that it may be there once more. */
  readonly #wanted = new Map<string, { by: string; allowed: number; isOver: boolean }>();
  /** By person and field, the number of the newest text that was told as saved. */
  readonly #saved = new Map<string, number>();
  /** Edits by number. Those of closed pages stay open until they are saved. */
  readonly #edits = new Map<number, { by: string; field: string; isOpen: boolean }>();
  /**
   * After a sign-out, lost edits are no longer held against the app, but edits under another
   * user's name still are.
   */
  #hasSignedOut = false;
  /**
   * Shared by wishes and edits, so no number is given twice and a higher one is newer. `#judge`
   * relies on that when it compares the texts of a field.
   */
  #count = 0;

  constructor(
    private readonly seed: number,
    private readonly random: Random = randomFrom(seed),
  ) {
    // The backend draws from the same source as the players. An additional draw anywhere changes
    // the rest of the game for a given seed.
    this.#backend = new BadBackend(random);
    this.#browser = new PlayedBrowser(this.#backend);
    this.#tabs = ['left', 'right'].map((name) => this.#browser.open(name));
  }

  async play(): Promise<void> {
    for (let count = 0; count < 12; count++) {
      // Not awaited: the move goes on while the clock advances, so the next one may begin while
      // requests are still on their way.
      this.#move(this.random(moves), this.random([0, 1]));
      await vi.advanceTimersByTimeAsync(this.random([1, 50, 3000, 20_000, 40_000, 15 * 60_000]));
    }
    await vi.advanceTimersByTimeAsync(600_000);
    // The users come back until everything is sent.
    for (let count = 0; count < 8; count++) {
      // Both tabs reload first, so that open pages close and leave behind what is unsettled. The
      // later returns ask again for what still had no outcome.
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
      // Presses without a draft and without the id of the earlier attempt, as somebody would who
      // starts over.
      if (open.length > 0) void this.#press(tab, this.random(open)[0]);
    } else if (move === 'an edit') void this.#save(tab);
    else if (move === 'a reload') {
      tab.close();
      const next = this.#browser.open(tab.name);
      this.#tabs[at] = next;
      void this.#recall(next);
    } else if (move === 'a return') {
      void this.#recall(tab);
    } else if (move === 'a sign-out' && this.random([true, false])) {
      this.#browser.signOut();
      // What was on its way may still arrive, and nobody remembers it.
      this.#hasSignedOut = true;
      // Also ends the presses still being repeated, because `#press` compares its entry with the
      // one in this map.
      this.#wanted.clear();
    }
  }

  #newWish(kind = this.random(['payment', 'post'])): string {
    // The kind comes first, as in `post 7`, because `#press` chooses the change by the beginning
    // of the text.
    const what = `${kind} ${++this.#count}`;
    this.#wanted.set(what, { by: this.#browser.user, allowed: 0, isOver: false });
    return what;
  }

  /** Opens a form, which offers what was typed there before a reload. */
  async #fillIn(tab: Tab): Promise<void> {
    const kind = this.random(['payment', 'post']);
    const draft = tab.drafts.at(kind);
    const restored = draft.found as string | undefined;
    const known = this.#wanted.get(restored ?? '');
    // Somebody who finds a restored text mostly keeps it, in two of the three choices, provided
    // that it is still wanted. Otherwise the form gets a new wish.
    const isWanted = known && !known.isOver && this.random([true, true, false]);
    const what = restored && isWanted ? restored : this.#newWish(kind);
    // Users who have corrected what they sent don't want the first version any more.
    if (known && !isWanted) known.isOver = true;
    draft.open();
    draft.keep(JSON.stringify(what));
    await this.#press(tab, what, draft);
    if (this.random([true, false, false])) draft.close();
  }

  /** Presses, and answers what the app asks. */
  async #press(tab: Tab, what: string, draft?: Draft): Promise<void> {
    const known = this.#wanted.get(what);
    const change = (what.startsWith('post') ? tab.post : tab.payment) as Change<string>;
    let unsettled: string | undefined;
    // Stops when the entry in `#wanted` is no longer the one it began with, as after a sign-out:
    // nobody is there to press again.
    for (let tries = 0; tries < 6 && known === this.#wanted.get(what); tries++) {
      try {
        const work = tab.outbox.make(change, what, { unsettled, draft: draft?.id });
        // The draft gets the same promise as the player, so it learns of the outcome too. Both
        // handle a rejection on their own.
        void draft?.send(work);
        const made = await work;
        return this.#told(tab, made?.given ?? what, made?.id);
      } catch (failure) {
        this.#read(what, failure);
        // Plain failures end the press. If the outcome is unknown, some give up and others try
        // again.
        if (!known || !(failure instanceof Unsettled) || this.random([true, false])) return;
        if (failure.decision && this.random([true, false])) return;
        // Links the next try to this one. Without the id it would look like a new submission of
        // the same thing.
        unsettled = failure.id;
        // Each agreement raises by one what `#judge` accepts: after one, `payment 3` may be there
        // twice, but not three times.
        if (failure.decision) known.allowed += 1;
        failure.decision?.allow();
      }
    }
  }

  async #save(tab: Tab): Promise<void> {
    const by = this.#browser.user;
    // Taken once, before the first try. Later tries send the same edit, even if the profile has
    // changed in the meantime.
    const before = this.#backend.profileOf(by);
    const [field, count] = [this.random(['bio', 'hobby']), ++this.#count];
    this.#edits.set(count, { by, field, isOpen: true });
    const edit = { id: 'own', before, after: { ...before, [field]: String(count) } };
    let unsettled: string | undefined;
    for (let tries = 0; tries < 4; tries++) {
      try {
        const done = await tab.outbox.make(tab.profile, edit, { unsettled });
        // No result means that another submission carries this edit along. It isn't noted as saved
        // then, but stays open, so `#judge` still expects it.
        this.#note(`${field} ${count}: ${done ? 'saved' : 'taken along'}`);
        const key = `${by} ${field}`;
        if (done) tab.sent.tell(done.id);
        // Edits can finish out of order. If 9 was told as saved and 7 comes in afterwards, 9
        // remains the one to look for.
        if (done) this.#saved.set(key, Math.max(count, this.#saved.get(key) ?? 0));
        return;
      } catch (failure) {
        this.#read(`${field} ${count}`, failure);
        // Applies to all edits of this person so far, not just to the one that failed.
        this.#endEdits(by);
        if (!(failure instanceof Unsettled) || this.random([true, false])) return;
        unsettled = failure.id;
      }
    }
  }

  /** A tab that starts asks what has become of what was left. */
  async #recall(tab: Tab): Promise<void> {
    const { sent, outbox, payment, post, profile } = tab;
    const changes = [payment, post, profile] as readonly AnyChange[];
    // What is left is stored as plain data, so the change that belongs to it is found again by its
    // `kind`.
    for (const left of sent.left) {
      const change = changes.find(({ kind }) => kind === left.kind) as AnyChange;
      const made = await outbox.recall(change, left).catch((failure) => {
        this.#read(change === profile ? 'profile' : String(left.given), failure);
        // The failure doesn't say which field it concerns, so even texts told as saved are no
        // longer demanded for this person.
        if (change === profile) this.#endEdits(this.#browser.user, true);
        return undefined;
      });
      if (made && change !== profile) this.#told(tab, String(made.given), made.id);
    }
  }

  #told({ sent }: Tab, what: string, id = ''): void {
    sent.tell(id);
    this.#note(`${what}: made`);
    const known = this.#wanted.get(what);
    if (known) known.isOver = true;
    // Checked at the moment of telling, since a success announced too early might be true by the
    // end of the game.
    if (this.#backend.made(what).length === 0) this.#fail(`${what} was told as made`);
  }

  #judge(): void {
    for (const { by, what } of [...this.#backend.payments, ...this.#backend.posts]) {
      // Wishes from before a sign-out are no longer in the map, and are passed over here.
      const wanted = this.#wanted.get(what);
      if (wanted && wanted.by !== by) this.#fail(`${what} was made in another’s name`);
    }
    for (const [what, { allowed }] of this.#wanted) {
      const times = this.#backend.made(what).length;
      // Having arrived not at all is no failure here; `#told` has already caught those that were
      // announced.
      if (times > 1 + allowed) this.#fail(`${what} was made ${times} times`);
    }
    for (const [key, newest] of this.#hasSignedOut ? [] : this.#saved) {
      const [by = '', field = ''] = key.split(' ');
      const now = Number(this.#backend.profileOf(by)[field]);
      // A higher number is fine, since a newer edit may have replaced the text. If 7 was told and
      // the field holds 9, nothing is lost; if it holds 5, the saved text is gone.
      if (now < newest) this.#fail(`${key} was told as saved with ${newest}, and is ${now}`);
    }
    for (const [count, { by, field, isOpen }] of this.#edits) {
      const now = Number(this.#backend.profileOf(by)[field]);
      // Holds also for edits whose page has closed without any answer: they have to be saved or
      // replaced by a newer one.
      if (isOpen && !this.#hasSignedOut && now < count) this.#fail(`${field} ${count} got lost`);
      // Fails as well for a number that no edit of this game has.
      if (now && this.#edits.get(now)?.by !== by) this.#fail(`${field} ${now} is another user’s`);
    }
  }

  /** The user knows that their edits may not be saved, perhaps even after reading that they were. */
  #endEdits(by: string, areAllInDoubt = false): void {
    for (const edit of this.#edits.values()) if (edit.by === by) edit.isOpen = false;
    if (areAllInDoubt) for (const field of ['bio', 'hobby']) this.#saved.delete(`${by} ${field}`);
  }

  #read(what: string, failure: unknown): void {
    this.#note(`${what}: ${failure instanceof Unsettled ? 'unknown' : 'failed'}`);
    // Lets the failure know that the person has seen it, which a page that closes earlier can't
    // claim.
    if (failure instanceof Unsettled) failure.onRead();
  }

  #note(what: string): void {
    // Time in tenths of a second, shortened to five digits. It starts again from zero after 10,000
    // seconds, so compare neighbouring lines only.
    this.#log.push(`${Math.round(Date.now() / 100) % 100_000} ${what}`);
  }

  #fail(why: string): never {
    expect.fail(`${why} (game ${this.seed})\n${this.#log.join('\n')}`);
  }
}

it('nothing is doubled, lost, told wrongly or made in another’s name, whatever happens', async () => {
  vi.useFakeTimers();
  onTestFinished(() => void vi.useRealTimers());
  // Gives each value of `SEED` a range of a million games, so `SEED=7` begins with game 7000000. A
  // failure in game 7000012 comes back with that seed and at least 13 rounds.
  for (let round = 0; round < ROUNDS; round++) await new Game(SEED * 1_000_000 + round).play();
});

it('what has been done and told can be wanted again', async () => {
  // Takes the first choice in every draw, which makes the backend predictable.
  const backend = new BadBackend(([first]) => first as never);
  const { outbox, payment } = new PlayedBrowser(backend).open('left');
  await outbox.make(payment, 'lunch');
  // The first has its outcome, so the same words are a new wish here and not another try.
  await outbox.make(payment, 'lunch');
  expect(backend.made('lunch')).toHaveLength(2);
});

it('what was sent again in one tab is not sent once more by the question left open in another', async () => {
  vi.useFakeTimers({ shouldAdvanceTime: true });
  onTestFinished(() => void vi.useRealTimers());
  // Used up one by one, whenever the backend draws among texts; other draws take their first
  // choice. The last one is there for a third request, which would show up as a third lunch.
  const fates = ['reply lost', 'answered', 'answered'];
  const backend = new BadBackend(
    ([first]) => (typeof first === 'string' ? fates.shift() : first) as never,
  );
  const browser = new PlayedBrowser(backend);
  const tabs = [browser.open('left'), browser.open('right')] as const;
  const questions: Unsettled[] = [];
  for (const { outbox, payment } of tabs) {
    // Both tabs get their question before either is answered, so the second answer rests on what
    // was known before the first one was sent again.
    questions.push(await outbox.make(payment, 'lunch').catch((failure) => failure));
  }
  for (const [at, { outbox, payment }] of tabs.entries()) {
    questions[at]?.decision?.allow();
    const unsettled = questions[at]?.id;
    await outbox.make(payment, 'lunch', { unsettled }).catch(() => {});
    // However long the other question stays open.
    await vi.advanceTimersByTimeAsync(3_600_000);
  }
  expect(backend.made('lunch')).toHaveLength(2);
});

it.each([
  ['breaks off because its page closes', false, 0],
  ['is answered while its page closes', true, 0],
  ['has shown for a moment only', true, 500],
])('what %s waits for whoever comes next, once', async (_, isAnswered, shown) => {
  vi.useFakeTimers({ shouldAdvanceTime: true });
  onTestFinished(() => void vi.useRealTimers());
  const backend = new BadBackend(([first]) => first as never);
  const browser = new PlayedBrowser(backend);
  const { sent, outbox, post, close } = browser.open('left');
  const send = async (what: string, count: number) => {
    // The backend has the post before the page breaks off. What follows is lost to the page alone,
    // so the next one must be able to find it.
    const done = await post.send(what, count);
    if (isAnswered) return done;
    sent.leave();
    throw new RemoteException(RemoteExceptionKind.noInternet);
  };
  const made = await outbox.make({ ...post, send }, 'lunch').catch(() => undefined);
  // Telling isn't enough by itself: after 500 ms the outcome still counts as unread and is left
  // for the next page, while the 2000 ms further down settle it.
  if (made && shown) sent.tell(made.id);
  await vi.advanceTimersByTimeAsync(shown);
  close();
  // Moves the clock without running timers, as for a browser that was closed for three days.
  vi.setSystemTime(Date.now() + WEEKEND);

  const next = browser.open('left');
  const [left] = next.sent.left;
  const found = left && (await next.outbox.recall(next.post as AnyChange, left));
  expect(found).toMatchObject({ given: 'lunch', result: { message: 'done' } });
  next.sent.tell(found?.id ?? '');
  await vi.advanceTimersByTimeAsync(2000);
  next.close();
  // A third page finds nothing, so the outcome has been passed on exactly once.
  expect(browser.open('left').sent.left).toEqual([]);
});

/**
 * Each row holds a title, the name submitted after the reload, whether the first page had shown
 * that the outcome is unknown, and the names the backend must have in the end.
 */
const restoredForms = [
  ['another one', 'Owls', false, ['Larks', 'Owls']],
  ['the same again', 'Larks', false, ['Larks']],
  ['the same again after its outcome was unknown', 'Larks', true, ['Larks']],
  // What has been changed since is a correction: its page goes on editing what has arrived.
  ['another name for what got lost', 'Owls', true, ['Larks']],
] as const;

// Every form is tried with every pause, which gives twelve cases. The pause in words and the title
// come first because the name of the test takes its words from there.
it.each(
  Object.entries({ 'a second': 1000, '15 minutes': 15 * 60_000, 'a weekend': WEEKEND }).flatMap(
    ([name, pause]) => restoredForms.map((form) => [name, ...form, pause] as const),
  ),
)(
  '%s after a reload, a form that still shows what is on its way gives %s',
  async (_, __, name, isTold, made, pause) => {
    vi.useFakeTimers({ shouldAdvanceTime: true });
    onTestFinished(() => void vi.useRealTimers());
    const backend = new BadBackend(
      ([first]) => (first === 'answered' ? fates.shift() : first) as never,
    );
    const fates = ['reply lost', 'answered'];
    const browser = new PlayedBrowser(backend);
    const page = browser.open('left');
    const draft = page.drafts.at('a new group');
    draft.open();
    draft.keep('"Larks"');
    // The name identifies the group, so `Owls` is a second one as long as nobody was told that
    // `Larks` is in doubt.
    const group = { ...page.post, isNamed: true };
    const about = { draft: draft.id };
    const lost = page.outbox.make(group, 'Larks', about).catch((failure) => failure.onRead());
    // The backend has it after 20 ms.
    await (isTold ? lost : vi.advanceTimersByTimeAsync(10));
    page.close();
    await vi.advanceTimersByTimeAsync(pause);
    const later = browser.open('left');
    const restored = later.drafts.at('a new group');
    expect(restored.found).toBe('Larks');
    await later.outbox.make({ ...later.post, isNamed: true }, name, { draft: restored.id });
    expect(backend.posts.map(({ what }) => what)).toEqual(made);
  },
);

// Each row gives what others change between the two tries, and the profile expected afterwards.
it.each([
  ['nothing', {}, { bio: 'mine', hobby: '' }],
  ['something else', { hobby: 'theirs' }, { bio: 'mine', hobby: 'theirs' }],
  ['nothing but blanks', { bio: ' mine' }, { bio: 'mine', hobby: '' }],
  ['the same', { bio: 'theirs' }, { bio: 'theirs', hobby: '' }],
])(
  'an edit that is tried again keeps what others have changed since: %s',
  async (_, theirs, saved) => {
    const fates = ['request lost', 'answered'];
    const backend = new BadBackend(
      ([first]) => (first === 'answered' ? fates.shift() : first) as never,
    );
    const { outbox, profile } = new PlayedBrowser(backend).open('left');
    const before = backend.profileOf('ana');
    const edit = { id: 'own', before, after: { ...before, bio: 'mine' } };
    const lost = await outbox.make(profile, edit).catch((failure) => failure);
    backend.profiles.set('ana', { ...before, ...theirs });
    // Still carries the old `before`, by which changes of others can be told from one's own. A
    // `hobby` entered since stays, while another `bio` ends in `Overtaken`.
    const again = outbox.make(profile, edit, { unsettled: lost.id });
    await (saved.bio === 'theirs' ? expect(again).rejects.toThrow(Overtaken) : again);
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
    // Loses the first request only; once the list is empty, each further one is answered.
    const fates = ['request lost'];
    const backend = new BadBackend(
      ([first]) => (first === 'answered' ? (fates.shift() ?? first) : first) as never,
    );
    const browser = new PlayedBrowser(backend);
    const page = browser.open('left');
    const [empty, first, newest] = ['', 'first', 'newest'].map((bio) => ({ bio, hobby: '' }));
    const save = (before = empty, after = first, unsettled?: string) =>
      page.outbox.make(page.profile, { id: 'own', before, after } as never, { unsettled });
    const lost = await save().catch((failure) => failure);
    // The text is now saved by the second try, but the lost request may still be under way with
    // the same content.
    await save(empty, first, lost.id);
    const start = Date.now();
    page.sent.tell((await save(first, newest))?.id ?? '');
    // The newest edit must not wait until the lost request can no longer arrive.
    expect(Date.now() - start).toBeLessThan(1000);
    await vi.advanceTimersByTimeAsync(2000);

    if (isClosed) page.close();
    // Plays the late arrival by hand: the old request puts `first` back over `newest`, and in some
    // rows others have edited since.
    backend.profiles.set('ana', { bio: 'first', hobby: '', ...theirs });
    await vi.advanceTimersByTimeAsync(100_000);
    const next = browser.open('left');
    // While the old page is open, it has to notice and restore by itself, within the 100 seconds
    // above. After a closed one, the next page does so through `recall`.
    const left = isClosed ? next.sent.left : [];
    for (const one of left) await next.outbox.recall(next.profile as AnyChange, one);
    await vi.advanceTimersByTimeAsync(1000);
    // `newest` comes back unless others have entered a `bio` of their own, and their `hobby`
    // survives the restoring.
    expect(backend.profileOf('ana')).toEqual({ hobby: '', ...theirs, bio });
  },
);
