import { UpdateChannel } from '#/core/updates/updateChannel';
import type { GroupDetailsEntity } from './records';

/** What every record of a group has, be it for a list, a feed or the group's own page. */
type Group = Pick<
  GroupDetailsEntity,
  'groupId' | 'groupName' | 'groupIcon' | 'description' | 'groupType'
>;

/** What is learnt of groups. Joining or leaving one changes the user's rights there: that is a `reload`. */
export const groupUpdates = new UpdateChannel<Group, 'groupId'>('groupId');
