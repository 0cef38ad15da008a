import { usePreference } from '#/core/preferences/usePreference';
import { useBloc } from '#/core/state/useBloc';
import type { AppStartUpEntity } from '#/models/home/records';
import styles from './Dashboard.module.css';
import type { HomeBloc } from './homeBloc';
import { OnboardingBanner } from './OnboardingBanner';
import { PointsCard } from './PointsCard';
import { QuickLinks } from './QuickLinks';
import type { Shortcut } from './ShortcutTile';

export interface DashboardFigures {
  readonly balances: AppStartUpEntity;
  readonly shortcuts: readonly Shortcut[];
  /** The user may have given or spent points. */
  readonly onOutdated: () => void;
}

interface DashboardProps extends DashboardFigures {
  readonly bloc: HomeBloc;
}

/** What waits for the user above the feed: an unfinished set-up, their points, and ways to go on. */
export function Dashboard({ bloc, balances, shortcuts, onOutdated }: DashboardProps) {
  const { stepCompleted, totalStep } = useBloc(bloc, (state) => state.diyCheckStatusModel);
  const menu = usePreference('aclMenuList');
  const canGive = menu.includes('menuName.appreciateList');
  const canRedeem = menu.includes('menuName.rewardStore');
  return (
    <div className={styles.dashboard}>
      {stepCompleted !== totalStep && <OnboardingBanner bloc={bloc} />}
      {(canGive || canRedeem) && (
        <PointsCard
          toGive={canGive ? balances.availableBalance : undefined}
          toRedeem={canRedeem ? balances.points : undefined}
          onOutdated={onOutdated}
        />
      )}
      <QuickLinks bloc={bloc} shortcuts={shortcuts} />
    </div>
  );
}
