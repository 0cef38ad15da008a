import { documentText } from 'ionicons/icons';
import { run } from '#/core/operations/run';
import { unnoticed } from '#/core/state/runGuarded';
import { useGuard } from '#/core/state/useGuard';
import type { SurveyInviteModel } from '#/models/home/records';
import { updateNotificationData } from '#/models/notifications/operations';
import { openLink } from '#/navigation/links/openLink';
import { Icon } from '#/views/art/Icon';
import { formatDate } from '#/views/format/dates';
import { ReadMoreText } from '#/views/small/ReadMoreText';
import { BadgedAvatar } from '../BadgedAvatar';
import { InboxRow } from '../InboxRow';

export function SurveyInviteRow({ invite }: { readonly invite: SurveyInviteModel }) {
  const { senderDetails: sender, surveyTitle, subTitle, dateCreated, surveyId, redirect } = invite;
  const guard = useGuard();
  const open = async () => {
    await openLink(redirect, { relative: true, fromNotification: true });
    await guard(() => run(updateNotificationData, [surveyId]), unnoticed);
  };
  return (
    <InboxRow
      picture={
        <BadgedAvatar
          address={sender.profilePic}
          name={sender.name}
          badge={<Icon icon={documentText} />}
          tint={4}
        />
      }
      title={<bdi>{surveyTitle}</bdi>}
      time={formatDate(dateCreated, 'dd MMM')}
      onOpen={open}
    >
      <ReadMoreText>{subTitle}</ReadMoreText>
    </InboxRow>
  );
}
