import type { FeedPostVariant } from '#/models/enumerations';
import type { PostDetailsEntity } from '#/models/feed/records';

/**
 * What a card leaves to the page that shows it. One object serves all cards of a page; as long as it
 * stays the same, a card renders again only when its own post changes.
 */
export interface PostCardCallbacks {
  /** Claps, or takes the clap back. Absent where the user may not clap. */
  readonly onClapToggle?: (post: PostDetailsEntity) => void;
  /** Opens the post's own page. There it does nothing. */
  readonly onOpenDetails: (post: PostDetailsEntity) => void;
  /** Opens the sheet of what can be done with a post, or that of the ways to share it. */
  readonly onOpenOptions: (post: PostDetailsEntity, sheet: 'more' | 'share') => void;
  /** Shows the posts of a group. Absent where its name is only to be read. */
  readonly onOpenGroup?: (groupId: string) => void;
}

export interface PostCardProps {
  readonly post: PostDetailsEntity;
  readonly variant: FeedPostVariant;
  readonly callbacks: PostCardCallbacks;
}
