import {
  BudgetCreateResponse,
  BudgetDefaultUsers,
  BudgetSelectedUsersResponse,
  GetSpecificBudgetDetailResponse,
  SelectBudgetDataModel,
  SelectBudgetResponseData,
  ShareBudgetCoOwnerResponse,
} from '#/models/budgets/replies';
import { answer, fill } from '../api/answer';
import type { Operations } from '../api/operation';
import { outcomeOf } from '../api/outcome';
import { mapIn, numberIn, pageOf, textIn, type Variables } from '../api/variables';
import { awardWith } from '../company/awards/awards';
import { generalBudgetOf, isExpired, isGeneral } from '../company/budgets/budget';
import { type BudgetForm, budgets } from '../company/budgets/budgets';
import { awardNamesOf, budgetDetails, budgetList, budgetShares } from '../replies/budgets';

export const operations: Operations = {
  'budget.query_mobile.budgetlist_query': (variables, context) => {
    const special = budgets(context.company).of(context.user);
    return budgetList(context, pageOf(special, variables), special.length);
  },

  'budget.query.budgetlist_query': (_, context) => budgetList(context, [], 0),

  'budget.query.budget_query_edit_budget': (variables, context) => {
    const { company, user } = context;
    const budget = budgets(company).seenBy(user, numberIn(variables, 'budget_id'));
    return answer(GetSpecificBudgetDetailResponse, {
      getSpecificBudget: {
        success: budget ? 1 : 0,
        data: budget ? [budgetDetails(budget, context)] : [],
      },
    });
  },

  'budget.query.budget_query': (variables, context) => {
    const { company, user } = context;
    const budget = budgets(company).seenBy(user, numberIn(variables, 'budget_id'));
    const shares = budget ? budgetShares(budget, context) : [];
    return fill(ShareBudgetCoOwnerResponse, {
      data: {
        getBudgetUsers: { success: budget ? 1 : 0, data: pageOf(shares, variables) },
      },
      createrData: shares[0],
    });
  },

  /**
   * Returns the budgets that the user can pay with. The requested one comes first, because the app
   * selects the first by default.
   */
  'budget.query.selected_budget_query': (variables, { company, user }) => {
    const asked = numberIn(variables, 'budget_id');
    const payable = [...budgets(company).of(user), generalBudgetOf(user)]
      .filter((budget) => !isExpired(budget))
      .sort((a, b) => Number(b.id === asked) - Number(a.id === asked));
    const data = payable.map(
      (budget) =>
        new BudgetDefaultUsers({
          budgetId: budget.id,
          name: budget.name,
          balance: budgets(company).balance(budget, user),
        }),
    );
    return answer(BudgetSelectedUsersResponse, { getBudgetListWithDefault: { success: 1, data } });
  },

  'awards.query.budget_query_new': (variables, { company, user }) => {
    const awardId = textIn(variables, 'award_id');
    const payable = [generalBudgetOf(user), ...budgets(company).of(user)].filter(
      (budget) => isGeneral(budget) || (budget.awardIds.includes(awardId) && !isExpired(budget)),
    );
    const suggestionComments = pageOf(payable, variables).map(
      (budget) =>
        new SelectBudgetDataModel({
          budgetId: budget.id,
          name: budget.name,
          balance: budgets(company).balance(budget, user),
          awards: awardNamesOf(budget),
          isCompanyBudget: 0,
        }),
    );
    return answer(SelectBudgetResponseData, {
      fetchBudgetListResponse: { success: 1, suggestionComments },
    });
  },

  'budget.mutation.add_budget_query': (variables, { company, user }) => {
    const form = formIn(mapIn(variables, 'add_data'));
    let budgetId: number | undefined;
    const result = outcomeOf('The budget is ready. Add some points to it.', () => {
      budgetId = budgets(company).create(user, form).id;
    });
    return answer(BudgetCreateResponse, { addBudget: { ...result, budgetId } });
  },

  'budget.mutation.update_budget_query': (variables, { company, user }) => {
    const change = mapIn(variables, 'update_data');
    const budgetId = numberIn(change, 'budget_id');
    const result = outcomeOf('The budget is changed.', () => {
      budgets(company).update(user, budgetId, formIn(change));
    });
    return answer(BudgetCreateResponse, { updateBudget: { ...result, budgetId } });
  },

  'budget.mutation.delete_budget_query': (variables, { company, user }) => {
    const budgetId = numberIn(mapIn(variables, 'delete_data'), 'budget_id');
    const result = outcomeOf('The budget is gone, its points are with you.', () => {
      budgets(company).delete(user, budgetId);
    });
    return answer(BudgetCreateResponse, { deleteBudget: { ...result, budgetId } });
  },
};

function formIn(data: Variables): BudgetForm {
  const dayIn = (name: string) => textIn(data, name).replaceAll('/', '-');
  const [from, to] = [dayIn('start_date'), dayIn('end_date')];
  const awardIds = Array.isArray(data.linked_awards) ? data.linked_awards.map(String) : [];
  return {
    name: textIn(data, 'budget_name'),
    description: textIn(data, 'description'),
    awardIds: awardIds.filter(awardWith),
    period: numberIn(data, 'is_date_validity') && from && to ? { from, to } : undefined,
  };
}
