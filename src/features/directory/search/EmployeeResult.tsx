import { fullName } from '#/core/format/fullName';
import { hasPermission } from '#/models/access/permissions';
import type { EmployeeDirectoryDetailEntity } from '#/models/people/records';
import { showUserProfile } from '#/navigation/showUserProfile';
import { PersonRow } from '#/shared/people/PersonRow';
import { openOrgChart } from '../openOrgChart';
import styles from './EmployeeResult.module.css';

interface EmployeeResultProps {
  readonly employee: EmployeeDirectoryDetailEntity;
}

/** Opens the organization chart, or the profile if the company has no chart. */
export function EmployeeResult({ employee }: EmployeeResultProps) {
  const { profileImageDp: picture, designationName } = employee;
  const name = fullName(employee);
  const userId = String(employee.employeeUserId);
  const openProfile = () =>
    hasPermission('orgChart')
      ? openOrgChart(userId)
      : void showUserProfile(userId, { name, picture });
  return (
    <div className={styles.card}>
      <PersonRow picture={picture} name={name} detail={designationName} onPress={openProfile} />
    </div>
  );
}
