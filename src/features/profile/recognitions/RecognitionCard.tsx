import type { ReactNode } from 'react';
import styles from './RecognitionCard.module.css';
import { openRecognition, type Recognition } from './recognition';

interface RecognitionCardProps {
  readonly recognition: Recognition;
  /** Goes to its post, by way of whatever has to be done before. */
  readonly leave?: (go: () => unknown) => void;
  readonly children: ReactNode;
}

/** The ground of a recognition, which leads to its post if it has one. */
export function RecognitionCard({ recognition, leave, children }: RecognitionCardProps) {
  if (!recognition.link) return <div className={styles.card}>{children}</div>;
  const open = () => openRecognition(recognition);
  return (
    <button type="button" className={styles.card} onClick={() => (leave ? leave(open) : open())}>
      {children}
    </button>
  );
}
