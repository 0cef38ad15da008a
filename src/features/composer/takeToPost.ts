import { required } from '#/core/operations/operation';
import { AppRouteInfo } from '#/models/navigation';
import { appNavigator } from '#/navigation/appNavigator';
import { beginRewriting } from '#/shared/compose/useRewriting';
import type { Written } from '#/shared/compose/written';
import { postEdit } from './changes';
import { findOwnPost } from './ownPosts';

/**
 * Prepares to edit a post that has been published after all, with what its writer has changed since.
 * @returns what opens it
 */
export async function takeToPost(published: Written, now: Written): Promise<() => void> {
  const item = required(await findOwnPost(published), 'post');
  beginRewriting(postEdit, item.postId, item, { before: published, after: now });
  const { groupId, groupDetails } = item;
  const { groupName } = groupDetails;
  return () => void appNavigator().push(AppRouteInfo.editPost({ groupId, groupName, item }));
}
