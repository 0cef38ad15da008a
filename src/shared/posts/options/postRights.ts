import type { PostDetailsEntity } from '#/models/feed/records';
import type { PostPlace } from '../actions/postPlace';

type Rights = (post: PostDetailsEntity, place: PostPlace) => boolean;

/** Posts that the service writes, that others have answered to, or that show nothing of what is written. */
const finished = new Set([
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

/** Where posts of several groups mix, each post's own group decides. */
const groupOf = (post: PostDetailsEntity, { group, isMixed }: PostPlace) =>
  group && !isMixed ? group : post.groupDetails;

export const mayEdit: Rights = (post, place) =>
  groupOf(post, place).isMember && post.isCreator && !finished.has(post.postType);

export const mayDelete: Rights = (post, place) => {
  const { isMember, isAdmin } = groupOf(post, place);
  return isMember && (isAdmin || post.isCreator);
};

export const mayReport: Rights = ({ isReported, isCreator }) => !isReported && !isCreator;

export const mayForward: Rights = (post, { group = post.groupDetails }) => group.isMember;

/** The company decides which kinds of post may leave it, as the page's group says. */
export const mayShareOnLinkedin: Rights = ({ postType }, { group }) => {
  const { status, enabledPostTypes = [] } = group?.integrationStatus.linkedin ?? {};
  if (status !== '1') return false;
  if (postType === 'awards') return true;
  if (postType === 'appreciate') return enabledPostTypes.includes('awards_appreciations');
  const isMessage = postType === 'post' || postType === 'intro_post';
  return isMessage && enabledPostTypes.includes('message_announcements');
};
