// @vitest-environment happy-dom
import { act } from 'react';
import { expect, it, vi } from 'vitest';
import { OutcomeUnknown } from '#/core/failures/outcomeUnknown';
import { RemoteException, RemoteExceptionKind } from '#/core/failures/remoteException';
import { MemoryBackend, reply } from '#/core/network/memoryBackend';
import { Observable } from '#/core/observable';
import { AddPointsDomain } from '#/models/points/records';
import { appNavigator } from '#/navigation/appNavigator';
import { onPage } from '#/navigation/onPage';
import { usePointsMove } from './usePointsMove';

const balances = (general: number, special: number) => {
  const gen = [{ budget_id: 1, balance: general }];
  const spl = [{ budget_id: 7, balance: special }];
  return reply({ data: { getBudgetList: { data: { gen, spl } } } });
};

it.each([
  ['have gone', [[1, 100]], 1],
  ['go while their two ends are asked for', [[1001, 100], [1, 100]], 1], // biome-ignore format: a row a case
  ['have not gone so far', [[1001, 0]], 0],
  ['may have gone, since others have moved some too', [[501, 100]], 0],
  ['have not arrived, though as many have gone', [[1, 0]], 0],
] as const)('points that %s are told as such and sent once', async (_, now, timesMoved) => {
  const known = [[1001, 0] as const, ...now].map(([general, special]) =>
    balances(general, special),
  );
  new MemoryBackend({
    'budget.query_mobile.budgetlist_query': known,
    'budget.query.budgetlist_query': known,
    'budget.query.budget_query_edit_budget': reply({}),
    'budget.query.budget_query': reply({}),
  });
  const lost = new OutcomeUnknown(new RemoteException(RemoteExceptionKind.timeout));
  const send = vi.fn(async () => new AddPointsDomain({ success: 1 })).mockRejectedValueOnce(lost);
  const onMoved = vi.fn();
  const page = await onPage(() =>
    usePointsMove({
      budgetId: '7',
      send,
      // As in a share, there is a part of a point.
      from: ({ general }) => general.balance / 10,
      to: ({ balance }) => balance,
      name: 'points for',
      after: () => ({}),
      onMoved,
    }),
  );

  for (let press = 1; press <= 2; press++) {
    await act(async () => void page.now[0](100));
    await vi.waitFor(() => expect(appNavigator().popups.top ?? onMoved.mock.lastCall).toBeTruthy());
    await act(async () => appNavigator().popups.top?.close());
  }
  expect([send.mock.calls.length, onMoved.mock.calls.length]).toEqual([1, timesMoved]);
});

it('points on their way keep the same ones from being sent again on another page', async () => {
  const known = Array.from({ length: 2 }, () => balances(600, 0));
  new MemoryBackend({
    'budget.query_mobile.budgetlist_query': known,
    'budget.query.budgetlist_query': known,
    'budget.query.budget_query_edit_budget': reply({}),
    'budget.query.budget_query': reply({}),
  });
  const isAnswered = new Observable(false);
  const send = vi.fn(async () => {
    await isAnswered.until(Boolean);
    return new AddPointsDomain({ success: 1 });
  });
  const balance = ({ balance }: { readonly balance: number }) => balance;
  const openPage = () =>
    onPage(() =>
      usePointsMove({
        budgetId: '7',
        send,
        from: balance,
        to: balance,
        name: 'points for',
        after: () => ({}),
        onMoved: () => {},
      }),
    );
  const [first, second] = [await openPage(), await openPage()];
  await act(async () => void first.now[0](100));
  await vi.waitFor(() => expect(send).toHaveBeenCalled());
  expect(second.now[1]).toEqual({ isSending: false, isHeld: true });
  await act(() => second.now[0](100));
  await act(async () => isAnswered.set(true));
  await vi.waitFor(() => expect(second.now[1].isHeld).toBe(false));
  expect(send).toHaveBeenCalledOnce();
});
