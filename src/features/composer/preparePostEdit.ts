import { required } from '#/core/operations/operation';
import { AppRouteInfo } from '#/models/navigation';
import { appNavigator } from '#/navigation/appNavigator';
import type { MessageContent } from '#/shared/compose/messageContent';
import { beginMessageEdit } from '#/shared/compose/useMessageEdit';
import { findOwnPost } from './ownPosts';
import { postEdit } from './submissions';

/**
 * Prepares an edit of a post that an earlier attempt has published, with the changes that the user has made
 * since.
 * @returns a function that opens the editor
 */
export async function preparePostEdit(
  publishedContent: MessageContent,
  newContent: MessageContent,
): Promise<() => void> {
  const item = required(await findOwnPost(publishedContent), 'post');
  beginMessageEdit(postEdit, item.postId, item, { before: publishedContent, after: newContent });
  const { groupId, groupDetails } = item;
  const { groupName } = groupDetails;
  return () => void appNavigator().push(AppRouteInfo.editPost({ groupId, groupName, item }));
}
