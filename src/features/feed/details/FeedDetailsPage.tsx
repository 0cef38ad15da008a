import { useRef } from 'react';
import { text } from '#/messages/text';
import { useShownGroup } from '#/models/groups/shownGroup';
import type { PageProps } from '#/navigation/pages/pageTable';
import { AppScaffold } from '#/views/frame/AppScaffold';
import { LoadingPlaceholderList } from '#/views/loading/LoadingPlaceholderList';
import { PartMissing } from '#/views/query/PartMissing';
import { QueryView } from '#/views/query/QueryView';
import { smoothly } from '#/views/theme/smoothly';
import { CommentBox } from '../comments/CommentBox';
import { CommentList } from '../comments/CommentList';
import { OpenPost } from './OpenPost';
import { usePostPage } from './usePostPage';

/** A post with its comments, and the place to write one. */
export function FeedDetailsPage(route: PageProps<'feedDetail'>) {
  const { post, comments, groupId, group, mayComment } = usePostPage(route);
  const { groupName = '' } = group.value ?? {};
  useShownGroup(group.value && { groupId, groupName, details: group.value });
  const field = useRef<HTMLElement>(null);
  const newest = useRef<HTMLDivElement>(null);
  const onSent = () => newest.current?.scrollIntoView({ behavior: smoothly(), block: 'nearest' });
  const missing = group.loadFailure && !group.value && (
    <PartMissing query={group} list={comments.list} />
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
  return (
    <AppScaffold title={text('view_comments')} bottomBar={missing || commentBox}>
      <QueryView query={post} loading={<LoadingPlaceholderList tile="avatarAndThreeBars" />}>
        {(found) => (
          <>
            <OpenPost
              post={found}
              group={group.value}
              onComment={() => field.current?.focus()}
              closePage={route.close}
            />
            <CommentList
              ref={newest}
              post={found}
              groupId={groupId}
              isMember={(group.value ?? found.groupDetails).isMember}
              comments={comments}
              mayComment={mayComment}
            />
          </>
        )}
      </QueryView>
    </AppScaffold>
  );
}
