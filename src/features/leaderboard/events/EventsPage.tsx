import { run } from '#/core/operations/run';
import { useQuery } from '#/core/state/useQuery';
import { text } from '#/messages/text';
import { fetchEventList } from '#/models/leaderboard/operations';
import type { LeaderboardEventModel } from '#/models/leaderboard/records';
import { AppScaffold } from '#/views/frame/AppScaffold';
import { LoadingPlaceholderList } from '#/views/loading/LoadingPlaceholderList';
import { NoResultView } from '#/views/loading/NoResultView';
import { QueryView } from '#/views/query/QueryView';
import page from '#/views/theme/page.module.css';
import styles from './EventsPage.module.css';
import { sortByScore } from './sortByScore';

const fetchSortedEvents = async () => sortByScore(await run(fetchEventList));

/** Lists the activities that count for the leaderboard, with their scores. */
export function EventsPage() {
  const events = useQuery(fetchSortedEvents, undefined);
  return (
    <AppScaffold title={text('list_of_events')}>
      <QueryView query={events} loading={<LoadingPlaceholderList />}>
        {(events) =>
          events.length > 0 ? <EventTable events={events} /> : <NoResultView list="leaderboard" />
        }
      </QueryView>
    </AppScaffold>
  );
}

const EventTable = ({ events }: { readonly events: readonly LeaderboardEventModel[] }) => (
  <div className={page.parts}>
    <p className={styles.explanation}>{text('how_to_earn_engagement_units')}</p>
    <table className={styles.events}>
      <thead>
        <tr>
          <th scope="col">{text('events')}</th>
          <th scope="col">{text('engagement_score')}</th>
        </tr>
      </thead>
      <tbody>
        {events.map(({ eventId, activity, karma }) => (
          <tr key={eventId}>
            <td dir="auto">{activity}</td>
            <td>{karma}</td>
          </tr>
        ))}
      </tbody>
    </table>
  </div>
);
