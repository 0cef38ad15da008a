/*
 * Shows one of the profile's lists as a card with scrollable entries. The name of the list does
 * double duty: it selects the icon and labels from profileLists and the stored value from the
 * person's details.
 */
import { add } from 'ionicons/icons';
import { text } from '#/messages/text';
import { AppRouteInfo } from '#/models/navigation';
import type { ProfileList } from '#/models/profile/lists';
import type { ProfileUserEntity } from '#/models/profile/records';
import { appNavigator } from '#/navigation/appNavigator';
import { Icon } from '#/views/art/Icon';
import { parseEntries } from '../listEntries';
import { profileLists } from '../profileLists';
import styles from './ListCard.module.css';
import { ProfileCard } from './ProfileCard';

interface ListCardProps {
  readonly person: ProfileUserEntity;
  readonly isOwn: boolean;
  readonly list: ProfileList;
}

/** Shows skills, languages or hobbies. Empty lists are visible only in the user's own profile. */
export function ListCard({ person, isOwn, list }: ListCardProps) {
  const { icon, title, editLabel } = profileLists[list.name];
  // The details hold the list in a stored form, and parseEntries turns it into separate entries.
  const entries = parseEntries(person.details[list.name]);
  // Because of this return, the "add" button further down can appear only in the user's own
  // profile, although its branch doesn't check isOwn itself.
  if (!isOwn && entries.length === 0) return null;
  // Shared by the edit button in the heading and the "add" button of an empty list. The list goes
  // along, because one edit page serves every list.
  const openEditor = () =>
    void appNavigator().push(AppRouteInfo.editProfileListSheet({ list, profile: person }));
  return (
    <ProfileCard
      icon={icon}
      title={text(title)}
      edit={isOwn ? { label: text(editLabel), open: openEditor } : undefined}
    >
      {entries.length > 0 ? (
        // biome-ignore lint/a11y/noNoninteractiveTabindex: allows scrolling with the keyboard
        <ul className={styles.entries} tabIndex={0} aria-label={text(title)}>
          {entries.map((entry, index) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: an entry may occur twice
            <li key={index} className={styles.entry} dir="auto">
              {entry}
            </li>
          ))}
        </ul>
      ) : (
        <button type="button" className={styles.add} onClick={openEditor}>
          {text('add')}
          <Icon icon={add} />
        </button>
      )}
    </ProfileCard>
  );
}
