/*
 * Shows a quiz as a card with an icon, a title, a description and a visible link, inside the
 * common card body. It borrows the stylesheet of the link preview card, so changes to those
 * classes also affect quizzes.
 */
import { help } from 'ionicons/icons';
import { openLink } from '#/navigation/links/openLink';
import { Icon } from '#/views/art/Icon';
import { SafeLink } from '#/views/rich-text/SafeLink';
import card from '../attachments/LinkPreviewCard.module.css';
import type { PostCardProps } from '../callbacks';
import { PostCardBody } from '../parts/PostCardBody';
import styles from './QuizPostCard.module.css';

/** An invitation to a quiz on another website. */
export function QuizPostCard(props: PostCardProps) {
  const { title, description, url } = props.post.thumbnail;
  // With `dir="auto"`, each text takes its direction from its own content, so a Latin address
  // still reads from left to right in a right-to-left interface.
  return (
    <PostCardBody {...props}>
      <div className={card.card}>
        <span className={styles.icon}>
          <Icon icon={help} flipRtl />
        </span>
        <div className={card.text}>
          {title && (
            <h3 className={card.title} dir="auto">
              {title}
            </h3>
          )}
          <p className={card.description} dir="auto">
            {description}
          </p>
          <p className={styles.url} dir="auto">
            <SafeLink url={url} onTap={() => openLink(url)}>
              {url}
            </SafeLink>
          </p>
        </div>
      </div>
    </PostCardBody>
  );
}
