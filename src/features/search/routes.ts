/*
 * Registers the search pages in the page table, each loaded on demand through a dynamic import.
 * Both filter pages come from one module, and only the search screen declares a path, which
 * carries the group's id.
 */
import { lazyView, pages } from '#/navigation/pages/pageTable';

export const searchPages = pages({
  searchScreen: {
    name: 'SearchRoute',
    path: ':groupId/search',
    page: lazyView(() => import('./SearchPage'), 'SearchPage'),
  },
  searchFilterScreen: {
    name: 'SearchFilterRoute',
    page: lazyView(() => import('./filter/FilterPage'), 'MessageFilterPage'),
  },
  searchFilterAttachmentScreen: {
    name: 'SearchFilterAttachmentRoute',
    page: lazyView(() => import('./filter/FilterPage'), 'AttachmentFilterPage'),
  },
  searchResultScreen: {
    name: 'SearchResultRoute',
    page: lazyView(() => import('./results/SearchResultPage'), 'SearchResultPage'),
  },
});
