/*
 * Lists the users who clapped on a post, in a sheet with a title and a scrollable area. The paged
 * query fetches them by post id, and the list view shows placeholders, an explanation that there
 * are none, or a row for each user. A tap on a row passes its name and picture on to the profile,
 * which can show them while it loads.
 */
import { usePagedQuery } from '#/core/paging/usePagedQuery';
import { text } from '#/messages/text';
import { getClapUsers } from '#/models/comments/operations';
import { Teammates } from '#/views/art/Teammates';
import { ScrollArea } from '#/views/frame/ScrollArea';
import { AppPagedListView } from '#/views/list/AppPagedListView';
import { EmptyState } from '#/views/loading/EmptyState';
import { LoadingPlaceholderList } from '#/views/loading/LoadingPlaceholderList';
import styles from './ClapUsersListView.module.css';
import { openProfile } from './openProfile';
import { PersonRow } from './PersonRow';

export function ClapUsersListView({ postId }: { readonly postId: string }) {
  // The id tells users apart, because two of them can have the same name.
  const users = usePagedQuery(getClapUsers, postId, { idOf: (user) => user.employeeUserId });
  return (
    <div className={styles.sheet}>
      <h2 className={styles.title}>{text('liked_by')}</h2>
      <ScrollArea className={styles.users}>
        <AppPagedListView
          pagination={users}
          loading={<LoadingPlaceholderList tile="avatarAndLine" count={8} />}
          empty={
            <EmptyState
              picture={<Teammates />}
              title="No Users found"
              message="There is no user who liked this post"
            />
          }
        >
          {({ employeeUserId, employeeFullName, profileImageDp }) => (
            <PersonRow
              picture={profileImageDp}
              name={employeeFullName}
              onPress={() =>
                openProfile(employeeUserId, { name: employeeFullName, picture: profileImageDp })
              }
            />
          )}
        </AppPagedListView>
      </ScrollArea>
    </div>
  );
}
