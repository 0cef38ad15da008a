// @vitest-environment happy-dom
import { act } from 'react';
import { expect, it, vi } from 'vitest';
import { OutcomeUnknownException } from '#/core/failures/outcomeUnknownException';
import { RemoteException, RemoteExceptionKind } from '#/core/failures/remoteException';
import { MemoryBackend } from '#/core/network/memoryBackend';
import { type Submission, type SubmissionResult, submission } from '#/core/outbox/submission';
import { useSubmission } from '#/core/outbox/useSubmission';
import { preferences } from '#/core/preferences/preferences';
import { appNavigator } from './appNavigator';
import { renderHookOnPage } from './renderHookOnPage';

const lost = new OutcomeUnknownException(new RemoteException(RemoteExceptionKind.timeout));

const paying = (steps: Pick<Submission<string>, 'send' | 'verify'>) =>
  submission({
    kind: 'payment',
    dedupeKey: (description: string) => description,
    name: (description) => description,
    ...steps,
  });

/** Presses a button of the sheet that is open, or puts it away. */
const answer = (button?: 'onRetryPressed' | 'onSendAgainPressed') =>
  act(async () => {
    const dialog = appNavigator().popups.top;
    if (button) Reflect.get(dialog?.info ?? {}, button)();
    dialog?.close();
  });

it.each(['tries again', 'puts the question away and presses anew'])(
  'has a look before it pays a second time when the user %s',
  async (method) => {
    new MemoryBackend({});
    await preferences().set('user_id', 'ana');
    const pay = vi.fn(() => Promise.reject(lost));
    let tell = (_?: SubmissionResult) => {};
    const verify = vi.fn(
      () => new Promise<SubmissionResult | undefined>((resolve) => (tell = resolve)),
    );
    const payment = paying({ send: pay, verify });
    const page = await renderHookOnPage(() => useSubmission(payment));
    const handlePress = () => act(async () => void page.now[0]('lunch'));

    await handlePress();
    await answer(method === 'tries again' ? 'onRetryPressed' : undefined);
    await handlePress();
    await handlePress();
    expect([page.now[1], pay.mock.calls.length, verify.mock.calls.length]).toEqual([true, 1, 1]);
    await act(async () => tell({ message: 'Paid' }));
    expect([page.now[1], pay.mock.calls.length]).toEqual([false, 1]);
  },
);

it('pays a second time only when the user says so', async () => {
  new MemoryBackend({});
  await preferences().set('user_id', 'ana');
  const pay = vi.fn(() => Promise.reject(lost));
  const payment = paying({ send: pay, verify: async () => undefined });
  const page = await renderHookOnPage(() => useSubmission(payment));
  await act(async () => void page.now[0]('lunch'));
  await answer('onRetryPressed');
  await answer('onRetryPressed');
  expect(pay).toHaveBeenCalledOnce();
  await answer('onSendAgainPressed');
  expect(pay).toHaveBeenCalledTimes(2);
  await answer();
});
