import {
  GroupDetails,
  GroupDetailsInfoData,
  GroupMenu,
  SearchViewAll,
} from '#/models/groups/replies';
import { createRecord } from '../api/create-reply';
import { toUrl } from '../api/media-urls';
import type { OperationContext } from '../api/operation';
import type { Group } from '../company/groups/group';
import { getRights, isAdmin, isMember } from '../company/groups/membership';
import { posts } from '../company/posts/posts';

/** Returns the picture of a group in the format of the backend: a list as JSON text. */
export const groupIcon = ({ icon }: Group, context: Pick<OperationContext, 'baseUrl'>) =>
  icon && JSON.stringify([{ src: toUrl(icon, context) }]);

function getMembershipStatus(group: Group, { user }: OperationContext): string {
  if (isAdmin(group, user)) return 'admin';
  if (isMember(group, user)) return 'member';
  return group.joinRequests.has(user.id) ? 'request_to_join' : 'notmember';
}

/** All fields of a group. Each record takes those that it declares. */
export const groupFields = (group: Group, context: OperationContext) => ({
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
  loggedinUserType: getMembershipStatus(group, context),
});

/** Returns a group with the user's permissions. */
export function groupDetails(group: Group, context: OperationContext): GroupDetails {
  const { canPost, canComment } = getRights(group, context.user);
  const kinds = { post: true, greetings: true, appreciate: true };
  return createRecord(GroupDetails, {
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
export const groupInfo = (group: Group, context: OperationContext) =>
  new GroupDetailsInfoData({
    ...groupFields(group, context),
    isAdmin: String(isAdmin(group, context.user)),
    adminCount: group.admins.size,
    requestCount: group.joinRequests.size,
  });

export const groupEntry = (group: Group, context: OperationContext) =>
  new SearchViewAll({
    ...groupFields(group, context),
    userType: getMembershipStatus(group, context),
    memberCount: String(group.members.size),
    newcount: countNewPosts(group, context),
  });

export const groupMenuEntry = (group: Group, context: OperationContext) =>
  new GroupMenu({ ...groupFields(group, context), newcount: countNewPosts(group, context) });

const day = 86_400_000;

/**
 * Returns the number of posts by others since the user last opened the group. If the user never
 * did, it counts the posts of the last two days before the backend started.
 */
function countNewPosts(group: Group, { company, user }: OperationContext): number {
  if (!isMember(group, user)) return 0;
  const lastVisit = group.lastVisits.get(user.id) ?? new Date(company.founded.getTime() - 2 * day);
  return posts(company).all.filter(
    ({ groupId, authorId, writtenAt }) =>
      groupId === group.id && authorId !== user.id && writtenAt > lastVisit,
  ).length;
}
