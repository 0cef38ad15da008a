import { IonButton } from '@ionic/react';
import { useChange } from '#/core/changes/useChange';
import { useDraftState } from '#/core/changes/useDraft';
import { text } from '#/messages/text';
import type { PostDetailsEntity } from '#/models/feed/records';
import { appNavigator } from '#/navigation/appNavigator';
import { openSheet } from '#/navigation/openSheet';
import type { Close } from '#/navigation/pages/pageTable';
import { tellAndClose } from '#/navigation/tellAndClose';
import { useLeaveQuestion } from '#/navigation/useLeaveQuestion';
import { LabeledTextField } from '#/views/input/LabeledTextField';
import { WorkButton } from '#/views/input/WorkButton';
import { firstWordsOf, reporting } from '../changes';
import styles from './ReportSheet.module.css';

/** Asks why a post is reported, and reports it. */
export const report = (post: PostDetailsEntity) =>
  openSheet((close) => <ReportSheet post={post} close={close} />, {
    title: text('report_abuse'),
  });

interface ReportSheetProps {
  readonly post: PostDetailsEntity;
  readonly close: Close;
}

/** The reason stays until the service has taken it. */
function ReportSheet({ post, close }: ReportSheetProps) {
  const { postId } = post;
  const [reason, setReason, draft] = useDraftState(`report on ${postId}`, '');
  const [submit, isSending] = useChange(reporting, { draft, done: tellAndClose(close) });
  useLeaveQuestion(reason !== '' && !isSending);
  const press = () => {
    if (reason) void submit({ postId, reason, words: firstWordsOf(post.message) });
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
        <WorkButton isRunning={isSending} onClick={press}>
          {text('submit')}
        </WorkButton>
      </div>
    </div>
  );
}
