import { requireContent } from '#/core/operations/requireContent';
import { run } from '#/core/operations/run';
import { submission } from '#/core/outbox/submission';
import { successMessage } from '#/messages/successMessage';
import { text } from '#/messages/text';
import { getBudgetCoOwners } from '#/models/budgets/operations';
import { removeCoOwner } from '#/models/points/operations';
import { publishTransfer } from '#/models/points/pointUpdates';
import { findCoOwner } from './findCoOwner';

interface CoOwnerRemoval {
  readonly budgetId: number;
  readonly budget: string;
  readonly entityId: string;
  readonly userId: string;
  readonly person: string;
}

export const coOwnerRemoval = submission({
  kind: 'removal of a co-owner',
  happensOnce: true,
  dedupeKey: ({ entityId, budgetId }) => `${entityId} of ${budgetId}`,
  name: ({ person, budget }) => `${text('remove_name_coowner', person)}: ${budget}`,
  async send(removal: CoOwnerRemoval) {
    // Load the current balance, because the co-owner may have spent points since.
    const share = await fetchShare(removal);
    return share ? run(removeCoOwner, { ...removal, balance: share.balance }) : removalResult();
  },
  verify: async (removal) => ((await fetchShare(removal)) ? undefined : removalResult()),
});

async function fetchShare({ budgetId, entityId }: CoOwnerRemoval) {
  return findCoOwner({ shares: await run(requireContent(getBudgetCoOwners), budgetId) }, entityId);
}

function removalResult() {
  publishTransfer();
  return successMessage();
}
