/*
 * Opens bottom sheets that list the people connected with a post, and the profile of a person
 * chosen there. The exported functions pick the content, and show wraps it in the same kind of
 * sheet for all of them.
 */
import type { ReactNode } from 'react';
import { plainUserId } from '#/core/format/plainUserId';
import type { PostDetailsEntity } from '#/models/feed/records';
import { AppPopupInfo } from '#/models/navigation';
import { appNavigator } from '#/navigation/appNavigator';
import { showUserProfile } from '#/navigation/showUserProfile';
import { ClapUsersListView } from './ClapUsersListView';
import { PeopleSheet } from './PeopleSheet';

/** Posts carry the ids of people in both forms. */
export function showProfile(userId: string): void {
  void showUserProfile(plainUserId(userId));
}

/**
 * Without claps no sheet opens. The list gets just the post's id, as the post itself is read here
 * for its count alone.
 */
export function showClapUsers({ postId, clapCount }: PostDetailsEntity): void {
  if (clapCount > 0) show(<ClapUsersListView postId={postId} />);
}

/** Everybody whom a post recognises. */
export function showTaggedUsers({ tags }: PostDetailsEntity): void {
  show(<PeopleSheet people={tags} onOpenProfile={showProfile} />);
}

/** Who has recognised them. */
export function showPostSender({ sender }: PostDetailsEntity): void {
  // PeopleSheet takes a list, so the single sender becomes a list of one.
  show(<PeopleSheet people={[sender]} onOpenProfile={showProfile} />);
}

function show(childWidget: ReactNode): void {
  const sheet = AppPopupInfo.commonBottomDetailsSheet({ isTopBarShowing: true, childWidget });
  void appNavigator().showBottomSheet(sheet);
}
