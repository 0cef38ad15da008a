import type { SenderInfo, TagsInfo } from '#/models/feed/records';
import styles from './PeopleSheet.module.css';
import { PersonRow } from './PersonRow';
import { faceOf, showProfile } from './profile';

/** Whom a post names, or who has sent it. The first five show, the others are scrolled to. */
export function PeopleSheet({ people }: { readonly people: readonly (TagsInfo | SenderInfo)[] }) {
  return (
    <ul className={`ion-content-scroll-host ${styles.people}`}>
      {people.map((person, place) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a person may be named without an id
        <li key={place}>
          <PersonRow
            picture={person.avatar}
            name={person.name}
            detail={person.designationName}
            onPress={person.userId ? () => showProfile(person.userId, faceOf(person)) : undefined}
          />
        </li>
      ))}
    </ul>
  );
}
