import { run } from '#/core/operations/run';
import type { MessageKey } from '#/messages/table';
import { fetchFilterGroups, fetchFilterUsers } from '#/models/search/operations';
import type { SearchFilter } from '#/models/search/routes';
import { groupChoice, personChoice } from '../feedSearch';

/** What hits can be narrowed by. */
export type ViewName = keyof SearchFilter;

export type FilterViews = Partial<Record<ViewName, MessageKey>>;

/** The longer lists are found by what somebody types. */
export const finders = {
  people: async (text: string) =>
    (await run(fetchFilterUsers, { text, limit: text ? 10 : 20 })).map(personChoice),
  groups: async (text: string) => (await run(fetchFilterGroups, text)).map(groupChoice),
};
