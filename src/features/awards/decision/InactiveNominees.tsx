import { text } from '#/messages/text';
import type { DisableNomineeInfo } from '#/models/awards/records';
import { PersonRow } from '#/shared/people/PersonRow';
import styles from './InactiveNominees.module.css';

interface InactiveNomineesProps {
  readonly nominees: readonly DisableNomineeInfo[];
}

/** Why an approval was not made: these colleagues can't be given anything. */
export const InactiveNominees = ({ nominees }: InactiveNomineesProps) => (
  <>
    <p className={styles.reason}>{text('approval_failed_msg')}</p>
    <ul>
      {nominees.map(({ userId, employeeFullName, employeeEmail, profileImageDp }) => (
        <li key={userId} className={styles.nominee}>
          <PersonRow picture={profileImageDp} name={employeeFullName} detail={employeeEmail} />
        </li>
      ))}
    </ul>
  </>
);
