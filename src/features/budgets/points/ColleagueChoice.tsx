import { PersonRow } from '#/shared/people/PersonRow';
import styles from './ColleagueChoice.module.css';

interface ColleagueChoiceProps {
  /** What the choices of one question have in common. */
  readonly group: string;
  readonly picture: string;
  readonly name: string;
  readonly email: string;
  readonly isChosen: boolean;
  readonly onChoose: () => void;
}

/** One of several colleagues, of whom only one is meant. */
export function ColleagueChoice({ group, isChosen, onChoose, ...colleague }: ColleagueChoiceProps) {
  const { picture, name, email } = colleague;
  return (
    <label className={styles.choice}>
      <PersonRow picture={picture} name={name} designation={email} />
      <input
        type="radio"
        name={group}
        className={styles.mark}
        checked={isChosen}
        onChange={onChoose}
      />
    </label>
  );
}
