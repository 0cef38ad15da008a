import { lazily, pages } from '#/navigation/pages/pageTable';

export const morePages = pages({
  morePage: {
    name: 'MoreRoute',
    address: 'more',
    page: lazily(() => import('./MorePage'), 'MorePage'),
  },
  seeAllQuickLinksPage: {
    name: 'SeeAllQuickLinksRoute',
    address: 'quickLinks',
    page: lazily(() => import('./SeeAllQuickLinksPage'), 'SeeAllQuickLinksPage'),
  },
});
