import { expect, it } from 'vitest';
import { jsonReply, MemoryBackend } from '#/core/network/memoryBackend';
import { coOwnerRemoval } from './submissions';

it('returns the current balance of the co-owner, also when the removal is retried', async () => {
  const sharesWith = (balance: number) =>
    jsonReply({ data: { getBudgetUsers: { data: [{ entity_id: '7', balance }] } } });
  const backend = new MemoryBackend({
    'budget.query.budget_query': [sharesWith(400), sharesWith(250)],
    'budget.mutation.add_points_query': jsonReply({ data: { addPoints: { success: 1 } } }),
  });
  const removal = { budgetId: 1, budget: 'Larks', entityId: '7', userId: '8', person: 'Ana' };
  for (let attempt = 0; attempt < 2; attempt++) await coOwnerRemoval.send(removal);
  const returnedPoints = backend.sentBodies.flatMap((body) => {
    const { points_data } = (body as { variables: { points_data?: { points: number } } }).variables;
    return points_data ? [points_data.points] : [];
  });
  expect(returnedPoints).toEqual([-400, -250]);
});
