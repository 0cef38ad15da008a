import { IonToggle } from '@ionic/react';
import styles from './VisibilityRow.module.css';

interface VisibilityRowProps {
  readonly label: string;
  readonly value: string;
  readonly isVisible: boolean;
  readonly onChange: (isVisible: boolean) => void;
}

/** A switch that shares a personal detail with colleagues. Without a value, there is no switch. */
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
