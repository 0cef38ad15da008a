import { send as sendIcon } from 'ionicons/icons';
import type { Ref } from 'react';
import { useDraft } from '#/core/outbox/useDraft';
import { usePreference } from '#/core/preferences/usePreference';
import { text } from '#/messages/text';
import { SuggestionPosition } from '#/models/enumerations';
import type { GroupDetailsEntity } from '#/models/groups/records';
import { appNavigator } from '#/navigation/appNavigator';
import { useLeaveGuard } from '#/navigation/useLeaveGuard';
import { AttachmentButtons } from '#/shared/compose/files/AttachmentButtons';
import { AttachmentStrip } from '#/shared/compose/files/AttachmentStrip';
import { checkFilesReady } from '#/shared/compose/files/checkFilesReady';
import { LinkPreview } from '#/shared/compose/links/LinkPreview';
import { MentionTextField } from '#/shared/compose/mentions/MentionTextField';
import { useMessageEditor } from '#/shared/compose/useMessageEditor';
import { Icon } from '#/views/art/Icon';
import { Spinner } from '#/views/loading/Spinner';
import { AvatarImageView } from '#/views/media/AvatarImageView';
import { MissingPermissionNote } from '#/views/small/MissingPermissionNote';
import styles from './CommentBox.module.css';
import type { Comments } from './useComments';
import { useSendComment } from './useSendComment';

interface CommentBoxProps {
  readonly ref: Ref<Pick<HTMLElement, 'focus'>>;
  readonly postId: string;
  readonly group: GroupDetailsEntity;
  readonly comments: Comments;
  /** Whether the user can comment. If not, they can still read and copy their unsent text. */
  readonly mayComment: boolean;
  readonly onSent: () => void;
}

/** The field for a new comment. It keeps its content until the backend has saved the comment. */
export function CommentBox(props: CommentBoxProps) {
  const { ref, postId, group, comments, mayComment, onSent } = props;
  const { groupId, integrationStatus } = group;
  const picture = usePreference('user_profile_image');
  const editor = useMessageEditor(useDraft(`comment on ${postId}`), { photoQuality: 90 });
  const { content, setMessage, filesBloc, linkBloc, isEmpty } = editor;
  const { message, files } = content;
  const [send, isSending] = useSendComment({ postId, groupId, comments }, editor, () => {
    editor.clear();
    onSent();
  });
  useLeaveGuard(!isEmpty && !isSending);

  const handlePress = () => {
    if (isEmpty) return appNavigator().showToast(text('write_a_comment'));
    if (!mayComment || !checkFilesReady(files)) return;
    void send();
  };

  if (!mayComment && isEmpty) return null;
  return (
    // Disabled while sending, since later changes would be lost.
    <div className={isEmpty ? styles.box : styles.filledBox} inert={isSending}>
      {!mayComment && <MissingPermissionNote reason={text('no_comment_here')} />}
      {/* A comment shows either files or a link preview, never both. */}
      {files.isEmpty && <LinkPreview bloc={linkBloc} />}
      <AttachmentStrip bloc={filesBloc} />
      <div className={styles.inputRow}>
        <AvatarImageView url={picture} size={36} />
        <div className={styles.field}>
          <MentionTextField
            ref={ref}
            value={message}
            onChange={setMessage}
            groupId={groupId}
            hint={text('add_your_comment')}
            suggestionPosition={SuggestionPosition.Top}
            maxLines={4}
            onSend={handlePress}
          />
        </div>
        <button
          type="button"
          className={styles.send}
          aria-label={text('send')}
          disabled={!mayComment}
          // Focusing this button would show the buttons below, which would move it away from the finger.
          onMouseDown={(event) => event.preventDefault()}
          onClick={handlePress}
        >
          {isSending ? <Spinner /> : <Icon icon={sendIcon} flipRtl />}
        </button>
      </div>
      {mayComment && (
        // biome-ignore lint/a11y/noStaticElementInteractions: keeps the focus in the field, so that the keyboard stays open
        <div className={styles.toolbar} onMouseDown={(event) => event.preventDefault()}>
          <AttachmentButtons bloc={filesBloc} hasGifs={integrationStatus.giphy === '1'} />
        </div>
      )}
    </div>
  );
}
