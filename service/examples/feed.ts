import type { MediaEntry } from '#/models/feed/operations';
import type { Group } from '../company/groups/group';
import { groups } from '../company/groups/groups';
import { asRichText } from '../company/plain-text';
import { addComment } from '../company/posts/interactions';
import { COMPANY_AUTHOR_ID, type Post, type PostWithPoll } from '../company/posts/post';
import { publishPost } from '../company/posts/posting';
import { posts } from '../company/posts/posts';
import type { ExampleContext } from './example-context';

function requireExample<T>(item: T | undefined, description: string): T {
  if (item === undefined) throw new Error(`There is no ${description}.`);
  return item;
}

const findPostWhere = (
  { company }: ExampleContext,
  description: string,
  isMatch: (post: Post) => boolean,
) => requireExample(posts(company).all.find(isMatch), description);

const sampleMessage = { message: asRichText('Lunch at noon?'), people: [], attachments: [] };

/** Publishes a new post, because the user may have none yet. */
export function ownPost({ company, user }: ExampleContext): Post {
  publishPost(company, user, groups(company).companyGroup, sampleMessage);
  return findPostWhere(
    { company, user },
    'post of the user',
    ({ authorId }) => authorId === user.id,
  );
}

/** Returns a colleague's post with claps and comments, in the default group. */
export const popularPost = (context: ExampleContext) =>
  findPostWhere(context, 'lively post', ({ authorId, claps, comments, groupId }) => {
    const isForAll = groupId === groups(context.company).companyGroup.id;
    // Users can't comment on the company's automatic posts.
    const isColleague = authorId !== context.user.id && authorId !== COMPANY_AUTHOR_ID;
    return isForAll && isColleague && claps.size > 0 && comments.length > 0;
  });

/** Publishes a comment by the user, and returns its id with that of the post. */
export function ownComment(context: ExampleContext) {
  const post = popularPost(context);
  addComment(context.company, context.user, post, sampleMessage);
  return { postId: post.id, commentId: post.comments[0]?.id ?? '' };
}

export const openPoll = (context: ExampleContext) =>
  findPostWhere(context, 'open poll', ({ poll }) => {
    return poll !== undefined && poll.endsAt > new Date() && !poll.votes.has(context.user.id);
  }) as PostWithPoll;

export function storedVideo(context: ExampleContext): string {
  const isVideo = ({ type }: { type: string }) => type.startsWith('video/');
  const post = findPostWhere(context, 'video', ({ attachments }) => attachments.some(isVideo));
  return `https://fernhill.example/chef/${post.attachments.find(isVideo)?.source}`;
}

const findGroupWhere = (
  { company }: ExampleContext,
  description: string,
  isMatch: (group: Group) => boolean,
) => requireExample(groups(company).all.find(isMatch), description);

/** Returns a closed group with requests to join, of which the user is an admin. */
export const administeredGroup = (context: ExampleContext) =>
  findGroupWhere(context, 'group of the user’s own', ({ admins, joinRequests }) => {
    return admins.has(context.user.id) && joinRequests.size > 0;
  });

export const publicGroup = (context: ExampleContext) =>
  findGroupWhere(context, 'group to join', ({ type, isArchived, members }) => {
    return type === 'open' && !isArchived && !members.has(context.user.id);
  });

/** Returns a member of a group that the user administrates. */
export function memberOf(context: ExampleContext, isAdmin: boolean) {
  const { id: groupId, members, admins } = administeredGroup(context);
  const isMatch = (id: number) => id !== context.user.id && admins.has(id) === isAdmin;
  return { groupId, memberId: String(requireExample([...members].find(isMatch), 'member')) };
}

export const body = (text: string): object => JSON.parse(asRichText(text));

export const gif: MediaEntry = {
  src: 'https://fernhill.example/chef/media/download/gifs/bravo.gif',
  name: '',
  type: 'image/gif',
};
