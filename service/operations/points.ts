/*
 * Shows a user's points history and moves points between budgets and people. The history is read
 * from the ledger of earned points, while transfers go through `budgets(company)`. Each change
 * first requires that the user holds the budget, and runs inside runWithOutcome, whose result
 * becomes the reply.
 */
import { SuperAdminResponseData } from '#/models/people/replies';
import {
  AccountStatementData,
  AccountStatementResponseData,
  AddPointsFromOwnGPBudgetResponse,
  AddPointsResponse,
} from '#/models/points/replies';
import { createRecord, createReply } from '../api/create-reply';
import type { OperationTable } from '../api/operation';
import { runWithOutcome } from '../api/outcome';
import { findPerson, toEmployee } from '../api/people';
import { getMap, getNumber, getPage, getText } from '../api/variables';
import { budgets } from '../company/budgets/budgets';
import { people } from '../company/people/people';
import { pointsLedger } from '../company/points';
import { RuleViolation } from '../company/rule-violation';

export const operations: OperationTable = {
  'pointshistory.query.fetch_points_history': (variables, { company, user }) => {
    // Starts with the current balance and works back in time, so the movements must come newest
    // first. With a balance of 120 and a latest movement of +50, the first line shows 120 and the
    // second 70.
    let balance = pointsLedger(company).balance(user, 'earned');
    const lines = pointsLedger(company)
      .listMovements(user, 'earned')
      .map(({ amount, at, reason }) => {
        // One amount fills two columns: -30 gives credited 0 and debited 30.
        const line = createRecord(AccountStatementData, {
          transactionCreated: at.toISOString(),
          transactionTypeId: amount > 0 ? 1 : 2,
          credited: String(Math.max(amount, 0)),
          debited: String(Math.max(-amount, 0)),
          balance: String(balance),
          pointsDesc: { awardName: reason },
        });
        // This must follow the creation of the line, which shows the balance after its own
        // movement. The next, older line then gets the balance from before it.
        balance -= amount;
        return line;
      });
    // Paging comes last because each balance depends on the newer movements. Paging first would
    // start later pages with the wrong balance.
    return createReply(AccountStatementResponseData, {
      accountSatementResponse: {
        success: '1',
        accountStatementData: getPage(lines, variables),
      },
    });
  },

  'budget.query.users_query': (variables, context) => {
    const matches = people(context.company)
      .search(getText(variables, 'search_term'))
      .filter((person) => person !== context.user);
    const page = getPage(matches, variables).map((person) => toEmployee(person, context));
    return createReply(SuperAdminResponseData, {
      fetchAllUsers: {
        success: 1,
        noOfEmployee: matches.length,
        data: page,
      },
    });
  },

  /** Moves points between two people. A negative number takes points back. */
  'budget.mutation.add_points_query': (variables, { company, user }) => {
    const transfer = getMap(variables, 'points_data');
    const points = getNumber(transfer, 'points');
    const result = runWithOutcome(
      points < 0 ? 'The points are back.' : 'The points are sent.',
      () => {
        // The holder check comes before the search for the colleague, so a user without the budget
        // is stopped there.
        const budget = budgets(company).requireHolder(user, getNumber(transfer, 'budget_id'));
        const otherPerson = findPerson(company, transfer.selected_user_id);
        if (!otherPerson) throw new RuleViolation('Please choose a colleague.');
        // Removal is tested first, so the number of points doesn't matter for it. A negative
        // number is turned around for the withdrawal: -25 withdraws 25. Zero counts as giving.
        if (transfer.is_deleted === 1) budgets(company).removeCoOwner(user, budget, otherPerson);
        else if (points < 0) budgets(company).withdraw(user, budget, otherPerson, -points);
        else budgets(company).givePoints(user, budget, otherPerson, points);
      },
    );
    return createReply(AddPointsResponse, { addCoOwnerPoints: result });
  },

  'budget.mutation.add_points_from_general_budget_query': (variables, { company, user }) => {
    const transfer = getMap(variables, 'points_data');
    const result = runWithOutcome('The points are in the budget.', () => {
      const budget = budgets(company).requireHolder(user, getNumber(transfer, 'budget_id'));
      budgets(company).topUp(user, budget, getNumber(transfer, 'points'));
    });
    return createReply(AddPointsFromOwnGPBudgetResponse, { addPointsFromOwnGeneralBudget: result });
  },
};
