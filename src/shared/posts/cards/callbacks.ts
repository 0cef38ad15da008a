import type { FeedPostVariant } from '#/models/enumerations';
import type { PostDetailsEntity } from '#/models/feed/records';

/**
 * The actions that a page provides for its cards. If the object stays the same, a card re-renders only when
 * its own post changes.
 */
export interface PostCardCallbacks {
  /** Adds or removes the user's clap. `undefined` if the user can't clap. */
  readonly onClapToggle?: (post: PostDetailsEntity) => void;
  /** Opens the page of the post. On that page, focuses the comment field instead. */
  readonly onOpenDetails: (post: PostDetailsEntity) => void;
  /** Lets the user choose an action for a post, or a way to share it. */
  readonly onOpenOptions: (post: PostDetailsEntity, sheet: 'more' | 'share') => void;
  /** Shows the posts of a group. If it is `undefined`, group names aren't buttons. */
  readonly onOpenGroup?: (groupId: string) => void;
}

export interface PostCardProps {
  readonly post: PostDetailsEntity;
  readonly variant: FeedPostVariant;
  readonly callbacks: PostCardCallbacks;
}
