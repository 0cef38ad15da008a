import { createEditDraft } from '#/core/outbox/useDraft';
import type { Edit } from '#/core/records/edit';
import { AppRouteInfo } from '#/models/navigation';
import { appNavigator } from '#/navigation/appNavigator';
import type { GroupForm } from './groupForm';
import { groupEdit } from './submissions';

/** Opens the editor of an existing group, with the changes that the user has made since they submitted it. */
export function openGroupEditor(groupId: string, changes: Edit<GroupForm>): void {
  createEditDraft(groupEdit, groupId, changes);
  void appNavigator().push(AppRouteInfo.editGroupPage({ groupId }));
}
