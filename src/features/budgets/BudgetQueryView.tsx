import type { ComponentProps, ReactNode } from 'react';
import { text } from '#/messages/text';
import type { OpenBudget } from '#/models/budgets/openBudget';
import { Wallet } from '#/views/art/Wallet';
import { EmptyState } from '#/views/loading/EmptyState';
import { QueryView } from '#/views/query/QueryView';
import { NoPageAccessView } from '#/views/small/NoPageAccessView';

interface BudgetQueryViewProps extends ComponentProps<typeof QueryView<OpenBudget>> {
  /** Whether the user may do what the page is for; a link leads here as well. */
  readonly isAllowed?: (budget: OpenBudget) => boolean;
  /** Gives nothing once the budget's part that the page is about is gone. The page then says so. */
  readonly children: (budget: OpenBudget) => ReactNode;
}

/** Draws the budget that a page is about, as long as there is one. */
export const BudgetQueryView = ({ isAllowed, children, ...view }: BudgetQueryViewProps) => (
  <QueryView {...view}>
    {(budget) => {
      const content = budget.budgetId !== 0 && children(budget);
      if (!content) return <EmptyState picture={<Wallet />} message={text('no_data')} />;
      return (isAllowed?.(budget) ?? true) ? content : <NoPageAccessView />;
    }}
  </QueryView>
);
