import { required } from '#/core/operations/operation';
import { AppRouteInfo } from '#/models/navigation';
import { appNavigator } from '#/navigation/appNavigator';
import type { MessageContent } from '#/shared/compose/messageContent';
import { beginMessageEdit } from '#/shared/compose/useMessageEdit';
import { findOwnPost } from './ownPosts';
import { postEdit } from './submissions';

/**
 * Prepares to edit a post that has been published after all, with what its writer has changed since.
 * @returns what opens it
 */
export async function preparePostEdit(
  published: MessageContent,
  newContent: MessageContent,
): Promise<() => void> {
  const item = required(await findOwnPost(published), 'post');
  beginMessageEdit(postEdit, item.postId, item, { before: published, after: newContent });
  const { groupId, groupDetails } = item;
  const { groupName } = groupDetails;
  return () => void appNavigator().push(AppRouteInfo.editPost({ groupId, groupName, item }));
}
