import { SuperAdminResponseData } from '#/models/people/replies';
import {
  AccountStatementData,
  AccountStatementResponseData,
  AddPointsFromOwnGPBudgetResponse,
  AddPointsResponse,
} from '#/models/points/replies';
import { answer, fill } from '../api/answer';
import type { Operations } from '../api/operation';
import { outcomeOf } from '../api/outcome';
import { employeeOf, personWith } from '../api/people';
import { mapIn, numberIn, pageOf, textIn } from '../api/variables';
import { budgets } from '../company/budgets/budgets';
import { NotPossible } from '../company/not-possible';
import { people } from '../company/people/people';
import { ledger } from '../company/points';

export const operations: Operations = {
  'pointshistory.query.fetch_points_history': (variables, { company, user }) => {
    let balance = ledger(company).balance(user, 'earned');
    const lines = ledger(company)
      .of(user, 'earned')
      .map(({ amount, at, reason }) => {
        const line = fill(AccountStatementData, {
          transactionCreated: at.toISOString(),
          transactionTypeId: amount > 0 ? 1 : 2,
          credited: String(Math.max(amount, 0)),
          debited: String(Math.max(-amount, 0)),
          balance: String(balance),
          pointsDesc: { awardName: reason },
        });
        balance -= amount;
        return line;
      });
    return answer(AccountStatementResponseData, {
      accountSatementResponse: {
        success: '1',
        accountStatementData: pageOf(lines, variables),
      },
    });
  },

  'budget.query.users_query': (variables, context) => {
    const found = people(context.company)
      .search(textIn(variables, 'search_term'))
      .filter((person) => person !== context.user);
    const page = pageOf(found, variables).map((person) => employeeOf(person, context));
    return answer(SuperAdminResponseData, {
      fetchAllUsers: {
        success: 1,
        noOfEmployee: found.length,
        data: page,
      },
    });
  },

  /** Moves points between two people. A negative number takes points back. */
  'budget.mutation.add_points_query': (variables, { company, user }) => {
    const move = mapIn(variables, 'points_data');
    const points = numberIn(move, 'points');
    const result = outcomeOf(points < 0 ? 'The points are back.' : 'The points are sent.', () => {
      const budget = budgets(company).heldBy(user, numberIn(move, 'budget_id'));
      const other = personWith(company, move.selected_user_id);
      if (!other) throw new NotPossible('Please choose a colleague.');
      if (move.is_deleted === 1) budgets(company).removeCoOwner(user, budget, other);
      else if (points < 0) budgets(company).takeBack(user, budget, other, -points);
      else budgets(company).give(user, budget, other, points);
    });
    return answer(AddPointsResponse, { addCoOwnerPoints: result });
  },

  'budget.mutation.add_points_from_general_budget_query': (variables, { company, user }) => {
    const move = mapIn(variables, 'points_data');
    const result = outcomeOf('The points are in the budget.', () => {
      const budget = budgets(company).heldBy(user, numberIn(move, 'budget_id'));
      budgets(company).fill(user, budget, numberIn(move, 'points'));
    });
    return answer(AddPointsFromOwnGPBudgetResponse, { addPointsFromOwnGeneralBudget: result });
  },
};
