import { fullNameOf } from '#/core/format/names';
import { encodedUserId } from '#/core/format/plainUserId';
import { getUserDetailsCachedFirst } from '#/models/account/currentUser';
import type { SearchFilterGroupEntity, SearchFilterUsersEntity } from '#/models/search/records';
import type { FeedSearch, Relation, SearchChoice, SearchFilter } from '#/models/search/routes';

export const everything: SearchFilter = { people: [], groups: [], date: [], type: [] };

/** Finds everything in a group. */
export const everythingIn = (groupId: string): FeedSearch => ({
  ...everything,
  text: '',
  groups: groupId ? [{ id: groupId, name: '', picture: '' }] : [],
});

/** What stands in the search field while the hits show. */
export const wordsOf = ({ text, by, people }: FeedSearch): string =>
  by ? people.map(({ name }) => name).join(', ') : text;

/** A typed search is always for text: it drops the people of a search by person. */
export const searchForText = ({ by, ...last }: FeedSearch, text: string): FeedSearch => ({
  ...last,
  text,
  people: by ? [] : last.people,
});

export const searchForPerson = (
  last: FeedSearch,
  by: Relation,
  person: SearchChoice,
): FeedSearch => ({ ...last, text: '', by, people: [person] });

/** Without its last person, a search by person becomes one for everything in the groups. */
export const narrowed = (last: FeedSearch, filter: SearchFilter): FeedSearch =>
  last.by && filter.people.length === 0 ? { text: '', ...filter } : { ...last, ...filter };

export const personChoice = (person: SearchFilterUsersEntity): SearchChoice => ({
  id: person.employeeUserId,
  name: fullNameOf(person),
  email: person.employeeEmail,
  picture: person.profileImageDp,
});

export const groupChoice = (group: SearchFilterGroupEntity): SearchChoice => ({
  id: group.groupId,
  name: group.groupName,
  picture: group.groupIcon,
});

export async function oneself(): Promise<SearchChoice> {
  const { employeeUserId, employeeFirstName, profileImageDp } = await getUserDetailsCachedFirst();
  return {
    id: encodedUserId(employeeUserId),
    name: employeeFirstName,
    picture: profileImageDp,
  };
}
