import {
  GroupDetails,
  GroupDetailsInfoData,
  GroupMenu,
  SearchViewAll,
} from '#/models/groups/replies';
import { fill } from '../api/answer';
import type { Context } from '../api/operation';
import { addressOf } from '../api/sources';
import { isAdmin, isMember, rightsOf } from '../company/groups/belonging';
import type { Group } from '../company/groups/group';
import { posts } from '../company/posts/posts';

/** Returns the picture of a group in the format of the backend: a list as JSON text. */
export const groupIcon = ({ icon }: Group, context: Pick<Context, 'address'>) =>
  icon && JSON.stringify([{ src: addressOf(icon, context) }]);

function standingOf(group: Group, { user }: Context): string {
  if (isAdmin(group, user)) return 'admin';
  if (isMember(group, user)) return 'member';
  return group.joinRequests.has(user.id) ? 'request_to_join' : 'notmember';
}

/** All fields of a group. Each record takes those that it declares. */
export const groupFields = (group: Group, context: Context) => ({
  groupId: group.id,
  groupType: group.type,
  groupName: group.name,
  description: group.description,
  groupIcon: groupIcon(group, context),
  isArchive: Number(group.isArchived),
  pendingRequest: String(group.joinRequests.has(context.user.id)),
  isMember: String(isMember(group, context.user)),
  memberCount: group.members.size,
  feedVisible: Number(group.isVisible),
  loggedinUserType: standingOf(group, context),
});

/** Returns a group with the user's permissions. */
export function groupDetails(group: Group, context: Context): GroupDetails {
  const { canPost, canComment } = rightsOf(group, context.user);
  const kinds = { post: true, greetings: true, appreciate: true };
  return fill(GroupDetails, {
    ...groupFields(group, context),
    isAdmin: isAdmin(group, context.user),
    canPost,
    canComment,
    canPoll: canPost,
    postType: kinds,
    commentType: kinds,
    integrationStatus: {
      giphy: 1,
      linkedin: {
        // Posts in a closed group can't be shared on LinkedIn.
        status: group.type === 'closed' ? '0' : '1',
        enabledPostTypes: ['awards_appreciations', 'message_announcements'],
      },
    },
  });
}

/** Returns a group with the numbers of its members and requests. */
export const groupInfo = (group: Group, context: Context) =>
  new GroupDetailsInfoData({
    ...groupFields(group, context),
    isAdmin: String(isAdmin(group, context.user)),
    adminCount: group.admins.size,
    requestCount: group.joinRequests.size,
  });

export const groupEntry = (group: Group, context: Context) =>
  new SearchViewAll({
    ...groupFields(group, context),
    userType: standingOf(group, context),
    memberCount: String(group.members.size),
    newcount: newPosts(group, context),
  });

export const groupMenuEntry = (group: Group, context: Context) =>
  new GroupMenu({ ...groupFields(group, context), newcount: newPosts(group, context) });

const day = 86_400_000;

/**
 * Returns the number of posts by others since the user last opened the group. If the user never
 * did, it counts the posts of the last two days before the backend started.
 */
function newPosts(group: Group, { company, user }: Context): number {
  if (!isMember(group, user)) return 0;
  const since = group.visits.get(user.id) ?? new Date(company.founded.getTime() - 2 * day);
  return posts(company).all.filter(
    ({ groupId, authorId, writtenAt }) =>
      groupId === group.id && authorId !== user.id && writtenAt > since,
  ).length;
}
