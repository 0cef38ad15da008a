/*
 * Shows a poll with its question, then either results or choices, then a status line with votes
 * and time left. The picked option belongs to the parent, which passes it in and learns of changes
 * through `onPick`.
 */
import { statsChart } from 'ionicons/icons';
import { text } from '#/messages/text';
import type { PollEntity } from '#/models/polls/records';
import { Icon } from '#/views/art/Icon';
import styles from './PollBlock.module.css';
import { PollChoices } from './PollChoices';
import { PollResults } from './PollResults';

interface PollBlockProps {
  readonly poll: PollEntity;
  readonly pickedId: string;
  readonly onPick: (optionId: string) => void;
}

export function PollBlock({ poll, pickedId, onPick }: PollBlockProps) {
  const { question, isPollAnswered, isEnded, results } = poll;
  // A poll without results counts as having no votes.
  const votes = results?.totalResponses ?? 0;
  // An ended poll shows its results even to people who haven't answered. Choices need an explicit
  // 0 in `isPollAnswered`; for other values, an open poll shows just the question and status.
  return (
    <section className={styles.poll}>
      <h3 className={styles.question}>
        <Icon icon={statsChart} />
        <bdi>{question}</bdi>
      </h3>
      {isEnded === 1 || isPollAnswered === 1 ? (
        <PollResults poll={poll} />
      ) : (
        isPollAnswered === 0 && (
          <PollChoices
            question={question}
            options={poll.options ?? []}
            pickedId={pickedId}
            onPick={onPick}
          />
        )
      )}
      <p className={styles.status}>
        <bdi>
          {votes} {text(votes === 1 ? 'vote' : 'votes')}
        </bdi>
        <span className={styles.dot} aria-hidden="true" />
        <bdi>{isEnded === 1 ? text('poll_ended') : timeLeftText(poll)}</bdi>
      </p>
    </section>
  );
}

function timeLeftText({ timeLeft: hours }: PollEntity): string {
  // Rounds down to whole days: 47 hours give 1, and 23 hours give 0, which takes the plural text.
  const days = Math.floor(hours / 24);
  return `${days} ${text(days === 1 ? 'day_left' : 'days_remaining')}`;
}
