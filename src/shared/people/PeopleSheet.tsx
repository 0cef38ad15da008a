import type { ComponentProps } from 'react';
import styles from './PeopleSheet.module.css';
import { PersonRow } from './PersonRow';

type Person = ComponentProps<typeof PersonRow>;

/** Several people, in a sheet of their own. The first five show, the others are scrolled to. */
export const PeopleSheet = ({ people }: { readonly people: readonly Person[] }) => (
  <ul className={`ion-content-scroll-host ${styles.people}`}>
    {people.map((person, place) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: a person may be named without an id
      <li key={place}>
        <PersonRow {...person} />
      </li>
    ))}
  </ul>
);
