import { IonButton, IonToolbar } from '@ionic/react';
import type { ReactNode } from 'react';
import { text } from '#/messages/text';
import styles from './CancelBar.module.css';
import { usePageTitle } from './PageContext';

interface CancelBarProps {
  readonly title: string;
  readonly onCancel: () => void;
  /** The button that saves the form, as a `BarButton`. */
  readonly action: ReactNode;
}

/** The bar of a sheet with a form: a cancel button, the title and the main action. */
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
