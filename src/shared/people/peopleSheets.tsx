import type { PostDetailsEntity } from '#/models/feed/records';
import { openSheet } from '#/navigation/openSheet';
import { ClapUsersListView } from './ClapUsersListView';
import { PeopleSheet } from './PeopleSheet';

export function showClapUsers({ postId, clapCount }: PostDetailsEntity): void {
  if (clapCount > 0) void openSheet(() => <ClapUsersListView postId={postId} />);
}

/** Everybody whom a post recognises. */
export function showTaggedUsers({ tags }: PostDetailsEntity): void {
  void openSheet(() => <PeopleSheet people={tags} />);
}

/** Who has recognised them. */
export function showPostSender({ sender }: PostDetailsEntity): void {
  void openSheet(() => <PeopleSheet people={[sender]} />);
}
