import { closeCircle, search as magnifier } from 'ionicons/icons';
import type { SearchText } from '#/core/state/useSearchText';
import { text } from '#/messages/text';
import { Icon } from '#/views/art/Icon';
import { LabeledTextField } from './LabeledTextField';
import styles from './SearchField.module.css';

interface SearchFieldProps {
  readonly search: Pick<SearchText, 'typed' | 'type'>;
  readonly hint: string;
}

/** Where one writes what a list is searched for; one press empties it. */
export function SearchField({ search: { typed, type }, hint }: SearchFieldProps) {
  const clear = (
    <button
      type="button"
      className={styles.clear}
      aria-label={text('clear')}
      onClick={() => type('')}
    >
      <Icon icon={closeCircle} />
    </button>
  );
  return (
    <LabeledTextField
      value={typed}
      onChange={type}
      hint={hint}
      suffix={typed ? clear : <Icon className={styles.icon} icon={magnifier} />}
    />
  );
}
