import { text } from '#/messages/text';
import { useHasPermission } from '#/models/access/permissions';
import { AppRouteInfo } from '#/models/navigation';
import type { ProfileUserEntity } from '#/models/profile/records';
import { appNavigator } from '#/navigation/appNavigator';
import { copyText } from '#/navigation/copyText';
import { usePageTitle } from '#/views/frame/PageContext';
import { EmailAddress } from '#/views/small/EmailAddress';
import { RankChip } from '#/views/small/RankChip';
import styles from './ProfileHeader.module.css';
import { ProfilePhoto } from './ProfilePhoto';

interface ProfileHeaderProps {
  readonly person: ProfileUserEntity;
  readonly userId: string;
  readonly isOwn: boolean;
  readonly closeAndRun: (action: () => unknown) => void;
}

export function ProfileHeader({ person, userId, isOwn, closeAndRun }: ProfileHeaderProps) {
  usePageTitle(person.fullName);
  const hasLeaderboard = useHasPermission('leaderboard');
  const hasChart = useHasPermission('orgChart');
  const { employeeEmail: email, leaderboardrank: rank } = person;
  const role = [person.designationName, person.departmentName].filter(Boolean).join(' | ');
  const openChart = () =>
    closeAndRun(() => appNavigator().push(AppRouteInfo.employeeOrgChartPage({ userId })));
  return (
    <header className={styles.header}>
      <div className={styles.portrait}>
        <ProfilePhoto person={person} isOwn={isOwn} />
        {hasLeaderboard && rank > 0 && (
          <button
            type="button"
            className={styles.rank}
            aria-label={`${text('leaderboard')} ${rank}`}
            onClick={() => closeAndRun(() => appNavigator().push(AppRouteInfo.leaderboardPage()))}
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
              <EmailAddress>{email}</EmailAddress>
            </bdi>
          </button>
        )}
      </div>
    </header>
  );
}
