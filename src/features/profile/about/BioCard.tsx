/*
 * Shows the biography and below it the personal details that the viewer may see. The details come
 * from personalDetails, which supplies the label, the text and the visibility check, so this card
 * only adds icons and order. In the user's own profile, the card also opens the edit page.
 */
import { briefcaseOutline, callOutline, giftOutline, personCircleOutline } from 'ionicons/icons';
import { text } from '#/messages/text';
import { AppRouteInfo } from '#/models/navigation';
import type { ProfileUserEntity } from '#/models/profile/records';
import { appNavigator } from '#/navigation/appNavigator';
import { Icon } from '#/views/art/Icon';
import { DirectedText } from '#/views/small/DirectedLines';
import { birthday, isDetailVisible, joiningDay, phone } from '../personalDetails';
import styles from './BioCard.module.css';
import { ProfileCard } from './ProfileCard';

interface BioCardProps {
  readonly person: ProfileUserEntity;
  readonly isOwn: boolean;
}

/**
 * The order here is the order on the card.
 */
const rows = [
  { icon: giftOutline, personalDetail: birthday },
  { icon: callOutline, personalDetail: phone },
  { icon: briefcaseOutline, personalDetail: joiningDay },
];

export function BioCard({ person, isOwn }: BioCardProps) {
  // A biography of nothing but spaces becomes empty here, and so gets the fallback text and its
  // style.
  const bio = person.details.bio.trim();
  // Hands over the loaded profile, so the edit page can start from it without waiting.
  const openEditor = () =>
    void appNavigator().push(AppRouteInfo.editProfileSheet({ profile: person }));
  // If no row passes the check, the whole list element is left out. A row that passes but has no
  // text shows "--".
  const visibleRows = rows.filter(({ personalDetail }) =>
    isDetailVisible(personalDetail, person, isOwn),
  );
  return (
    <ProfileCard
      icon={personCircleOutline}
      title={text('bio')}
      edit={isOwn ? { label: text('edit_profile'), open: openEditor } : undefined}
    >
      <p className={bio ? styles.bio : styles.noBio} dir="auto">
        <DirectedText>{bio || text('bio_not_available')}</DirectedText>
      </p>
      {visibleRows.length > 0 && (
        <dl className={styles.rows}>
          {visibleRows.map(({ icon, personalDetail }) => (
            <div key={personalDetail.label} className={styles.row}>
              <dt className={styles.label}>
                <Icon className={styles.icon} icon={icon} />
                {text(personalDetail.label)}
              </dt>
              <dd className={styles.value}>
                <bdi>{personalDetail.getText(person) || '--'}</bdi>
              </dd>
            </div>
          ))}
        </dl>
      )}
    </ProfileCard>
  );
}
