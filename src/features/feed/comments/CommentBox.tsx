import { send as sendIcon } from 'ionicons/icons';
import { useEffect, useRef } from 'react';
import { usePreference } from '#/core/preferences/usePreference';
import { useAnnouncement } from '#/core/state/useAnnouncement';
import { useBloc } from '#/core/state/useBloc';
import { useOwnedBloc } from '#/core/state/useOwnedBloc';
import { text } from '#/messages/text';
import { SuggestionPosition } from '#/models/enumerations';
import { appNavigator } from '#/navigation/appNavigator';
import { AttachmentButtons } from '#/shared/compose/files/AttachmentButtons';
import { AttachmentStrip } from '#/shared/compose/files/AttachmentStrip';
import { MentionTextField } from '#/shared/compose/mentions/MentionTextField';
import { Icon } from '#/views/art/Icon';
import { AvatarImageView } from '#/views/media/AvatarImageView';
import type { FeedBloc } from '../feedBloc';
import styles from './CommentBox.module.css';
import { CommentCreated, CommentWanted, FeedCreateComment } from './commentEvents';
import { LinkPreview } from './LinkPreview';
import { FeedCommentMessageChanged, LinkPreviewBloc } from './linkPreviewBloc';
import { useCommentDraft } from './useCommentDraft';

/** Where a comment is written. What is in it stays until the service has taken it. */
export function CommentBox({ bloc }: { readonly bloc: FeedBloc }) {
  const { groupID, groupDetails } = useBloc(bloc, (state) => state);
  const picture = usePreference('user_profile_image');
  const draft = useCommentDraft({ photoQuality: 90 });
  const { message, files, filesBloc } = draft;

  const linkBloc = useOwnedBloc(() => new LinkPreviewBloc());
  useEffect(
    () => void linkBloc.add(new FeedCommentMessageChanged({ markUpText: message.text })),
    [linkBloc, message.text],
  );

  const send = () => {
    if (draft.isEmpty) return appNavigator().showToast(text('write_a_comment'));
    if (!files.isReady) {
      const isUploading = files.mediaList.some((file) => file.isUploading);
      return appNavigator().showToast(text(isUploading ? 'please_wait' : 'failed_please_retry'));
    }
    // What is typed from now on would get lost.
    (document.activeElement as HTMLElement | null)?.blur();
    const { getThumbnailModel: link } = linkBloc.state;
    void bloc.add(new FeedCreateComment({ message, files, link }));
  };
  useAnnouncement(bloc, CommentCreated, draft.clear);
  const field = useRef<HTMLElement>(null);
  useAnnouncement(bloc, CommentWanted, () => field.current?.focus());

  return (
    <div className={draft.isEmpty ? styles.box : styles.startedBox}>
      {/* A comment shows its files or what is behind its link, never both. */}
      {files.isEmpty && <LinkPreview bloc={linkBloc} />}
      <AttachmentStrip bloc={filesBloc} />
      <div className={styles.writing}>
        <AvatarImageView address={picture} size={36} />
        <div className={styles.field}>
          <MentionTextField
            ref={field}
            value={message}
            onChange={draft.setMessage}
            groupId={groupID}
            hint={text('add_your_comment')}
            suggestionPosition={SuggestionPosition.Top}
            maxLines={4}
            onSend={send}
          />
        </div>
        <button type="button" className={styles.send} aria-label={text('send')} onClick={send}>
          <Icon icon={sendIcon} flipRtl />
        </button>
      </div>
      {/* biome-ignore lint/a11y/noStaticElementInteractions: the field keeps the focus, and a phone its keyboard */}
      <div className={styles.tools} onMouseDown={(event) => event.preventDefault()}>
        <AttachmentButtons
          bloc={filesBloc}
          navigator={appNavigator()}
          hasGifs={groupDetails.integrationStatus.giphy === '1'}
        />
      </div>
    </div>
  );
}
