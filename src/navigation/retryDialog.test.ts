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
import { renderHookOnPage } from './testing/renderHookOnPage';

const lostResponse = new OutcomeUnknownException(new RemoteException(RemoteExceptionKind.timeout));

const paymentWith = (steps: Pick<Submission<string>, 'send' | 'verify'>) =>
  submission({
    kind: 'payment',
    dedupeKey: (description: string) => description,
    name: (description) => description,
    ...steps,
  });

/** Clicks a button of the open sheet, or dismisses the sheet. */
const closeSheet = (button?: 'onRetryPressed' | 'onSendAgainPressed') =>
  act(async () => {
    const dialog = appNavigator().popups.top;
    if (button) Reflect.get(dialog?.info ?? {}, button)();
    dialog?.close();
  });

it.each(['retries', 'dismisses the sheet and submits again'])(
  'verifies the first payment before sending another when the user %s',
  async (method) => {
    new MemoryBackend({});
    await preferences().set('user_id', 'ana');
    const pay = vi.fn(() => Promise.reject(lostResponse));
    let resolveVerify = (_?: SubmissionResult) => {};
    const verify = vi.fn(
      () => new Promise<SubmissionResult | undefined>((resolve) => (resolveVerify = resolve)),
    );
    const payment = paymentWith({ send: pay, verify });
    const page = await renderHookOnPage(() => useSubmission(payment));
    const handlePress = () => act(async () => void page.current[0]('lunch'));

    await handlePress();
    await closeSheet(method === 'retries' ? 'onRetryPressed' : undefined);
    await handlePress();
    await handlePress();
    expect([page.current[1], pay.mock.calls.length, verify.mock.calls.length]).toEqual([
      true,
      1,
      1,
    ]);
    await act(async () => resolveVerify({ message: 'Paid' }));
    expect([page.current[1], pay.mock.calls.length]).toEqual([false, 1]);
  },
);

it('sends a payment a second time only if the user confirms', async () => {
  new MemoryBackend({});
  await preferences().set('user_id', 'ana');
  const pay = vi.fn(() => Promise.reject(lostResponse));
  const payment = paymentWith({ send: pay, verify: async () => undefined });
  const page = await renderHookOnPage(() => useSubmission(payment));
  const handlePress = () => act(async () => void page.current[0]('lunch'));
  await handlePress();
  await closeSheet('onRetryPressed');
  // Closes the question whether to send it again.
  await closeSheet();
  await handlePress();
  expect(pay).toHaveBeenCalledOnce();
  await closeSheet('onSendAgainPressed');
  expect(pay).toHaveBeenCalledTimes(2);
  await closeSheet();
});
