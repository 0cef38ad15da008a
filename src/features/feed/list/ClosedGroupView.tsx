/*
 * Takes the place of the post list when a closed group hides its posts from a guest, and offers
 * the button for joining.
 */
import { text } from '#/messages/text';
import type { GroupDetailsEntity } from '#/models/groups/records';
import { JoinGroupButton } from '#/shared/groups/JoinGroupButton';
import { Padlock } from '#/views/art/Padlock';
import { EmptyState } from '#/views/loading/EmptyState';

export function ClosedGroupView({ group }: { readonly group: GroupDetailsEntity }) {
  return (
    <EmptyState
      picture={<Padlock />}
      title={text('discussions_only_viewed_members')}
      message={text('send_joining_request_group')}
      action={<JoinGroupButton group={group} />}
    />
  );
}
