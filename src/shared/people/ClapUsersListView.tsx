import { useEffect, useState } from 'react';
import { pagedList } from '#/core/paging/pagedList';
import { text } from '#/messages/text';
import { getClapUsers } from '#/models/comments/operations';
import { Teammates } from '#/views/art/Teammates';
import { ScrollElement } from '#/views/frame/ScrollElement';
import { AppPagedListView } from '#/views/list/AppPagedListView';
import { EmptyState } from '#/views/loading/EmptyState';
import { LoadingPlaceholderList } from '#/views/loading/LoadingPlaceholderList';
import styles from './ClapUsersListView.module.css';
import { PersonRow } from './PersonRow';

/** Who has clapped for a post. */
export function ClapUsersListView({ postId }: { readonly postId: string }) {
  const [users] = useState(() => pagedList(getClapUsers, { idOf: (user) => user.employeeUserId }));
  useEffect(() => void users.refresh(postId), [users, postId]);
  const [scroller, setScroller] = useState<HTMLElement | null>(null);
  return (
    <div className={styles.sheet}>
      <h2 className={styles.title}>{text('liked_by')}</h2>
      <div ref={setScroller} className={`ion-content-scroll-host ${styles.users}`}>
        <ScrollElement value={scroller}>
          <AppPagedListView
            pagination={users}
            keyOf={(user) => user.employeeUserId}
            loading={<LoadingPlaceholderList tile="avatarAndLine" count={8} />}
            empty={
              <EmptyState
                picture={<Teammates />}
                title="No Users found"
                message="There is no user who liked this post"
              />
            }
          >
            {(user) => <PersonRow picture={user.profileImageDp} name={user.employeeFullName} />}
          </AppPagedListView>
        </ScrollElement>
      </div>
    </div>
  );
}
