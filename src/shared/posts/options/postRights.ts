import type { PostDetailsEntity } from '#/models/feed/records';
import type { PostContext } from '../actions/postContext';

type PostPermission = (post: PostDetailsEntity, context: PostContext) => boolean;

/**
 * The types of posts that users can't edit: posts by the backend, posts that others have answered,
 * and posts without a text.
 */
const uneditablePostTypes = new Set([
  'leaderboard',
  'poll',
  'quiz',
  'appreciate',
  'awards',
  'today_joining',
  'new_joinee_v2',
  'today_work_anniversary',
  'today_birthday',
]);

/** In a feed with several groups, the permissions come from the group of the post. */
const findPostGroup = (post: PostDetailsEntity, { group, hasSeveralGroups }: PostContext) =>
  group && !hasSeveralGroups ? group : post.groupDetails;

export const canEdit: PostPermission = (post, context) =>
  findPostGroup(post, context).isMember &&
  post.isCreator &&
  !uneditablePostTypes.has(post.postType);

export const canDelete: PostPermission = (post, context) => {
  const { isMember, isAdmin } = findPostGroup(post, context);
  return isMember && (isAdmin || post.isCreator);
};

export const canReport: PostPermission = ({ isReported, isCreator }) => !isReported && !isCreator;

export const canForward: PostPermission = (post, { group = post.groupDetails }) => group.isMember;

/** The settings of the page's group define which types of posts can be shared. */
export const canShareOnLinkedin: PostPermission = ({ postType }, { group }) => {
  const { status, enabledPostTypes = [] } = group?.integrationStatus.linkedin ?? {};
  if (status !== '1') return false;
  if (postType === 'awards') return true;
  if (postType === 'appreciate') return enabledPostTypes.includes('awards_appreciations');
  const isMessage = postType === 'post' || postType === 'intro_post';
  return isMessage && enabledPostTypes.includes('message_announcements');
};
