import { usePagedQuery } from '#/core/paging/usePagedQuery';
import { usePreference } from '#/core/preferences/usePreference';
import { useQuery } from '#/core/state/useQuery';
import { text } from '#/messages/text';
import { AppRouteInfo } from '#/models/navigation';
import { fetchOrgHierarchy, searchEmployees } from '#/models/people/operations';
import { appNavigator } from '#/navigation/appNavigator';
import { AppScaffold } from '#/views/frame/AppScaffold';
import { CommonAppBar } from '#/views/frame/CommonAppBar';
import { LoadingPlaceholderList } from '#/views/loading/LoadingPlaceholderList';
import { AllEmployees } from './AllEmployees';
import styles from './EmployeeDirectoryPage.module.css';
import { MyTeam } from './MyTeam';
import { OwnCard } from './OwnCard';

export function EmployeeDirectoryPage() {
  const team = useQuery(fetchOrgHierarchy, usePreference('user_id'));
  const employees = usePagedQuery(searchEmployees, '', {
    idOf: ({ employeeUserId }) => employeeUserId,
  });
  const openSearch = () => void appNavigator().push(AppRouteInfo.searchEmployeePage());
  return (
    <AppScaffold topBar={<CommonAppBar title={text('emp_directory')} onSearch={openSearch} />}>
      <div className={styles.sections}>
        <OwnCard />
        {/* Wait for the team. Showing it later would push the list down. */}
        {team.isLoading ? (
          <LoadingPlaceholderList tile="avatarAndLine" />
        ) : (
          <>
            <MyTeam team={team} />
            <AllEmployees employees={employees} />
          </>
        )}
      </div>
    </AppScaffold>
  );
}
