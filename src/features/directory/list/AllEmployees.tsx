import { fullName } from '#/core/format/fullName';
import type { PaginationHelper } from '#/core/paging/paginationHelper';
import { text } from '#/messages/text';
import type { EmployeeDirectoryDetailEntity } from '#/models/people/records';
import { AppPagedListView } from '#/views/list/AppPagedListView';
import { LoadingPlaceholderList } from '#/views/loading/LoadingPlaceholderList';
import { ColleagueRow } from '../ColleagueRow';
import styles from './headings.module.css';
import { getIndexLetter } from './indexLetter';

interface AllEmployeesProps {
  readonly employees: PaginationHelper<EmployeeDirectoryDetailEntity, string>;
}

export function AllEmployees({ employees }: AllEmployeesProps) {
  const letterAt = (index: number) => getIndexLetter(fullName(employees.items[index] ?? {}));
  return (
    <section>
      <h2 className={styles.section}>{text('all_emp')}</h2>
      <AppPagedListView
        pagination={employees}
        loading={<LoadingPlaceholderList tile="avatarAndLine" />}
      >
        {(employee, index) => (
          <>
            {letterAt(index) !== letterAt(index - 1) && (
              <h3 className={index === 0 ? styles.firstLetter : styles.letter}>
                {letterAt(index)}
              </h3>
            )}
            <ColleagueRow
              userId={String(employee.employeeUserId)}
              name={fullName(employee)}
              picture={employee.profileImageDp}
              designation={employee.designationName}
            />
          </>
        )}
      </AppPagedListView>
    </section>
  );
}
