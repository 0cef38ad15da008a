/*
 * Checks the conversions between the form and the backend. One test goes from new input to the
 * variables of `createBudget`, another takes a stored budget through the form and back to
 * `updateBudget`, and the last replays a series of edits.
 */
import { expect, it, onTestFinished, vi } from 'vitest';
import { replayChanges } from '#/core/outbox/recordEdits';
import { AwardFilterItem } from '#/models/awards/records';
import { createBudget, updateBudget } from '#/models/budgets/operations';
import { AwardDataModel, BudgetDomain } from '#/models/budgets/records';
import { emptyFormValues, toBudgetForm, toFormValues } from './budgetForm';
import { budgetEdit } from './submissions';

const words = { name: 'Launch', description: 'For all who helped' };
const expectedVariables = {
  budget_name: words.name,
  description: words.description,
  linked_awards: ['17'],
};

it('converts a new budget to the format of the backend', () => {
  const awards = [new AwardFilterItem('17', 'Team Star', '')];
  const validity = { hasValidity: true, startDate: '2024-03-05', endDate: '2024-04-05' };
  const form = toBudgetForm({ ...emptyFormValues, ...words, validity, awards });
  const days = { is_date_validity: 1, start_date: '2024/03/05', end_date: '2024/04/05' };
  expect(createBudget.variables?.(form)).toEqual({
    add_data: { ...expectedVariables, ...days, is_company_budget: 0 },
  });
});

// All three times mean March 5. The first is 19:00 on March 4 in New York, so the local date would
// be wrong. The second is 0:00 on March 5 in Kolkata, where the UTC date would be wrong. The third
// is 23:59:59 on March 5 in New York, but already March 6 in UTC.
it.each([
  ['midnight in UTC', 'America/New_York', '2024-03-05T00:00:00.000Z'],
  ['midnight in the time zone of the company', 'Asia/Kolkata', '2024-03-04T18:30:00.000Z'],
  ['the last second of the day in that time zone', 'America/New_York', '2024-03-06T04:59:59.000Z'],
])("editing a budget doesn't shift dates that are stored as %s", (_, zone, startDate) => {
  // The zone must be set before the conversion, which reads local dates.
  vi.stubEnv('TZ', zone);
  onTestFinished(() => void vi.unstubAllEnvs());
  // The empty end date has to stay empty, and the start date is sent even without validity.
  const days = { startDate, endDate: '', isDateValidity: 0 };
  const awardDataList = [new AwardDataModel('17', 'Team Star', '')];
  const budget = new BudgetDomain({ budgetId: 42, ...words, ...days, awardDataList });
  expect(updateBudget.variables?.({ ...toBudgetForm(toFormValues(budget)), budgetId: 42 })).toEqual(
    {
      update_data: {
        ...expectedVariables,
        is_date_validity: 0,
        start_date: '2024/03/05',
        end_date: '',
        budget_id: 42,
      },
    },
  );
});

it('restores the dates if the user switches the validity off and on again', () => {
  const validity = { hasValidity: true, startDate: '2024-03-05', endDate: '2024-04-05' };
  const before = { ...emptyFormValues, validity };
  const after = { ...before, validity: { ...validity, hasValidity: false } };
  // The backend has saved the first change, and deleted the dates.
  const versions = [before, after, before];
  // The last step differs from `after` just in `hasValidity`. Both dates come back with it,
  // because `validity` counts as one field.
  expect(replayChanges(budgetEdit, emptyFormValues, versions).at(-1)).toEqual(before);
});
