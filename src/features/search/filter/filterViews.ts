import { run } from '#/core/operations/run';
import type { MessageKey } from '#/messages/messageTable';
import { fetchGroup } from '#/models/groups/operations';
import { fetchFilterGroups, fetchFilterUsers } from '#/models/search/operations';
import type { SearchChoice, SearchFilter } from '#/models/search/routes';
import { toGroupChoice, toPersonChoice } from '../feedSearch';

export type ViewName = keyof SearchFilter;

export type FilterViews = Partial<Record<ViewName, MessageKey>>;

export const filterSearches = {
  people: async (text: string) =>
    (await run(fetchFilterUsers, { text, limit: text ? 10 : 20 })).map(toPersonChoice),
  groups: async (text: string) => (await run(fetchFilterGroups, text)).map(toGroupChoice),
};

/**
 * Loads the missing names of groups. The search starts with only the id of a group, of which the user may
 * not be a member.
 */
export const loadMissingNames = (
  choices: readonly SearchChoice[],
): Promise<readonly SearchChoice[]> =>
  Promise.all(
    choices.map(async (choice) => {
      if (choice.name) return choice;
      const { groupName, groupIcon } = await run(fetchGroup, choice.id);
      return { ...choice, name: groupName, picture: groupIcon };
    }),
  );
