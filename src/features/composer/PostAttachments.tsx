/*
 * Shows the attachments of a post above the buttons that add more. Strip and buttons use the
 * editor's filesBloc, so a file added with a button belongs to the same state that the strip
 * displays. The group query decides whether GIFs are offered.
 */
import type { ReactNode } from 'react';
import type { Query } from '#/core/state/useQuery';
import { useHasPermission } from '#/models/access/permissions';
import type { GroupDetailsEntity } from '#/models/groups/records';
import { AttachmentButtons } from '#/shared/compose/files/AttachmentButtons';
import { AttachmentStrip } from '#/shared/compose/files/AttachmentStrip';
import type { MessageEditor } from '#/shared/compose/useMessageEditor';
import { addVideos } from './addVideos';
import styles from './PostAttachments.module.css';

interface PostAttachmentsProps {
  readonly editor: MessageEditor;
  readonly group: Query<GroupDetailsEntity>;
  /**
   * Makes the whole button row inert, including the children, so the send button of EditPostPage
   * can't be pressed again during saving. The strip lies outside that row and isn't affected.
   */
  readonly isDisabled?: boolean;
  /** Additional buttons, shown after the others. */
  readonly children?: ReactNode;
}

export function PostAttachments({
  editor,
  group,
  isDisabled = false,
  children,
}: PostAttachmentsProps) {
  const { filesBloc } = editor;
  // Without the permission, onAddVideo is undefined instead of a function that would do nothing.
  const canAddVideos = useHasPermission('videoUploads');
  return (
    <div className={styles.toolbar}>
      <AttachmentStrip bloc={filesBloc} />
      <div className={isDisabled ? styles.disabledButtons : styles.buttons} inert={isDisabled}>
        <AttachmentButtons
          bloc={filesBloc}
          hasGifs={canAddGifs(group)}
          onAddVideo={canAddVideos ? () => addVideos(editor) : undefined}
        >
          {children}
        </AttachmentButtons>
      </div>
    </div>
  );
}

/** Returns whether the group allows GIFs. If the group can't be loaded, assume it does, as most groups do. */
const canAddGifs = ({ value, loadFailure }: Query<GroupDetailsEntity>) =>
  value ? value.integrationStatus.giphy === '1' : loadFailure && true;
