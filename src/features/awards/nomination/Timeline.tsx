import { text } from '#/messages/text';
import type { NominationDetailsDomain } from '#/models/awards/records';
import { formatDate } from '#/views/format/dates';
import { Chip } from '../NominationStatusChip';
import { Attachments } from './Attachments';
import { approverLabel } from './approverLabel';
import { Statement } from './Statement';
import styles from './Timeline.module.css';

/** The steps of a nomination: its proposal, and the decision at each approval level. */
export function Timeline({ nomination }: { readonly nomination: NominationDetailsDomain }) {
  const { approverList, attachmentList, loggedUserId, nominatorDetails, totalLevel } = nomination;
  return (
    <ol className={styles.timeline}>
      <li className={styles.step} data-status="1" data-next={approverList[0] && nomination.status}>
        <StepTitle title={text('nominator')} date={nomination.dateCreated} />
        <Statement
          person={nominatorDetails.userDetailsData[0]}
          userId={loggedUserId}
          message={nomination.citationMessage}
        >
          {attachmentList.length > 0 && <Attachments attachments={attachmentList} />}
        </Statement>
      </li>
      {approverList.map((approver, index) => (
        <li
          key={`${approver.level}-${approver.id}`}
          className={styles.step}
          data-status={approver.status}
          data-next={approverList[index + 1]?.status}
        >
          <StepTitle
            title={approverLabel(approver.level, totalLevel)}
            date={approver.dateModified || approver.dateCreated}
          />
          <Statement
            person={approver.approverUserData[0]}
            userId={loggedUserId}
            message={approver.message}
          >
            {approver.status === 1 && <Chip kind="good">{text('approved')}</Chip>}
            {approver.status === 2 && <Chip kind="bad">{text('declined')}</Chip>}
          </Statement>
        </li>
      ))}
    </ol>
  );
}

const StepTitle = ({ title, date }: { readonly title: string; readonly date: string }) => (
  <p className={styles.title}>
    <span>{title}</span>
    <span className={styles.date}>{formatDate(date, 'MMM dd')}</span>
  </p>
);
