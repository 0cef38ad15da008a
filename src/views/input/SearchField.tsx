import { search as magnifier } from 'ionicons/icons';
import type { SearchText } from '#/core/state/useSearchText';
import { Icon } from '#/views/art/Icon';
import { ClearButton } from './ClearButton';
import { LabeledTextField } from './LabeledTextField';
import styles from './SearchField.module.css';

interface SearchFieldProps {
  readonly search: Pick<SearchText, 'inputText' | 'setInputText'>;
  readonly hint: string;
}

export function SearchField({ search: { inputText, setInputText }, hint }: SearchFieldProps) {
  return (
    <LabeledTextField
      value={inputText}
      onChange={setInputText}
      hint={hint}
      keyboard="search"
      suffix={
        inputText ? (
          <ClearButton onClear={() => setInputText('')} />
        ) : (
          <Icon className={styles.icon} icon={magnifier} />
        )
      }
    />
  );
}
