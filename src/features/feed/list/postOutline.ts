import { string } from '#/core/records/fields';
import { record } from '#/core/records/record';
import { PostDetailsEntity } from '#/models/feed/records';

/** What a long list keeps of a post that lies far back. */
export class PostOutline extends record('PostOutline', { postId: string() }) {
  /** News of a part are of no use here; the whole post takes its place again. */
  override copyWith(patch: object): this {
    return patch instanceof PostDetailsEntity ? (patch as unknown as this) : this;
  }
}

export type ListedPost = PostDetailsEntity | PostOutline;

export function toPostOutline(post: ListedPost): PostOutline {
  return post instanceof PostOutline ? post : new PostOutline({ postId: post.postId });
}
