import type { ReactNode } from 'react';
import type { PostDetailsEntity } from '#/models/feed/records';
import { AppPopupInfo } from '#/models/navigation';
import { appNavigator } from '#/navigation/appNavigator';
import { ClapUsersListView } from './ClapUsersListView';
import { PeopleSheet } from './PeopleSheet';

export function showClapUsers({ postId, clapCount }: PostDetailsEntity): void {
  if (clapCount > 0) show(<ClapUsersListView postId={postId} />);
}

/** Everybody whom a post recognises. */
export function showTaggedUsers({ tags }: PostDetailsEntity): void {
  show(<PeopleSheet people={tags} />);
}

/** Who has recognised them. */
export function showPostSender({ sender }: PostDetailsEntity): void {
  show(<PeopleSheet people={[sender]} />);
}

function show(childWidget: ReactNode): void {
  const sheet = AppPopupInfo.commonBottomDetailsSheet({ isTopBarShowing: true, childWidget });
  void appNavigator().showBottomSheet(sheet);
}
