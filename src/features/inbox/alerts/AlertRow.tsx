import { archiveOutline, arrowForward } from 'ionicons/icons';
import { text } from '#/messages/text';
import type { DatumNotification } from '#/models/notifications/records';
import { Icon } from '#/views/art/Icon';
import { relativeTimeOrDate } from '#/views/format/ages';
import { directionOf } from '#/views/format/direction';
import { AvatarImageView } from '#/views/media/AvatarImageView';
import { ReadMoreText } from '#/views/small/ReadMoreText';
import { InboxRow } from '../InboxRow';
import { useOpenNotification } from '../useOpenNotification';
import styles from './AlertRow.module.css';

interface AlertRowProps {
  readonly alert: DatumNotification;
  /** For those who can't swipe it away. */
  readonly onArchive?: () => void;
}

export function AlertRow({ alert, onArchive }: AlertRowProps) {
  const { read, dateAdded, senderDetails: sender, listingParams } = alert;
  const { recommendationTitle: title, recommendationBody, recommendationCta } = listingParams;
  return (
    <InboxRow
      picture={<AvatarImageView address={sender.profilePic} name={sender.name} size={36} />}
      title={<bdi dir={directionOf(title)}>{title}</bdi>}
      time={relativeTimeOrDate(dateAdded, 'MMM d')}
      isUnread={read === 0}
      onOpen={useOpenNotification(alert)}
      foot={
        <div className={styles.foot}>
          {recommendationCta && (
            <span className={styles.action}>
              <bdi>{recommendationCta}</bdi> <Icon icon={arrowForward} flipRtl />
            </span>
          )}
          {onArchive && (
            <button
              type="button"
              className={styles.archive}
              aria-label={`${text('archive')}: ${title}`}
              onClick={onArchive}
            >
              <Icon icon={archiveOutline} />
            </button>
          )}
        </div>
      }
    >
      <ReadMoreText>{recommendationBody}</ReadMoreText>
    </InboxRow>
  );
}
