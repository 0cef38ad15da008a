import { peopleOutline } from 'ionicons/icons';
import { text } from '#/messages/text';
import type { MyTeamEntity } from '#/models/people/records';
import { openPath } from '#/navigation/openPath';
import { showUserProfile } from '#/navigation/showUserProfile';
import { ShimmerPlaceholder } from '#/views/loading/ShimmerPlaceholder';
import { AvatarImageView } from '#/views/media/AvatarImageView';
import { SectionHeading } from '#/views/small/SectionHeading';
import { MenuRow } from './MenuRow';
import styles from './MyTeam.module.css';

/**
 * The number of tiles that fit in a row. In larger teams, the last tile shows the number of hidden members.
 */
const MAX_VISIBLE_MEMBERS = 4;

const openDirectory = () => openPath('/employeeDirectory');

interface MyTeamProps {
  readonly team: readonly MyTeamEntity[];
  readonly hasLoaded: boolean;
}

export function MyTeam({ team, hasLoaded }: MyTeamProps) {
  return (
    <section>
      <div className={styles.heading}>
        <SectionHeading
          title={text('my_team')}
          onSeeAll={team.length > 0 ? openDirectory : undefined}
        />
      </div>
      {team.length > 0 ? (
        <TeamStrip team={team} />
      ) : hasLoaded ? (
        <MenuRow icon={peopleOutline} label={text('employee_directory')} onPress={openDirectory} />
      ) : (
        <TeamStripPlaceholder />
      )}
    </section>
  );
}

/**
 * A placeholder as high as most teams. Otherwise, the rows below would move while the user is
 * tapping them.
 */
const TeamStripPlaceholder = () => (
  <ShimmerPlaceholder>
    <div className={styles.strip}>
      {Array.from({ length: MAX_VISIBLE_MEMBERS }, (_, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the items are identical
        <div key={index} className={styles.tile}>
          <span className={styles.count} />
          <span className={styles.namePlaceholder} />
        </div>
      ))}
    </div>
  </ShimmerPlaceholder>
);

function TeamStrip({ team }: { readonly team: readonly MyTeamEntity[] }) {
  const visibleMembers =
    team.length > MAX_VISIBLE_MEMBERS ? team.slice(0, MAX_VISIBLE_MEMBERS - 1) : team;
  const hiddenCount = team.length - visibleMembers.length;
  return (
    <div className={styles.strip}>
      {visibleMembers.map(({ userId, userDetail: { userName, profilePic } }) => (
        <button
          key={userId}
          type="button"
          className={styles.tile}
          onClick={() => showUserProfile(String(userId), { name: userName, picture: profilePic })}
        >
          <AvatarImageView url={profilePic} name={userName} size={56} />
          <span className={styles.name} dir="auto">
            {userName}
          </span>
        </button>
      ))}
      {hiddenCount > 0 && (
        <button type="button" className={styles.tile} onClick={openDirectory}>
          <bdi dir="ltr" className={styles.count}>
            +{hiddenCount}
          </bdi>
          <span className={styles.more}>{text('more')}</span>
        </button>
      )}
    </div>
  );
}
