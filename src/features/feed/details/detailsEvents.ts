import { nested, text } from '#/core/records/fields';
import { record } from '#/core/records/record';
import { PostDetailsEntity } from '#/models/feed/records';

/** A post's own page opens. Links and notifications know no more than its ids. */
export class FeedPageDetailsInitiated extends record('FeedPageDetailsInitiated', {
  postId: text(),
  groupId: text(),
  postItem: nested(PostDetailsEntity).optional(),
}) {}

/** Announced when the open post is gone, or never was there for this user. */
export class PostNotFound extends record('PostNotFound', { message: text() }) {}
