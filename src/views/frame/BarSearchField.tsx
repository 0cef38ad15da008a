import type { Ref } from 'react';
import type { SearchText } from '#/core/state/useSearchText';
import { blurOnEnter } from '#/views/input/blurOnEnter';
import styles from './BarSearchField.module.css';

interface BarSearchFieldProps {
  readonly search: Pick<SearchText, 'inputText' | 'setInputText'>;
  readonly hint: string;
  readonly ref: Ref<HTMLInputElement>;
  readonly onFocus?: () => void;
}

export function BarSearchField({
  search: { inputText, setInputText },
  hint,
  ref,
  onFocus,
}: BarSearchFieldProps) {
  return (
    <input
      ref={ref}
      className={styles.field}
      value={inputText}
      dir="auto"
      placeholder={hint}
      aria-label={hint}
      enterKeyHint="search"
      onFocus={onFocus}
      onKeyDown={blurOnEnter}
      onChange={({ target }) => setInputText(target.value)}
    />
  );
}
