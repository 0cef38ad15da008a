/*
 * Lets the user write a new post or forward an existing one to a group. One draft is shared by
 * useTargetGroup, which determines the group, and useMessageEditor, which holds the content and
 * stores the target along with it. The publish button needs content, a group name and a group that
 * isn't closed, and pressing it publishes only if checkFilesReady agrees. Success shows a message
 * and closes the page with 'created'.
 */
import { ribbonOutline } from 'ionicons/icons';
import { useDraft } from '#/core/outbox/useDraft';
import { text } from '#/messages/text';
import { useHasPermission } from '#/models/access/permissions';
import { openAppreciateFeed } from '#/navigation/openPath';
import type { PageProps } from '#/navigation/pages/pageTable';
import { showMessageAndClose } from '#/navigation/showMessageAndClose';
import { useLeaveGuard } from '#/navigation/useLeaveGuard';
import { checkFilesReady } from '#/shared/compose/files/checkFilesReady';
import { useMessageEditor } from '#/shared/compose/useMessageEditor';
import { AppScaffold } from '#/views/frame/AppScaffold';
import { BarButton } from '#/views/frame/BarButton';
import { CommonAppBar } from '#/views/frame/CommonAppBar';
import { IconButton } from '#/views/small/IconButton';
import { MissingPermissionNote } from '#/views/small/MissingPermissionNote';
import { forwardedPost } from './forwardedPost';
import { PostAttachments } from './PostAttachments';
import { PostEditor } from './PostEditor';
import { PostTargetGroup } from './PostTargetGroup';
import { usePublish } from './usePublish';
import { useTargetGroup } from './useTargetGroup';

export function CreatePostPage(route: PageProps<'createPost'>) {
  const { fromScreen, extra, close } = route;
  // Forwarding changes the draft key, the initial content and the editor options, and it disables
  // the attachment buttons. The values in extra are read only behind this check.
  const isForward = fromScreen === 'from_forward_group';
  // A forward has a draft for each pair of post and group, such as "post 15 to 3", whereas new
  // posts share one draft whatever their group.
  const draftKey = isForward ? `post ${extra.keyPostId} to ${route.groupId}` : 'a new post';
  const draft = useDraft(draftKey);
  // Must run before the editor is created, because the target it returns becomes part of the
  // editor's draft data.
  const { target, group, groupId, groupName, isClosed, selectGroup } = useTargetGroup(draft, route);
  const editor = useMessageEditor(draft, {
    staysWithoutUrl: true,
    extraDraftData: { target },
    ignoresText: isForward,
    initialContent: isForward ? forwardedPost(extra) : undefined,
  });
  const { content, hasChanged } = editor;
  const onPublished = showMessageAndClose(() => close('created'));
  const [publish, isPublishing] = usePublish(editor, groupId, onPublished);
  // Guards changed content, except while it is being published.
  useLeaveGuard(hasChanged && !isPublishing);
  // One kind of content is enough. Text of nothing but spaces doesn't count, so "  " without files
  // or a link leaves the button disabled, while a forward can be published without any text.
  const hasContent =
    isForward ||
    content.message.text.trim() !== '' ||
    !content.files.isEmpty ||
    content.link.card.url !== '';

  // A link can lead to a group that doesn't exist.
  const groupPlaceholder = group.isLoading ? '' : text('select_group').trim();
  // Closing comes before opening, so an untouched page is replaced rather than left underneath.
  const openRecognition = () => {
    // Keep this page open below the next one if it has unsaved text.
    if (!hasChanged) close();
    void openAppreciateFeed();
  };
  // Without this permission, the recognition button isn't rendered at all.
  const canRecognise = useHasPermission('awards');
  return (
    <AppScaffold
      topBar={
        <CommonAppBar
          title={text('create_post')}
          hasCloseIcon
          action={
            <BarButton
              isLoading={isPublishing}
              disabled={!hasContent || !groupName || isClosed}
              onClick={() => checkFilesReady(content.files) && publish()}
            >
              {text('publish')}
            </BarButton>
          }
        />
      }
      bottomBar={
        <PostAttachments editor={editor} group={group} isDisabled={isForward || isPublishing}>
          {canRecognise && (
            <IconButton
              label={text('home_recognize_someone')}
              icon={ribbonOutline}
              onClick={openRecognition}
            />
          )}
        </PostAttachments>
      }
    >
      {isClosed && <MissingPermissionNote reason={text('no_posts_here')} />}
      <PostEditor
        editor={editor}
        groupId={groupId}
        hint={text('create_post_hint')}
        minLines={2}
        maxLines={50}
        isForward={isForward}
        isBusy={isPublishing}
      >
        <PostTargetGroup
          groupId={groupId}
          groupName={groupName || groupPlaceholder}
          onChange={selectGroup}
          hasText={hasChanged}
        />
      </PostEditor>
    </AppScaffold>
  );
}
