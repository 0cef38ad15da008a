import { Updates } from '#/core/state/updates';
import type { GroupMemberDetailsEntity } from './records';

/** Who comes into groups. The place is the group's id. */
export const memberUpdates = new Updates<GroupMemberDetailsEntity, 'id'>('id');
