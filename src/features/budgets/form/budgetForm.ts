import type { AwardFilterItem } from '#/models/awards/records';
import type { BudgetForm } from '#/models/budgets/operations';
import type { BudgetDomain } from '#/models/budgets/records';
import { formatBudgetDay } from '../formatBudgetDay';

/** The values of the form. Dates have the format "2024-03-05". */
export interface BudgetFormValues extends Pick<BudgetForm, 'name' | 'description'> {
  readonly awards: readonly AwardFilterItem[];
  /** One field, because the backend may delete the dates of a budget without validity. */
  readonly validity: Pick<BudgetForm, 'hasValidity' | 'startDate' | 'endDate'>;
}

export const emptyFormValues: BudgetFormValues = {
  name: '',
  description: '',
  awards: [],
  validity: { hasValidity: false, startDate: '', endDate: '' },
};

export const toFormValues = (budget: BudgetDomain): BudgetFormValues => ({
  name: budget.name,
  description: budget.description,
  awards: budget.awardDataList.map(toSelectedAward),
  validity: {
    hasValidity: budget.isDateValidity !== 0,
    startDate: formatBudgetDay(budget.startDate, 'yyyy-MM-dd'),
    endDate: formatBudgetDay(budget.endDate, 'yyyy-MM-dd'),
  },
});

/** Returns only the fields of an award that the form needs. */
export const toSelectedAward = ({ awardId, name, icon }: AwardFilterItem): AwardFilterItem => ({
  awardId,
  name,
  icon,
});

/** Converts the values for the backend, which expects dates such as "2024/03/05". */
export const toBudgetForm = ({ awards, validity, ...rest }: BudgetFormValues): BudgetForm => ({
  ...rest,
  hasValidity: validity.hasValidity,
  startDate: validity.startDate.replaceAll('-', '/'),
  endDate: validity.endDate.replaceAll('-', '/'),
  awardIds: awards.map(({ awardId }) => awardId),
});

/** Returns what the backend stores, without spaces around texts and dates that don't apply. */
export const toComparableValues = ({ name, description, awards, validity }: BudgetFormValues) => [
  name.trim(),
  description.trim(),
  awards,
  validity.hasValidity && validity,
];
