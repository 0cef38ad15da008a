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

/** How many tiles fit side by side; with more people the last one counts the rest. */
const TILES = 4;

const openDirectory = () => openPath('/employeeDirectory');

interface MyTeamProps {
  readonly team: readonly MyTeamEntity[];
  readonly isKnown: boolean;
}

export function MyTeam({ team, isKnown }: MyTeamProps) {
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
      ) : isKnown ? (
        <MenuRow icon={peopleOutline} label={text('employee_directory')} onPress={openDirectory} />
      ) : (
        <AwaitedStrip />
      )}
    </section>
  );
}

/** As high as most teams are, so that the rows below stay where a finger is about to press them. */
const AwaitedStrip = () => (
  <ShimmerPlaceholder>
    <div className={styles.strip}>
      {Array.from({ length: TILES }, (_, place) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: they are all the same
        <div key={place} className={styles.tile}>
          <span className={styles.others} />
          <span className={styles.awaitedName} />
        </div>
      ))}
    </div>
  </ShimmerPlaceholder>
);

function TeamStrip({ team }: { readonly team: readonly MyTeamEntity[] }) {
  const shown = team.length > TILES ? team.slice(0, TILES - 1) : team;
  const others = team.length - shown.length;
  return (
    <div className={styles.strip}>
      {shown.map(({ userId, userDetail: { userName, profilePic } }) => (
        <button
          key={userId}
          type="button"
          className={styles.tile}
          onClick={() => showUserProfile(String(userId), { name: userName, picture: profilePic })}
        >
          <AvatarImageView address={profilePic} name={userName} size={56} />
          <span className={styles.name} dir="auto">
            {userName}
          </span>
        </button>
      ))}
      {others > 0 && (
        <button type="button" className={styles.tile} onClick={openDirectory}>
          <bdi dir="ltr" className={styles.others}>
            +{others}
          </bdi>
          <span className={styles.more}>{text('more')}</span>
        </button>
      )}
    </div>
  );
}
