/*
 * Answers the budget operations: lists, details, shares, the choice of a budget to pay with, and
 * creating, changing and deleting. Lookups pass the user along to budgets(company), and the
 * general budget is added separately with generalBudgetOf where the user picks a budget to pay
 * with. Creating and changing both read their input with parseBudgetForm. The mutations run inside
 * runWithOutcome and return its result together with the budget id.
 */
import {
  BudgetCreateResponse,
  BudgetDefaultUsers,
  BudgetSelectedUsersResponse,
  GetSpecificBudgetDetailResponse,
  SelectBudgetDataModel,
  SelectBudgetResponseData,
  ShareBudgetCoOwnerResponse,
} from '#/models/budgets/replies';
import { createRecord, createReply } from '../api/create-reply';
import type { OperationTable } from '../api/operation';
import { runWithOutcome } from '../api/outcome';
import { getMap, getNumber, getPage, getText, type Variables } from '../api/variables';
import { awardWith } from '../company/awards/awards';
import { generalBudgetOf, isExpired, isGeneral } from '../company/budgets/budget';
import { type BudgetForm, budgets } from '../company/budgets/budgets';
import { budgetDetails, budgetList, budgetShares, getAwardNames } from '../replies/budgets';

export const operations: OperationTable = {
  'budget.query_mobile.budgetlist_query': (variables, context) => {
    // The full length goes along with the page, so 25 budgets and a page of 10 give budgetList 10
    // budgets and the number 25. The budgetlist_query below passes no budgets and 0 whatever the
    // variables say.
    const special = budgets(context.company).listFor(context.user);
    return budgetList(context, getPage(special, variables), special.length);
  },

  'budget.query.budgetlist_query': (_, context) => budgetList(context, [], 0),

  'budget.query.budget_query_edit_budget': (variables, context) => {
    const { company, user } = context;
    // If no budget is found for this user, the reply has success 0 and an empty list instead of an
    // error. The data is a list even though it holds one budget at most.
    const budget = budgets(company).findVisible(user, getNumber(variables, 'budget_id'));
    return createReply(GetSpecificBudgetDetailResponse, {
      getSpecificBudget: {
        success: budget ? 1 : 0,
        data: budget ? [budgetDetails(budget, context)] : [],
      },
    });
  },

  'budget.query.budget_query': (variables, context) => {
    const { company, user } = context;
    const budget = budgets(company).findVisible(user, getNumber(variables, 'budget_id'));
    // The shares stay uncut here, because createrData below needs the first of them whichever page
    // is asked for. Taking it from the page would change it from page to page. Without a budget
    // the list is empty and createrData is undefined.
    const shares = budget ? budgetShares(budget, context) : [];
    return createRecord(ShareBudgetCoOwnerResponse, {
      data: {
        getBudgetUsers: { success: budget ? 1 : 0, data: getPage(shares, variables) },
      },
      createrData: shares[0],
    });
  },

  /**
   * Returns the budgets that the user can pay with. The requested one comes first, because the app
   * selects the first by default.
   */
  'budget.query.selected_budget_query': (variables, { company, user }) => {
    const budgetId = getNumber(variables, 'budget_id');
    // The comparison is -1 if a is the requested budget, 1 if b is, and 0 otherwise. The sort is
    // stable, so the others keep their order: ids 4, 7 and 9 with 7 requested become 7, 4, 9. If
    // none matches, nothing moves and the general budget stays last. The spread makes a new array,
    // so sorting does not reorder the list from listFor.
    const payable = [...budgets(company).listFor(user), generalBudgetOf(user)]
      .filter((budget) => !isExpired(budget))
      .sort((a, b) => Number(b.id === budgetId) - Number(a.id === budgetId));
    const data = payable.map(
      (budget) =>
        new BudgetDefaultUsers({
          budgetId: budget.id,
          name: budget.name,
          balance: budgets(company).balance(budget, user),
        }),
    );
    return createReply(BudgetSelectedUsersResponse, {
      getBudgetListWithDefault: { success: 1, data },
    });
  },

  'awards.query.budget_query_new': (variables, { company, user }) => {
    const awardId = getText(variables, 'award_id');
    // The general budget comes first and passes without a look at awards or expiry. Any other
    // budget must be linked to the award and still be valid, so an expired budget that has the
    // award is left out.
    const payable = [generalBudgetOf(user), ...budgets(company).listFor(user)].filter(
      (budget) => isGeneral(budget) || (budget.awardIds.includes(awardId) && !isExpired(budget)),
    );
    const suggestionComments = getPage(payable, variables).map(
      (budget) =>
        new SelectBudgetDataModel({
          budgetId: budget.id,
          name: budget.name,
          balance: budgets(company).balance(budget, user),
          awards: getAwardNames(budget),
          isCompanyBudget: 0,
        }),
    );
    return createReply(SelectBudgetResponseData, {
      fetchBudgetListResponse: { success: 1, suggestionComments },
    });
  },

  'budget.mutation.add_budget_query': (variables, { company, user }) => {
    const form = parseBudgetForm(getMap(variables, 'add_data'));
    // The id exists only after create has returned, so it is set from inside the callback. If the
    // callback stops earlier, the reply has the failed result and an undefined budgetId.
    let budgetId: number | undefined;
    const result = runWithOutcome('The budget is ready. Add some points to it.', () => {
      budgetId = budgets(company).create(user, form).id;
    });
    return createReply(BudgetCreateResponse, { addBudget: { ...result, budgetId } });
  },

  'budget.mutation.update_budget_query': (variables, { company, user }) => {
    const budgetChange = getMap(variables, 'update_data');
    const budgetId = getNumber(budgetChange, 'budget_id');
    const result = runWithOutcome('The budget is changed.', () => {
      // The form is read in full from the same map that holds the id, so update gets a complete
      // BudgetForm and not just the fields that differ.
      budgets(company).update(user, budgetId, parseBudgetForm(budgetChange));
    });
    return createReply(BudgetCreateResponse, { updateBudget: { ...result, budgetId } });
  },

  'budget.mutation.delete_budget_query': (variables, { company, user }) => {
    // The id is kept from the input, so the reply can still name the budget after it is deleted.
    const budgetId = getNumber(getMap(variables, 'delete_data'), 'budget_id');
    const result = runWithOutcome('The budget is gone, its points are with you.', () => {
      budgets(company).delete(user, budgetId);
    });
    return createReply(BudgetCreateResponse, { deleteBudget: { ...result, budgetId } });
  },
};

/**
 * Reads the input that creating and changing a budget have in common.
 */
function parseBudgetForm(data: Variables): BudgetForm {
  // Days may come with slashes, and the form holds them with hyphens: 2024/05/01 becomes
  // 2024-05-01.
  const dayIn = (name: string) => getText(data, name).replaceAll('/', '-');
  const [from, to] = [dayIn('start_date'), dayIn('end_date')];
  // Anything but an array counts as no linked awards. The ids become strings because
  // budget_query_new compares them with an award id read as text.
  const awardIds = Array.isArray(data.linked_awards) ? data.linked_awards.map(String) : [];
  // Ids for which awardWith finds nothing are dropped. As filter also passes the index, a second
  // parameter on awardWith would receive that number. A period needs the flag and both days: with
  // the flag at 1 and a start but no end, it is undefined.
  return {
    name: getText(data, 'budget_name'),
    description: getText(data, 'description'),
    awardIds: awardIds.filter(awardWith),
    period: getNumber(data, 'is_date_validity') && from && to ? { from, to } : undefined,
  };
}
