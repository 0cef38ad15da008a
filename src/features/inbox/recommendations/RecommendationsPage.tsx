/*
 * Shows pending and reviewed recommendations on two tabs. One query loads both lists together, and
 * the selected tab only picks one of them from the result, so switching tabs sends no request.
 * `QueryView` covers the time until the result is there, and an empty list gets a message of its
 * own per tab.
 */
import { checkmarkCircle } from 'ionicons/icons';
import { useState } from 'react';
import { run } from '#/core/operations/run';
import { useQuery } from '#/core/state/useQuery';
import { text } from '#/messages/text';
import { fetchRecommendedForYou } from '#/models/home/operations';
import { Icon } from '#/views/art/Icon';
import { AppScaffold } from '#/views/frame/AppScaffold';
import { EmptyState } from '#/views/loading/EmptyState';
import { LoadingPlaceholderList } from '#/views/loading/LoadingPlaceholderList';
import { QueryView } from '#/views/query/QueryView';
import { RecommendationRow } from './RecommendationRow';
import styles from './RecommendationsPage.module.css';

/**
 * The keys are also the names of the tabs. They have to match the tab labels and the lists that
 * `fetchAllRecommendations` returns, because the selected tab is used as a key into each.
 */
const emptyMessages = {
  pending: 'no_recommendation_pending',
  reviewed: 'no_recommendation_review',
} as const;

/**
 * An overview of the latest recommendations. It can only be opened by its URL. The app itself links to
 * `ImportantAlertsPage`, where users can also archive them.
 */
export function RecommendationsPage() {
  const [tab, setTab] = useState<keyof typeof emptyMessages>('pending');
  // The query doesn't depend on `tab`, which keeps its result across tab changes.
  const recommendations = useQuery(fetchAllRecommendations, undefined);
  return (
    <AppScaffold
      background="canvas"
      title={text('recommendations')}
      tabs={{
        labels: { pending: text('pending'), reviewed: text('reviewed') },
        selected: tab,
        onSelect: setTab,
      }}
    >
      <QueryView
        query={recommendations}
        loading={<LoadingPlaceholderList tile="avatarAndTwoThinBars" />}
      >
        {({ [tab]: results }) =>
          results.length > 0 ? (
            <ul className={styles.card}>
              {results.map((recommendation) => (
                <li key={recommendation.notificationId}>
                  <RecommendationRow recommendation={recommendation} />
                </li>
              ))}
            </ul>
          ) : (
            <EmptyState
              picture={<Icon icon={checkmarkCircle} className={styles.done} />}
              message={text(emptyMessages[tab])}
            />
          )
        }
      </QueryView>
    </AppScaffold>
  );
}

/**
 * The requests run one after the other, the reviewed list after the pending one. If either fails,
 * the whole query fails and neither list is shown.
 */
const fetchAllRecommendations = async () => ({
  pending: await run(fetchRecommendedForYou, { dismissed: false }),
  reviewed: await run(fetchRecommendedForYou, { dismissed: true }),
});
