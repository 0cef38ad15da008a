import { add } from 'ionicons/icons';
import { text } from '#/messages/text';
import { AppRouteInfo } from '#/models/navigation';
import type { ProfileList } from '#/models/profile/lists';
import type { ProfileUserEntity } from '#/models/profile/records';
import { appNavigator } from '#/navigation/appNavigator';
import { Icon } from '#/views/art/Icon';
import { entriesOf } from '../listEntries';
import { listLooks } from '../listLooks';
import { AboutCard } from './AboutCard';
import styles from './ListCard.module.css';

interface ListCardProps {
  readonly person: ProfileUserEntity;
  readonly isOwn: boolean;
  readonly list: ProfileList;
}

/** Skills, languages or hobbies. Of others only what there is. */
export function ListCard({ person, isOwn, list }: ListCardProps) {
  const { icon, title, editLabel } = listLooks[list.name];
  const entries = entriesOf(person.details[list.name]);
  if (!isOwn && entries.length === 0) return null;
  const open = () =>
    void appNavigator().push(AppRouteInfo.editProfileListSheet({ list, profile: person }));
  return (
    <AboutCard
      icon={icon}
      title={text(title)}
      edit={isOwn ? { label: text(editLabel), open } : undefined}
    >
      {entries.length > 0 ? (
        // biome-ignore lint/a11y/noNoninteractiveTabindex: without a finger, keys scroll it
        <ul className={styles.entries} tabIndex={0} aria-label={text(title)}>
          {entries.map((entry, place) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: an entry may be there twice
            <li key={place} className={styles.entry} dir="auto">
              {entry}
            </li>
          ))}
        </ul>
      ) : (
        <button type="button" className={styles.add} onClick={open}>
          {text('add')}
          <Icon icon={add} />
        </button>
      )}
    </AboutCard>
  );
}
