/*
 * Shows one survey invite as an inbox row with the sender's avatar and a document badge. A tap
 * opens the survey's link and then reports it to the backend.
 */
import { documentText } from 'ionicons/icons';
import type { SurveyInviteModel } from '#/models/home/records';
import { Icon } from '#/views/art/Icon';
import { formatDate } from '#/views/format/dates';
import { ReadMoreText } from '#/views/small/ReadMoreText';
import { BadgedAvatar } from '../BadgedAvatar';
import { InboxRow } from '../InboxRow';
import { useOpenAndReport } from '../useOpenAndReport';

export function SurveyInviteRow({ invite }: { readonly invite: SurveyInviteModel }) {
  const { senderDetails: sender, surveyTitle, subTitle, dateCreated, surveyId, redirect } = invite;
  // `useOpenAndReport` is a hook although it is called within a prop, so it must run on every
  // render. The id that it reports is that of the survey.
  return (
    <InboxRow
      picture={
        <BadgedAvatar
          url={sender.profilePic}
          name={sender.name}
          badge={<Icon icon={documentText} />}
          tint={4}
        />
      }
      title={surveyTitle}
      time={formatDate(dateCreated, 'dd MMM')}
      onOpen={useOpenAndReport(surveyId, redirect)}
    >
      <ReadMoreText>{subTitle}</ReadMoreText>
    </InboxRow>
  );
}
