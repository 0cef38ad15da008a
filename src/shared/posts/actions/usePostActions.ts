import { useMemo } from 'react';
import { useGuard } from '#/core/state/useGuard';
import { useMay } from '#/models/access/may';
import type { GroupDetailsEntity } from '#/models/groups/records';
import type { PostCardCallbacks } from '../cards/callbacks';
import { openPostOptions } from '../options/openPostOptions';
import { clap } from './clap';
import { openPost } from './openPost';
import type { PostPlace } from './postPlace';

interface PostActionsOptions extends PostPlace {
  /** Shows the posts of a group. Without it the group's name is only to be read. */
  readonly onOpenGroup?: (groupId: string) => void;
}

/**
 * Everything that the cards of posts ask for, on any page:
 *
 *     const callbacks = usePostActions({ group });
 *     <PostCard post={post} variant={FeedPostVariant.list} callbacks={callbacks} />
 */
export function usePostActions(options: PostActionsOptions): PostCardCallbacks {
  const { group, isMixed, closePage } = options;
  const onOpenGroup = useMay('groups') ? options.onOpenGroup : undefined;
  const guard = useGuard();
  return useMemo(() => {
    const place = { group, isMixed, closePage, guard };
    return {
      onClapToggle: mayClap(group)
        ? (post) => void guard(() => clap(post, !post.isClapped))
        : undefined,
      onOpenDetails: (post) => openPost(post, post.groupId.trim() || group?.groupId),
      onOpenOptions: (post, sheet) => void openPostOptions(post, sheet, place),
      onOpenGroup,
    };
  }, [group, isMixed, closePage, onOpenGroup, guard]);
}

/** Only members of a group can clap there. */
const mayClap = (group?: GroupDetailsEntity) => !group || group.isMember || group.isAdmin;
