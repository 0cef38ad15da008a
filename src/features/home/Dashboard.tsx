import { usePreference } from '#/core/preferences/usePreference';
import type { Query } from '#/core/state/useQuery';
import { useAccessRights } from '#/models/access/accessRights';
import { useMay } from '#/models/access/may';
import type { AppStartUpEntity } from '#/models/home/records';
import { ShimmerPlaceholder } from '#/views/loading/ShimmerPlaceholder';
import { QueryFailed } from '#/views/query/QueryFailed';
import styles from './Dashboard.module.css';
import type { HomeBloc } from './homeBloc';
import { OnboardingBanner } from './OnboardingBanner';
import { PointsCard } from './PointsCard';
import { QuickLinks } from './QuickLinks';
import type { Shortcut } from './ShortcutTile';

export interface DashboardFigures {
  readonly balances: Query<AppStartUpEntity>;
  readonly shortcuts: readonly Shortcut[];
}

interface DashboardProps extends DashboardFigures {
  readonly bloc: HomeBloc;
}

/** What waits for the user above the feed: an unfinished set-up, their points, and ways to go on. */
export function Dashboard({ bloc, balances, shortcuts }: DashboardProps) {
  const isSetupPending = usePreference('is_setup_pending');
  const rights = useAccessRights();
  const isPending = rights.isLoading;
  const canGive = useMay('recogniseEntry') || isPending;
  const canRedeem = useMay('rewardStoreEntry') || isPending;
  const ways = (
    <div className={styles.ways} inert={isPending}>
      {(canGive || canRedeem) && (
        <PointsCard balances={balances} canGive={canGive} canRedeem={canRedeem} />
      )}
      <QuickLinks bloc={bloc} shortcuts={shortcuts} />
    </div>
  );
  return (
    <div className={styles.dashboard}>
      {isSetupPending && <OnboardingBanner bloc={bloc} />}
      {rights.loadFailure && (
        <div className={styles.missing}>
          <QueryFailed query={rights} />
        </div>
      )}
      {isPending ? <ShimmerPlaceholder>{ways}</ShimmerPlaceholder> : ways}
    </div>
  );
}
