import { IonButton, IonToolbar } from '@ionic/react';
import type { ReactNode } from 'react';
import { text } from '#/messages/text';
import styles from './CancelBar.module.css';
import { usePageTitle } from './PageContext';

interface CancelBarProps {
  readonly title: string;
  readonly onCancel: () => void;
  /** What keeps the entries, as a `BarButton`. */
  readonly action: ReactNode;
}

/** The bar of a sheet in which something is entered: the way out of it at one side, the way on at the other. */
export function CancelBar({ title, onCancel, action }: CancelBarProps) {
  usePageTitle(title);
  return (
    <IonToolbar>
      <div className={styles.bar}>
        <IonButton fill="clear" color="medium" onClick={onCancel}>
          {text('cancel')}
        </IonButton>
        <h1 className={styles.title}>{title}</h1>
        <div className={styles.action}>{action}</div>
      </div>
    </IonToolbar>
  );
}
