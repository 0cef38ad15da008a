/*
 * Lays out a post with its comments below and a comment box in the bottom bar. Two refs link these
 * separate parts: the post's comment action focuses the box, and sending a comment scrolls to the
 * element that `CommentList` exposes. Post and group are separate queries, so the post can appear
 * while the group is still loading.
 */
import { useRef } from 'react';
import { text } from '#/messages/text';
import { useVisibleGroup } from '#/models/groups/visibleGroup';
import type { PageProps } from '#/navigation/pages/pageTable';
import { AppScaffold } from '#/views/frame/AppScaffold';
import { LoadingPlaceholderList } from '#/views/loading/LoadingPlaceholderList';
import { PartialQueryError } from '#/views/query/PartialQueryError';
import { QueryView } from '#/views/query/QueryView';
import { scrollBehavior } from '#/views/theme/scrollBehavior';
import { CommentBox } from '../comments/CommentBox';
import { CommentList } from '../comments/CommentList';
import { PostDetails } from './PostDetails';
import { usePostPageState } from './usePostPageState';

export function FeedDetailsPage(route: PageProps<'feedDetail'>) {
  const { post, comments, groupId, group, mayComment } = usePostPageState(route);
  const { groupName = '' } = group.value ?? {};
  // Hooks must run on every render, so this is called even before the group has loaded, then
  // without a group.
  useVisibleGroup(group.value && { groupId, groupName, details: group.value });
  const field = useRef<HTMLElement>(null);
  const newestComment = useRef<HTMLDivElement>(null);
  // `nearest` scrolls no further than needed, and not at all if the element is already in view.
  const onSent = () =>
    newestComment.current?.scrollIntoView({ behavior: scrollBehavior(), block: 'nearest' });
  // Shown only when there is no group to work with. If a reload fails but an earlier value
  // remains, the comment box stays.
  const groupError = group.loadFailure && !group.value && (
    <PartialQueryError query={group} list={comments.list} />
  );
  const commentBox = group.value && (
    <CommentBox
      ref={field}
      postId={route.postId}
      group={group.value}
      comments={comments}
      mayComment={mayComment}
      onSent={onSent}
    />
  );
  // The error needs a missing group and the box a loaded one, so they never compete for the bar.
  // Until the group arrives, membership is taken from the post's own `groupDetails`.
  return (
    <AppScaffold title={text('view_comments')} bottomBar={groupError || commentBox}>
      <QueryView query={post} loading={<LoadingPlaceholderList tile="avatarAndThreeBars" />}>
        {(post) => (
          <>
            <PostDetails
              post={post}
              group={group.value}
              onComment={() => field.current?.focus()}
              closePage={route.close}
            />
            <CommentList
              ref={newestComment}
              post={post}
              groupId={groupId}
              isMember={(group.value ?? post.groupDetails).isMember}
              comments={comments}
              mayComment={mayComment}
            />
          </>
        )}
      </QueryView>
    </AppScaffold>
  );
}
