import { text } from '#/messages/text';
import { useMay } from '#/models/access/may';
import { AppRouteInfo } from '#/models/navigation';
import type { ProfileUserEntity } from '#/models/profile/records';
import { appNavigator } from '#/navigation/appNavigator';
import { copyText } from '#/navigation/copyText';
import { usePageTitle } from '#/views/frame/PageContext';
import { EmailText } from '#/views/small/EmailText';
import { RankChip } from '#/views/small/RankChip';
import styles from './ProfileHeader.module.css';
import { ProfilePhoto } from './ProfilePhoto';

interface ProfileHeaderProps {
  readonly person: ProfileUserEntity;
  readonly userId: string;
  readonly isOwn: boolean;
  readonly leave: (go: () => unknown) => void;
}

/** Face and name, and the ways to the people around them and to the leaderboard. */
export function ProfileHeader({ person, userId, isOwn, leave }: ProfileHeaderProps) {
  usePageTitle(person.fullName);
  const hasLeaderboard = useMay('leaderboard');
  const hasChart = useMay('orgChart');
  const { employeeEmail: email, leaderboardrank: rank } = person;
  const role = [person.designationName, person.departmentName].filter(Boolean).join(' | ');
  const openChart = () =>
    leave(() => appNavigator().push(AppRouteInfo.employeeOrgChartPage({ userId })));
  return (
    <header className={styles.header}>
      <div className={styles.portrait}>
        <ProfilePhoto person={person} isOwn={isOwn} />
        {hasLeaderboard && rank > 0 && (
          <button
            type="button"
            className={styles.rank}
            aria-label={`${text('leaderboard')} ${rank}`}
            onClick={() => leave(() => appNavigator().push(AppRouteInfo.leaderboardPage()))}
          >
            <RankChip rank={rank} />
          </button>
        )}
      </div>
      <div className={styles.about}>
        <h1 className={styles.name} dir="auto">
          {person.fullName}
        </h1>
        <button
          type="button"
          className={role ? styles.role : styles.noRole}
          disabled={!hasChart}
          onClick={openChart}
        >
          <bdi>{role || text('department_not_available')}</bdi>
        </button>
        {email && (
          <button
            type="button"
            className={styles.email}
            onClick={() => copyText(email, text('email_copied'))}
          >
            <bdi>
              <EmailText>{email}</EmailText>
            </bdi>
          </button>
        )}
      </div>
    </header>
  );
}
