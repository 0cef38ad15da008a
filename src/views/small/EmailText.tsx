import { Fragment } from 'react';
import styles from './EmailText.module.css';

/**
 * An address that has no room in one line breaks before its "@", not within a word. Where there
 * is little room it may also break before a dot.
 */
export const EmailText = ({ children }: { readonly children: string }) =>
  children.includes('@')
    ? children.split(/(?=[.@])/).map((part, place) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the parts have no state, and may be equal
        <Fragment key={place}>
          {place > 0 && <wbr className={part.startsWith('.') ? styles.within : undefined} />}
          {part}
        </Fragment>
      ))
    : children;
