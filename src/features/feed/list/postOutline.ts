import { string } from '#/core/records/fields';
import { record } from '#/core/records/record';
import { PostDetailsEntity } from '#/models/feed/records';

/** Replaces a post far back in a long list, to save memory. */
export class PostOutline extends record('PostOutline', { postId: string() }) {
  /** Ignores partial updates. A complete post replaces the outline. */
  override copyWith(patch: object): this {
    return patch instanceof PostDetailsEntity ? (patch as unknown as this) : this;
  }
}

export type ListedPost = PostDetailsEntity | PostOutline;

export function toPostOutline(post: ListedPost): PostOutline {
  return post instanceof PostOutline ? post : new PostOutline({ postId: post.postId });
}
