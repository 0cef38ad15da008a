import { useMemo } from 'react';
import { useGuard } from '#/core/state/useGuard';
import { useHasPermission } from '#/models/access/permissions';
import type { GroupDetailsEntity } from '#/models/groups/records';
import type { PostCardCallbacks } from '../cards/callbacks';
import { openPostOptions } from '../options/openPostOptions';
import { setClap } from './clap';
import { openPost } from './openPost';
import type { PostContext } from './postContext';

interface PostActionsOptions extends PostContext {
  /** Shows the posts of a group. If it is `undefined`, group names aren't buttons. */
  readonly onOpenGroup?: (groupId: string) => void;
}

/**
 * Returns the callbacks that the cards of posts need, on any page:
 *
 *     const callbacks = usePostActions({ group });
 *     <PostCard post={post} variant={FeedPostVariant.list} callbacks={callbacks} />
 */
export function usePostActions(options: PostActionsOptions): PostCardCallbacks {
  const { group, hasSeveralGroups, closePage } = options;
  const onOpenGroup = useHasPermission('groups') ? options.onOpenGroup : undefined;
  const guard = useGuard();
  return useMemo(() => {
    const context = { group, hasSeveralGroups, closePage, guard };
    return {
      onClapToggle: canClap(group)
        ? (post) => void guard(() => setClap(post, !post.isClapped))
        : undefined,
      onOpenDetails: (post) => openPost(post, post.groupId.trim() || group?.groupId),
      onOpenOptions: (post, sheet) => void openPostOptions(post, sheet, context),
      onOpenGroup,
    };
  }, [group, hasSeveralGroups, closePage, onOpenGroup, guard]);
}

const canClap = (group?: GroupDetailsEntity) => !group || group.isMember || group.isAdmin;
