import { fullNameOf } from '#/core/format/names';
import { run } from '#/core/operations/run';
import { text } from '#/messages/text';
import { sharePoints } from '#/models/points/operations';
import type { PageProps } from '#/navigation/pages/pageTable';
import { PersonRow } from '#/shared/people/PersonRow';
import { formatBalance } from '#/views/format/points';
import { usePointsName } from '#/views/format/usePointsName';
import { AppScaffold } from '#/views/frame/AppScaffold';
import { CommonAppBar } from '#/views/frame/CommonAppBar';
import { BudgetView } from '../BudgetView';
import { shared, shareIn } from '../coOwner/share';
import { useOpenBudget } from '../useOpenBudget';
import { AmountForm } from './AmountForm';
import styles from './PointsPage.module.css';
import { usePointsMove } from './usePointsMove';

/** How many points of a budget a colleague gets. */
export function SharePointsPage({
  budgetId,
  known,
  receiver,
  close,
}: PageProps<'sharePointsPage'>) {
  const pointsName = usePointsName();
  const query = useOpenBudget(budgetId, known);
  const { employeeEntityId: entityId, employeeUserId: userId } = receiver;
  const [share, progress] = usePointsMove({
    budgetId,
    name: `points for ${entityId} of`,
    send: (points) => run(sharePoints, { budgetId, points, entityId, userId }),
    from: ({ balance }) => balance,
    // Everyday points go to the colleague's own budget for thanks, whose balance the app can't see.
    to: (budget) =>
      budget.shares.length > 0 ? (shareIn(budget, entityId)?.balance ?? 0) : undefined,
    after: (before, points) => shared(before, entityId, points),
    onMoved: () => close(true),
  });
  return (
    <AppScaffold topBar={<CommonAppBar title={text('enter_coins', pointsName)} />}>
      <BudgetView query={query}>
        {({ balance }) => (
          <div className={styles.page}>
            <div className={styles.person}>
              <PersonRow
                picture={receiver.profileImageDp}
                name={fullNameOf(receiver)}
                detail={receiver.employeeEmail}
              />
            </div>
            <AmountForm
              label={text('how_many_points_do_you_wish_to_send', pointsName)}
              max={balance}
              limit={text('you_can_maximum_coin', formatBalance(balance), pointsName)}
              action={text('send')}
              {...progress}
              onSend={share}
            />
          </div>
        )}
      </BudgetView>
    </AppScaffold>
  );
}
