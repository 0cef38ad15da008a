/*
 * Holds the table of actions for a post, split into general ones and ways to share.
 * openPostOptions picks a list by its key, keeps the options whose isAvailable agrees, and calls
 * onSelect of the chosen one with the same post and context. The permission checks live in
 * postRights, while the two actions defined here only open pages.
 */
import {
  arrowRedoOutline,
  createOutline,
  flagOutline,
  linkOutline,
  logoLinkedin,
  trashOutline,
} from 'ionicons/icons';
import type { MessageKey } from '#/messages/messageTable';
import type { Permission } from '#/models/access/permissions';
import type { PostDetailsEntity } from '#/models/feed/records';
import { AppRouteInfo } from '#/models/navigation';
import { appNavigator } from '#/navigation/appNavigator';
import { askToDelete, copyLink, shareOnLinkedin } from '../actions/postActions';
import type { PostActionContext, PostContext } from '../actions/postContext';
import { canDelete, canEdit, canForward, canReport, canShareOnLinkedin } from './postRights';
import { openReportSheet } from './ReportSheet';

interface PostOption {
  readonly label: MessageKey;
  readonly icon: string;
  /**
   * Separate from isAvailable: the filter in openPostOptions doesn't look at it.
   */
  readonly needs?: Permission;
  /**
   * If it is left out, the option passes the filter for every post.
   */
  readonly isAvailable?: (post: PostDetailsEntity, context: PostContext) => boolean;
  /**
   * openPostOptions awaits the result, so an action may return a promise.
   */
  readonly onSelect: (post: PostDetailsEntity, context: PostActionContext) => unknown;
}

/**
 * Filtering keeps this order when the options are handed to chooseOption.
 */
export const postOptions: Readonly<Record<'more' | 'share', readonly PostOption[]>> = {
  more: [
    { label: 'edit', icon: createOutline, isAvailable: canEdit, onSelect: edit },
    { label: 'delete', icon: trashOutline, isAvailable: canDelete, onSelect: askToDelete },
    { label: 'report_abuse', icon: flagOutline, isAvailable: canReport, onSelect: openReportSheet },
  ],
  share: [
    { label: 'copy_link', icon: linkOutline, onSelect: copyLink },
    {
      label: 'shared_on_linkedin',
      icon: logoLinkedin,
      isAvailable: canShareOnLinkedin,
      onSelect: shareOnLinkedin,
    },
    {
      label: 'forward_to_other_group',
      icon: arrowRedoOutline,
      needs: 'groups',
      isAvailable: canForward,
      onSelect: forward,
    },
  ],
};

function edit(item: PostDetailsEntity, { group }: PostActionContext): void {
  // The post's own group comes first. Trimming turns a blank ID into '', which || skips but ??
  // would keep: ' ' with page group '12' gives '12'. The name falls back independently of the ID.
  const groupId = item.groupId.trim() || group?.groupId;
  const groupName = item.groupDetails.groupName.trim() || group?.groupName;
  void appNavigator().push(AppRouteInfo.editPost({ groupId, groupName, item }));
}

function forward(item: PostDetailsEntity, { group, hasSeveralGroups }: PostActionContext): void {
  // In a feed with several groups, the context's group needn't be the one of this post, so none is
  // passed on.
  const groupItem = hasSeveralGroups ? undefined : group;
  void appNavigator().push(AppRouteInfo.forwardGroupScreen({ item, groupItem }));
}
