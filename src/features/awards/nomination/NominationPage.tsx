/*
 * Loads a nomination by its id and shows its award and timeline, with the controls that the user
 * may use: a menu for revoking in the app bar, and a bar for deciding at the bottom. The query
 * listens to `nominationUpdates`, so a decision made elsewhere in the app reaches this page too.
 */
import { useQuery } from '#/core/state/useQuery';
import { text } from '#/messages/text';
import { nominationUpdates } from '#/models/awards/nominationUpdates';
import { fetchNominationDetails } from '#/models/awards/operations';
import type { PageProps } from '#/navigation/pages/pageTable';
import { AppScaffold } from '#/views/frame/AppScaffold';
import { CommonAppBar } from '#/views/frame/CommonAppBar';
import { LoadingPlaceholderList } from '#/views/loading/LoadingPlaceholderList';
import { NoResultView } from '#/views/loading/NoResultView';
import { QueryView } from '#/views/query/QueryView';
import page from '#/views/theme/page.module.css';
import { DecisionBar } from '../decision/DecisionBar';
import { canRevoke } from '../decision/decisions';
import { RevokeMenu } from '../decision/RevokeMenu';
import { nominationTitle } from '../nominationTitle';
import { AwardCard } from './AwardCard';
import { Timeline } from './Timeline';

/**
 * `title` comes from the route and takes precedence. If it is empty, the title is derived from the
 * loaded nomination, and until then a general text is shown.
 */
export function NominationPage({ nominationId, title }: PageProps<'awardDetails'>) {
  const query = useQuery(fetchNominationDetails, nominationId, { updatedBy: nominationUpdates });
  // The backend returns an empty nomination if it doesn't exist, or if the user may not see it.
  const nomination = query.value?.id ? query.value : undefined;
  // `nomination` is `undefined` while nothing is loaded and also for an empty record, so neither
  // case offers the menu or the bar. Inside `QueryView`, the same check tells a real nomination
  // from an empty one, which counts as a successful query but shows `NoResultView`.
  return (
    <AppScaffold
      background="canvas"
      topBar={
        <CommonAppBar
          title={title || (nomination ? nominationTitle(nomination) : text('awards'))}
          action={nomination && canRevoke(nomination) && <RevokeMenu nomination={nomination} />}
        />
      }
      bottomBar={nomination?.isActionable === 1 && <DecisionBar nomination={nomination} />}
      onRefresh={query.reload}
    >
      <QueryView
        query={query}
        loading={<LoadingPlaceholderList tile="avatarAndTwoBars" count={4} />}
      >
        {() =>
          nomination ? (
            <div className={page.parts}>
              <AwardCard nomination={nomination} />
              <Timeline nomination={nomination} />
            </div>
          ) : (
            <NoResultView list="awards" />
          )
        }
      </QueryView>
    </AppScaffold>
  );
}
