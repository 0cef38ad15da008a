import { editing } from '#/core/changes/edits';
import { run } from '#/core/operations/run';
import { text } from '#/messages/text';
import { fetchOwnProfile, updateProfile } from '#/models/profile/operations';
import { entriesOf, keptAs } from '../listEntries';
import { type ListName, listLooks } from '../listLooks';
import { linksOf, particularsOf } from './parts';

const fetchDetails = async () => (await run(fetchOwnProfile)).details;
const message = () => text('changes_saved');

/** There is but one profile that people can edit. */
export const OWN = 'own';

export const profileEdit = editing({
  kind: 'profile',
  name: () => text('profile'),
  fetch: async () => particularsOf(await fetchDetails()),
  save: (_, particulars) => run(updateProfile, particulars),
  message,
});

export const linksEdit = editing({
  kind: 'links of the profile',
  name: () => text('edit_social'),
  fetch: async () => linksOf(await fetchDetails()),
  save: (_, links) => run(updateProfile, links),
  message,
});

interface ListEntries {
  readonly entries: readonly string[];
  /** What stands in the field, and isn't an entry yet. */
  readonly typed: string;
}

/** Skills, languages or hobbies. */
export const listEdit = editing<ListEntries>({
  kind: 'list of the profile',
  name: (_, list) => text(listLooks[list as ListName].title),
  fetch: async (list) => ({
    entries: entriesOf((await fetchDetails())[list as ListName]),
    typed: '',
  }),
  save: (list, { entries }) => run(updateProfile, { [list]: keptAs(entries) }),
  message,
});
