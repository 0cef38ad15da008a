import type { ReactNode } from 'react';
import styles from './PostLink.module.css';
import { openRecognition, type Recognition } from './recognition';

interface PostLinkProps {
  readonly recognition: Recognition;
  /** Closes the current page before it runs the action. Set on profiles. */
  readonly closeAndRun?: (action: () => unknown) => void;
  readonly children: ReactNode;
}

/** The card of a recognition. Clicking it opens its post, if there is one. */
export function PostLink({ recognition, closeAndRun, children }: PostLinkProps) {
  if (!recognition.link) return <div className={styles.card}>{children}</div>;
  const openPost = () => openRecognition(recognition);
  return (
    <button
      type="button"
      className={styles.card}
      onClick={() => (closeAndRun ? closeAndRun(openPost) : openPost())}
    >
      {children}
    </button>
  );
}
