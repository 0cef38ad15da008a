/*
 * Describes the two ways in which a filled-in group form reaches the server: as a new group or as
 * an edit of an existing one. Creation notes which groups with that name the user already has,
 * sends the form, and can later search again to find out whether the group was created. Editing
 * loads the group as a form and saves it through updateGroupFromForm.
 */
import { requireContent } from '#/core/operations/requireContent';
import { run } from '#/core/operations/run';
import { editSubmission } from '#/core/outbox/recordEdits';
import { submission } from '#/core/outbox/submission';
import { text } from '#/messages/text';
import { groupUpdates } from '#/models/groups/groupUpdates';
import { fetchGroup, searchGroups } from '#/models/groups/operations';
import { createGroupFromForm, type GroupForm, toGroupForm, updateGroupFromForm } from './groupForm';

const getGroupName = ({ groupName }: GroupForm) => groupName.trim();

const createdResult = (groupId: string) => ({
  groupId,
  message: text('group_created_successfully_msg'),
});

export const groupCreation = submission({
  kind: 'new group',
  dedupeKey: getGroupName,
  name: getGroupName,
  prepare: async (form: GroupForm) => (await fetchOwnGroupIds(form)).map(({ groupId }) => groupId),
  send: async (form) => createdResult(await createGroupFromForm(form)),
  // A group counts as created if its id is not among the earlier ones: with previous ids a and b,
  // finding a, b and c yields c. Finding only a and b yields undefined.
  verify: async (form, previousIds) => {
    const groups = await fetchOwnGroupIds(form);
    const group = groups.find(({ groupId }) => !previousIds.includes(groupId));
    if (!group) return undefined;
    groupUpdates.reload();
    return createdResult(group.groupId);
  },
});

async function fetchOwnGroupIds(form: GroupForm) {
  const input = { joined: true, searchTerm: getGroupName(form) };
  const groups = await run(searchGroups, { input, offset: 0, page: 0 });
  // Compares with the trimmed name, because that is what createGroupFromForm sends.
  return groups.filter((group) => group.groupName === getGroupName(form));
}

/**
 * Throws if the name or type is missing. Edits write the whole group back, which would delete these fields.
 */
const fetchWholeGroup = requireContent(fetchGroup, ({ data }) => {
  const group = data?.getMobileSpecificGroup?.groupDetails;
  return [group?.groupName, group?.groupType];
});

export const groupEdit = editSubmission({
  kind: 'group',
  name: getGroupName,
  fetch: async (groupId) => toGroupForm(await run(fetchWholeGroup, groupId)),
  save: updateGroupFromForm,
  message: () => text('group_updated_successfully'),
  fileFields: ['picture'],
});
