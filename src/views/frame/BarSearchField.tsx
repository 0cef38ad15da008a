import type { Ref } from 'react';
import type { SearchText } from '#/core/state/useSearchText';
import { leaveOnEnter } from '#/views/input/leaveOnEnter';
import styles from './BarSearchField.module.css';

interface BarSearchFieldProps {
  readonly search: Pick<SearchText, 'typed' | 'type'>;
  readonly hint: string;
  readonly ref: Ref<HTMLInputElement>;
  readonly onFocus?: () => void;
}

/** A search field in place of a page's title. */
export function BarSearchField({
  search: { typed, type },
  hint,
  ref,
  onFocus,
}: BarSearchFieldProps) {
  return (
    <input
      ref={ref}
      className={styles.field}
      value={typed}
      dir="auto"
      placeholder={hint}
      aria-label={hint}
      enterKeyHint="search"
      onFocus={onFocus}
      onKeyDown={leaveOnEnter}
      onChange={({ target }) => type(target.value)}
    />
  );
}
