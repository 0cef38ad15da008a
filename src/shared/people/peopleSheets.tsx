/*
 * Opens sheets with the people connected to a post. Those who clapped are fetched by post id when
 * the sheet opens, while recipients and sender are already part of the post.
 */
import { text } from '#/messages/text';
import type { PostDetailsEntity, SenderInfo, TagsInfo } from '#/models/feed/records';
import { openSheet } from '#/navigation/openSheet';
import { ClapUsersListView } from './ClapUsersListView';
import { openProfile } from './openProfile';
import { PeopleSheet } from './PeopleSheet';

export function showClapUsers({ postId, clapCount }: PostDetailsEntity): void {
  // With a count of 0, a tap does nothing instead of opening an empty list.
  if (clapCount > 0) void openSheet(() => <ClapUsersListView postId={postId} />);
}

/** Lists the recipients of a recognition. */
export function showTaggedUsers({ tags }: PostDetailsEntity, title: string): void {
  void openSheet(() => <PeopleSheet people={tags.map(toPersonRowProps)} />, { title });
}

/** Shows the sender of a recognition. */
export function showPostSender({ sender }: PostDetailsEntity): void {
  const name = `${text('recognized_by').trim()} ${sender.name}`;
  void openSheet(() => <PeopleSheet people={[toPersonRowProps(sender)]} />, { name });
}

function toPersonRowProps({ userId, name, avatar, designationName }: TagsInfo | SenderInfo) {
  const person = { name, picture: avatar };
  // Without an id there is no profile to open. Leaving out `onPress` makes `PersonRow` render
  // plain content instead of a button.
  const onPress = userId ? () => openProfile(userId, person) : undefined;
  return { ...person, detail: designationName, onPress };
}
