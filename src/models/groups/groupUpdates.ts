import { UpdateChannel } from '#/core/updates/updateChannel';
import type { GroupDetailsEntity } from './records';

/** The fields that all records of groups have in common. */
type Group = Pick<
  GroupDetailsEntity,
  'groupId' | 'groupName' | 'groupIcon' | 'description' | 'groupType'
>;

/**
 * Updates of groups. Use `reload` after joining or leaving one, since this changes the user's permissions
 * there.
 */
export const groupUpdates = new UpdateChannel<Group, 'groupId'>('groupId');
