/*
 * Flattens the nested permissions of admins and members into four booleans, and links each role to
 * the keys of its two, so that a view can read and change a right by its key.
 */
import type { ResultPermissionEntity } from '#/models/groups/records';

export interface Rights {
  readonly adminControlPost: boolean;
  readonly adminControlComment: boolean;
  readonly memberControlPost: boolean;
  readonly memberControlComment: boolean;
}

/**
 * Both control entities must be present. The edit of the rights checks this when fetching, before
 * it calls this function.
 */
export const toRights = (permission: ResultPermissionEntity): Rights => ({
  adminControlPost: permission.adminControlsEntity.canPost,
  adminControlComment: permission.adminControlsEntity.canComment,
  memberControlPost: permission.memberControlsEntity.canPost,
  memberControlComment: permission.memberControlsEntity.canComment,
});

/** The roles in a group. Non-members have no permissions. */
export const roles = [
  { title: 'group_admin', post: 'adminControlPost', comment: 'adminControlComment' },
  { title: 'group_members', post: 'memberControlPost', comment: 'memberControlComment' },
  { title: 'non_members', post: undefined, comment: undefined },
] as const;
