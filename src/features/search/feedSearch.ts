import { fullName } from '#/core/format/fullName';
import { encodeUserId } from '#/core/format/userIds';
import { getUserDetailsCachedFirst } from '#/models/account/currentUser';
import type { SearchFilterGroupEntity, SearchFilterUsersEntity } from '#/models/search/records';
import type { FeedSearch, Relation, SearchChoice, SearchFilter } from '#/models/search/routes';

export const noFilter: SearchFilter = { people: [], groups: [], date: [], type: [] };

export const searchAllInGroup = (groupId: string): FeedSearch => ({
  ...noFilter,
  text: '',
  groups: groupId ? [{ id: groupId, name: '', picture: '' }] : [],
});

/** Returns the text that the search field shows for a search. */
export const describeSearch = ({ text, by, people }: FeedSearch): string =>
  by ? people.map(({ name }) => name).join(', ') : text;

/** Returns a search for a text. If the last search was by person, these people are removed. */
export const searchForText = ({ by, ...lastSearch }: FeedSearch, text: string): FeedSearch => ({
  ...lastSearch,
  text,
  people: by ? [] : lastSearch.people,
});

export const searchForPerson = (
  lastSearch: FeedSearch,
  relation: Relation,
  person: SearchChoice,
): FeedSearch => ({ ...lastSearch, text: '', by: relation, people: [person] });

/**
 * Applies a filter. If it removes the last person from a search by person, the new search finds everything
 * in the selected groups.
 */
export const applyFilter = (lastSearch: FeedSearch, filter: SearchFilter): FeedSearch =>
  lastSearch.by && filter.people.length === 0
    ? { text: '', ...filter }
    : { ...lastSearch, ...filter };

export const toPersonChoice = (person: SearchFilterUsersEntity): SearchChoice => ({
  id: person.employeeUserId,
  name: fullName(person),
  email: person.employeeEmail,
  picture: person.profileImageDp,
});

export const toGroupChoice = (group: SearchFilterGroupEntity): SearchChoice => ({
  id: group.groupId,
  name: group.groupName,
  picture: group.groupIcon,
});

export async function currentUserChoice(): Promise<SearchChoice> {
  const { employeeUserId, employeeFirstName, profileImageDp } = await getUserDetailsCachedFirst();
  return {
    id: encodeUserId(employeeUserId),
    name: employeeFirstName,
    picture: profileImageDp,
  };
}
