/*
 * Runs presses against a fake backend, and checks which question the user gets and how many
 * requests arrive. `send` takes the next entry of `outcomes` and adds what arrives to `received`.
 * Both kinds of submission use it, but only `post` has a `verify` that can look up a lost one
 * later. `reload` replaces the services and keeps the preferences, so that a test can go on as the
 * next page would.
 */
import { beforeEach, expect, it, onTestFinished, vi } from 'vitest';
import {
  OutcomeUnknownException,
  type SendQuestion,
  type UnresolvedSubmissionException,
} from '#/core/failures/outcomeUnknownException';
import { RemoteException, RemoteExceptionKind } from '#/core/failures/remoteException';
import { resetServices } from '#/core/locator/services';
import { memoryPreferences } from '#/core/preferences/appPreferences';
import { preferences } from '#/core/preferences/preferences';
import { Draft } from './draft';
import { orphanedPresses } from './orphanedPresses';
import type { Press } from './press';
import { createPress } from './runSubmission';
import { submission } from './submission';
import { drafts, releaseUnsentData, submissionStore } from './unsentData';

/**
 * A lost response and a lost request throw the same exception, so a press can't tell them apart;
 * only `received` shows the difference. 'offline' throws a plain `RemoteException`, which the
 * press treats as not sent.
 */
type Outcome = 'arrives' | 'response lost' | 'request lost' | 'offline';

/** The received payments, and the outcomes of the next requests. By default, a request arrives. */
let received: string[];
let outcomes: Outcome[];

const send = async (input: string) => {
  const outcome = outcomes.shift() ?? 'arrives';
  if (outcome === 'offline') throw new RemoteException(RemoteExceptionKind.noInternet);
  if (outcome !== 'request lost') received.push(input);
  if (outcome !== 'arrives')
    throw new OutcomeUnknownException(new RemoteException(RemoteExceptionKind.timeout));
  return { message: 'Done' };
};

const payment = submission({
  kind: 'payment',
  // The key is the recipient, so '50 for Tom' and '30 for Tom' both give 'Tom' and are checked
  // against each other, although their amounts differ.
  dedupeKey: (input: string) => input.split(' for ')[1] ?? '',
  name: (input) => input,
  send,
});

const post = submission({
  kind: 'post',
  dedupeKey: (text: string) => text,
  name: (text) => text,
  send,
  verify: async (text) => (received.includes(text) ? { message: 'Arrived' } : undefined),
});

beforeEach(async () => {
  vi.useFakeTimers();
  onTestFinished(() => void vi.useRealTimers());
  received = [];
  outcomes = [];
  resetServices();
  preferences.replace(memoryPreferences());
  await preferences().set('user_id', 'ana');
});

/** Reloads the page. */
function reload(): void {
  const storedPreferences = preferences();
  releaseUnsentData();
  resetServices();
  preferences.replace(storedPreferences);
}

/** Sends a payment, and returns the question that the user must answer. */
const pay = (press: Press, input: string) =>
  press.submit(input).then(
    ({ id }) => void submissionStore().markAsRead(id),
    (failure: UnresolvedSubmissionException) => failure.decision,
  );

const ask = (question: SendQuestion) => expect.objectContaining({ question });

it('makes an equal payment only without a question if the user has read the first result', async () => {
  await pay(createPress(payment), '50 for Tom');
  // The first result was marked as read 600 ms ago here, which isn't long enough to count. At 1200
  // ms it is, and the third press sends.
  await vi.advanceTimersByTimeAsync(600);
  expect(await pay(createPress(payment), '50 for Tom')).toEqual(ask('already_went_through'));
  await vi.advanceTimersByTimeAsync(600);
  expect(await pay(createPress(payment), '50 for Tom')).toBeUndefined();
  expect(received).toHaveLength(2);
});

it('remembers a payment with an unknown outcome after another one to the same person', async () => {
  outcomes = ['response lost'];
  const first = createPress(payment);
  expect(await pay(first, '50 for Tom')).toEqual(ask('beyond_proof'));
  first.close();
  const second = createPress(payment);
  const question = await pay(second, '30 for Tom');
  expect(question).toMatchObject({ question: 'beyond_proof', next: '30 for Tom' });
  // The fake clock hasn't moved, so the `sentAt` of the first payment equals the time of this
  // question. That still counts as sent before it, and the next submit goes out.
  question?.allow();
  await pay(second, '30 for Tom');
  await vi.advanceTimersByTimeAsync(2000);
  expect(await pay(createPress(payment), '50 for Tom')).toEqual(ask('beyond_proof'));
  expect(received).toEqual(['50 for Tom', '30 for Tom']);
});

