import { fullNameOf } from '#/core/format/names';
import { may } from '#/models/access/may';
import type { EmployeeDirectoryDetailEntity } from '#/models/people/records';
import { showUserProfile } from '#/navigation/showUserProfile';
import { PersonRow } from '#/shared/people/PersonRow';
import { openOrgChart } from '../openOrgChart';
import styles from './FoundEmployee.module.css';

interface FoundEmployeeProps {
  readonly employee: EmployeeDirectoryDetailEntity;
}

/** Leads to their place in the company, or to who they are where the company shows no chart. */
export function FoundEmployee({ employee }: FoundEmployeeProps) {
  const open = may('orgChart') ? openOrgChart : showUserProfile;
  return (
    <div className={styles.card}>
      <PersonRow
        picture={employee.profileImageDp}
        name={fullNameOf(employee)}
        detail={employee.designationName}
        onPress={() => open(String(employee.employeeUserId))}
      />
    </div>
  );
}
