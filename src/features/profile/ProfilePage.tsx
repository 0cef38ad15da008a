/*
 * Shows a user's profile as a header, a tab bar and the content of the selected tab. The page
 * itself holds the selected tab and the queries for the profile, posts and recognitions, and
 * passes them down. Switching tabs therefore unmounts a tab's view but not its query, and one
 * refresh can reach all three. Child views that leave the profile do so through closeAndRun.
 */
import { useEffect, useState } from 'react';
import { decodeUserId } from '#/core/format/userIds';
import { usePagedQuery } from '#/core/paging/usePagedQuery';
import { usePreference } from '#/core/preferences/usePreference';
import { useQuery } from '#/core/state/useQuery';
import { storeUserPicture } from '#/models/account/currentUser';
import { postUpdates } from '#/models/feed/postUpdates';
import { fetchProfileUser, getUserCreatedPosts } from '#/models/profile/operations';
import { ownProfileUpdates } from '#/models/profile/ownProfileUpdates';
import type { PageProps } from '#/navigation/pages/pageTable';
import { AppScaffold } from '#/views/frame/AppScaffold';
import { NoItemsFound } from '#/views/list/listStates';
import { LoadingPlaceholderList } from '#/views/loading/LoadingPlaceholderList';
import { QueryView } from '#/views/query/QueryView';
import { AboutTab } from './about/AboutTab';
import { ProfileHeader } from './header/ProfileHeader';
import { ProfileHeaderPreview } from './header/ProfileHeaderPreview';
import { type ProfileTab, ProfileTabs } from './ProfileTabs';
import { PostsTab } from './posts/PostsTab';
import { RecognitionsTab } from './recognitions/RecognitionsTab';
import { latestRecognitions } from './recognitions/recognition';

export function ProfilePage({ face, close, ...route }: PageProps<'userProfileSheet'>) {
  const userId = decodeUserId(route.userId);
  const ownId = usePreference('user_id');
  // A route without a usable id means the user's own profile. The queries below still get the
  // plain userId, while child views get this resolved id.
  const id = userId || ownId;
  // Also true when the route spells out the user's own id.
  const isOwn = id === ownId;
  const [tab, setTab] = useState<ProfileTab>('posts');
  const updatedBy = isOwn ? ownProfileUpdates : undefined;
  const profile = useQuery(fetchProfileUser, userId, { updatedBy });
  // The picture may have changed on another device. Storing it updates the pages below.
  const ownPicture = isOwn ? profile.value?.profileImageDp : undefined;
  // Depends on the picture alone, so a reload that returns the same picture stores nothing. For
  // other people's profiles the value is undefined and the effect does nothing.
  useEffect(() => {
    if (ownPicture) void storeUserPicture(ownPicture);
  }, [ownPicture]);
  const posts = usePagedQuery(getUserCreatedPosts, userId, { updatedBy: postUpdates });
  // Recognitions aren't ready to load until their tab is selected.
  const recognitions = useQuery(latestRecognitions, userId, { isReady: tab === 'recognitions' });

  const refresh = () => Promise.all([profile.reload(), posts.refetch(), recognitions.reload()]);
  /** Closes the profile before another page opens from it. */
  const closeAndRun = (action: () => unknown) => {
    // If close() returns false, the profile stays open and the action must not run.
    if (close()) void action();
  };
  // The tab bar in the loading state shares the tab state, so a tab picked early stays selected
  // once the profile arrives. A person with neither email nor name counts as not found.
  return (
    <AppScaffold background="canvas" onRefresh={refresh}>
      <QueryView
        query={profile}
        loading={
          <>
            {face && <ProfileHeaderPreview {...face} />}
            {face && <ProfileTabs selected={tab} onSelect={setTab} />}
            <LoadingPlaceholderList tile="avatarAndThreeBars" count={5} />
          </>
        }
      >
        {(person) =>
          person.employeeEmail || person.fullName ? (
            <>
              <ProfileHeader person={person} userId={id} isOwn={isOwn} closeAndRun={closeAndRun} />
              <ProfileTabs selected={tab} onSelect={setTab} />
              {tab === 'posts' && (
                <PostsTab posts={posts} author={person} closeAndRun={closeAndRun} />
              )}
              {tab === 'recognitions' && (
                <RecognitionsTab
                  query={recognitions}
                  person={person}
                  userId={id}
                  closeAndRun={closeAndRun}
                />
              )}
              {tab === 'about' && <AboutTab person={person} isOwn={isOwn} />}
            </>
          ) : (
            <NoItemsFound />
          )
        }
      </QueryView>
    </AppScaffold>
  );
}
