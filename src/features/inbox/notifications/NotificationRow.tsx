/*
 * Shows one notification as an inbox row with its sender, age and text. The row keeps no state of
 * its own: `useOpenNotification` supplies the tap handler, which marks an unread notification as
 * read and follows its link.
 */
import type { DatumNotification } from '#/models/notifications/records';
import { useClock } from '#/views/format/clock';
import { feedRelativeTimeText } from '#/views/format/relativeTime';
import { NetworkImageView } from '#/views/media/NetworkImageView';
import { ReadMoreText } from '#/views/small/ReadMoreText';
import { BadgedAvatar } from '../BadgedAvatar';
import { InboxRow } from '../InboxRow';
import { useOpenNotification } from '../useOpenNotification';

export function NotificationRow({ notification }: { readonly notification: DatumNotification }) {
  const { read, dateAdded, categoryIcon, senderDetails: sender } = notification;
  const { title, body } = notification.listingParams;
  // Two hooks are called within the props below. They run on every render of this component, so
  // they must not move into a condition. An empty title is replaced by the sender's name.
  return (
    <InboxRow
      picture={
        <BadgedAvatar
          url={sender.profilePic}
          name={sender.name}
          badge={<NetworkImageView source={categoryIcon} width={18} height={18} />}
        />
      }
      title={title || sender.name}
      time={useClock(() => feedRelativeTimeText(dateAdded))}
      isUnread={read === 0}
      onOpen={useOpenNotification(notification)}
    >
      <ReadMoreText>{body}</ReadMoreText>
    </InboxRow>
  );
}
