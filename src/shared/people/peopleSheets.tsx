import { text } from '#/messages/text';
import type { PostDetailsEntity } from '#/models/feed/records';
import { openSheet } from '#/navigation/openSheet';
import { ClapUsersListView } from './ClapUsersListView';
import { PeopleSheet } from './PeopleSheet';

export function showClapUsers({ postId, clapCount }: PostDetailsEntity): void {
  if (clapCount > 0) void openSheet(() => <ClapUsersListView postId={postId} />);
}

/** Everybody whom a post recognises, below what the post calls them. */
export function showTaggedUsers({ tags }: PostDetailsEntity, title: string): void {
  void openSheet(() => <PeopleSheet people={tags} />, { title });
}

/** Who has recognised them. */
export function showPostSender({ sender }: PostDetailsEntity): void {
  const name = `${text('recognized_by').trim()} ${sender.name}`;
  void openSheet(() => <PeopleSheet people={[sender]} />, { name });
}
