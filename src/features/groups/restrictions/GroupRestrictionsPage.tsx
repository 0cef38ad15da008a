import { run } from '#/core/operations/run';
import { useQuery } from '#/core/state/useQuery';
import { text } from '#/messages/text';
import { isGroupAdmin } from '#/models/groups/groupMembership';
import { groupUpdates } from '#/models/groups/groupUpdates';
import { fetchGroup, fetchMemberPermission } from '#/models/groups/operations';
import type { PageProps } from '#/navigation/pages/pageTable';
import { AppScaffold } from '#/views/frame/AppScaffold';
import { QueryView } from '#/views/query/QueryView';
import { RightsCards } from './RightsCards';
import { RightsForm } from './RightsForm';
import { toRights } from './rights';

export function GroupRestrictionsPage({ groupId, close }: PageProps<'groupRestrictionScreen'>) {
  const settings = useQuery(fetchSettings, groupId, { updatedBy: groupUpdates });
  return (
    <AppScaffold background="canvas" title={text('content_restriction')}>
      <QueryView query={settings}>
        {({ rights, mayChange }) =>
          mayChange ? (
            <RightsForm groupId={groupId} currentRights={rights} close={close} />
          ) : (
            <RightsCards rights={rights} />
          )
        }
      </QueryView>
    </AppScaffold>
  );
}

async function fetchSettings(groupId: string) {
  const group = await run(fetchGroup, groupId);
  const { result } = await run(fetchMemberPermission, groupId);
  // Without a result, the current permissions are unknown, and saving would revoke all of them.
  const mayChange = isGroupAdmin(group) && result.groupId !== '';
  return { groupId, rights: toRights(result), mayChange };
}
