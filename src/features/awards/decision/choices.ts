import { fullNameOf } from '#/core/format/names';
import { run } from '#/core/operations/run';
import type { MessageKey } from '#/messages/table';
import { text } from '#/messages/text';
import { fetchNextLevelApprovers, fetchSuperAdmins } from '#/models/awards/operations';
import type { NominationDetailsDomain } from '#/models/awards/records';
import { fetchBudgetListByAwardId } from '#/models/budgets/operations';
import type { SuperAdminEmployeeDomain } from '#/models/people/records';
import type { Choice } from '#/shared/pick/ChoiceRow';
import { formatBalance } from '#/views/format/points';
import { type DecisionKind, neededForApproval } from './decisions';

/** Something that a decision names besides the reason. */
export interface ChoiceToMake {
  readonly title: MessageKey;
  readonly load: () => Promise<readonly Choice[]>;
}

const superAdmin: ChoiceToMake = {
  title: 'select_super_admin',
  load: async () => colleagues(await run(fetchSuperAdmins)),
};

/** Nothing where there is nothing to choose. */
export function choiceFor(
  kind: DecisionKind,
  nomination: NominationDetailsDomain,
): ChoiceToMake | undefined {
  if (kind === 'revoke') return superAdmin;
  const needed = kind === 'approve' ? neededForApproval(nomination) : undefined;
  return needed && forApproval[needed](nomination);
}

const forApproval = {
  approver: ({ id }: NominationDetailsDomain): ChoiceToMake => ({
    title: 'select_next_level_approver',
    load: async () => colleagues(await run(fetchNextLevelApprovers, id)),
  }),
  budget: ({ id: nominationId, awardId }: NominationDetailsDomain): ChoiceToMake => ({
    title: 'select_budget',
    load: async () => {
      const budgets = await run(fetchBudgetListByAwardId, { awardId, nominationId });
      return budgets.map(({ budgetId, name, balance }) => {
        const detail = `${formatBalance(balance)} ${text('point_text')}`;
        return { id: String(budgetId), name, detail };
      });
    },
  }),
};

/** Colleagues without an id can't be chosen. */
const colleagues = (found: readonly SuperAdminEmployeeDomain[]): readonly Choice[] =>
  found
    .filter(({ employeeUserId }) => employeeUserId && employeeUserId !== 'null')
    .map((colleague) => ({
      id: colleague.employeeUserId,
      name: fullNameOf(colleague),
      detail: colleague.employeeEmail,
      picture: colleague.profileImageDp,
    }));
