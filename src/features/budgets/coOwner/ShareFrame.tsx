import type { ReactNode } from 'react';
import { text } from '#/messages/text';
import type { OpenBudget } from '#/models/budgets/openBudget';
import type { ShareBudgetCoOwnerDomain } from '#/models/budgets/records';
import { AppScaffold } from '#/views/frame/AppScaffold';
import { CommonAppBar } from '#/views/frame/CommonAppBar';
import page from '#/views/theme/page.module.css';
import { BudgetView } from '../BudgetView';
import { mayManage } from '../details/budgetActions';
import { useOpenBudget } from '../useOpenBudget';
import { firstNameOf, shareIn } from './share';

interface ShareFrameProps {
  readonly budgetId: string;
  readonly entityId: string;
  readonly known: OpenBudget | undefined;
  readonly children: (share: ShareBudgetCoOwnerDomain, budget: OpenBudget) => ReactNode;
}

/** The page of one co-owner's part of a budget, as long as they have one. */
export function ShareFrame({ budgetId, entityId, known, children }: ShareFrameProps) {
  const query = useOpenBudget(budgetId, known);
  const share = query.value && shareIn(query.value, entityId);
  return (
    <AppScaffold
      background="canvas"
      topBar={
        <CommonAppBar
          title={share ? text('name_budget', firstNameOf(share)) : text('budget_coowners')}
        />
      }
    >
      <BudgetView query={query} isAllowed={mayManage}>
        {(budget) => share && <div className={page.parts}>{children(share, budget)}</div>}
      </BudgetView>
    </AppScaffold>
  );
}
