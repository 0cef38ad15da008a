import type { AwardFilterItem } from '#/models/awards/records';
import type { BudgetForm } from '#/models/budgets/operations';
import type { BudgetDomain } from '#/models/budgets/records';
import { formatBudgetDay } from '../formatBudgetDay';

/** The values of the form. Dates have the format "2024-03-05". */
export interface BudgetFormValues extends Omit<BudgetForm, 'awardIds'> {
  readonly awards: readonly AwardFilterItem[];
}

export const emptyFormValues: BudgetFormValues = {
  name: '',
  description: '',
  awards: [],
  hasValidity: false,
  startDate: '',
  endDate: '',
};

export const toFormValues = (budget: BudgetDomain): BudgetFormValues => ({
  name: budget.name,
  description: budget.description,
  awards: budget.awardDataList.map(toSelectedAward),
  hasValidity: budget.isDateValidity !== 0,
  startDate: formatBudgetDay(budget.startDate, 'yyyy-MM-dd'),
  endDate: formatBudgetDay(budget.endDate, 'yyyy-MM-dd'),
});

/** Returns only the fields of an award that the form needs. */
export const toSelectedAward = ({ awardId, name, icon }: AwardFilterItem): AwardFilterItem => ({
  awardId,
  name,
  icon,
});

/** Converts the values for the backend, which expects dates such as "2024/03/05". */
export const toBudgetForm = ({
  awards,
  startDate,
  endDate,
  ...rest
}: BudgetFormValues): BudgetForm => ({
  ...rest,
  startDate: startDate.replaceAll('-', '/'),
  endDate: endDate.replaceAll('-', '/'),
  awardIds: awards.map(({ awardId }) => awardId),
});
