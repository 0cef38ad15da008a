import {
  BudgetAwardDataModel,
  GetBudgetData,
  GetBudgetListResponse,
  ShareBudgetCoOwnerData,
  Spl,
} from '#/models/budgets/replies';
import { answer, fill } from '../api/answer';
import type { Context } from '../api/operation';
import { entityIdOf } from '../api/people';
import { awardWith } from '../company/awards/awards';
import { type Budget, generalBudgetOf, isExpired, isGeneral } from '../company/budgets/budget';
import { budgets } from '../company/budgets/budgets';
import { people } from '../company/people/people';

/** Returns the user's general budget, and a page of the special ones. */
export const budgetList = (context: Context, special: readonly Budget[], total: number) =>
  answer(GetBudgetListResponse, {
    getBudgetList: {
      success: 1,
      checkAccess: context.user.role === 'Super Admin',
      data: {
        gen: [entryOf(generalBudgetOf(context.user), context)],
        spl: special.map((budget) => entryOf(budget, context)),
        totalSpl: String(total),
      },
    },
  });

const entryOf = (budget: Budget, context: Context) =>
  fill(Spl, {
    budgetId: budget.id,
    name: budget.name,
    description: budget.description,
    entityId: entityIdOf(context.user),
    balance: budgets(context.company).balance(budget, context.user),
    isGeneralBudget: isGeneral(budget),
    awardList: { name: awardNamesOf(budget), awardId: budget.awardIds.join(',') },
    isDateValidity: budget.period ? '1' : '0',
    startDate: budget.period?.from,
    endDate: budget.period?.to,
    isAutomatedBudget: budget.isAutomated ? 1 : 0,
    isCompanyBudget: budget.isForCompany ? 2 : 0,
    awardDataList: awardsOf(budget, context),
  });

export function budgetDetails(budget: Budget, context: Context): GetBudgetData {
  const { company, user, media } = context;
  const owner = people(company).get(budget.ownerId);
  const isOwner = owner === user ? 1 : 0;
  return fill(GetBudgetData, {
    budgetId: budget.id,
    name: budget.name,
    description: budget.description,
    awards: budget.awardIds.join(','),
    startDate: budget.period?.from,
    endDate: budget.period?.to,
    status: 1,
    isDateValidity: budget.period ? 1 : 0,
    isCompanyBudget: budget.isForCompany ? 2 : 0,
    isBudgetOwner: isOwner,
    isAutomatedBudget: budget.isAutomated ? 1 : 0,
    isExpired: isExpired(budget) ? 1 : 0,
    editable: isOwner,
    awardList: awardsOf(budget, context),
    budgetOwner: {
      name: owner.fullName,
      email: owner.email,
      profileImageDp: media(owner.picture),
      userId: String(owner.id),
      employeeEntityId: entityIdOf(owner),
    },
  });
}

const awardsOf = ({ awardIds }: Budget, { media }: Context) =>
  awardIds.map((awardId) => {
    const award = awardWith(awardId);
    return new BudgetAwardDataModel({
      awardId,
      name: award?.name,
      icon: award && media(award.icon),
    });
  });

export const awardNamesOf = ({ awardIds }: Budget) =>
  awardIds.map((id) => awardWith(id)?.name).join(',');

/** Returns the shares of a budget, starting with that of its owner. */
export function budgetShares(budget: Budget, { company, media }: Context) {
  const owner = people(company).get(budget.ownerId);
  return [owner, ...budgets(company).coOwnersOf(budget)].map((holder) =>
    fill(ShareBudgetCoOwnerData, {
      entityId: entityIdOf(holder),
      balance: budgets(company).balance(budget, holder),
      isCreator: holder === owner ? 1 : 0,
      entityUser: {
        name: holder.fullName,
        email: holder.email,
        employeeUserId: String(holder.id),
        profileImageDp: media(holder.picture),
      },
    }),
  );
}
