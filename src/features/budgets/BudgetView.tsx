import type { ComponentProps, ReactNode } from 'react';
import { text } from '#/messages/text';
import type { OpenBudget } from '#/models/budgets/openBudget';
import { Wallet } from '#/views/art/Wallet';
import { EmptyState } from '#/views/loading/EmptyState';
import { QueryView } from '#/views/query/QueryView';

interface BudgetViewProps extends ComponentProps<typeof QueryView<OpenBudget>> {
  /** Gives nothing where the budget has no longer what the page is about. */
  readonly children: (budget: OpenBudget) => ReactNode;
}

/** Draws the budget that a page is about, as long as there is one. */
export const BudgetView = ({ children, ...view }: BudgetViewProps) => (
  <QueryView {...view}>
    {(budget) =>
      (budget.budgetId !== 0 && children(budget)) || (
        <EmptyState picture={<Wallet />} message={text('no_data')} />
      )
    }
  </QueryView>
);
