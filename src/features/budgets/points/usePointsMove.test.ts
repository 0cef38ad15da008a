// @vitest-environment happy-dom
import { act } from 'react';
import { expect, it, vi } from 'vitest';
import { OutcomeUnknown } from '#/core/failures/outcomeUnknown';
import { RemoteException, RemoteExceptionKind } from '#/core/failures/remoteException';
import { MemoryBackend, reply } from '#/core/network/memoryBackend';
import { AddPointsDomain } from '#/models/points/records';
import { appNavigator } from '#/navigation/appNavigator';
import { onPage } from '#/navigation/onPage';
import { usePointsMove } from './usePointsMove';

const balance = (left: number) =>
  reply({ data: { getBudgetList: { data: { gen: [{ budget_id: 7, balance: left }] } } } });

it.each([
  ['have gone', 400, 1, 1],
  ['have not gone', 500, 2, 1],
  ['may have gone, since others have moved some too', 350, 1, 0],
])('points that %s are sent accordingly', async (_, now, timesSent, timesMoved) => {
  for (const level of ['info', 'error'] as const) vi.spyOn(console, level).mockReturnValue();
  new MemoryBackend({ 'budget.query_mobile.budgetlist_query': [balance(500), balance(now)] });
  const lost = new OutcomeUnknown(new RemoteException(RemoteExceptionKind.timeout));
  const send = vi.fn(async () => new AddPointsDomain({ success: 1 })).mockRejectedValueOnce(lost);
  const onMoved = vi.fn();
  const page = await onPage(() =>
    usePointsMove({
      budgetId: '7',
      send,
      balanceIn: (budget) => budget.balance,
      sign: -1,
      onMoved,
    }),
  );

  for (let press = 1; press <= 2; press++) {
    await act(async () => void page.now[0](100));
    await vi.waitFor(() => expect(appNavigator().popups.top ?? onMoved.mock.lastCall).toBeTruthy());
    await act(async () => appNavigator().popups.top?.close());
  }
  expect([send.mock.calls.length, onMoved.mock.calls.length]).toEqual([timesSent, timesMoved]);
});
