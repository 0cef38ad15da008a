/*
 * Shows the user's picture, name and email as one button that opens their profile. The name comes
 * from the user record and the picture from a stored preference; both are also handed to the
 * profile page when the button is pressed. The rank chip appears only with the leaderboard
 * permission and a rank above zero.
 */
import { chevronForward } from 'ionicons/icons';
import { fullName } from '#/core/format/fullName';
import { usePreference } from '#/core/preferences/usePreference';
import { useHasPermission } from '#/models/access/permissions';
import type { UserDetailsDataModel } from '#/models/people/records';
import { showUserProfile } from '#/navigation/showUserProfile';
import { Icon } from '#/views/art/Icon';
import { AvatarImageView } from '#/views/media/AvatarImageView';
import { EmailAddress } from '#/views/small/EmailAddress';
import { RankChip } from '#/views/small/RankChip';
import styles from './ProfileHeader.module.css';

export function ProfileHeader({ user }: { readonly user: UserDetailsDataModel }) {
  // Read from the preferences instead of `user`, so the picture doesn't depend on the user details
  // that were loaded.
  const picture = usePreference('user_profile_image');
  const hasLeaderboard = useHasPermission('leaderboard');
  // Computed once, so the avatar, the visible text and the opened profile use the same name.
  const name = fullName(user);
  return (
    <button
      type="button"
      className={styles.header}
      onClick={() => showUserProfile(String(user.employeeUserId), { name, picture })}
    >
      <AvatarImageView url={picture} name={name} size={56} />
      <span className={styles.person}>
        <span className={styles.nameRow}>
          <span className={styles.name} dir="auto">
            {name}
          </span>
          {hasLeaderboard && user.leaderBoardRank > 0 && <RankChip rank={user.leaderBoardRank} />}
        </span>
        <span className={styles.email} dir="auto">
          <EmailAddress>{user.employeeEmail}</EmailAddress>
        </span>
      </span>
      <Icon className={styles.arrow} icon={chevronForward} flipRtl />
    </button>
  );
}
