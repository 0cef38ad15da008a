import { UpdateChannel } from '#/core/updates/updateChannel';
import type { GroupMemberDetailsEntity } from './records';

/** Updates of group members. `reload` takes the id of the group. */
export const memberUpdates = new UpdateChannel<GroupMemberDetailsEntity, 'id'>('id');
