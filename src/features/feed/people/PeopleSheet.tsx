import type { SenderInfo, TagsInfo } from '#/models/feed/records';
import styles from './PeopleSheet.module.css';
import { PersonRow } from './PersonRow';

interface PeopleSheetProps {
  readonly people: readonly (TagsInfo | SenderInfo)[];
  readonly onOpenProfile: (userId: string) => void;
}

/** Whom a post names, or who has sent it. The first five show, the others are scrolled to. */
export function PeopleSheet({ people, onOpenProfile }: PeopleSheetProps) {
  return (
    <ul className={`ion-content-scroll-host ${styles.people}`}>
      {people.map(({ avatar, name, designationName, userId }, place) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a person may be named without an id
        <li key={place}>
          <PersonRow
            picture={avatar}
            name={name}
            designation={designationName}
            onPress={() => onOpenProfile(userId)}
          />
        </li>
      ))}
    </ul>
  );
}
