import type { ReactNode } from 'react';
import { useQuery } from '#/core/state/useQuery';
import { fetchOwnProfile } from '#/models/profile/operations';
import { ownProfileUpdates } from '#/models/profile/ownProfileUpdates';
import type { ProfileUserEntity } from '#/models/profile/records';
import { AppScaffold } from '#/views/frame/AppScaffold';
import { QueryView } from '#/views/query/QueryView';

interface OwnProfileQueryViewProps {
  readonly title: string;
  /** The profile from the previous page, which may be stale. */
  readonly initialData: ProfileUserEntity | undefined;
  readonly children: (person: ProfileUserEntity) => ReactNode;
}

/** Loads the user's own profile for an edit page. Until then, only the title is visible. */
export function OwnProfileQueryView({ title, initialData, children }: OwnProfileQueryViewProps) {
  const profileQuery = useQuery(fetchOwnProfile, undefined, {
    updatedBy: ownProfileUpdates,
    initialData,
    hidesErrors: initialData !== undefined,
  });
  if (profileQuery.value) return children(profileQuery.value);
  return (
    <AppScaffold title={title}>
      <QueryView query={profileQuery}>{children}</QueryView>
    </AppScaffold>
  );
}
