// @vitest-environment happy-dom
import { beforeEach, expect, it, onTestFinished, vi } from 'vitest';
import { OutcomeUnknownException } from '#/core/failures/outcomeUnknownException';
import { RemoteException, RemoteExceptionKind } from '#/core/failures/remoteException';
import { resetServices } from '#/core/locator/services';
import { memoryPreferences } from '#/core/preferences/appPreferences';
import { preferences } from '#/core/preferences/preferences';
import { Draft } from './draft';
import { orphanedPresses } from './orphanedPresses';
import { createPress, runSubmission } from './runSubmission';
import { submission } from './submission';
import { drafts, releaseUnsentData } from './unsentData';

const lostResponse = () =>
  new OutcomeUnknownException(new RemoteException(RemoteExceptionKind.timeout));

beforeEach(async () => {
  // The clock also moves with real time, so a wait that no test advances by hand still ends.
  vi.useFakeTimers({ shouldAdvanceTime: true });
  onTestFinished(() => void vi.useRealTimers());
  resetServices();
  preferences.replace(memoryPreferences());
  await preferences().set('user_id', 'ana');
});

/** Reloads the page, after the user has had time to read its messages. */
async function reload(): Promise<void> {
  // Without this wait, a result that was shown just before would still count as unread and be
  // reported on the next page.
  await vi.advanceTimersByTimeAsync(2000);
  const stored = preferences();
  releaseUnsentData();
  resetServices();
  preferences.replace(stored);
}

interface Form {
  readonly happensOnce?: boolean;
  readonly continuesEditing?: boolean;
}

// The flags decide what a retry with 'Owls' does once 'Larks' has arrived. Without flags, the
// press asks and sends nothing. With `continuesEditing`, it completes as 'Larks', and the page
// gets both names. With `happensOnce`, a different name doesn't count as a change, so the press
// completes as 'Larks' and 'Owls' is dropped.
it.each<
  [
    name: string,
    form: Form,
    enteredName: string,
    reportedNames: string[],
    remainingName: string | undefined,
  ]
>([
  ['reports an equal submission as sent', {}, 'Larks', ['Larks'], undefined],
  ['keeps a changed text as the draft of a second submission', {}, 'Owls', [], 'Owls'],
  [
    'continues to edit the created item',
    { continuesEditing: true },
    'Owls',
    ['Larks, now Owls'],
    undefined,
  ],
  [
    'drops a second response to the same request',
    { happensOnce: true },
    'Owls',
    ['Larks'],
    undefined,
  ],
])(
  'a form that is submitted again after a lost response %s',
  async (_, { happensOnce, continuesEditing }, enteredName, reportedNames, remainingName) => {
    const receivedNames: string[] = [];
    const request = submission({
      kind: 'request',
      // All names share one key, so 'Owls' is treated as a changed version of 'Larks', not as an
      // unrelated request.
      dedupeKey: () => 'budget 7',
      name: (reason: string) => reason,
      happensOnce,
      async send(reason) {
        receivedNames.push(reason);
        // Only 'Larks' loses its response, and only after it was received, so `verify` can prove
        // that it arrived.
        if (reason === 'Larks') throw lostResponse();
        return { message: 'Sent' };
      },
      verify: async (reason) =>
        receivedNames.includes(reason) ? { message: 'Arrived' } : undefined,
    });
    const outcomes: string[] = [];
    const continueEditing = (_: unknown, arrivedName: string, newName: string) =>
      outcomes.push(`${arrivedName}, now ${newName}`);
    const openForm = () => {
      const draft = new Draft(drafts(), { key: 'a request' });
      draft.open();
      const submit = async (reason: string) => {
        // The text is saved before the press, so that one that the press doesn't send is still
        // there after a reload.
        draft.save(reason);
        // Each attempt gets a new press, so the retry meets 'Larks' as an earlier submission and
        // not as its own.
        const press = createPress(request, { canContinue: () => continuesEditing === true });
        const options = {
          draft,
          onSuccess: (_: unknown, created: string) => outcomes.push(created),
          continueEditing: continuesEditing ? continueEditing : undefined,
        };
        await runSubmission(press, request, reason, options).finally(() => press.close());
      };
      return { restored: draft.restored, submit };
    };

    const form = openForm();
    await expect(form.submit('Larks')).rejects.toThrow(OutcomeUnknownException);
    const retry = form.submit(enteredName);
    await (remainingName
      ? expect(retry).rejects.toMatchObject({
          decision: { question: 'earlier_version_arrived', next: 'Owls' },
        })
      : retry);
    expect([receivedNames, outcomes]).toEqual([['Larks'], reportedNames]);

    await reload();
    const reopenedForm = openForm();
    expect(reopenedForm.restored).toBe(remainingName);
    if (!remainingName) return;
    // Closing the question that showed the arrival of 'Larks' has closed that submission too, so
    // 'Owls' now goes out without another question.
    await reopenedForm.submit(remainingName);
    expect([receivedNames, outcomes]).toEqual([['Larks', remainingName], [remainingName]]);
    await reload();
    expect(openForm().restored).toBeUndefined();
  },
);

it('reports an unknown outcome again if the session has expired before the user read it', async () => {
  const payment = submission({
    kind: 'payment',
    dedupeKey: (name: string) => name,
    name: (name) => name,
    send: () => Promise.reject(lostResponse()),
  });
  const press = createPress(payment);
  await expect(runSubmission(press, payment, 'lunch')).rejects.toThrow();
  // The end of the session closes the message.
  await preferences().set('user_id', '');
  // This runs after the sign-out, so it must not settle the payment: 'ana' hasn't read the message
  // yet, and it has to be reported once more.
  press.close();
  await reload();
  await preferences().set('user_id', 'ana');
  expect(orphanedPresses([payment])).toHaveLength(1);
});
