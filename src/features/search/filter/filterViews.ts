import { run } from '#/core/operations/run';
import type { MessageKey } from '#/messages/messageTable';
import { fetchGroup } from '#/models/groups/operations';
import { fetchFilterGroups, fetchFilterUsers } from '#/models/search/operations';
import type { SearchChoice, SearchFilter } from '#/models/search/routes';
import { toGroupChoice, toPersonChoice } from '../feedSearch';

/** What hits can be narrowed by. */
export type ViewName = keyof SearchFilter;

export type FilterViews = Partial<Record<ViewName, MessageKey>>;

/** Long lists, which are searched by the typed text. */
export const filterSearches = {
  people: async (text: string) =>
    (await run(fetchFilterUsers, { text, limit: text ? 10 : 20 })).map(toPersonChoice),
  groups: async (text: string) => (await run(fetchFilterGroups, text)).map(toGroupChoice),
};

/** The search begins in a group of which it knows only the id, and which the user needn't belong to. */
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
