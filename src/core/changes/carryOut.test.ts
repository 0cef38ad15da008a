// @vitest-environment happy-dom
import { beforeEach, expect, it, onTestFinished, vi } from 'vitest';
import { EarlierArrivedException } from '#/core/failures/earlierArrivedException';
import { OutcomeUnknown } from '#/core/failures/outcomeUnknown';
import { RemoteException, RemoteExceptionKind } from '#/core/failures/remoteException';
import { resetServices } from '#/core/locator/services';
import { memoryPreferences } from '#/core/preferences/appPreferences';
import { preferences } from '#/core/preferences/preferences';
import { carryOut } from './carryOut';
import { change } from './change';
import { drafts, leaveWork } from './home';

const lost = () => new OutcomeUnknown(new RemoteException(RemoteExceptionKind.timeout));

beforeEach(async () => {
  resetServices();
  preferences.replace(memoryPreferences());
  await preferences().set('user_id', 'ana');
});

/** Once there was time to read what the page shows. */
async function reload(): Promise<void> {
  // Leaving at once would count as not having read the outcome, and it would be kept for the next
  // page.
  await vi.advanceTimersByTimeAsync(2000);
  const stored = preferences();
  // Runs while the old services are still in place. The preferences are carried over the reset,
  // since they hold what a reloaded page finds again.
  leaveWork();
  resetServices();
  preferences.replace(stored);
}

interface Form {
  readonly happensOnce?: boolean;
  readonly continuesEditing?: boolean;
}

// `entered` is what the second submission holds after `Larks` got lost, `done` is what the page
// has been told by then, and `left` is what the draft still offers after a reload.
it.each<[what: string, form: Form, entered: string, done: string[], left: string | undefined]>([
  ['the same', {}, 'Larks', ['Larks'], undefined],
  ['something else', {}, 'Owls', [], 'Owls'],
  ['a correction', { continuesEditing: true }, 'Owls', ['Larks, now Owls'], undefined],
  ['another answer', { happensOnce: true }, 'Owls', ['Larks'], undefined],
])(
  'a form that submits %s after a lost response is done with what has arrived, and keeps the rest',
  async (_, { happensOnce, continuesEditing }, entered, done, left) => {
    vi.useFakeTimers({ shouldAdvanceTime: true });
    onTestFinished(() => void vi.useRealTimers());
    const arrived: string[] = [];
    const request = change({
      kind: 'request',
      // The same for both submissions, so `Owls` is taken for a correction of `Larks` and not for
      // something unrelated.
      thing: () => 'budget 7',
      name: (reason: string) => reason,
      happensOnce,
      async send(reason) {
        arrived.push(reason);
        // The request is recorded before this throws: it has arrived, and just its response is
        // lost. `verify` can therefore find it.
        if (reason === 'Larks') throw lost();
        return { message: 'Sent' };
      },
      verify: async (reason) => (arrived.includes(reason) ? { message: 'Arrived' } : undefined),
    });
    const outcomes: string[] = [];
    const openForm = () => {
      const draft = drafts().at('a request');
      draft.open();
      const submit = (reason: string) => {
        draft.keep(JSON.stringify(reason));
        // No press is handed over, so each submission starts with a new one. The second doesn't
        // bring the id of the first along; the outbox has to find the connection itself.
        return carryOut(request, reason, {
          draft,
          done: (_, made) => outcomes.push(made),
          continueEditing: continuesEditing
            ? (_, earlier, now) => outcomes.push(`${earlier}, now ${now}`)
            : undefined,
        });
      };
      return { restored: draft.found, submit };
    };

    const form = openForm();
    await expect(form.submit('Larks')).rejects.toThrow(OutcomeUnknown);
    const again = form.submit(entered);
    await (left ? expect(again).rejects.toThrow(EarlierArrivedException) : again);
    // `Owls` must not have been sent yet, whichever way the form ends.
    expect([arrived, outcomes]).toEqual([['Larks'], done]);

    await reload();
    const later = openForm();
    expect(later.restored).toBe(left);
    if (!left) return;
    // With its predecessor settled, what was left goes out as a submission of its own, and its
    // draft is gone after the next reload.
    await later.submit(left);
    expect([arrived, outcomes]).toEqual([['Larks', left], [left]]);
    await reload();
    expect(openForm().restored).toBeUndefined();
  },
);
