import { useId, useState } from 'react';
import { fullName } from '#/core/format/fullName';
import { usePagedQuery } from '#/core/paging/usePagedQuery';
import { useSearchText } from '#/core/state/useSearchText';
import { text } from '#/messages/text';
import { AppRouteInfo } from '#/models/navigation';
import type { SuperAdminEmployeeDomain } from '#/models/people/records';
import { getEmployeeList } from '#/models/points/operations';
import { appNavigator } from '#/navigation/appNavigator';
import type { PageProps } from '#/navigation/pages/pageTable';
import { ChoiceRow } from '#/shared/pick/ChoiceRow';
import { AppScaffold } from '#/views/frame/AppScaffold';
import { BarButton } from '#/views/frame/BarButton';
import { CommonAppBar } from '#/views/frame/CommonAppBar';
import { SearchField } from '#/views/input/SearchField';
import { AppPagedListView } from '#/views/list/AppPagedListView';
import { LoadingPlaceholderList } from '#/views/loading/LoadingPlaceholderList';
import { NoResultView } from '#/views/loading/NoResultView';
import styles from './ShareRecipientsPage.module.css';

/** Selects the colleague who receives the points. The selection is kept during further searches. */
export function ShareRecipientsPage({
  budgetId,
  known,
  close,
}: PageProps<'sharePointsUserListPage'>) {
  const search = useSearchText();
  const colleagues = usePagedQuery(getEmployeeList, search.term.toLowerCase(), {
    idOf: ({ employeeUserId }) => employeeUserId,
  });
  const [receiver, choose] = useState<SuperAdminEmployeeDomain>();
  const group = useId();
  const openAmountPage = async () => {
    if (!receiver) return;
    const page = AppRouteInfo.sharePointsPage({ budgetId, known, receiver });
    if (await appNavigator().push(page)) close();
  };
  return (
    <AppScaffold
      topBar={
        <CommonAppBar
          title={text('share_points')}
          action={
            <BarButton disabled={!receiver} onClick={openAmountPage}>
              {text('next')}
            </BarButton>
          }
        />
      }
    >
      <div className={styles.head}>
        <h2 className={styles.question}>{text('who_do_ypu_want_to_share_point')}</h2>
        <SearchField search={search} hint={text('search')} />
      </div>
      <AppPagedListView
        pagination={colleagues}
        loading={<LoadingPlaceholderList tile="avatarAndLine" />}
        empty={<NoResultView list="pointsSharing" />}
      >
        {(colleague) => (
          <ChoiceRow
            group={group}
            picture={colleague.profileImageDp}
            name={fullName(colleague)}
            detail={colleague.employeeEmail}
            isChosen={colleague.employeeUserId === receiver?.employeeUserId}
            onChoose={() => choose(colleague)}
          />
        )}
      </AppPagedListView>
    </AppScaffold>
  );
}
