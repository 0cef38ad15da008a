import type { ComponentProps, ReactNode } from 'react';
import { text } from '#/messages/text';
import type { OpenBudget } from '#/models/budgets/openBudget';
import { Wallet } from '#/views/art/Wallet';
import { EmptyState } from '#/views/loading/EmptyState';
import { QueryView } from '#/views/query/QueryView';
import { NoPageAccessView } from '#/views/small/NoPageAccessView';

interface BudgetQueryViewProps extends ComponentProps<typeof QueryView<OpenBudget>> {
  /** Whether the user may use this page, which links can open, too. */
  readonly isAllowed?: (budget: OpenBudget) => boolean;
  /**
   * Returns `undefined` if the page is about a part of the budget that doesn't exist any more. The
   * page then says so.
   */
  readonly children: (budget: OpenBudget) => ReactNode;
}

/** Renders a page about a budget, or says that it doesn't exist or that the user has no access. */
export const BudgetQueryView = ({ isAllowed, children, ...view }: BudgetQueryViewProps) => (
  <QueryView {...view}>
    {(budget) => {
      const content = budget.budgetId !== 0 && children(budget);
      if (!content) return <EmptyState picture={<Wallet />} message={text('no_data')} />;
      return (isAllowed?.(budget) ?? true) ? content : <NoPageAccessView />;
    }}
  </QueryView>
);
