import { ribbonOutline } from 'ionicons/icons';
import { useQuery } from '#/core/state/useQuery';
import { text } from '#/messages/text';
import { useMay } from '#/models/access/may';
import { groupUpdates } from '#/models/groups/groupUpdates';
import { fetchGroupRights } from '#/models/groups/operations';
import { mayPostIn } from '#/models/groups/standing';
import { AppRouteInfo } from '#/models/navigation';
import { appNavigator } from '#/navigation/appNavigator';
import { openAppreciateFeed } from '#/navigation/openPath';
import type { PageProps } from '#/navigation/pages/pageTable';
import { useLeaveQuestion } from '#/navigation/useLeaveQuestion';
import { ToolButton } from '#/shared/compose/files/AttachmentButtons';
import { areFilesReady } from '#/shared/compose/files/areFilesReady';
import { useDraft } from '#/shared/compose/useDraft';
import { AppScaffold } from '#/views/frame/AppScaffold';
import { BarButton } from '#/views/frame/BarButton';
import { CommonAppBar } from '#/views/frame/CommonAppBar';
import { forwardedPost } from './forwardedPost';
import { NoPostsHere } from './NoPostsHere';
import { PostingIn } from './PostingIn';
import { PostText } from './PostText';
import { PostTools } from './PostTools';
import { usePublish } from './usePublish';
import { useTarget } from './useTarget';

/** Writes a new post, or forwards a post to another group. */
export function CreatePostPage(route: PageProps<'createPost'>) {
  const { fromScreen, extra, close } = route;
  const isForward = fromScreen === 'from_forward_group';
  const place = isForward ? `post ${extra.keyPostId} to ${route.groupId}` : 'a new post';
  const writing = useDraft({
    photoQuality: 50,
    outlivesAddress: true,
    place,
    ...(isForward && forwardedPost(extra)),
  });
  const { draft, hasChanged } = writing;
  const [target, setTarget] = useTarget(route, place, hasChanged);
  const group = useQuery(fetchGroupRights, target.groupId, { follows: groupUpdates });
  // A link has led there, or its admins have changed what members may do.
  const isClosed = group.value !== undefined && !mayPostIn(group.value);
  const groupId = target.groupId || group.value?.groupId || '';
  // A link may have led to a group that isn't there.
  const unknown = group.isLoading ? '' : text('select_group').trim();
  const groupName = group.value?.groupName || target.groupName || unknown;

  const [publish, isPublishing] = usePublish(writing, groupId, (message) => {
    close('created');
    appNavigator().showToast(message);
  });
  useLeaveQuestion(hasChanged && !isPublishing);
  const hasContent =
    isForward || draft.message.text.trim() !== '' || !draft.files.isEmpty || draft.link.url !== '';

  const changeGroup = async () => {
    const chosen = await appNavigator().push(AppRouteInfo.selectGroupScreen());
    if (chosen) setTarget(chosen);
  };
  const recognise = () => {
    // What is written waits below; nothing has to.
    if (!hasChanged) close();
    void openAppreciateFeed();
  };
  const mayRecognise = useMay('awards');
  return (
    <AppScaffold
      topBar={
        <CommonAppBar
          title={text('create_post')}
          isClosing
          action={
            <BarButton
              isRunning={isPublishing}
              disabled={!hasContent || !groupId || isClosed}
              onClick={() => areFilesReady(draft.files) && publish()}
            >
              {text('publish')}
            </BarButton>
          }
        />
      }
      bottomBar={
        <PostTools writing={writing} group={group} isOff={isForward || isPublishing}>
          {mayRecognise && (
            <ToolButton label="home_recognize_someone" icon={ribbonOutline} onPress={recognise} />
          )}
        </PostTools>
      }
    >
      <PostText
        writing={writing}
        groupId={groupId}
        hint={text('create_post_hint')}
        minLines={2}
        maxLines={50}
        isForward={isForward}
        isBusy={isPublishing}
      >
        <PostingIn
          groupId={groupId}
          groupName={groupName}
          onChange={changeGroup}
          isWriting={hasChanged}
        />
        {isClosed && <NoPostsHere onChange={changeGroup} />}
      </PostText>
    </AppScaffold>
  );
}
