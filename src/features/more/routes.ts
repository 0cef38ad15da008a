import { lazyView, pages } from '#/navigation/pages/pageTable';

export const morePages = pages({
  morePage: {
    name: 'MoreRoute',
    address: 'more',
    page: lazyView(() => import('./MorePage'), 'MorePage'),
  },
  seeAllQuickLinksPage: {
    name: 'SeeAllQuickLinksRoute',
    address: 'quickLinks',
    page: lazyView(() => import('./SeeAllQuickLinksPage'), 'SeeAllQuickLinksPage'),
  },
});
