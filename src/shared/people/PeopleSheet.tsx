import type { ComponentProps } from 'react';
import styles from './PeopleSheet.module.css';
import { PersonRow } from './PersonRow';

type Person = ComponentProps<typeof PersonRow>;

interface PeopleSheetProps {
  readonly people: readonly Person[];
  /** Why they are shown, where that takes more words than a title has room for. */
  readonly reason?: string;
}

/** Several people, in a sheet of their own. The first five show, the others are scrolled to. */
export const PeopleSheet = ({ people, reason }: PeopleSheetProps) => (
  <>
    {reason && <p className={styles.reason}>{reason}</p>}
    <ul className={`ion-content-scroll-host ${styles.people}`}>
      {people.map((person, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a person may be named without an id
        <li key={index}>
          <PersonRow {...person} />
        </li>
      ))}
    </ul>
  </>
);
