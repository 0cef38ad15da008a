// @vitest-environment happy-dom
import { beforeEach, expect, it, onTestFinished, vi } from 'vitest';
import { EarlierArrivedException } from '#/core/failures/earlierArrivedException';
import { OutcomeUnknownException } from '#/core/failures/outcomeUnknownException';
import { RemoteException, RemoteExceptionKind } from '#/core/failures/remoteException';
import { resetServices } from '#/core/locator/services';
import { memoryPreferences } from '#/core/preferences/appPreferences';
import { preferences } from '#/core/preferences/preferences';
import { orphanedSubmissions } from './orphanedSubmissions';
import { runSubmission } from './runSubmission';
import { submission } from './submission';
import { drafts, releaseUnsentData, submissionStore } from './unsentData';

const lostResponse = () =>
  new OutcomeUnknownException(new RemoteException(RemoteExceptionKind.timeout));

beforeEach(async () => {
  resetServices();
  preferences.replace(memoryPreferences());
  await preferences().set('user_id', 'ana');
});

/** Reloads the page, after the user has had time to read its messages. */
async function reload(): Promise<void> {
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
    vi.useFakeTimers({ shouldAdvanceTime: true });
    onTestFinished(() => void vi.useRealTimers());
    const receivedNames: string[] = [];
    const request = submission({
      kind: 'request',
      dedupeKey: () => 'budget 7',
      name: (reason: string) => reason,
      happensOnce,
      async send(reason) {
        receivedNames.push(reason);
        if (reason === 'Larks') throw lostResponse();
        return { message: 'Sent' };
      },
      verify: async (reason) =>
        receivedNames.includes(reason) ? { message: 'Arrived' } : undefined,
    });
    const outcomes: string[] = [];
    const openForm = () => {
      const draft = drafts().open('a request');
      draft.open();
      const submit = (reason: string) => {
        draft.save(JSON.stringify(reason));
        return runSubmission(request, reason, {
          draft,
          onSuccess: (_, created) => outcomes.push(created),
          continueEditing: continuesEditing
            ? (_, arrivedName, newName) => outcomes.push(`${arrivedName}, now ${newName}`)
            : undefined,
        });
      };
      return { restored: draft.restored, submit };
    };

    const form = openForm();
    await expect(form.submit('Larks')).rejects.toThrow(OutcomeUnknownException);
    const retry = form.submit(enteredName);
    await (remainingName ? expect(retry).rejects.toThrow(EarlierArrivedException) : retry);
    expect([receivedNames, outcomes]).toEqual([['Larks'], reportedNames]);

    await reload();
    const reopenedForm = openForm();
    expect(reopenedForm.restored).toBe(remainingName);
    if (!remainingName) return;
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
  const failure = await runSubmission(payment, 'lunch').catch((failure) => failure);
  // The end of the session closes the message.
  await preferences().set('user_id', '');
  failure.onDismissed();
  submissionStore().releaseAll();
  await preferences().set('user_id', 'ana');
  expect(orphanedSubmissions([payment])).toHaveLength(1);
});
