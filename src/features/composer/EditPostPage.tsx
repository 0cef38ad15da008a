import { send as sendIcon } from 'ionicons/icons';
import { useQuery } from '#/core/state/useQuery';
import { text } from '#/messages/text';
import { groupUpdates } from '#/models/groups/groupUpdates';
import { fetchGroupRights } from '#/models/groups/operations';
import { appNavigator } from '#/navigation/appNavigator';
import type { PageProps } from '#/navigation/pages/pageTable';
import { tellAndClose } from '#/navigation/tellAndClose';
import { useLeaveQuestion } from '#/navigation/useLeaveQuestion';
import { areFilesReady } from '#/shared/compose/files/areFilesReady';
import { useRewriting } from '#/shared/compose/useRewriting';
import { Icon } from '#/views/art/Icon';
import { AppScaffold } from '#/views/frame/AppScaffold';
import { WorkButton } from '#/views/input/WorkButton';
import { postEdit } from './changes';
import styles from './EditPostPage.module.css';
import { PostText } from './PostText';
import { PostTools } from './PostTools';

/** Edits a post of the user's own. It stays in its group. */
export function EditPostPage({ item, groupId, groupName, close }: PageProps<'editPost'>) {
  const group = useQuery(fetchGroupRights, groupId, { follows: groupUpdates });
  const writing = useRewriting(postEdit, item.postId, item, {
    isFixed: true,
    groupId,
    done: tellAndClose(() => close('created')),
  });
  const { content, hasChanged, isEmpty, save, isSaving } = writing;
  useLeaveQuestion(hasChanged && !isSaving);
  const press = () => {
    if (isEmpty && !content.link.card.url) return appNavigator().showToast(text('write_post'));
    if (areFilesReady(content.files)) void save();
  };
  return (
    <AppScaffold
      title={text('edit_post')}
      bottomBar={
        <PostTools writing={writing} group={group} isOff={isSaving}>
          <WorkButton
            className={styles.send}
            isRunning={isSaving}
            aria-label={text('send')}
            onClick={press}
          >
            <Icon icon={sendIcon} flipRtl />
          </WorkButton>
        </PostTools>
      }
    >
      <PostText
        writing={writing}
        groupId={groupId}
        hint={text('create_post_message')}
        minLines={5}
        maxLines={25}
        isBusy={isSaving}
      >
        <p className={styles.place}>
          {text('to_group')}
          <bdi className={styles.group}>{groupName}</bdi>
        </p>
      </PostText>
    </AppScaffold>
  );
}
