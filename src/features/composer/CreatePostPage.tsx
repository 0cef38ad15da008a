import { ribbonOutline } from 'ionicons/icons';
import { useDraft } from '#/core/changes/useDraft';
import { text } from '#/messages/text';
import { useMay } from '#/models/access/may';
import { openAppreciateFeed } from '#/navigation/openPath';
import type { PageProps } from '#/navigation/pages/pageTable';
import { tellAndClose } from '#/navigation/tellAndClose';
import { useLeaveQuestion } from '#/navigation/useLeaveQuestion';
import { areFilesReady } from '#/shared/compose/files/areFilesReady';
import { useWriting } from '#/shared/compose/useWriting';
import { AppScaffold } from '#/views/frame/AppScaffold';
import { BarButton } from '#/views/frame/BarButton';
import { CommonAppBar } from '#/views/frame/CommonAppBar';
import { IconButton } from '#/views/small/IconButton';
import { NoRightNote } from '#/views/small/NoRightNote';
import { forwardedPost } from './forwardedPost';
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
  const draft = useDraft(place);
  const { target, group, groupId, groupName, isClosed, change } = useTarget(draft, route);
  const writing = useWriting(draft, {
    outlivesAddress: true,
    beside: { target },
    isFixed: isForward,
    first: isForward ? forwardedPost(extra) : undefined,
  });
  const { content, hasChanged } = writing;
  const tell = tellAndClose(() => close('created'));
  const [publish, isPublishing] = usePublish(writing, groupId, tell);
  useLeaveQuestion(hasChanged && !isPublishing);
  const hasContent =
    isForward ||
    content.message.text.trim() !== '' ||
    !content.files.isEmpty ||
    content.link.card.url !== '';

  // A link may have led to a group that isn't there.
  const unknown = group.isLoading ? '' : text('select_group').trim();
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
              disabled={!hasContent || !groupName || isClosed}
              onClick={() => areFilesReady(content.files) && publish()}
            >
              {text('publish')}
            </BarButton>
          }
        />
      }
      bottomBar={
        <PostTools writing={writing} group={group} isOff={isForward || isPublishing}>
          {mayRecognise && (
            <IconButton
              label={text('home_recognize_someone')}
              icon={ribbonOutline}
              onClick={recognise}
            />
          )}
        </PostTools>
      }
    >
      {isClosed && <NoRightNote reason={text('no_posts_here')} />}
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
          groupName={groupName || unknown}
          onChange={change}
          isWriting={hasChanged}
        />
      </PostText>
    </AppScaffold>
  );
}
