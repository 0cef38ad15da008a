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
  const { profileImageDp: picture, designationName } = employee;
  const name = fullNameOf(employee);
  const userId = String(employee.employeeUserId);
  const open = () =>
    may('orgChart') ? openOrgChart(userId) : void showUserProfile(userId, { name, picture });
  return (
    <div className={styles.card}>
      <PersonRow picture={picture} name={name} detail={designationName} onPress={open} />
    </div>
  );
}
