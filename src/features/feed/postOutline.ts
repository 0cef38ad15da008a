import { text } from '#/core/records/fields';
import { record } from '#/core/records/record';
import type { PostDetailsEntity } from '#/models/feed/records';

/** What a long list keeps of a post that lies far back. */
export class PostOutline extends record('PostOutline', { postId: text() }) {}

export type ListedPost = PostDetailsEntity | PostOutline;

export function outlineOf(post: ListedPost): PostOutline {
  return post instanceof PostOutline ? post : new PostOutline({ postId: post.postId });
}
