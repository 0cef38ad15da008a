/*
 * Lets a reader report a post: a sheet collects a reason and hands it to the postReport
 * submission. The typed reason lives in a draft, which goes to that submission together with the
 * handler that closes the sheet on success. The submission's sending state drives both the loading
 * button and the leave guard.
 */
import { IonButton } from '@ionic/react';
import { useDraftState } from '#/core/outbox/useDraft';
import { useSubmission } from '#/core/outbox/useSubmission';
import { text } from '#/messages/text';
import type { PostDetailsEntity } from '#/models/feed/records';
import { appNavigator } from '#/navigation/appNavigator';
import { openSheet } from '#/navigation/openSheet';
import type { CloseFunction } from '#/navigation/pages/pageTable';
import { showMessageAndClose } from '#/navigation/showMessageAndClose';
import { useLeaveGuard } from '#/navigation/useLeaveGuard';
import { LabeledTextField } from '#/views/input/LabeledTextField';
import { LoadingButton } from '#/views/input/LoadingButton';
import { messageExcerpt, postReport } from '../submissions';
import styles from './ReportSheet.module.css';

export const openReportSheet = (post: PostDetailsEntity) =>
  openSheet((close) => <ReportSheet post={post} close={close} />, {
    title: text('report_abuse'),
  });

interface ReportSheetProps {
  readonly post: PostDetailsEntity;
  readonly close: CloseFunction;
}

function ReportSheet({ post, close }: ReportSheetProps) {
  const { postId } = post;
  // The key contains the post ID, so a reason typed for one post doesn't turn up in the report on
  // another.
  const [reason, setReason, draft] = useDraftState(`report on ${postId}`, '');
  const [submit, isSending] = useSubmission(postReport, {
    draft,
    onSuccess: showMessageAndClose(close),
  });
  // An empty field has nothing to lose, so the guard is only on between the first typed character
  // and sending.
  useLeaveGuard(reason !== '' && !isSending);
  const handlePress = () => {
    // Without a reason nothing is submitted. The excerpt only names the submission: send passes
    // just the ID and the reason to the backend.
    if (reason) void submit({ postId, reason, words: messageExcerpt(post.message) });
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
        <LoadingButton isLoading={isSending} onClick={handlePress}>
          {text('submit')}
        </LoadingButton>
      </div>
    </div>
  );
}
