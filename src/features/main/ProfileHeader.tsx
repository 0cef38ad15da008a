import { chevronForward } from 'ionicons/icons';
import { fullNameOf } from '#/core/format/names';
import { usePreference } from '#/core/preferences/usePreference';
import { useMay } from '#/models/access/may';
import type { UserDetailsDataModel } from '#/models/people/records';
import { showUserProfile } from '#/navigation/showUserProfile';
import { Icon } from '#/views/art/Icon';
import { AvatarImageView } from '#/views/media/AvatarImageView';
import { EmailText } from '#/views/small/EmailText';
import { RankChip } from '#/views/small/RankChip';
import styles from './ProfileHeader.module.css';

/** Who is signed in, and the way to what colleagues see of them. */
export function ProfileHeader({ user }: { readonly user: UserDetailsDataModel }) {
  const picture = usePreference('user_profile_image');
  const hasLeaderboard = useMay('leaderboard');
  const name = fullNameOf(user);
  return (
    <button
      type="button"
      className={styles.header}
      onClick={() => showUserProfile(String(user.employeeUserId), { name, picture })}
    >
      <AvatarImageView address={picture} name={name} size={56} />
      <span className={styles.person}>
        <span className={styles.first}>
          <span className={styles.name} dir="auto">
            {name}
          </span>
          {hasLeaderboard && user.leaderBoardRank > 0 && <RankChip rank={user.leaderBoardRank} />}
        </span>
        <span className={styles.email} dir="auto">
          <EmailText>{user.employeeEmail}</EmailText>
        </span>
      </span>
      <Icon className={styles.arrow} icon={chevronForward} flipRtl />
    </button>
  );
}
