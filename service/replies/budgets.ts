/*
 * Builds what the app shows of budgets: the list, the details of one budget, and the shares of its
 * holders. A balance is looked up for a budget and a person together, so one budget can show
 * different balances to its owner and its co-owners. The award IDs of a budget are sent as text
 * joined by commas, next to records with the names and icons of the same awards. Optional periods
 * become a flag and two dates, which stay undefined if the budget has no period.
 */
import {
  BudgetAwardDataModel,
  GetBudgetData,
  GetBudgetListResponse,
  ShareBudgetCoOwnerData,
  Spl,
} from '#/models/budgets/replies';
import { createRecord, createReply } from '../api/create-reply';
import type { OperationContext } from '../api/operation';
import { entityIdOf } from '../api/people';
import { awardWith } from '../company/awards/awards';
import { type Budget, generalBudgetOf, isExpired, isGeneral } from '../company/budgets/budget';
import { budgets } from '../company/budgets/budgets';
import { people } from '../company/people/people';

/** Returns the user's general budget, and a page of the special ones. */
export const budgetList = (context: OperationContext, special: readonly Budget[], total: number) =>
  createReply(GetBudgetListResponse, {
    getBudgetList: {
      success: 1,
      checkAccess: context.user.role === 'Super Admin',
      data: {
        gen: [toBudgetEntry(generalBudgetOf(context.user), context)],
        spl: special.map((budget) => toBudgetEntry(budget, context)),
        totalSpl: String(total),
      },
    },
  });

/**
 * Serves the general budget and the special ones alike. The balance is that of the user who asks,
 * not that of the owner. The flag isDateValidity is text here, but a number in budgetDetails, and
 * a company budget is marked by 2 instead of 1.
 */
const toBudgetEntry = (budget: Budget, context: OperationContext) =>
  createRecord(Spl, {
    budgetId: budget.id,
    name: budget.name,
    description: budget.description,
    entityId: entityIdOf(context.user),
    balance: budgets(context.company).balance(budget, context.user),
    isGeneralBudget: isGeneral(budget),
    awardList: { name: getAwardNames(budget), awardId: budget.awardIds.join(',') },
    isDateValidity: budget.period ? '1' : '0',
    startDate: budget.period?.from,
    endDate: budget.period?.to,
    isAutomatedBudget: budget.isAutomated ? 1 : 0,
    isCompanyBudget: budget.isForCompany ? 2 : 0,
    awardDataList: toAwards(budget, context),
  });

/**
 * Contains no balance; the list and the shares have it.
 */
export function budgetDetails(budget: Budget, context: OperationContext): GetBudgetData {
  const { company, user, mediaUrl } = context;
  const owner = people(company).get(budget.ownerId);
  // Compares objects, not IDs. This works as long as the people of the company and the context
  // share one object per person; a copied user would lose the right to edit. The result fills both
  // isBudgetOwner and editable.
  const isOwner = owner === user ? 1 : 0;
  return createRecord(GetBudgetData, {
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
    awardList: toAwards(budget, context),
    budgetOwner: {
      name: owner.fullName,
      email: owner.email,
      profileImageDp: mediaUrl(owner.picture),
      userId: String(owner.id),
      employeeEntityId: entityIdOf(owner),
    },
  });
}

/**
 * Returns one record per ID, in the same order. An ID without an award keeps its record, but the
 * name and icon are undefined.
 */
const toAwards = ({ awardIds }: Budget, { mediaUrl }: OperationContext) =>
  awardIds.map((awardId) => {
    const award = awardWith(awardId);
    return new BudgetAwardDataModel({
      awardId,
      name: award?.name,
      icon: award && mediaUrl(award.icon),
    });
  });

/**
 * An unknown ID leaves an empty place, because join writes undefined as empty text. If the second
 * of three awards is unknown, the result has the form 'A,,C', so the names still line up with the
 * IDs.
 */
export const getAwardNames = ({ awardIds }: Budget) =>
  awardIds.map((id) => awardWith(id)?.name).join(',');

/** Returns the shares of a budget, starting with that of its owner. */
export function budgetShares(budget: Budget, { company, mediaUrl }: OperationContext) {
  // This object is put first in the list and compared with the holders below, which sets isCreator
  // to 1 for the owner and 0 for other people.
  const owner = people(company).get(budget.ownerId);
  return [owner, ...budgets(company).coOwnersOf(budget)].map((holder) =>
    createRecord(ShareBudgetCoOwnerData, {
      entityId: entityIdOf(holder),
      balance: budgets(company).balance(budget, holder),
      isCreator: holder === owner ? 1 : 0,
      entityUser: {
        name: holder.fullName,
        email: holder.email,
        employeeUserId: String(holder.id),
        profileImageDp: mediaUrl(holder.picture),
      },
    }),
  );
}
