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
}

export const coOwnerRemoval = change({
  kind: 'removal of a co-owner',
  happensOnce: true,
  thing: ({ entityId, budgetId }) => `${entityId} of ${budgetId}`,
  name: ({ person, budget }) => `${text('remove_name_coowner', person)}: ${budget}`,
  async send(removal: Removal) {
    // They may have spent points since the page was loaded, or since a first attempt.
    const share = await fetchShare(removal);
    return share ? run(removeCoOwner, { ...removal, balance: share.balance }) : removed();
  },
  verify: async (removal) => ((await fetchShare(removal)) ? undefined : removed()),
});

async function fetchShare({ budgetId, entityId }: Removal) {
  return shareIn({ shares: await run(certain(getBudgetCoOwners), budgetId) }, entityId);
}

function removed() {
  pointsMoved();
  return arrived();
}
