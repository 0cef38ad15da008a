import { fullNameOf } from '#/core/format/names';
import type { UserDetailsDataModel } from '#/models/people/records';
import { showUserProfile } from '#/navigation/showUserProfile';
import { PersonRow } from '#/shared/people/PersonRow';
import styles from './NomineesSheet.module.css';
import { nomineesTitle } from './nomineesTitle';

interface NomineesSheetProps {
  readonly nominees: readonly UserDetailsDataModel[];
}

export function NomineesSheet({ nominees }: NomineesSheetProps) {
  return (
    <>
      <h2 className={styles.title}>{nomineesTitle(nominees)}</h2>
      <ul>
        {nominees.map((nominee) => (
          <li key={nominee.employeeUserId} className={styles.nominee}>
            <PersonRow
              picture={nominee.profileImageDp}
              name={fullNameOf(nominee)}
              detail={nominee.employeeEmail}
              onPress={() =>
                void showUserProfile(String(nominee.employeeUserId), {
                  name: fullNameOf(nominee),
                  picture: nominee.profileImageDp,
                })
              }
            />
          </li>
        ))}
      </ul>
    </>
  );
}
