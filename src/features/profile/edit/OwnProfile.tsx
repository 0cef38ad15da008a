import type { ReactNode } from 'react';
import { useQuery } from '#/core/state/useQuery';
import { fetchProfileUser } from '#/models/profile/operations';
import type { ProfileUserEntity } from '#/models/profile/records';
import { AppScaffold } from '#/views/frame/AppScaffold';
import { CommonAppBar } from '#/views/frame/CommonAppBar';
import { QueryView } from '#/views/query/QueryView';

interface OwnProfileProps {
  readonly title: string;
  /** Whoever comes from the profile brings it; another device may have changed it since. */
  readonly known: ProfileUserEntity | undefined;
  readonly children: (person: ProfileUserEntity) => ReactNode;
}

/** Nobody edits what isn't there yet: until it is, the page only says what it is called. */
export function OwnProfile({ title, known, children }: OwnProfileProps) {
  const own = useQuery(fetchProfileUser, '', { known, isKnownWell: known !== undefined });
  if (own.value) return children(own.value);
  return (
    <AppScaffold topBar={<CommonAppBar title={title} />}>
      <QueryView query={own}>{children}</QueryView>
    </AppScaffold>
  );
}
