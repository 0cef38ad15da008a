import { checkmarkCircle } from 'ionicons/icons';
import { text } from '#/messages/text';
import type { OptionEntity, OptionResponseEntity, PollEntity } from '#/models/polls/records';
import { Icon } from '#/views/art/Icon';
import { NetworkImageView } from '#/views/media/NetworkImageView';
import styles from './PollResults.module.css';

export function PollResults({ poll }: { readonly poll: PollEntity }) {
  const { options = [], answer = [], isEnded } = poll;
  const votes = isEnded === 1 ? text('votes') : 'Votes';
  return (
    <ul className={styles.results}>
      {options.map((option, position) => {
        const { optionId, optionImage } = option;
        const { totalResponses, totalResponsesPercentage } = findResult(poll, option, position);
        const isChosen = answer.includes(optionId);
        const percent = Number.parseFloat(totalResponsesPercentage) || 0;
        return (
          <li
            key={optionId}
            className={isChosen ? styles.chosen : styles.result}
            aria-current={isChosen}
          >
            {!isChosen && <span className={styles.bar} style={{ width: `${percent}%` }} />}
            {optionImage.trim() && (
              <NetworkImageView source={optionImage} className={styles.picture} />
            )}
            <bdi className={isEnded === 1 ? styles.endedLabel : styles.label}>
              {option.option} ({totalResponses} {votes})
            </bdi>
            {isChosen && <Icon className={styles.mark} icon={checkmarkCircle} />}
            <span className={styles.percent}>{totalResponsesPercentage}%</span>
          </li>
        );
      })}
    </ul>
  );
}

const noVotes = { totalResponses: 0, totalResponsesPercentage: '0' };

/** Finds the result of an option by its id. Results without ids have the same order as the options. */
function findResult({ results }: PollEntity, { optionId }: OptionEntity, position: number) {
  const responses = results?.optionResponses ?? [];
  const isMatch = (response: OptionResponseEntity, index: number) =>
    response.optionId ? response.optionId === optionId : index === position;
  return responses.find(isMatch) ?? noVotes;
}
