import { documentTextOutline } from 'ionicons/icons';
import { text } from '#/messages/text';
import type { PageProps } from '#/navigation/pages/pageTable';
import { AppScaffold } from '#/views/frame/AppScaffold';
import { CommonAppBar } from '#/views/frame/CommonAppBar';
import { LoadingPlaceholderList } from '#/views/loading/LoadingPlaceholderList';
import page from '#/views/theme/page.module.css';
import { BudgetQueryView } from '../BudgetQueryView';
import { useBudgetQuery } from '../useBudgetQuery';
import { AwardsCard } from './AwardsCard';
import { BalanceCard } from './BalanceCard';
import { BudgetActions } from './BudgetActions';
import { BudgetInfoCard } from './BudgetInfoCard';
import { BudgetMenu } from './BudgetMenu';
import { canManage } from './budgetActions';
import { CoOwnersCard } from './CoOwnersCard';
import { useDeleteBudget } from './useDeleteBudget';
import { ValidityCard } from './ValidityCard';

export function BudgetDetailsPage({ budgetId, listed, close }: PageProps<'budgetDetailsPage'>) {
  const query = useBudgetQuery(budgetId);
  const { name = '' } = query.value ?? listed ?? {};
  const remove = useDeleteBudget(close);
  const budget = query.value;
  const menu = budget?.editable === 1 && (
    <BudgetMenu budget={budget} close={close} onDelete={() => remove(budget)} />
  );
  return (
    <AppScaffold
      background="canvas"
      topBar={<CommonAppBar title={name || text('budgets')} action={menu} />}
      onRefresh={query.reload}
    >
      <BudgetQueryView
        query={query}
        loading={
          <div className={page.parts}>
            {listed && <BalanceCard balance={listed.balance} />}
            <LoadingPlaceholderList tile="block" count={4} />
          </div>
        }
      >
        {(budget) => (
          <div className={page.parts}>
            <BalanceCard balance={budget.balance}>
              <BudgetActions budget={budget} close={close} />
            </BalanceCard>
            {canManage(budget) && <CoOwnersCard budget={budget} close={close} />}
            <BudgetInfoCard icon={documentTextOutline} title={text('description')}>
              <p dir="auto">{budget.description}</p>
            </BudgetInfoCard>
            <AwardsCard budget={budget} />
            <ValidityCard budget={budget} />
          </div>
        )}
      </BudgetQueryView>
    </AppScaffold>
  );
}
