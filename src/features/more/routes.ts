import { lazyView, pages } from '#/navigation/pages/pageTable';

export const morePages = pages({
  morePage: {
    name: 'MoreRoute',
    path: 'more',
    page: lazyView(() => import('./MorePage'), 'MorePage'),
  },
  seeAllQuickLinksPage: {
    name: 'SeeAllQuickLinksRoute',
    path: 'quickLinks',
    page: lazyView(() => import('./SeeAllQuickLinksPage'), 'SeeAllQuickLinksPage'),
  },
});
