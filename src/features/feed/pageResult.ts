import type { PostDetailsEntity } from '#/models/feed/records';

/** What a post's own page says when it closes, for the list that it was opened from. */
export type PostPageResult =
  | { readonly postAction: 'postActionDelete' }
  | { readonly postAction: 'postActionUpdate'; readonly data: PostDetailsEntity };
