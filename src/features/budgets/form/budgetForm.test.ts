import { expect, it, onTestFinished, vi } from 'vitest';
import { AwardFilterItem } from '#/models/awards/records';
import { createBudget, updateBudget } from '#/models/budgets/operations';
import { AwardDataModel, BudgetDomain } from '#/models/budgets/records';
import { emptyFormValues, toBudgetForm, toFormValues } from './budgetForm';

const words = { name: 'Launch', description: 'For all who helped' };
const sent = { budget_name: words.name, description: words.description, linked_awards: ['17'] };

it('a new budget travels as the backend knows it', () => {
  const awards = [new AwardFilterItem('17', 'Team Star', '')];
  const validity = { hasValidity: true, startDate: '2024-03-05', endDate: '2024-04-05' };
  const form = toBudgetForm({ ...emptyFormValues, ...words, ...validity, awards });
  const days = { is_date_validity: 1, start_date: '2024/03/05', end_date: '2024/04/05' };
  expect(createBudget.variables?.(form)).toEqual({
    add_data: { ...sent, ...days, is_company_budget: 0 },
  });
});

it.each([
  ['as midnight in Greenwich', 'America/New_York', '2024-03-05T00:00:00.000Z'],
  ['as midnight at the company’s own place', 'Asia/Kolkata', '2024-03-04T18:30:00.000Z'],
  ['as its last second there', 'America/New_York', '2024-03-06T04:59:59.000Z'],
])(
  'a budget that is changed keeps its days, also while they don’t count: %s',
  (_, zone, startDate) => {
    vi.stubEnv('TZ', zone);
    onTestFinished(() => void vi.unstubAllEnvs());
    const days = { startDate, endDate: '', isDateValidity: 0 };
    const awardDataList = [new AwardDataModel('17', 'Team Star', '')];
    const budget = new BudgetDomain({ budgetId: 42, ...words, ...days, awardDataList });
    expect(
      updateBudget.variables?.({ ...toBudgetForm(toFormValues(budget)), budgetId: 42 }),
    ).toEqual({
      update_data: {
        ...sent,
        is_date_validity: 0,
        start_date: '2024/03/05',
        end_date: '',
        budget_id: 42,
      },
    });
  },
);
