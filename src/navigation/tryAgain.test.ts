// @vitest-environment happy-dom
import { act } from 'react';
import { expect, it, vi } from 'vitest';
import { OutcomeUnknown } from '#/core/failures/outcomeUnknown';
import { RemoteException, RemoteExceptionKind } from '#/core/failures/remoteException';
import { MemoryBackend } from '#/core/network/memoryBackend';
import { useWork } from '#/core/state/useWork';
import { appNavigator } from './appNavigator';
import { onPage } from './onPage';

it.each(['tries again', 'puts the question away and presses anew'])(
  'has a look before it pays a second time when the user %s',
  async (way) => {
    new MemoryBackend({});
    const lost = new OutcomeUnknown(new RemoteException(RemoteExceptionKind.timeout));
    const pay = vi.fn(() => Promise.reject(lost));
    let tell = (_: boolean) => {};
    const findOut = vi.fn(() => new Promise<boolean>((resolve) => (tell = resolve)));
    const page = await onPage(() => useWork(pay, { findOut }));
    const press = () => act(async () => void page.now[0]());

    await press();
    const question = appNavigator().popups.top;
    await act(async () => {
      if (way === 'tries again') Reflect.get(question?.info ?? {}, 'onRetryPressed')();
      question?.close();
    });
    await press();
    await press();
    expect([page.now[1], pay.mock.calls.length, findOut.mock.calls.length]).toEqual([true, 1, 1]);
    await act(async () => tell(true));
    expect([page.now[1], pay.mock.calls.length]).toEqual([false, 1]);
  },
);

it('takes what has been changed since for something new', async () => {
  new MemoryBackend({});
  const lost = new OutcomeUnknown(new RemoteException(RemoteExceptionKind.timeout));
  const pay = vi.fn((_: number) => Promise.reject(lost));
  const findOut = vi.fn(async () => true);
  const page = await onPage(() => useWork(pay, { findOut }));
  for (const amount of [50, 20, 20]) {
    await act(async () => void page.now[0](amount));
    await act(async () => appNavigator().popups.top?.close());
  }
  expect([pay.mock.calls, findOut.mock.calls.length]).toEqual([[[50], [20]], 1]);
});
