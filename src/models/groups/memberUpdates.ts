import { UpdateChannel } from '#/core/updates/updateChannel';
import type { GroupMemberDetailsEntity } from './records';

/** Who comes into groups. The place is the group's id. */
export const memberUpdates = new UpdateChannel<GroupMemberDetailsEntity, 'id'>('id');
