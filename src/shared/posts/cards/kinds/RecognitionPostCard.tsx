import { NetworkImageView } from '#/views/media/NetworkImageView';
import type { PostCardProps } from '../callbacks';
import { PostCardBody } from '../parts/PostCardBody';
import { PostMessage } from '../parts/PostMessage';
import styles from './RecognitionPostCard.module.css';

/** A thank-you or an award, with its text and the image that the backend has created for it. */
export function RecognitionPostCard(card: PostCardProps) {
  const { awardFeedVersion, showMoreCitation, message, feedRender } = card.post;
  // New images already contain the text, unless it was too long.
  const isTextInImage = awardFeedVersion === 3 && !showMoreCitation;
  return (
    <PostCardBody {...card}>
      {!isTextInImage && <PostMessage message={message} />}
      {feedRender && (
        <NetworkImageView source={feedRender} fit="contain" className={styles.picture} />
      )}
    </PostCardBody>
  );
}
