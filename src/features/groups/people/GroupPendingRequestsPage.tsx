import { use, useEffect } from 'react';
import { text } from '#/messages/text';
import { appNavigator } from '#/navigation/appNavigator';
import type { PageProps } from '#/navigation/pages/pageTable';
import { AppScaffold } from '#/views/frame/AppScaffold';
import { PageContext } from '#/views/frame/PageContext';
import { NoItemsFound } from '#/views/list/listStates';
import { VirtualList } from '#/views/list/VirtualList';
import { LoadingPlaceholderList } from '#/views/loading/LoadingPlaceholderList';
import { QueryView } from '#/views/query/QueryView';
import { RequestRow } from './RequestRow';
import { useJoinRequests } from './useJoinRequests';

/** Lists the requests to join a group. The page closes when all are answered. */
export function GroupPendingRequestsPage({
  groupId,
  close,
}: PageProps<'groupPendingRequestScreen'>) {
  const { query, requests, decide, refresh } = useJoinRequests(groupId);
  const { isTopEntry } = use(PageContext);
  const areAllAnswered = requests.length > 0 && requests.every(({ answer }) => answer);
  useEffect(() => {
    if (!areAllAnswered) return;
    // If another page covers this one, wait until that has closed.
    return appNavigator().onChange(() => isTopEntry() && close());
  }, [areAllAnswered, isTopEntry, close]);
  return (
    <AppScaffold title={text('pending_request')} onRefresh={refresh}>
      <QueryView query={query} loading={<LoadingPlaceholderList tile="avatarAndLine" count={5} />}>
        {() =>
          requests.length > 0 ? (
            <VirtualList items={requests} getKey={({ person }) => person.id}>
              {(request) => (
                <RequestRow request={request} onDecide={(action) => decide(request, action)} />
              )}
            </VirtualList>
          ) : (
            <NoItemsFound />
          )
        }
      </QueryView>
    </AppScaffold>
  );
}
