import type { ReactNode } from 'react';
import styles from './PostLink.module.css';
import { openRecognition, type Recognition } from './recognition';

interface PostLinkProps {
  readonly recognition: Recognition;
  /** Closes the page that the card is on before `go` opens the post. */
  readonly closeAndRun?: (go: () => unknown) => void;
  readonly children: ReactNode;
}

/** The card of a recognition; a press opens its post, if it has one. */
export function PostLink({ recognition, closeAndRun, children }: PostLinkProps) {
  if (!recognition.link) return <div className={styles.card}>{children}</div>;
  const open = () => openRecognition(recognition);
  return (
    <button
      type="button"
      className={styles.card}
      onClick={() => (closeAndRun ? closeAndRun(open) : open())}
    >
      {children}
    </button>
  );
}
