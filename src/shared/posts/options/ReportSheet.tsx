import { IonButton } from '@ionic/react';
import { useState } from 'react';
import { text } from '#/messages/text';
import { AppPopupInfo } from '#/models/navigation';
import { appNavigator } from '#/navigation/appNavigator';
import { LabeledTextField } from '#/views/input/LabeledTextField';
import styles from './ReportSheet.module.css';

/** Asks why a post is reported; gives nothing when the user thinks better of it. */
export function askForReason(): Promise<string | undefined> {
  const sheet = AppPopupInfo.commonBottomDetailsSheet({
    title: text('report_abuse'),
    isTopBarShowing: true,
    isNeedKeyboardPadding: true,
    childWidget: <ReportSheet />,
  });
  return appNavigator().showBottomSheet<string>(sheet);
}

function ReportSheet() {
  const [reason, setReason] = useState('');
  const submit = () => {
    if (reason) appNavigator().pop(reason);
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
        <IonButton fill="outline" onClick={() => appNavigator().pop()}>
          {text('cancel')}
        </IonButton>
        <IonButton onClick={submit}>{text('submit')}</IonButton>
      </div>
    </div>
  );
}
