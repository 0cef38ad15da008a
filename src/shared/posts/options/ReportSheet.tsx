import { IonButton } from '@ionic/react';
import { useState } from 'react';
import { text } from '#/messages/text';
import { appNavigator } from '#/navigation/appNavigator';
import { openSheet } from '#/navigation/openSheet';
import type { Close } from '#/navigation/pages/pageTable';
import { LabeledTextField } from '#/views/input/LabeledTextField';
import styles from './ReportSheet.module.css';

/** Asks why a post is reported; gives nothing when the user thinks better of it. */
export const askForReason = () =>
  openSheet<string>((close) => <ReportSheet close={close} />, { title: text('report_abuse') });

function ReportSheet({ close }: { readonly close: Close<string> }) {
  const [reason, setReason] = useState('');
  const submit = () => {
    if (reason) close(reason);
    else appNavigator().showToast(text('please_enter_message'));
  };
  return (
    <div className={styles.report}>
      <LabeledTextField
        keyboard="multiline"
        label={text('reason_for_reporting_post')}
        hint={text('add_reason_reporting_post')}
        value={reason}
        onChange={setReason}
      />
      <div className={styles.buttons}>
        <IonButton fill="outline" onClick={() => close()}>
          {text('cancel')}
        </IonButton>
        <IonButton onClick={submit}>{text('submit')}</IonButton>
      </div>
    </div>
  );
}
