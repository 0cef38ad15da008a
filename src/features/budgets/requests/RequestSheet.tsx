import { IonButton } from '@ionic/react';
import { text } from '#/messages/text';
import { openSheet } from '#/navigation/openSheet';
import { AcceptSheet } from './AcceptSheet';
import { DeclineSheet } from './DeclineSheet';
import type { OpenRequest } from './openRequestSheet';
import { RequesterRow } from './RequesterRow';
import styles from './RequestSheet.module.css';

/** A colleague's request for points, with the buttons to accept and to decline it. */
export function RequestSheet({ request, close }: OpenRequest) {
  const goOnWith = (Sheet: typeof AcceptSheet | typeof DeclineSheet) => {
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
          onClick={() => goOnWith(DeclineSheet)}
        >
          {text('decline')}
        </IonButton>
        <IonButton expand="block" onClick={() => goOnWith(AcceptSheet)}>
          {text('accept')}
        </IonButton>
      </div>
    </div>
  );
}
