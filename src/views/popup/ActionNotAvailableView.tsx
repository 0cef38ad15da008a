import { IonButton } from '@ionic/react';
import { text } from '#/messages/text';
import { BrowserWindow } from '#/views/art/BrowserWindow';
import styles from './ActionNotAvailableView.module.css';

/** The body of a sheet: this can only be done on the website. */
export function ActionNotAvailableView({ onClose }: { readonly onClose: () => void }) {
  return (
    <div className={styles.view}>
      <BrowserWindow />
      <h2 className={styles.title}>{text('action_not_available_title')}</h2>
      <p className={styles.explanation}>{text('action_not_available_sub_title')}</p>
      <IonButton fill="clear" onClick={onClose}>
        {text('close')}
      </IonButton>
    </div>
  );
}
