import { AvatarImageView } from '#/views/media/AvatarImageView';
import { NameAndDetail } from '#/views/small/NameAndDetail';
import styles from './ChoiceRow.module.css';

export interface Choice {
  readonly id: string;
  readonly name: string;
  readonly detail: string;
  /** The photo of a colleague. If it is empty, their initials are shown. */
  readonly picture?: string;
}

interface ChoiceRowProps extends Omit<Choice, 'id'> {
  /** The name of a radio group. Without it, several choices can be selected. */
  readonly group?: string;
  readonly isChosen: boolean;
  readonly onChoose: () => void;
}

/** A colleague, budget or the like, with a checkbox or a radio button. */
export const ChoiceRow = ({ group, isChosen, onChoose, ...choice }: ChoiceRowProps) => (
  <label className={styles.choice}>
    {choice.picture !== undefined && (
      <AvatarImageView url={choice.picture} name={choice.name} size={40} />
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
