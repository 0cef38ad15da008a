import { NetworkImageView } from '#/views/media/NetworkImageView';
import type { PostCardProps } from '../callbacks';
import { PostCardBody } from '../parts/PostCardBody';
import { PostMessage } from '../parts/PostMessage';
import styles from './RecognitionPostCard.module.css';

/** Thanks and awards: what was said, and the picture that the service has made of it. */
export function RecognitionPostCard(card: PostCardProps) {
  const { awardFeedVersion, showMoreCitation, message, feedRender } = card.post;
  // The newest pictures have the words in them, unless they were too many.
  const isSaidInPicture = awardFeedVersion === 3 && !showMoreCitation;
  return (
    <PostCardBody {...card}>
      {!isSaidInPicture && <PostMessage message={message} />}
      {feedRender && (
        <NetworkImageView source={feedRender} fit="contain" className={styles.picture} />
      )}
    </PostCardBody>
  );
}
