import { IonButton } from '@ionic/react';
import { useState } from 'react';
import { usePreference } from '#/core/preferences/usePreference';
import { useAnnouncement } from '#/core/state/useAnnouncement';
import { useBloc } from '#/core/state/useBloc';
import { text } from '#/messages/text';
import type { CommentDetailEntity } from '#/models/comments/records';
import { appNavigator } from '#/navigation/appNavigator';
import { AttachmentButtons } from '#/shared/compose/files/AttachmentButtons';
import { AttachmentStrip } from '#/shared/compose/files/AttachmentStrip';
import { MentionTextField } from '#/shared/compose/mentions/MentionTextField';
import { AvatarImageView } from '#/views/media/AvatarImageView';
import type { FeedBloc } from '../feedBloc';
import styles from './CommentEditSheet.module.css';
import { CommentEdited, FeedPostEditComment } from './commentEvents';
import { useCommentDraft } from './useCommentDraft';

interface CommentEditSheetProps {
  readonly bloc: FeedBloc;
  readonly comment: CommentDetailEntity;
  readonly onClose: () => void;
}

/** A comment with all that belongs to it, to change. It stays open until the service agrees. */
export function CommentEditSheet({ bloc, comment, onClose }: CommentEditSheetProps) {
  const groupId = useBloc(bloc, (state) => state.groupID);
  const picture = usePreference('user_profile_image');
  const [isSaving, setSaving] = useState(false);
  const { message, setMessage, files, filesBloc, isEmpty } = useCommentDraft({
    photoQuality: 85,
    comment,
  });

  useAnnouncement(bloc, CommentEdited, onClose);
  const save = async () => {
    setSaving(true);
    const { commentId } = comment;
    await bloc.add(new FeedPostEditComment({ commentId, message, files }));
    setSaving(false);
  };

  return (
    <div className={styles.sheet} inert={isSaving}>
      <div className={styles.buttons}>
        <IonButton fill="clear" color="medium" onClick={onClose}>
          {text('cancel')}
        </IonButton>
        <IonButton disabled={isSaving || isEmpty || !files.isReady} onClick={save}>
          {text('update')}
        </IonButton>
      </div>
      <div className={styles.writing}>
        <AvatarImageView address={picture} size={50} />
        <div className={styles.field}>
          <MentionTextField
            value={message}
            onChange={setMessage}
            groupId={groupId}
            hint={text('write_a_comment')}
          />
        </div>
      </div>
      <AttachmentStrip bloc={filesBloc} />
      <div className={styles.tools}>
        <AttachmentButtons bloc={filesBloc} navigator={appNavigator()} hasGifs />
      </div>
    </div>
  );
}
