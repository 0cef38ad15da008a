import { list, text } from '#/core/records/fields';
import { answers } from '#/models/answers';

/** What a filter page answers: whose posts and which groups' to search, or all of them again. */
type SearchFilter =
  'resetting' | { readonly users: readonly string[]; readonly groups: readonly string[] };

const filter = { groupIds: list(text()), userIds: list(text()), ...answers<SearchFilter>() };

export const searchRoutes = {
  searchScreen: { groupId: text() },
  searchFilterScreen: filter,
  searchFilterAttachmentScreen: filter,
  searchResultScreen: {
    type: text(),
    groupId: list(text()),
    userId: list(text()),
    text: text(),
  },
};
