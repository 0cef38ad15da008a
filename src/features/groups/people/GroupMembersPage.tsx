import { usePagedQuery } from '#/core/paging/usePagedQuery';
import { useQuery } from '#/core/state/useQuery';
import { text } from '#/messages/text';
import { isGroupAdmin } from '#/models/groups/groupMembership';
import { groupUpdates } from '#/models/groups/groupUpdates';
import { memberUpdates } from '#/models/groups/memberUpdates';
import { fetchGroup, fetchGroupMembers, fetchPendingRequests } from '#/models/groups/operations';
import { AppRouteInfo } from '#/models/navigation';
import { appNavigator } from '#/navigation/appNavigator';
import { AppScaffold } from '#/views/frame/AppScaffold';
import { AppPagedListView } from '#/views/list/AppPagedListView';
import { LoadingPlaceholderList } from '#/views/loading/LoadingPlaceholderList';
import { PartialQueryError } from '#/views/query/PartialQueryError';
import { PendingRequestsBar } from '#/views/small/PendingRequestsBar';
import { MemberRow } from './MemberRow';
import { useMemberActions } from './useMemberActions';

export function GroupMembersPage({ groupId }: { readonly groupId: string }) {
  const group = useQuery(fetchGroup, groupId, { updatedBy: groupUpdates });
  const members = usePagedQuery(fetchGroupMembers, groupId, {
    updatedBy: memberUpdates,
    isAffectedBy: (changedId) => changedId === groupId,
  });
  const offerActions = useMemberActions(groupId, members);

  const openRequests = () =>
    void appNavigator().push(AppRouteInfo.groupPendingRequestScreen({ groupId }));

  const { value } = group;
  const isAdmin = value !== undefined && isGroupAdmin(value);
  const pendingRequests = useQuery(fetchPendingRequests, groupId, {
    isReady: isAdmin,
    // Members who have joined or left may have had a pending request.
    invalidatedBy: groupUpdates,
  });
  // Use the count of the group until the requests have loaded.
  const { requestCount = 0 } = pendingRequests.value ?? value ?? {};
  const placeholder = <LoadingPlaceholderList tile="avatarAndLine" />;
  // Wait for the content above the list. It would push the list down while the user is tapping it.
  const isHeaderReady = value !== undefined || !group.isLoading;
  return (
    <AppScaffold
      title={text('members')}
      onRefresh={() => Promise.all([group.reload(), pendingRequests.reload(), members.refetch()])}
    >
      {group.loadFailure && !value && <PartialQueryError query={group} list={members.list} />}
      {isAdmin && requestCount > 0 && (
        <PendingRequestsBar
          message={text('take_action_on_pending_request')}
          onView={openRequests}
        />
      )}
      {isHeaderReady ? (
        <AppPagedListView pagination={members} loading={placeholder}>
          {(member) => (
            <MemberRow
              member={member}
              onActions={isAdmin ? () => offerActions(member) : undefined}
            />
          )}
        </AppPagedListView>
      ) : (
        placeholder
      )}
    </AppScaffold>
  );
}
