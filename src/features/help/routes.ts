import { lazyView, pages } from '#/navigation/pages/pageTable';

export const helpPages = pages({
  helpCenter: {
    name: 'HelpRoute',
    address: 'helpCenter',
    page: lazyView(() => import('./HelpPage'), 'HelpPage'),
  },
});
