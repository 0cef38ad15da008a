import { arrowForward } from 'ionicons/icons';
import { readContent } from '#/core/rich-text/readContent';
import { text } from '#/messages/text';
import type { CoreValueDomain } from '#/models/awards/records';
import { Icon } from '#/views/art/Icon';
import { feedRelativeTimeText } from '#/views/format/ages';
import { AvatarImageView } from '#/views/media/AvatarImageView';
import { NetworkImageView } from '#/views/media/NetworkImageView';
import { StackedAvatars } from '#/views/small/StackedAvatars';
import styles from './CoreValueCard.module.css';

/** Colleagues who were thanked for living one of the company's values, in a list of such posts. */
export function CoreValueCard({ post }: { readonly post: CoreValueDomain }) {
  const { attachments, tags, updatedAt } = post;
  const avatars = tags.map(({ profileImageDp, employeeFullName, userId }) => (
    <AvatarImageView
      key={userId}
      address={profileImageDp}
      name={employeeFullName}
      size={RING_WIDTH}
    />
  ));
  return (
    <div className={styles.card}>
      <div className={styles.value}>
        <NetworkImageView
          source={attachments[0]?.src ?? ''}
          width={36}
          height={36}
          className={styles.picture}
        />
        <Icon icon={arrowForward} flipRtl className={styles.arrow} />
        <StackedAvatars avatars={avatars} />
      </div>
      <div className={styles.about}>
        <p className={styles.time}>{feedRelativeTimeText(updatedAt)}</p>
        <h3 className={styles.names}>{coreValueNamesLine(post)}</h3>
        <p className={styles.excerpt} dir="auto">
          {coreValueMessageExcerpt(post)}
        </p>
      </div>
    </div>
  );
}

/** The inside of the rings. */
const RING_WIDTH = 31;

/** "Ann King | For: Ownership", with what the post has of it. */
function coreValueNamesLine({ tags, attachments }: CoreValueDomain): string {
  const names = tags.length < 2 ? tags[0]?.employeeFullName : text('teams');
  const value = attachments[0]?.name;
  return [names, value && `${text('for_')} ${value}`].filter(Boolean).join(' | ');
}

const coreValueMessageExcerpt = ({ message }: CoreValueDomain) =>
  readContent(message).blocks[0]?.text;
