import { lazily, pages } from '#/navigation/pages/pageTable';

export const searchPages = pages({
  searchScreen: {
    name: 'SearchRoute',
    address: ':groupId/search',
    page: lazily(() => import('./SearchPage'), 'SearchPage'),
  },
  searchFilterScreen: {
    name: 'SearchFilterRoute',
    page: lazily(() => import('./filter/FilterPage'), 'MessageFilterPage'),
  },
  searchFilterAttachmentScreen: {
    name: 'SearchFilterAttachmentRoute',
    page: lazily(() => import('./filter/FilterPage'), 'AttachmentFilterPage'),
  },
  searchResultScreen: {
    name: 'SearchResultRoute',
    page: lazily(() => import('./results/SearchResultPage'), 'SearchResultPage'),
  },
});
