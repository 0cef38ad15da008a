import { chevronForward } from 'ionicons/icons';
import { text } from '#/messages/text';
import type { Choice } from '#/shared/pick/ChoiceRow';
import { openPicker } from '#/shared/pick/openPicker';
import { Icon } from '#/views/art/Icon';
import styles from './ChoiceField.module.css';
import type { ChoiceToMake } from './choices';

interface ChoiceFieldProps extends ChoiceToMake {
  readonly chosen: Choice | undefined;
  readonly onPick: (choice: Choice) => void;
}

/** Whom or what the decision names. */
export function ChoiceField({ title, ...choice }: ChoiceFieldProps) {
  const { chosen } = choice;
  const label = text(title);
  return (
    <button
      type="button"
      className={styles.field}
      onClick={() => openPicker({ ...choice, title: label })}
    >
      <span className={chosen ? styles.label : styles.open}>{label}*</span>
      {chosen && <bdi className={styles.chosen}>{chosen.name}</bdi>}
      <Icon icon={chevronForward} flipRtl className={styles.more} />
    </button>
  );
}
