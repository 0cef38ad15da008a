import { asSinglePage } from '#/core/paging/asSinglePage';
import { usePagedQuery } from '#/core/paging/usePagedQuery';
import { text } from '#/messages/text';
import { fetchPendingUsers } from '#/models/groups/operations';
import type { PageProps } from '#/navigation/pages/pageTable';
import { AppScaffold } from '#/views/frame/AppScaffold';
import { AppPagedListView } from '#/views/list/AppPagedListView';
import { LoadingPlaceholderList } from '#/views/loading/LoadingPlaceholderList';
import { RequestRow } from './RequestRow';

const fetchRequests = asSinglePage(fetchPendingUsers);

/** Lists the requests to join a group. The page closes after the last one is decided. */
export function GroupPendingRequestsPage({
  groupId,
  close,
}: PageProps<'groupPendingRequestScreen'>) {
  const requests = usePagedQuery(fetchRequests, groupId, { idOf: ({ id }) => id });
  const closeAfterLast = () => {
    const { items, failure } = requests.list.value;
    if (items.length === 0 && !failure) close();
  };
  const removeRequest = (id: number) => {
    requests.remove(id);
    closeAfterLast();
  };
  /** Refetches the requests. Another admin may have decided all of them. */
  const reload = () => requests.refetch().then(closeAfterLast);
  return (
    <AppScaffold title={text('pending_request')} onRefresh={reload}>
      <AppPagedListView
        pagination={requests}
        loading={<LoadingPlaceholderList tile="avatarAndLine" count={5} />}
      >
        {(request) => (
          <RequestRow
            groupId={groupId}
            request={request}
            onDecided={() => removeRequest(request.id)}
            onStale={reload}
          />
        )}
      </AppPagedListView>
    </AppScaffold>
  );
}
