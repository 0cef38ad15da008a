import { search as magnifier } from 'ionicons/icons';
import type { SearchText } from '#/core/state/useSearchText';
import { Icon } from '#/views/art/Icon';
import { ClearButton } from './ClearButton';
import { LabeledTextField } from './LabeledTextField';
import styles from './SearchField.module.css';

interface SearchFieldProps {
  readonly search: Pick<SearchText, 'typed' | 'type'>;
  readonly hint: string;
}

/** The search field of a list, with a cross that empties it. */
export function SearchField({ search: { typed, type }, hint }: SearchFieldProps) {
  return (
    <LabeledTextField
      value={typed}
      onChange={type}
      hint={hint}
      keyboard="search"
      suffix={
        typed ? (
          <ClearButton onClear={() => type('')} />
        ) : (
          <Icon className={styles.icon} icon={magnifier} />
        )
      }
    />
  );
}
