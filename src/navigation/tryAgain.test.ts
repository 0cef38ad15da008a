// @vitest-environment happy-dom
import { act } from 'react';
import { expect, it, vi } from 'vitest';
import { type Change, change, type Done } from '#/core/changes/change';
import { useChange } from '#/core/changes/useChange';
import { OutcomeUnknown } from '#/core/failures/outcomeUnknown';
import { RemoteException, RemoteExceptionKind } from '#/core/failures/remoteException';
import { MemoryBackend } from '#/core/network/memoryBackend';
import { preferences } from '#/core/preferences/preferences';
import { appNavigator } from './appNavigator';
import { onPage } from './onPage';

const lost = new OutcomeUnknown(new RemoteException(RemoteExceptionKind.timeout));

const paying = (steps: Pick<Change<string>, 'send' | 'verify'>) =>
  change({ kind: 'payment', thing: (what: string) => what, name: (what) => what, ...steps });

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
    await preferences().set('user_id', 'ana');
    const pay = vi.fn(() => Promise.reject(lost));
    let tell = (_?: Done) => {};
    const verify = vi.fn(() => new Promise<Done | undefined>((resolve) => (tell = resolve)));
    const payment = paying({ send: pay, verify });
    const page = await onPage(() => useChange(payment));
    const press = () => act(async () => void page.now[0]('lunch'));

    await press();
    await answer(way === 'tries again' ? 'onRetryPressed' : undefined);
    await press();
    await press();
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
  const page = await onPage(() => useChange(payment));
  await act(async () => void page.now[0]('lunch'));
  await answer('onRetryPressed');
  await answer('onRetryPressed');
  expect(pay).toHaveBeenCalledOnce();
  await answer('onSendAgainPressed');
  expect(pay).toHaveBeenCalledTimes(2);
  await answer();
});
