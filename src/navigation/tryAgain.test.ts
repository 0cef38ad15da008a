// @vitest-environment happy-dom
import { act } from 'react';
import { expect, it, vi } from 'vitest';
import { OutcomeUnknown } from '#/core/failures/outcomeUnknown';
import { RemoteException, RemoteExceptionKind } from '#/core/failures/remoteException';
import { MemoryBackend } from '#/core/network/memoryBackend';
import { useChange } from '#/core/state/useChange';
import { appNavigator } from './appNavigator';
import { onPage } from './onPage';

const lost = new OutcomeUnknown(new RemoteException(RemoteExceptionKind.timeout));

/** Presses a button of the sheet that is open, or puts it away. */
const answer = (button?: 'onRetryPressed' | 'onSendAgainPressed') =>
  act(async () => {
    const question = appNavigator().popups.top;
    if (button) Reflect.get(question?.info ?? {}, button)();
    question?.close();
  });

it.each(['tries again', 'puts the question away and presses anew'])(
  'has a look before it pays a second time when the user %s',
  async (way) => {
    new MemoryBackend({});
    const pay = vi.fn(() => Promise.reject(lost));
    let tell = (_?: object) => {};
    const lookAfter = vi.fn(() => new Promise<object | undefined>((resolve) => (tell = resolve)));
    const page = await onPage(() => useChange({ send: pay, lookAfter, done: () => {} }));
    const press = () => act(async () => void page.now[0]());

    await press();
    await answer(way === 'tries again' ? 'onRetryPressed' : undefined);
    await press();
    await press();
    expect([page.now[1], pay.mock.calls.length, lookAfter.mock.calls.length]).toEqual([true, 1, 1]);
    await act(async () => tell({}));
    expect([page.now[1], pay.mock.calls.length]).toEqual([false, 1]);
  },
);

it('pays a second time only when the user says so', async () => {
  new MemoryBackend({});
  const pay = vi.fn(() => Promise.reject(lost));
  const page = await onPage(() =>
    useChange({ send: pay, lookAfter: async () => undefined, done: () => {} }),
  );
  await act(async () => void page.now[0]());
  await answer('onRetryPressed');
  await answer('onRetryPressed');
  expect(pay).toHaveBeenCalledOnce();
  await answer('onSendAgainPressed');
  expect(pay).toHaveBeenCalledTimes(2);
  await answer();
});
