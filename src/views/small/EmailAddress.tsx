import styles from './EmailAddress.module.css';

/**
 * An email address that wraps before its "@", and on small screens also before dots. Screen readers
 * and the clipboard get it as one word.
 */
export const EmailAddress = ({ children }: { readonly children: string }) =>
  children.includes('@')
    ? children.split(/(?=[.@])/).map((part, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the parts have no state and may be equal
        <span key={index} className={part.startsWith('@') ? styles.half : styles.part}>
          {part}
        </span>
      ))
    : children;
