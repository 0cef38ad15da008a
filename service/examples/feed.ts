import type { MediaEntry } from '#/models/feed/operations';
import type { Group } from '../company/groups/group';
import { groups } from '../company/groups/groups';
import { asRichText } from '../company/plain-text';
import { comment } from '../company/posts/answering';
import { type Post, theCompany, type WithPoll } from '../company/posts/post';
import { publish } from '../company/posts/posting';
import { posts } from '../company/posts/posts';
import type { Scene } from './scene';

function found<T>(thing: T | undefined, what: string): T {
  if (thing === undefined) throw new Error(`There is no ${what}.`);
  return thing;
}

const postThat = ({ company }: Scene, what: string, fits: (post: Post) => boolean) =>
  found(posts(company).all.find(fits), what);

const words = { message: asRichText('Lunch at noon?'), people: [], attachments: [] };

/** Publishes a new post, because the user may have none yet. */
export function ownPost({ company, user }: Scene): Post {
  publish(company, user, groups(company).everyone, words);
  return postThat({ company, user }, 'post of the user', ({ authorId }) => authorId === user.id);
}

/** Returns a colleague's post with claps and comments, in the default group. */
export const livelyPost = (scene: Scene) =>
  postThat(scene, 'lively post', ({ authorId, claps, comments, groupId }) => {
    const isForAll = groupId === groups(scene.company).everyone.id;
    // Users can't comment on the company's automatic posts.
    const isColleague = authorId !== scene.user.id && authorId !== theCompany;
    return isForAll && isColleague && claps.size > 0 && comments.length > 0;
  });

/** Publishes a comment by the user, and returns its id with that of the post. */
export function ownComment(scene: Scene) {
  const post = livelyPost(scene);
  comment(scene.company, scene.user, post, words);
  return { postId: post.id, commentId: post.comments[0]?.id ?? '' };
}

export const openPoll = (scene: Scene) =>
  postThat(scene, 'open poll', ({ poll }) => {
    return poll !== undefined && poll.endsAt > new Date() && !poll.votes.has(scene.user.id);
  }) as WithPoll;

export function storedVideo(scene: Scene): string {
  const isVideo = ({ type }: { type: string }) => type.startsWith('video/');
  const post = postThat(scene, 'video', ({ attachments }) => attachments.some(isVideo));
  return `https://fernhill.example/chef/${post.attachments.find(isVideo)?.source}`;
}

const groupThat = ({ company }: Scene, what: string, fits: (group: Group) => boolean) =>
  found(groups(company).all.find(fits), what);

/** Returns a closed group with requests to join, of which the user is an admin. */
export const ledGroup = (scene: Scene) =>
  groupThat(scene, 'group of the user’s own', ({ admins, joinRequests }) => {
    return admins.has(scene.user.id) && joinRequests.size > 0;
  });

export const openGroup = (scene: Scene) =>
  groupThat(scene, 'group to join', ({ type, isArchived, members }) => {
    return type === 'open' && !isArchived && !members.has(scene.user.id);
  });

/** Returns a member of a group that the user administrates. */
export function memberOf(scene: Scene, isAdmin: boolean) {
  const { id: groupId, members, admins } = ledGroup(scene);
  const fits = (id: number) => id !== scene.user.id && admins.has(id) === isAdmin;
  return { groupId, memberId: String(found([...members].find(fits), 'member')) };
}

export const body = (text: string): object => JSON.parse(asRichText(text));

export const gif: MediaEntry = {
  src: 'https://fernhill.example/chef/media/download/gifs/bravo.gif',
  name: '',
  type: 'image/gif',
};
