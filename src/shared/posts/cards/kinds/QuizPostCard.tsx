import { help } from 'ionicons/icons';
import { openLink } from '#/navigation/links/openLink';
import { Icon } from '#/views/art/Icon';
import { AddressLink } from '#/views/rich-text/AddressLink';
import card from '../attachments/LinkPreviewCard.module.css';
import type { PostCardProps } from '../callbacks';
import { PostCardBody } from '../parts/PostCardBody';
import styles from './QuizPostCard.module.css';

/** An invitation to a quiz, which is played where its address leads. */
export function QuizPostCard(props: PostCardProps) {
  const { title, description, url } = props.post.thumbnail;
  return (
    <PostCardBody {...props}>
      <div className={card.card}>
        <span className={styles.sign}>
          <Icon icon={help} flipRtl />
        </span>
        <div className={card.about}>
          {title && (
            <h3 className={card.title} dir="auto">
              {title}
            </h3>
          )}
          <p className={card.description} dir="auto">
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
