/*
 * Arranges the area above the company's feed: the banner for a pending setup, an error if the
 * access rights can't be loaded, the points and the shortcuts. The access rights decide whether
 * the points card appears and which of its rows it has.
 */
import { usePreference } from '#/core/preferences/usePreference';
import type { Query } from '#/core/state/useQuery';
import { useAccessRights } from '#/models/access/accessRights';
import { useHasPermission } from '#/models/access/permissions';
import type { AppStartUpEntity } from '#/models/home/records';
import { ShimmerPlaceholder } from '#/views/loading/ShimmerPlaceholder';
import { QueryError } from '#/views/query/QueryError';
import styles from './Dashboard.module.css';
import { HomeShortcuts } from './HomeShortcuts';
import type { HomeBloc } from './homeBloc';
import { OnboardingBanner } from './OnboardingBanner';
import { PointsCard } from './PointsCard';

interface DashboardProps {
  readonly bloc: HomeBloc;
  readonly balances: Query<AppStartUpEntity>;
}

export function Dashboard({ bloc, balances }: DashboardProps) {
  const isSetupPending = usePreference('is_setup_pending');
  const rights = useAccessRights();
  const isPending = rights.isLoading;
  // While the rights load, both permissions count as granted. The placeholder then covers a full
  // card, and a row disappears later only if its permission is missing.
  const canGive = useHasPermission('recogniseEntry') || isPending;
  const canRedeem = useHasPermission('rewardStoreEntry') || isPending;
  // The same content serves as the shape of the placeholder and as the final view. `inert` keeps
  // users from pressing entries before their rights are known.
  const quickAccess = (
    <div className={styles.quickAccess} inert={isPending}>
      {(canGive || canRedeem) && (
        <PointsCard balances={balances} canGive={canGive} canRedeem={canRedeem} />
      )}
      <HomeShortcuts bloc={bloc} />
    </div>
  );
  return (
    <div className={styles.dashboard}>
      {isSetupPending && <OnboardingBanner bloc={bloc} />}
      {rights.loadFailure && (
        <div className={styles.error}>
          <QueryError query={rights} />
        </div>
      )}
      {isPending ? <ShimmerPlaceholder>{quickAccess}</ShimmerPlaceholder> : quickAccess}
    </div>
  );
}
