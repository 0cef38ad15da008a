import { IonToggle } from '@ionic/react';
import styles from './VisibilityRow.module.css';

interface VisibilityRowProps {
  readonly label: string;
  readonly value: string;
  readonly isVisible: boolean;
  readonly onChange: (isVisible: boolean) => void;
}

/** What isn't known can't be shown either. */
export function VisibilityRow({ label, value, isVisible, onChange }: VisibilityRowProps) {
  const content = (
    <span className={styles.about}>
      <span className={styles.label}>{label}</span>
      <bdi className={styles.value}>{value || '--'}</bdi>
    </span>
  );
  if (!value) return <div className={styles.row}>{content}</div>;
  return (
    <IonToggle
      className={styles.row}
      checked={isVisible}
      onIonChange={({ detail }) => onChange(detail.checked)}
    >
      {content}
    </IonToggle>
  );
}
