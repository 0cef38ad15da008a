import { fullName } from '#/core/format/fullName';
import { useSubmission } from '#/core/outbox/useSubmission';
import { text } from '#/messages/text';
import type { PageProps } from '#/navigation/pages/pageTable';
import { showMessageAndClose } from '#/navigation/showMessageAndClose';
import { PersonRow } from '#/shared/people/PersonRow';
import { formatBalance } from '#/views/format/points';
import { usePointsName } from '#/views/format/usePointsName';
import { AppScaffold } from '#/views/frame/AppScaffold';
import page from '#/views/theme/page.module.css';
import { BudgetQueryView } from '../BudgetQueryView';
import { useBudgetQuery } from '../useBudgetQuery';
import { AmountForm } from './AmountForm';
import styles from './PointsPage.module.css';
import { pointsTransfer } from './submissions';

export function SharePointsPage({
  budgetId,
  known,
  receiver,
  close,
}: PageProps<'sharePointsPage'>) {
  const pointsName = usePointsName();
  const query = useBudgetQuery(budgetId, known);
  const [share, isSharing] = useSubmission(pointsTransfer, {
    onSuccess: showMessageAndClose(() => close(true), 'showSuccessSnackBar'),
  });
  const person = fullName(receiver);
  return (
    <AppScaffold title={text('enter_coins', pointsName)}>
      <BudgetQueryView query={query}>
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
      </BudgetQueryView>
    </AppScaffold>
  );
}
