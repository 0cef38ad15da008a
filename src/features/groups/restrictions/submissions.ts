/*
 * Describes the edit of a group's rights: load, flatten, and write all four back under the same
 * names.
 */
import { requireContent } from '#/core/operations/requireContent';
import { run } from '#/core/operations/run';
import { editSubmission } from '#/core/outbox/recordEdits';
import { text } from '#/messages/text';
import { fetchMemberPermission, updateMemberSettings } from '#/models/groups/operations';
import { toRights } from './rights';

/** Throws if permissions are missing. Edits write all of them back, which would revoke the missing ones. */
const fetchAllRights = requireContent(fetchMemberPermission, ({ data }) => {
  // An absent reply gives two undefined entries here, so the check gets to see them instead of a
  // TypeError.
  const rights = data?.memberPermission?.result;
  return [rights?.adminControls, rights?.memberControls];
});

export const rightsEdit = editSubmission({
  kind: 'rights in group',
  name: () => text('content_restriction'),
  fetch: async (groupId) => toRights((await run(fetchAllRights, groupId)).result),
  // The spread puts the four booleans next to `groupId`, as the update expects.
  save: (groupId, rights) => run(updateMemberSettings, { groupId, ...rights }),
  message: () => text('changes_saved'),
});
