/*
 * Renders a recognition in brief, with its giver in front and its own picture trailing.
 */
import { useClock } from '#/views/format/clock';
import { feedRelativeTimeText } from '#/views/format/relativeTime';
import { AvatarImageView } from '#/views/media/AvatarImageView';
import { NetworkImageView } from '#/views/media/NetworkImageView';
import { PictureHeading } from '../PictureHeading';
import type { Recognition } from './recognition';

/**
 * `useClock` is a hook although it is called within the markup, so it must run on each render and
 * can't move into a condition, unlike the message, which is skipped when empty.
 */
export const LatestRecognition = ({ giver, date, message, name, picture }: Recognition) => (
  <>
    <PictureHeading
      picture={<AvatarImageView url={giver.picture} name={giver.name} size={36} />}
      name={giver.name}
      detail={useClock(() => feedRelativeTimeText(date))}
      trailing={
        <NetworkImageView source={picture} alt={name} width={36} height={36} fit="contain" />
      }
    />
    {message && <span dir="auto">{message}</span>}
  </>
);
