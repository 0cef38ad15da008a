import { IonButton } from '@ionic/react';
import { run } from '#/core/operations/run';
import { useKeptState } from '#/core/session/useKept';
import { useChange } from '#/core/state/useChange';
import { arrived } from '#/messages/arrived';
import { text } from '#/messages/text';
import { fetchFeedPost, reportAbuse } from '#/models/feed/operations';
import type { PostDetailsEntity } from '#/models/feed/records';
import { appNavigator } from '#/navigation/appNavigator';
import { openSheet } from '#/navigation/openSheet';
import type { Close } from '#/navigation/pages/pageTable';
import { useLeaveQuestion } from '#/navigation/useLeaveQuestion';
import { LabeledTextField } from '#/views/input/LabeledTextField';
import { WorkButton } from '#/views/input/WorkButton';
import styles from './ReportSheet.module.css';

/** Asks why a post is reported, and reports it. */
export const report = ({ postId }: Pick<PostDetailsEntity, 'postId'>) =>
  openSheet((close) => <ReportSheet postId={postId} close={close} />, {
    title: text('report_abuse'),
  });

/** The reason stays until the service has taken it. */
function ReportSheet({ postId, close }: { readonly postId: string; readonly close: Close }) {
  const place = `report on ${postId}`;
  const [message, setMessage] = useKeptState(place, '');
  const [submit, isSending] = useChange(
    {
      send: () => run(reportAbuse, { postId, message }),
      lookAfter: async () => {
        const [post] = (await run(fetchFeedPost, postId)).postDetailsList;
        return post?.isReported ? arrived() : undefined;
      },
      isSameTwice: true,
      done: (answer) => {
        close();
        appNavigator().showToast(answer.message);
      },
    },
    { draft: place },
  );
  useLeaveQuestion(message !== '' && !isSending);
  const press = () => {
    if (message) void submit();
    else appNavigator().showToast(text('please_enter_message'));
  };
  return (
    <div className={styles.report}>
      <LabeledTextField
        keyboard="multiline"
        label={text('reason_for_reporting_post')}
        hint={text('add_reason_reporting_post')}
        value={message}
        onChange={setMessage}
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
