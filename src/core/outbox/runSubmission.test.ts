// @vitest-environment happy-dom
import { beforeEach, expect, it, onTestFinished, vi } from 'vitest';
import { EarlierArrivedException } from '#/core/failures/earlierArrivedException';
import { OutcomeUnknownException } from '#/core/failures/outcomeUnknownException';
import { RemoteException, RemoteExceptionKind } from '#/core/failures/remoteException';
import { resetServices } from '#/core/locator/services';
import { memoryPreferences } from '#/core/preferences/appPreferences';
import { preferences } from '#/core/preferences/preferences';
import { runSubmission } from './runSubmission';
import { submission } from './submission';
import { drafts, releaseUnsentData } from './unsentData';

const lost = () => new OutcomeUnknownException(new RemoteException(RemoteExceptionKind.timeout));

beforeEach(async () => {
  resetServices();
  preferences.replace(memoryPreferences());
  await preferences().set('user_id', 'ana');
});

/** Once there was time to read what the page shows. */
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

it.each<[what: string, form: Form, entered: string, done: string[], remaining: string | undefined]>(
  [
    ['the same', {}, 'Larks', ['Larks'], undefined],
    ['something else', {}, 'Owls', [], 'Owls'],
    ['a correction', { continuesEditing: true }, 'Owls', ['Larks, now Owls'], undefined],
    ['another answer', { happensOnce: true }, 'Owls', ['Larks'], undefined],
  ],
)(
  'a form that submits %s after a lost response is done with what has arrived, and keeps the rest',
  async (_, { happensOnce, continuesEditing }, entered, done, remaining) => {
    vi.useFakeTimers({ shouldAdvanceTime: true });
    onTestFinished(() => void vi.useRealTimers());
    const arrived: string[] = [];
    const request = submission({
      kind: 'request',
      dedupeKey: () => 'budget 7',
      name: (reason: string) => reason,
      happensOnce,
      async send(reason) {
        arrived.push(reason);
        if (reason === 'Larks') throw lost();
        return { message: 'Sent' };
      },
      verify: async (reason) => (arrived.includes(reason) ? { message: 'Arrived' } : undefined),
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
            ? (_, earlier, now) => outcomes.push(`${earlier}, now ${now}`)
            : undefined,
        });
      };
      return { restored: draft.restored, submit };
    };

    const form = openForm();
    await expect(form.submit('Larks')).rejects.toThrow(OutcomeUnknownException);
    const again = form.submit(entered);
    await (remaining ? expect(again).rejects.toThrow(EarlierArrivedException) : again);
    expect([arrived, outcomes]).toEqual([['Larks'], done]);

    await reload();
    const later = openForm();
    expect(later.restored).toBe(remaining);
    if (!remaining) return;
    await later.submit(remaining);
    expect([arrived, outcomes]).toEqual([['Larks', remaining], [remaining]]);
    await reload();
    expect(openForm().restored).toBeUndefined();
  },
);
