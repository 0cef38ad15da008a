/*
 * Shows who asks for points and why, and offers to accept or decline. Neither button answers the
 * request itself: both replace this sheet with another one that does.
 */
import { IonButton } from '@ionic/react';
import { text } from '#/messages/text';
import { openSheet } from '#/navigation/openSheet';
import { AcceptSheet } from './AcceptSheet';
import { DeclineSheet } from './DeclineSheet';
import { RequesterRow } from './RequesterRow';
import styles from './RequestSheet.module.css';
import type { RequestSheetProps } from './requestSheetProps';

export function RequestSheet({ request, close }: RequestSheetProps) {
  // The current sheet is closed before the next one opens, so the two aren't stacked. The new
  // sheet must get closeNext, because the close function from the props belongs to the sheet that
  // has just gone.
  const replaceWith = (Sheet: typeof AcceptSheet | typeof DeclineSheet) => {
    close();
    void openSheet((closeNext) => <Sheet request={request} close={closeNext} />);
  };
  return (
    <div className={styles.sheet}>
      <h2 className={styles.title}>{text('budget_request')}</h2>
      <div className={styles.person}>
        <RequesterRow request={request} />
      </div>
      <div>
        <h3 className={styles.label}>{text('reason_for_request')}</h3>
        <p className={styles.reason} dir="auto">
          {request.requestReason}
        </p>
      </div>
      <div className={styles.answers}>
        <IonButton
          expand="block"
          fill="outline"
          color="danger"
          onClick={() => replaceWith(DeclineSheet)}
        >
          {text('decline')}
        </IonButton>
        <IonButton expand="block" onClick={() => replaceWith(AcceptSheet)}>
          {text('accept')}
        </IonButton>
      </div>
    </div>
  );
}
