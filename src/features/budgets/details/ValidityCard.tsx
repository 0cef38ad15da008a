import { calendarOutline } from 'ionicons/icons';
import { text } from '#/messages/text';
import type { OpenBudget } from '#/models/budgets/openBudget';
import { formatBudgetDay } from '../formatBudgetDay';
import { BudgetInfoCard } from './BudgetInfoCard';

export function ValidityCard({ budget }: { readonly budget: OpenBudget }) {
  const [from, to] = [budget.startDate, budget.endDate].map((day) =>
    formatBudgetDay(day, 'dd-MM-yyyy'),
  );
  return (
    <BudgetInfoCard icon={calendarOutline} title={text('validity')}>
      {budget.isDateValidity === 1
        ? text('from_start_to_end_date', from ?? '', to ?? '')
        : text('validity_lifetime')}
    </BudgetInfoCard>
  );
}
