import { IonButton } from '@ionic/react';
import { usePreference } from '#/core/preferences/usePreference';
import { useWork } from '#/core/state/useWork';
import { text } from '#/messages/text';
import type { CommentDetailEntity } from '#/models/comments/records';
import { useLeaveQuestion } from '#/navigation/useLeaveQuestion';
import { AttachmentButtons } from '#/shared/compose/files/AttachmentButtons';
import { AttachmentStrip } from '#/shared/compose/files/AttachmentStrip';
import { LinkPreview } from '#/shared/compose/links/LinkPreview';
import { MentionTextField } from '#/shared/compose/mentions/MentionTextField';
import { useDraft } from '#/shared/compose/useDraft';
import { WorkButton } from '#/views/input/WorkButton';
import { AvatarImageView } from '#/views/media/AvatarImageView';
import styles from './CommentEditSheet.module.css';
import { changeComment } from './changeComment';
import type { CommentPlace } from './commentPlace';

interface CommentEditSheetProps {
  readonly comment: CommentDetailEntity;
  readonly place: CommentPlace;
  readonly onClose: () => void;
}

/** A comment with all that belongs to it, to change. It stays open until the service agrees. */
export function CommentEditSheet({ comment, place, onClose }: CommentEditSheetProps) {
  const picture = usePreference('user_profile_image');
  const kept = `comment ${comment.commentId}`;
  const { draft, complete, setMessage, filesBloc, linkBloc, isEmpty, hasChanged } = useDraft({
    photoQuality: 85,
    written: comment,
    place: kept,
  });
  const { message, files } = draft;
  const change = async () => {
    await changeComment(comment, await complete(), place);
    onClose();
  };
  const [save, isSaving] = useWork(change, { draft: kept });
  useLeaveQuestion(hasChanged && !isSaving);

  return (
    <div className={styles.sheet} inert={isSaving}>
      <div className={styles.buttons}>
        <IonButton fill="clear" color="medium" onClick={onClose}>
          {text('cancel')}
        </IonButton>
        <WorkButton
          isRunning={isSaving}
          disabled={isEmpty || !files.isReady}
          onClick={() => save()}
        >
          {text('update')}
        </WorkButton>
      </div>
      <div className={styles.writing}>
        <AvatarImageView address={picture} size={50} />
        <div className={styles.field}>
          <MentionTextField
            value={message}
            onChange={setMessage}
            groupId={place.groupId}
            hint={text('write_a_comment')}
          />
        </div>
      </div>
      {files.isEmpty && <LinkPreview bloc={linkBloc} />}
      <AttachmentStrip bloc={filesBloc} />
      <div className={styles.tools}>
        <AttachmentButtons bloc={filesBloc} hasGifs />
      </div>
    </div>
  );
}
