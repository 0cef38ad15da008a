import { useId } from 'react';
import type { OptionEntity } from '#/models/polls/records';
import { NetworkImageView } from '#/views/media/NetworkImageView';
import styles from './PollChoices.module.css';

interface PollChoicesProps {
  readonly question: string;
  readonly options: readonly OptionEntity[];
  readonly pickedId: string;
  readonly onPick: (optionId: string) => void;
}

/** The options of a poll in which the user hasn't voted yet. */
export function PollChoices({ question, options, pickedId, onPick }: PollChoicesProps) {
  const name = useId();
  const hasPictures = options.some(({ optionImage }) => optionImage);
  return (
    <div
      className={hasPictures ? styles.pictures : styles.options}
      role="radiogroup"
      aria-label={question}
    >
      {options.map(({ optionId, option, optionImage }) => (
        <label key={optionId} className={styles.option}>
          {optionImage && <NetworkImageView source={optionImage} className={styles.picture} />}
          <span className={styles.bar}>
            <input
              type="radio"
              name={name}
              className={styles.mark}
              checked={optionId === pickedId}
              onChange={() => onPick(optionId)}
            />
            <bdi>{option}</bdi>
          </span>
        </label>
      ))}
    </div>
  );
}
