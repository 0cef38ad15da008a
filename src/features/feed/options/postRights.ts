import type { PostDetailsEntity } from '#/models/feed/records';
import type { FeedState } from '../feedState';

type Rights = (post: PostDetailsEntity, page: FeedState) => boolean;

/** Posts that the service writes, or that others have answered to. */
const finished = new Set([
  'leaderboard',
  'poll',
  'appreciate',
  'awards',
  'today_joining',
  'today_work_anniversary',
  'today_birthday',
]);

/** Where the posts of all groups mix, each one's own group counts. */
const groupOf = (post: PostDetailsEntity, page: FeedState) =>
  page.shouldFetchGroupSpecificFeed ? page.groupDetails : post.groupDetails;

export const mayEdit: Rights = (post, page) =>
  groupOf(post, page).isMember && post.isCreator && !finished.has(post.postType);

export const mayDelete: Rights = (post, page) => {
  const { isMember, isAdmin } = groupOf(post, page);
  return isMember && (isAdmin || post.isCreator);
};

export const mayReport: Rights = ({ isReported, isCreator }) => !isReported && !isCreator;

export const mayForward: Rights = (_, { groupDetails }) => groupDetails.isMember;

/** The company decides which kinds of post may leave it. */
export const mayShareOnLinkedin: Rights = ({ postType }, { groupDetails }) => {
  const { status, enabledPostTypes } = groupDetails.integrationStatus.linkedin;
  if (status !== '1') return false;
  if (postType === 'awards') return true;
  if (postType === 'appreciate') return enabledPostTypes.includes('awards_appreciations');
  const isMessage = postType === 'post' || postType === 'intro_post';
  return isMessage && enabledPostTypes.includes('message_announcements');
};
