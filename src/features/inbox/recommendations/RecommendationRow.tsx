/*
 * Shows one recommendation as an inbox row without body text. A tap opens its link and then
 * reports the notification's id to the backend, both through `useOpenAndReport`.
 */
import type { RecommendationModel } from '#/models/home/records';
import { AppSymbol } from '#/views/art/AppLogo';
import { formatDate } from '#/views/format/dates';
import { AvatarImageView } from '#/views/media/AvatarImageView';
import { InboxRow } from '../InboxRow';
import { useOpenAndReport } from '../useOpenAndReport';
import styles from './RecommendationRow.module.css';

interface RecommendationRowProps {
  readonly recommendation: RecommendationModel;
}

export function RecommendationRow({ recommendation }: RecommendationRowProps) {
  const { title, dateCreated, redirect, notificationId, senderDetails: sender } = recommendation;
  // A sender without a picture is shown as the app's symbol, not as an avatar made from the name.
  // The time has a day and month but no year.
  return (
    <InboxRow
      picture={
        sender.profilePic ? (
          <AvatarImageView url={sender.profilePic} name={sender.name} size={32} />
        ) : (
          <span className={styles.appIcon}>
            <AppSymbol size={20} />
          </span>
        )
      }
      title={title}
      time={formatDate(dateCreated, 'dd MMM')}
      onOpen={useOpenAndReport(notificationId, redirect)}
    />
  );
}
