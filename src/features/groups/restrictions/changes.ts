/*
 * Describes how the rights of a group are loaded, flattened and saved as one edit.
 */
import { editing } from '#/core/changes/edits';
import { certain } from '#/core/operations/certain';
import { run } from '#/core/operations/run';
import { text } from '#/messages/text';
import { fetchMemberPermission, updateMemberSettings } from '#/models/groups/operations';
import { rightsOf } from './rights';

/** All of them are written back: those that are missing would be forbidden. */
const fetchAllRights = certain(fetchMemberPermission, ({ data }) => {
  // The optional steps turn an absent reply into two undefined entries, instead of a TypeError.
  const rights = data?.memberPermission?.result;
  return [rights?.adminControls, rights?.memberControls];
});

export const rightsEdit = editing({
  kind: 'rights in group',
  // A function, so the text is looked up at use, not at import.
  name: () => text('content_restriction'),
  fetch: async (groupId) => rightsOf((await run(fetchAllRights, groupId)).result),
  save: (groupId, rights) => run(updateMemberSettings, { groupId, ...rights }),
  message: () => text('changes_saved'),
});
