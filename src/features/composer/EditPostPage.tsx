/*
 * Lets the user edit an existing post. useMessageEdit gets the post, its id and the postEdit
 * submission, and returns the editor state with the save function. PostEditor and PostAttachments
 * work on that same editor, so text, files and link are saved together. After a successful save, a
 * message appears and the page closes with 'created', the same result that CreatePostPage gives.
 */
import { send as sendIcon } from 'ionicons/icons';
import { useQuery } from '#/core/state/useQuery';
import { text } from '#/messages/text';
import { groupUpdates } from '#/models/groups/groupUpdates';
import { fetchGroupRights } from '#/models/groups/operations';
import { appNavigator } from '#/navigation/appNavigator';
import type { PageProps } from '#/navigation/pages/pageTable';
import { showMessageAndClose } from '#/navigation/showMessageAndClose';
import { useLeaveGuard } from '#/navigation/useLeaveGuard';
import { checkFilesReady } from '#/shared/compose/files/checkFilesReady';
import { useMessageEdit } from '#/shared/compose/useMessageEdit';
import { Icon } from '#/views/art/Icon';
import { DraftNote } from '#/views/form/DraftNote';
import { AppScaffold } from '#/views/frame/AppScaffold';
import { LoadingButton } from '#/views/input/LoadingButton';
import styles from './EditPostPage.module.css';
import { PostAttachments } from './PostAttachments';
import { PostEditor } from './PostEditor';
import { postEdit } from './submissions';

export function EditPostPage({ item, groupId, groupName, close }: PageProps<'editPost'>) {
  // The group's rights are needed just for the attachment buttons; the text can be edited while
  // they are still loading.
  const group = useQuery(fetchGroupRights, groupId, { updatedBy: groupUpdates });
  const editor = useMessageEdit(postEdit, item.postId, item, {
    staysWithoutUrl: true,
    groupId,
    onSuccess: showMessageAndClose(() => close('created')),
  });
  const { content, hasChanged, isEmpty, save, isSaving } = editor;
  // Unsaved changes hold the user back, unless they are being saved.
  useLeaveGuard(hasChanged && !isSaving);
  const handlePress = () => {
    // A post that counts as empty may still carry a link, and that is enough to save it. With
    // neither, the toast appears and the handler ends before the files are checked.
    if (isEmpty && !content.link.card.url) return appNavigator().showToast(text('write_post'));
    // The files have to be ready before saving starts; otherwise, the press has no further effect
    // here.
    if (checkFilesReady(content.files)) void save();
  };
  return (
    <AppScaffold
      title={text('edit_post')}
      bottomBar={
        <PostAttachments editor={editor} group={group} isDisabled={isSaving}>
          <LoadingButton
            className={styles.send}
            isLoading={isSaving}
            aria-label={text('send')}
            onClick={handlePress}
          >
            <Icon icon={sendIcon} flipRtl />
          </LoadingButton>
        </PostAttachments>
      }
    >
      <PostEditor
        editor={editor}
        groupId={groupId}
        hint={text('create_post_message')}
        minLines={5}
        maxLines={25}
        isBusy={isSaving}
      >
        <DraftNote isVisible={editor.showsDraft} />
        <p className={styles.target}>
          {text('to_group')}
          <bdi className={styles.group}>{groupName}</bdi>
        </p>
      </PostEditor>
    </AppScaffold>
  );
}
