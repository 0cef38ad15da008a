import { archiveOutline, arrowForward } from 'ionicons/icons';
import { useId } from 'react';
import { text } from '#/messages/text';
import type { DatumNotification } from '#/models/notifications/records';
import { openLink } from '#/navigation/links/openLink';
import { Icon } from '#/views/art/Icon';
import { useClock } from '#/views/format/clock';
import { relativeTimeOrDate } from '#/views/format/relativeTime';
import { AvatarImageView } from '#/views/media/AvatarImageView';
import { IconButton } from '#/views/small/IconButton';
import { ReadMoreText } from '#/views/small/ReadMoreText';
import { InboxRow } from '../InboxRow';
import styles from './AlertRow.module.css';

interface AlertRowProps {
  readonly alert: DatumNotification;
  /** Shows a button to archive the alert, for users who can't swipe. */
  readonly onArchive?: () => void;
  /** Whether the user has just archived the alert. */
  readonly isArchived?: boolean;
}

export function AlertRow({ alert, onArchive, isArchived }: AlertRowProps) {
  const { read, dateAdded, senderDetails: sender, listingParams } = alert;
  const { recommendationBody, recommendationCta, link } = listingParams;
  const title = listingParams.recommendationTitle || sender.name;
  const linkTextId = useId();
  /**
   * Opens the link, which also reports this to the backend. The app must not change `read` itself, because
   * archiving sends back the value that the backend has set.
   */
  const openAlert = () => {
    if (link) void openLink(link, { allowsRelative: true, fromNotification: true });
  };
  return (
    <InboxRow
      picture={<AvatarImageView url={sender.profilePic} name={sender.name} size={36} />}
      title={title}
      time={useClock(() => relativeTimeOrDate(dateAdded, 'MMM d'))}
      isUnread={read === 0}
      onOpen={openAlert}
      describedBy={linkTextId}
      footer={
        <div className={styles.foot}>
          {recommendationCta && (
            <span id={linkTextId} className={styles.action}>
              <bdi>{recommendationCta}</bdi> <Icon icon={arrowForward} flipRtl />
            </span>
          )}
          {isArchived ? (
            <span className={styles.archived}>{text('reviewed')}</span>
          ) : (
            onArchive && (
              <IconButton
                className={styles.archive}
                icon={archiveOutline}
                label={`${text('archive')}: ${title}`}
                onClick={onArchive}
              />
            )
          )}
        </div>
      }
    >
      <ReadMoreText>{recommendationBody}</ReadMoreText>
    </InboxRow>
  );
}
