import { AvatarImageView } from '#/views/media/AvatarImageView';
import { NameAndDetail } from '#/views/small/NameAndDetail';
import styles from './ChoiceRow.module.css';

/** One thing to choose. */
export interface Choice {
  readonly id: string;
  readonly name: string;
  readonly detail: string;
  /** For colleagues; an empty one shows their initials. */
  readonly picture?: string;
}

interface ChoiceRowProps extends Omit<Choice, 'id'> {
  /** What the choices have in common where only one of them is meant. */
  readonly group?: string;
  readonly isChosen: boolean;
  readonly onChoose: () => void;
}

/** A colleague, a budget or the like, to choose one or several of. */
export const ChoiceRow = ({ group, isChosen, onChoose, ...choice }: ChoiceRowProps) => (
  <label className={styles.choice}>
    {choice.picture !== undefined && (
      <AvatarImageView address={choice.picture} name={choice.name} size={40} />
    )}
    <NameAndDetail name={choice.name} detail={choice.detail} />
    <input
      type={group ? 'radio' : 'checkbox'}
      name={group}
      className={styles.mark}
      checked={isChosen}
      onChange={onChoose}
    />
  </label>
);
