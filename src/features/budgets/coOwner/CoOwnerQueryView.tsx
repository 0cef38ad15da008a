import type { ReactNode } from 'react';
import { text } from '#/messages/text';
import type { OpenBudget } from '#/models/budgets/openBudget';
import type { ShareBudgetCoOwnerDomain } from '#/models/budgets/records';
import { AppScaffold } from '#/views/frame/AppScaffold';
import { CommonAppBar } from '#/views/frame/CommonAppBar';
import page from '#/views/theme/page.module.css';
import { BudgetQueryView } from '../BudgetQueryView';
import { canManage } from '../details/budgetActions';
import { useBudgetQuery } from '../useBudgetQuery';
import { coOwnerFirstName, findCoOwner } from './findCoOwner';

interface CoOwnerQueryViewProps {
  readonly budgetId: string;
  readonly entityId: string;
  /** The budget from the previous page, which may be stale. */
  readonly known: OpenBudget | undefined;
  readonly children: (share: ShareBudgetCoOwnerDomain, budget: OpenBudget) => ReactNode;
}

/** Renders a page about a co-owner's share of a budget, or says that it doesn't exist. */
export function CoOwnerQueryView({ budgetId, entityId, known, children }: CoOwnerQueryViewProps) {
  const query = useBudgetQuery(budgetId, known);
  const share = query.value && findCoOwner(query.value, entityId);
  return (
    <AppScaffold
      background="canvas"
      topBar={
        <CommonAppBar
          title={share ? text('name_budget', coOwnerFirstName(share)) : text('budget_coowners')}
        />
      }
    >
      <BudgetQueryView query={query} isAllowed={canManage}>
        {(budget) => share && <div className={page.parts}>{children(share, budget)}</div>}
      </BudgetQueryView>
    </AppScaffold>
  );
}
