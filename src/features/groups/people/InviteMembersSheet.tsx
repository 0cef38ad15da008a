import { useQuery } from '#/core/state/useQuery';
import { text } from '#/messages/text';
import { groupUpdates } from '#/models/groups/groupUpdates';
import { fetchGroup } from '#/models/groups/operations';
import type { PageProps } from '#/navigation/pages/pageTable';
import { usePageTitle } from '#/views/frame/PageContext';
import { QueryView } from '#/views/query/QueryView';
import { InviteForm } from './InviteForm';

export function InviteMembersSheet({ groupId, close }: PageProps<'inviteMembersSheet'>) {
  usePageTitle(text('invite_members'));
  const group = useQuery(fetchGroup, groupId, { updatedBy: groupUpdates });
  return (
    <QueryView query={group}>{(group) => <InviteForm group={group} close={close} />}</QueryView>
  );
}