it.each<[name: string, firstOutcome: Outcome, payments: number]>([
  ['a failed payment', 'offline', 1],
  ['a payment with an unknown outcome', 'response lost', 2],
])(
  'does not repeat %s from an old message after an equal one was made elsewhere',
  async (_, firstOutcome, payments) => {
    outcomes = [firstOutcome];
    const first = createPress(payment);
    const oldQuestion = await pay(first, '50 for Tom');
    await vi.advanceTimersByTimeAsync(2000);
    const second = createPress(payment);
    // After 'offline', there is no question and this payment arrives, so one is received. After
    // 'response lost', the first has already arrived, this press only asks, and the next line
    // sends the second.
    (await pay(second, '50 for Tom'))?.allow();
    if (received.length < payments) await pay(second, '50 for Tom');
    await vi.advanceTimersByTimeAsync(3_600_000);
    // The answer counts from when the question was asked, not from this late click. The other
    // press sent its payment 2000 ms after that, so the answer doesn't cover it.
    oldQuestion?.allow();
    expect(await pay(first, '50 for Tom')).toEqual(ask('already_went_through'));
    expect(received).toHaveLength(payments);
  },
);

it.each<[name: string, outcome: Outcome, isAborted: boolean, visibleTime: number, count: number]>([
  ['whose request was aborted by closing the page', 'request lost', true, 0, 1],
  ['that arrived while the page was closing', 'arrives', false, 0, 1],
  ['whose message was visible for half a second', 'arrives', false, 500, 1],
  ['whose result the user has read', 'arrives', false, 2000, 0],
])('after a reload, reports a post %s: %s', async (_, outcome, isAborted, visibleTime, count) => {
  outcomes = [outcome];
  const result = createPress(post).submit('Lunch at noon');
  // If the store is released before the request fails, the press rethrows the plain failure and
  // leaves `sentAt` in place, so the next page can report the post.
  if (isAborted) releaseUnsentData();
  const completed = await result.catch(() => undefined);
  if (completed && visibleTime) submissionStore().markAsRead(completed.id);
  await vi.advanceTimersByTimeAsync(visibleTime);
  vi.clearAllTimers();
  reload();
  expect(orphanedPresses([post])).toHaveLength(count);
});

it.each([
  ['a second', 1000],
  ['a weekend', 3 * 24 * 60 * 60_000],
])(
  'does not publish a post again if its page was reloaded during the request, even %s later',
  async (_, pause) => {
    const form = new Draft(drafts(), { key: 'a new post' });
    form.save('Lunch at noon');
    const slow = submission({
      ...post,
      send: (text) => send(text).then(() => new Promise(() => {})),
    });
    void createPress(slow).submit('Lunch at noon', form.id);
    await vi.advanceTimersByTimeAsync(pause);
    reload();
    const restoredForm = new Draft(drafts(), { key: 'a new post' });
    // `verify` finds the text among the received ones and the input is equal, so the press
    // completes without a question or a second request.
    await createPress(post).submit(String(restoredForm.restored), restoredForm.id);
    expect(received).toEqual(['Lunch at noon']);
  },
);

it('offers to send a payment that was stored, but not sent before the page closed', async () => {
  const waiting = submission({ ...payment, prepare: () => new Promise<void>(() => {}) });
  // `submit` stores the payment before it waits for anything, but `sentAt` is only set after
  // `prepare`, which never ends here. So the next page finds it stored and unsent.
  void createPress(waiting).submit('50 for Tom');
  reload();
  const [press] = orphanedPresses([payment]);
  await expect(press?.run()).rejects.toMatchObject({ decision: { question: 'not_sent_yet' } });
  expect(received).toEqual([]);
  await press?.run();
  expect(received).toEqual(['50 for Tom']);
});

it('still asks about an unknown payment after a weekend and a new sign-in', async () => {
  outcomes = ['response lost'];
  const first = createPress(payment);
  await pay(first, '50 for Tom');
  first.close();
  expect(await pay(createPress(payment), '50 for Tom')).toEqual(ask('beyond_proof'));
  await vi.advanceTimersByTimeAsync(3 * 24 * 60 * 60_000);
  reload();
  await preferences().set('user_id', '');
  // Expired data is deleted while nobody is signed in, and the unknown payment of 'ana' must
  // survive that.
  submissionStore().deleteExpired();
  await preferences().set('user_id', 'ana');
  const [press] = orphanedPresses([payment]);
  await expect(press?.run()).rejects.toMatchObject({ decision: { question: 'beyond_proof' } });
});
