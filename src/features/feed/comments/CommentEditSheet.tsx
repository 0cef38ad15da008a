/*
 * Lets the user rewrite a comment in a sheet. `openCommentEditor` passes the sheet's own close
 * function to the component, which uses it for the cancel button and as the editor's success
 * callback. The content lives in the editor that `useMessageEdit` sets up for this post and
 * comment: the text field, the file strip and the link preview work on it, and the update button
 * saves it through `commentEdit`.
 */
import { IonButton } from '@ionic/react';
import { usePreference } from '#/core/preferences/usePreference';
import { text } from '#/messages/text';
import type { CommentDetailEntity } from '#/models/comments/records';
import { openSheet } from '#/navigation/openSheet';
import { useLeaveGuard } from '#/navigation/useLeaveGuard';
import { AttachmentButtons } from '#/shared/compose/files/AttachmentButtons';
import { AttachmentStrip } from '#/shared/compose/files/AttachmentStrip';
import { LinkPreview } from '#/shared/compose/links/LinkPreview';
import { MentionTextField } from '#/shared/compose/mentions/MentionTextField';
import { useMessageEdit } from '#/shared/compose/useMessageEdit';
import { DraftNote } from '#/views/form/DraftNote';
import { LoadingButton } from '#/views/input/LoadingButton';
import { AvatarImageView } from '#/views/media/AvatarImageView';
import styles from './CommentEditSheet.module.css';
import { commentEdit, createEditId } from './submissions';

interface CommentEditSheetProps {
  readonly comment: CommentDetailEntity;
  readonly postId: string;
  readonly groupId: string;
  readonly onClose: () => void;
}

/**
 * Callers give the comment and its ids. `onClose` is left out of their argument, because the sheet
 * supplies it.
 */
export const openCommentEditor = (comment: Omit<CommentEditSheetProps, 'onClose'>) =>
  openSheet((close) => <CommentEditSheet {...comment} onClose={close} />, { name: text('edit') });

/** Edits a comment. The sheet stays open until the backend has saved it. */
function CommentEditSheet(props: CommentEditSheetProps) {
  const { comment, postId, groupId, onClose } = props;
  const picture = usePreference('user_profile_image');
  const id = createEditId(postId, comment.commentId);
  const editor = useMessageEdit(commentEdit, id, comment, {
    photoQuality: 85,
    groupId,
    onSuccess: onClose,
  });
  const { content, setMessage, filesBloc, linkBloc, isEmpty, hasChanged, save, isSaving } = editor;
  const { message, files } = content;
  // Guards against leaving while there are unsaved changes, but not while a save is running.
  useLeaveGuard(hasChanged && !isSaving);

  // During a save `inert` blocks the whole sheet, the cancel button included, so that nobody
  // changes the content while it is on its way. The update button also stays disabled until the
  // files are ready, since an edit can't be sent with half of them.
  return (
    <div className={styles.sheet} inert={isSaving}>
      <div className={styles.buttons}>
        <IonButton fill="clear" color="medium" onClick={onClose}>
          {text('cancel')}
        </IonButton>
        <LoadingButton
          isLoading={isSaving}
          disabled={isEmpty || !files.isReady}
          onClick={() => save()}
        >
          {text('update')}
        </LoadingButton>
      </div>
      <DraftNote isVisible={editor.showsDraft} />
      <div className={styles.inputRow}>
        <AvatarImageView url={picture} size={50} />
        <div className={styles.field}>
          <MentionTextField
            value={message}
            onChange={setMessage}
            groupId={groupId}
            hint={text('write_a_comment')}
          />
        </div>
      </div>
      {files.isEmpty && <LinkPreview bloc={linkBloc} />}
      <AttachmentStrip bloc={filesBloc} />
      <div className={styles.toolbar}>
        <AttachmentButtons bloc={filesBloc} hasGifs />
      </div>
    </div>
  );
}
