/*
 * Shows the leaderboard's title bar and lets the user change the filter. The filter belongs to the
 * page: the bar hands the current one to the filter page, waits for the result and reports it
 * through `onFilter`.
 */
import { IonButton } from '@ionic/react';
import { filter as funnel, helpCircleOutline } from 'ionicons/icons';
import { text } from '#/messages/text';
import type { FilterMap } from '#/models/leaderboard/operations';
import { AppRouteInfo } from '#/models/navigation';
import { appNavigator } from '#/navigation/appNavigator';
import { Icon } from '#/views/art/Icon';
import { CommonAppBar } from '#/views/frame/CommonAppBar';
import styles from './LeaderboardBar.module.css';

interface LeaderboardBarProps {
  readonly filter: FilterMap;
  readonly onFilter: (filter: FilterMap) => void;
}

/**
 * The title bar, with buttons for the filter and the scoring rules. A dot marks an active filter.
 */
export function LeaderboardBar({ filter, onFilter }: LeaderboardBarProps) {
  // Counts the keys, not their values: `{}` shows no dot, and a single key is enough for one.
  const isFiltered = Object.keys(filter).length > 0;
  const chooseFilter = async () => {
    // The promise of `push` settles with the result of the opened page, so this waits while the
    // user chooses.
    const selectedFilter = await appNavigator().push(
      AppRouteInfo.leaderboardFilterPage({ filterMap: filter }),
    );
    // Leaving the filter page without a result keeps the current filter. An empty object is
    // truthy, so it does get through and removes the filter.
    if (selectedFilter) onFilter(selectedFilter);
  };
  return (
    <CommonAppBar
      title={text('leaderboard')}
      action={
        <>
          <IonButton aria-label={text('filter')} onClick={chooseFilter}>
            <Icon slot="icon-only" icon={funnel} />
            {isFiltered && <span className={styles.dot} />}
          </IonButton>
          <IonButton
            aria-label={text('list_of_events')}
            onClick={() => appNavigator().push(AppRouteInfo.leaderboardHelpPage())}
          >
            <Icon slot="icon-only" icon={helpCircleOutline} flipRtl />
          </IonButton>
        </>
      }
    />
  );
}
