import { change } from '#/core/changes/change';
import { certain } from '#/core/operations/certain';
import { run } from '#/core/operations/run';
import { arrived } from '#/messages/arrived';
import { text } from '#/messages/text';
import { getBudgetCoOwners } from '#/models/budgets/operations';
import { removeCoOwner } from '#/models/points/operations';
import { pointsMoved } from '#/models/points/pointUpdates';
import { shareIn } from './share';

interface Removal {
  readonly budgetId: number;
  readonly budget: string;
  readonly entityId: string;
  readonly userId: string;
  readonly person: string;
  /** What they have left. */
  readonly balance: number;
}

export const coOwnerRemoval = change({
  kind: 'removal of a co-owner',
  happensOnce: true,
  thing: ({ entityId, budgetId }) => `${entityId} of ${budgetId}`,
  name: ({ person, budget }) => `${text('remove_name_coowner', person)}: ${budget}`,
  send: (removal: Removal) => run(removeCoOwner, removal),
  verify: async ({ budgetId, entityId }) => {
    const shares = await run(certain(getBudgetCoOwners), budgetId);
    if (shareIn({ shares }, entityId)) return undefined;
    pointsMoved();
    return arrived();
  },
});
