import { useRef } from 'react';
import { useAnnouncement } from '#/core/state/useAnnouncement';
import { useBloc } from '#/core/state/useBloc';
import { text } from '#/messages/text';
import { SpeechBubbles } from '#/views/art/SpeechBubbles';
import { AppPagedListView } from '#/views/list/AppPagedListView';
import { EmptyState } from '#/views/loading/EmptyState';
import { LoadingPlaceholderList } from '#/views/loading/LoadingPlaceholderList';
import type { FeedBloc } from '../feedBloc';
import styles from './CommentList.module.css';
import { CommentRow } from './CommentRow';
import { CommentCreated } from './commentEvents';

export function CommentList({ bloc }: { readonly bloc: FeedBloc }) {
  const canClap = useBloc(bloc, (state) => state.groupDetails.isMember);
  const newest = useRef<HTMLDivElement>(null);
  useAnnouncement(bloc, CommentCreated, () =>
    newest.current?.scrollIntoView({ behavior: 'smooth', block: 'nearest' }),
  );
  return (
    <section className={styles.comments} aria-label={text('comments')}>
      <div ref={newest} className={styles.newest} />
      <AppPagedListView
        pagination={bloc.comments}
        keyOf={({ commentId }) => commentId}
        loading={<LoadingPlaceholderList tile="avatarAndLine" count={4} />}
        empty={
          <EmptyState
            picture={<SpeechBubbles />}
            title={text('no_comments')}
            message={text('no_comments_description')}
          />
        }
      >
        {(comment) => <CommentRow bloc={bloc} comment={comment} canClap={canClap} />}
      </AppPagedListView>
    </section>
  );
}
