import { fullName } from '#/core/format/fullName';
import { run } from '#/core/operations/run';
import type { MessageKey } from '#/messages/messageTable';
import { text } from '#/messages/text';
import { fetchNextLevelApprovers, fetchSuperAdmins } from '#/models/awards/operations';
import type { NominationDetailsDomain } from '#/models/awards/records';
import { fetchBudgetListByAwardId } from '#/models/budgets/operations';
import type { SuperAdminEmployeeDomain } from '#/models/people/records';
import type { Choice } from '#/shared/pick/ChoiceRow';
import { formatBalance } from '#/views/format/points';
import { type DecisionKind, getApprovalChoice } from './decisions';

/** A person or budget that the user must select for a decision. */
export interface RequiredChoice {
  readonly title: MessageKey;
  readonly load: () => Promise<readonly Choice[]>;
}

const superAdminChoice: RequiredChoice = {
  title: 'select_super_admin',
  load: async () => toColleagueChoices(await run(fetchSuperAdmins)),
};

/** Returns `undefined` if the decision needs only a reason. */
export function getRequiredChoice(
  kind: DecisionKind,
  nomination: NominationDetailsDomain,
): RequiredChoice | undefined {
  if (kind === 'revoke') return superAdminChoice;
  const choice = kind === 'approve' ? getApprovalChoice(nomination) : undefined;
  return choice && approvalChoices[choice](nomination);
}

const approvalChoices = {
  approver: ({ id }: NominationDetailsDomain): RequiredChoice => ({
    title: 'select_next_level_approver',
    load: async () => toColleagueChoices(await run(fetchNextLevelApprovers, id)),
  }),
  budget: ({ id: nominationId, awardId }: NominationDetailsDomain): RequiredChoice => ({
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

/** Leaves out colleagues without an id, who can't be selected. */
const toColleagueChoices = (results: readonly SuperAdminEmployeeDomain[]): readonly Choice[] =>
  results
    .filter(({ employeeUserId }) => employeeUserId && employeeUserId !== 'null')
    .map((colleague) => ({
      id: colleague.employeeUserId,
      name: fullName(colleague),
      detail: colleague.employeeEmail,
      picture: colleague.profileImageDp,
    }));
