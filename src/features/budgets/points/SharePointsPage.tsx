import { useChange } from '#/core/changes/useChange';
import { fullNameOf } from '#/core/format/names';
import { text } from '#/messages/text';
import type { PageProps } from '#/navigation/pages/pageTable';
import { tellAndClose } from '#/navigation/tellAndClose';
import { PersonRow } from '#/shared/people/PersonRow';
import { formatBalance } from '#/views/format/points';
import { usePointsName } from '#/views/format/usePointsName';
import { AppScaffold } from '#/views/frame/AppScaffold';
import page from '#/views/theme/page.module.css';
import { BudgetView } from '../BudgetView';
import { useOpenBudget } from '../useOpenBudget';
import { AmountForm } from './AmountForm';
import { giving } from './changes';
import styles from './PointsPage.module.css';

/** How many points of a budget a colleague gets. */
export function SharePointsPage({
  budgetId,
  known,
  receiver,
  close,
}: PageProps<'sharePointsPage'>) {
  const pointsName = usePointsName();
  const query = useOpenBudget(budgetId, known);
  const [share, isSharing] = useChange(giving, {
    done: tellAndClose(() => close(true), 'showSuccessSnackBar'),
  });
  const person = fullNameOf(receiver);
  return (
    <AppScaffold title={text('enter_coins', pointsName)}>
      <BudgetView query={query}>
        {({ balance, name }) => (
          <div className={page.parts}>
            <div className={styles.person}>
              <PersonRow
                picture={receiver.profileImageDp}
                name={person}
                detail={receiver.employeeEmail}
              />
            </div>
            <AmountForm
              label={text('how_many_points_do_you_wish_to_send', pointsName)}
              max={balance}
              limit={text('you_can_maximum_coin', formatBalance(balance), pointsName)}
              action={text('send')}
              isSending={isSharing}
              onSend={(points) =>
                share({
                  budgetId,
                  budget: name,
                  points,
                  entityId: receiver.employeeEntityId,
                  userId: receiver.employeeUserId,
                  person,
                })
              }
            />
          </div>
        )}
      </BudgetView>
    </AppScaffold>
  );
}
