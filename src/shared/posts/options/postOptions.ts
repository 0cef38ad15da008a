import {
  arrowRedoOutline,
  createOutline,
  flagOutline,
  linkOutline,
  logoLinkedin,
  trashOutline,
} from 'ionicons/icons';
import type { MessageKey } from '#/messages/table';
import type { Permission } from '#/models/access/may';
import type { PostDetailsEntity } from '#/models/feed/records';
import { AppRouteInfo } from '#/models/navigation';
import { appNavigator } from '#/navigation/appNavigator';
import { askToDelete, copyLink, shareOnLinkedin } from '../actions/postActions';
import type { ActingPlace, PostPlace } from '../actions/postPlace';
import { mayDelete, mayEdit, mayForward, mayReport, mayShareOnLinkedin } from './postRights';
import { report } from './ReportSheet';

interface PostOption {
  readonly label: MessageKey;
  readonly icon: string;
  readonly needs?: Permission;
  readonly isOffered?: (post: PostDetailsEntity, place: PostPlace) => boolean;
  readonly choose: (post: PostDetailsEntity, place: ActingPlace) => unknown;
}

export const postOptions: Readonly<Record<'more' | 'share', readonly PostOption[]>> = {
  more: [
    { label: 'edit', icon: createOutline, isOffered: mayEdit, choose: edit },
    { label: 'delete', icon: trashOutline, isOffered: mayDelete, choose: askToDelete },
    { label: 'report_abuse', icon: flagOutline, isOffered: mayReport, choose: report },
  ],
  share: [
    { label: 'copy_link', icon: linkOutline, choose: copyLink },
    {
      label: 'shared_on_linkedin',
      icon: logoLinkedin,
      isOffered: mayShareOnLinkedin,
      choose: shareOnLinkedin,
    },
    {
      label: 'forward_to_other_group',
      icon: arrowRedoOutline,
      needs: 'groups',
      isOffered: mayForward,
      choose: forward,
    },
  ],
};

function edit(item: PostDetailsEntity, { group }: ActingPlace): void {
  const groupId = item.groupId.trim() || group?.groupId;
  const groupName = item.groupDetails.groupName.trim() || group?.groupName;
  void appNavigator().push(AppRouteInfo.editPost({ groupId, groupName, item }));
}

function forward(item: PostDetailsEntity, { group, isMixed }: ActingPlace): void {
  const groupItem = isMixed ? undefined : group;
  void appNavigator().push(AppRouteInfo.forwardGroupScreen({ item, groupItem }));
}
