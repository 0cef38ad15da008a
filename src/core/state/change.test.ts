import { expect, it, vi } from 'vitest';
import { OutcomeUnknown, StillUnknown } from '#/core/failures/outcomeUnknown';
import { Refusal } from '#/core/failures/refusal';
import { RemoteException, RemoteExceptionKind } from '#/core/failures/remoteException';
import { type Attempt, type Change, sendOnce } from './change';

const lost = new OutcomeUnknown(new RemoteException(RemoteExceptionKind.timeout));
const refused = new Refusal('Not enough points');
const unreadable = new RemoteException(RemoteExceptionKind.decodeError);

type Step = readonly [points: number, outcome: string];

/** What the backend does with each payment that reaches it, and what the later looks find. */
it.each<
  [string, { sent: (Error | 'ok')[]; found?: (boolean | Error)[]; isSameTwice?: true }, Step[]]
>([
  ['an answer', { sent: ['ok'] }, [[100, 'done']]],
  ['a refusal', { sent: [refused, 'ok'] }, [[100, 'Refusal'], [100, 'done']]], // biome-ignore format: a row a case
  [
    'a lost answer',
    { sent: [lost], found: [false, true] },
    [
      [100, 'OutcomeUnknown'],
      [100, 'StillUnknown'],
      [100, 'done'],
    ],
  ],
  [
    'a lost answer, and a look whose answer says nothing',
    { sent: [lost], found: [unreadable, true] },
    [
      [100, 'OutcomeUnknown'],
      [100, 'StillUnknown'],
      [100, 'done'],
    ],
  ],
  [
    'a lost answer, and something else entered since',
    { sent: [lost, 'ok'], found: [true] },
    [
      [100, 'OutcomeUnknown'],
      [50, 'ArrivedEarlier'],
      [50, 'done'],
    ],
  ],
  [
    'a lost deletion',
    { sent: [lost, 'ok'], found: [false], isSameTwice: true },
    [
      [1, 'OutcomeUnknown'],
      [1, 'done'],
    ],
  ],
  [
    'a lost deletion that arrives just before it is sent again',
    { sent: [lost, refused], found: [false, true], isSameTwice: true },
    [
      [1, 'OutcomeUnknown'],
      [1, 'done'],
    ],
  ],
])(
  'after %s it is known what has been done',
  async (_, { sent, found = [], isSameTwice }, steps) => {
    const send = vi.fn(async () => {
      const outcome = sent.shift();
      if (outcome !== 'ok') throw outcome;
      return 'sent';
    });
    const done = vi.fn(() => 'done');
    const change: Change<number, string> = {
      send,
      lookAfter: async () => {
        const outcome = found.shift();
        if (outcome instanceof Error) throw outcome;
        return outcome ? 'found' : undefined;
      },
      done,
      isSameTwice,
    };
    const attempt: Attempt<number, void> = {};
    const expected = sent.length;
    for (const [points, outcome] of steps) {
      const ended = sendOnce(change, attempt, points).then(
        () => 'done',
        (failure) => failure.constructor.name,
      );
      expect(await ended).toBe(outcome);
    }
    expect([send.mock.calls.length, done.mock.calls.length]).toEqual([expected, 1]);
  },
);

it('sends once more only what the user allows, and looks once more before that', async () => {
  const send = vi.fn(() => Promise.reject(lost));
  const lookAfter = vi.fn(async () => undefined as string | undefined);
  const done = vi.fn();
  const attempt: Attempt<void, void> = {};
  const pay = () =>
    sendOnce({ send, lookAfter, done, hint: () => 'Balance: 5' }, attempt, undefined);
  await pay().catch(() => {});
  const unknown: StillUnknown = await pay().then(
    () => expect.fail(),
    (failure) => failure,
  );
  expect([unknown.constructor, unknown.hint]).toEqual([StillUnknown, 'Balance: 5']);

  unknown.allowSendingAgain();
  await expect(pay()).rejects.toBe(lost);
  expect(send).toHaveBeenCalledTimes(2);
  // It was allowed once.
  await expect(pay()).rejects.toBeInstanceOf(StillUnknown);
  lookAfter.mockResolvedValue('found');
  await pay();
  expect([send.mock.calls.length, done.mock.calls]).toEqual([2, [['found', undefined]]]);
});
