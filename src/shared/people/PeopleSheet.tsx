import type { ComponentProps } from 'react';
import styles from './PeopleSheet.module.css';
import { PersonRow } from './PersonRow';

type Person = ComponentProps<typeof PersonRow>;

interface PeopleSheetProps {
  readonly people: readonly Person[];
  /** An explanation that is too long for the title. */
  readonly reason?: string;
}

/** Lists people in a sheet. The first five are visible, the others can be scrolled to. */
export const PeopleSheet = ({ people, reason }: PeopleSheetProps) => (
  <>
    {reason && <p className={styles.reason}>{reason}</p>}
    <ul className={`ion-content-scroll-host ${styles.people}`}>
      {people.map((person, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: some people have no id
        <li key={index}>
          <PersonRow {...person} />
        </li>
      ))}
    </ul>
  </>
);
