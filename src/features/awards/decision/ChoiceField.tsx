import { chevronForward } from 'ionicons/icons';
import { text } from '#/messages/text';
import type { Choice } from '#/shared/pick/ChoiceRow';
import { openPicker } from '#/shared/pick/openPicker';
import { Icon } from '#/views/art/Icon';
import styles from './ChoiceField.module.css';
import type { RequiredChoice } from './decisionChoices';

interface ChoiceFieldProps extends RequiredChoice {
  readonly selected: Choice | undefined;
  readonly onPick: (choice: Choice) => void;
}

/** Selects the approver, budget or administrator that a decision needs. */
export function ChoiceField({ title, ...choice }: ChoiceFieldProps) {
  const { selected } = choice;
  const label = text(title);
  return (
    <button
      type="button"
      className={styles.field}
      onClick={() => openPicker({ ...choice, title: label })}
    >
      <span className={selected ? styles.label : styles.open}>{label}*</span>
      {selected && <bdi className={styles.chosen}>{selected.name}</bdi>}
      <Icon icon={chevronForward} flipRtl className={styles.more} />
    </button>
  );
}
