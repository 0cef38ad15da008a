/*
 * Describes how a group is created and edited, for the general code that sends changes. Creation
 * can't be looked up by an id beforehand, so it is verified by comparing the user's groups of that
 * name before and after. Editing fetches the group as form values and saves through updateWith.
 */
import { change } from '#/core/changes/change';
import { editing } from '#/core/changes/edits';
import { certain } from '#/core/operations/certain';
import { run } from '#/core/operations/run';
import { text } from '#/messages/text';
import { groupUpdates } from '#/models/groups/groupUpdates';
import { fetchGroup, searchGroups } from '#/models/groups/operations';
import { createFrom, formOf, type GroupForm, updateWith } from './groupForm';

const nameOf = ({ groupName }: GroupForm) => groupName.trim();

const created = (groupId: string) => ({
  groupId,
  message: text('group_created_successfully_msg'),
});

export const groupCreation = change({
  kind: 'new group',
  thing: nameOf,
  isNamed: true,
  name: nameOf,
  // Notes the ids of groups that already have this name, so that verify can tell them from a new
  // one.
  prepare: async (form: GroupForm) => (await ownGroupsNamed(form)).map(({ groupId }) => groupId),
  send: async (form) => created(await createFrom(form)),
  verify: async (form, before) => {
    const groups = await ownGroupsNamed(form);
    // With g1 noted before and g1 and g4 found now, g4 is taken as the created group. If no id is
    // new, the result is undefined.
    const found = groups.find(({ groupId }) => !before.includes(groupId));
    if (!found) return undefined;
    groupUpdates.reload();
    return created(found.groupId);
  },
});

async function ownGroupsNamed(form: GroupForm) {
  const input = { joined: true, searchTerm: nameOf(form) };
  const groups = await run(searchGroups, { input, offset: 0, page: 0 });
  // The search may also return groups that merely contain the term, so only exact matches with the
  // trimmed name count.
  return groups.filter((group) => group.groupName === nameOf(form));
}

/** All of it is written back: without its name or its kind, the group would lose them. */
const fetchWholeGroup = certain(fetchGroup, ({ data }) => {
  const group = data?.getMobileSpecificGroup?.groupDetails;
  return [group?.groupName, group?.groupType];
});

export const groupEdit = editing({
  kind: 'group',
  name: nameOf,
  fetch: async (groupId) => formOf(await run(fetchWholeGroup, groupId)),
  save: updateWith,
  message: () => text('group_updated_successfully'),
  uploads: ['picture'],
});
