import { help } from 'ionicons/icons';
import { openLink } from '#/navigation/links/openLink';
import { Icon } from '#/views/art/Icon';
import { AddressLink } from '#/views/rich-text/AddressLink';
import type { PostCardProps } from '../callbacks';
import { PostCardBody } from '../parts/PostCardBody';
import styles from './QuizPostCard.module.css';

/** An invitation to a quiz, which is played where its address leads. */
export function QuizPostCard(card: PostCardProps) {
  const { title, description, url } = card.post.thumbnail;
  return (
    <PostCardBody {...card}>
      <div className={styles.quiz}>
        <span className={styles.sign}>
          <Icon icon={help} flipRtl />
        </span>
        <div className={styles.about}>
          {title && (
            <h3 className={styles.title} dir="auto">
              {title}
            </h3>
          )}
          <p className={styles.description} dir="auto">
            {description}
          </p>
          <p className={styles.address} dir="auto">
            <AddressLink address={url} onTap={() => openLink(url)}>
              {url}
            </AddressLink>
          </p>
        </div>
      </div>
    </PostCardBody>
  );
}
