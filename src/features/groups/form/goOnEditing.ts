import { drafts } from '#/core/changes/home';
import type { Edit } from '#/core/records/edit';
import { AppRouteInfo } from '#/models/navigation';
import { appNavigator } from '#/navigation/appNavigator';
import { groupEdit } from './changes';
import type { GroupForm } from './groupForm';

/** Opens a group that exists already, with what the user has changed since they had sent it. */
export function goOnEditing(groupId: string, changes: Edit<GroupForm>): void {
  drafts().begin(groupEdit.placeOf(groupId), changes);
  void appNavigator().push(AppRouteInfo.editGroupPage({ groupId }));
}
