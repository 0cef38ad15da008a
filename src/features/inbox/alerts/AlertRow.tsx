import { archiveOutline, arrowForward } from 'ionicons/icons';
import { useId } from 'react';
import { text } from '#/messages/text';
import type { DatumNotification } from '#/models/notifications/records';
import { Icon } from '#/views/art/Icon';
import { relativeTimeOrDate } from '#/views/format/ages';
import { useClock } from '#/views/format/clock';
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
  const invitation = useId();
  return (
    <InboxRow
      picture={<AvatarImageView address={sender.profilePic} name={sender.name} size={36} />}
      title={title}
      time={useClock(() => relativeTimeOrDate(dateAdded, 'MMM d'))}
      isUnread={read === 0}
      onOpen={useOpenNotification(alert)}
      invitation={invitation}
      foot={
        <div className={styles.foot}>
          {recommendationCta && (
            <span id={invitation} className={styles.action}>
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
