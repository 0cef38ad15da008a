/*
 * Shows an ordinary post: its message, then a link preview or attachments, inside the common card
 * body.
 */
import { LinkPreviewCard } from '../attachments/LinkPreviewCard';
import { PostImagesGrid } from '../attachments/PostImagesGrid';
import { PostVideoPlayerView } from '../attachments/PostVideoPlayerView';
import type { PostCardProps } from '../callbacks';
import { PostCardBody } from '../parts/PostCardBody';
import { PostMessage } from '../parts/PostMessage';

export function PlainPostCard(card: PostCardProps) {
  const { attachments, thumbnail, message } = card.post;
  // The link preview is left out as soon as there is one attachment. Both attachment views receive
  // the complete list.
  return (
    <PostCardBody {...card}>
      <PostMessage message={message} />
      {attachments.length === 0 && <LinkPreviewCard link={thumbnail} />}
      <PostImagesGrid attachments={attachments} />
      <PostVideoPlayerView attachments={attachments} />
    </PostCardBody>
  );
}
