import { run } from '#/core/operations/run';
import type { MessageKey } from '#/messages/table';
import { fetchFilterGroups, fetchFilterUsers } from '#/models/search/operations';
import type { SearchChoice } from '#/models/search/routes';
import { groupChoice, personChoice } from '../feedSearch';

/** What hits can be narrowed by. */
export type ViewName = 'people' | 'groups' | 'type' | 'date';

export type FilterViews = Partial<Record<ViewName, MessageKey>>;

/** The longer lists are found by what somebody types. */
export const finders = {
  people: async (text: string) =>
    (await run(fetchFilterUsers, { text, limit: text ? 10 : 20 })).map(personChoice),
  groups: async (text: string) => (await run(fetchFilterGroups, text)).map(groupChoice),
};

const named = (...names: readonly string[]): readonly SearchChoice[] =>
  names.map((name) => ({ id: name, name, picture: '' }));

/** These are the same in every language, and the service can't search by them yet. */
export const fixedChoices = {
  type: named('Spreadsheets', 'Documents', 'Images', 'Others'),
  date: named(
    'Within 1 day',
    'Within 1 week',
    'Within 2 week',
    'Within 1 month',
    'Within 6 month',
    'Within 1 year',
  ),
};
