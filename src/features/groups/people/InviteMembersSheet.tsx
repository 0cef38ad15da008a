import { useQuery } from '#/core/state/useQuery';
import { text } from '#/messages/text';
import { fetchGroup } from '#/models/groups/operations';
import { isGroupAdmin } from '#/models/groups/standing';
import type { PageProps } from '#/navigation/pages/pageTable';
import { usePageTitle } from '#/views/frame/PageContext';
import { QueryView } from '#/views/query/QueryView';
import { NoPageAccessView } from '#/views/small/NoPageAccessView';
import { InviteForm } from './InviteForm';

/** Asks colleagues into a group. A link may lead here who isn't one of its admins. */
export function InviteMembersSheet(props: PageProps<'inviteMembersSheet'>) {
  usePageTitle(text('invite_members'));
  const group = useQuery(fetchGroup, props.groupId);
  return (
    <QueryView query={group}>
      {(found) => (isGroupAdmin(found) ? <InviteForm {...props} /> : <NoPageAccessView />)}
    </QueryView>
  );
}
