import { run } from '#/core/operations/run';
import { editSubmission } from '#/core/outbox/recordEdits';
import { text } from '#/messages/text';
import { fetchOwnProfile, updateProfile } from '#/models/profile/operations';
import { parseEntries, serializeEntries } from '../listEntries';
import { type ListName, profileLists } from '../profileLists';
import { getPersonalDetails, getSocialLinks } from './profileParts';

const fetchDetails = async () => (await run(fetchOwnProfile)).details;
const savedMessage = () => text('changes_saved');

/** Users can edit only their own profile, so all its edits share one id. */
export const OWN_PROFILE_ID = 'own';

export const profileEdit = editSubmission({
  kind: 'profile',
  name: () => text('profile'),
  fetch: async () => getPersonalDetails(await fetchDetails()),
  save: (_, particulars) => run(updateProfile, particulars),
  message: savedMessage,
});

export const linksEdit = editSubmission({
  kind: 'links of the profile',
  name: () => text('edit_social'),
  fetch: async () => getSocialLinks(await fetchDetails()),
  save: (_, links) => run(updateProfile, links),
  message: savedMessage,
});

interface ListEntries {
  readonly entries: readonly string[];
  /** The text in the input, which isn't an entry yet. */
  readonly typed: string;
}

export const listEdit = editSubmission<ListEntries>({
  kind: 'list of the profile',
  name: (_, list) => text(profileLists[list as ListName].title),
  fetch: async (list) => ({
    entries: parseEntries((await fetchDetails())[list as ListName]),
    typed: '',
  }),
  save: (list, { entries }) => run(updateProfile, { [list]: serializeEntries(entries) }),
  message: savedMessage,
});
