import styles from './EmailAddress.module.css';

/**
 * An address that has no room in one line breaks before its "@", not within a word. Where there is little
 * room it may also break before a dot. It is read out and copied as the one word that it is.
 */
export const EmailAddress = ({ children }: { readonly children: string }) =>
  children.includes('@')
    ? children.split(/(?=[.@])/).map((part, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the parts have no state, and may be equal
        <span key={index} className={part.startsWith('@') ? styles.half : styles.part}>
          {part}
        </span>
      ))
    : children;
