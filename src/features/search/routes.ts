import { notBuiltYet, pages } from '#/navigation/pages/pageTable';

export const searchPages = pages({
  searchScreen: { name: 'SearchRoute', address: ':groupId/search', page: notBuiltYet },
  searchFilterScreen: { name: 'SearchFilterRoute', page: notBuiltYet },
  searchFilterAttachmentScreen: { name: 'SearchFilterAttachmentRoute', page: notBuiltYet },
  searchResultScreen: { name: 'SearchResultRoute', page: notBuiltYet },
});
