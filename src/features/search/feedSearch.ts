import { fullName } from '#/core/format/fullName';
import { encodeUserId } from '#/core/format/userIds';
import { getUserDetailsCachedFirst } from '#/models/account/currentUser';
import type { SearchFilterGroupEntity, SearchFilterUsersEntity } from '#/models/search/records';
import type { FeedSearch, Relation, SearchChoice, SearchFilter } from '#/models/search/routes';

export const noFilter: SearchFilter = { people: [], groups: [], date: [], type: [] };

/** Finds everything in a group. */
export const searchAllInGroup = (groupId: string): FeedSearch => ({
  ...noFilter,
  text: '',
  groups: groupId ? [{ id: groupId, name: '', picture: '' }] : [],
});

/** What stands in the search field while the hits show. */
export const describeSearch = ({ text, by, people }: FeedSearch): string =>
  by ? people.map(({ name }) => name).join(', ') : text;

/** A typed search is always for text: it drops the people of a search by person. */
export const searchForText = ({ by, ...last }: FeedSearch, text: string): FeedSearch => ({
  ...last,
  text,
  people: by ? [] : last.people,
});

export const searchForPerson = (
  last: FeedSearch,
  relation: Relation,
  person: SearchChoice,
): FeedSearch => ({ ...last, text: '', by: relation, people: [person] });

/** Without its last person, a search by person becomes one for everything in the groups. */
export const applyFilter = (last: FeedSearch, filter: SearchFilter): FeedSearch =>
  last.by && filter.people.length === 0 ? { text: '', ...filter } : { ...last, ...filter };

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
