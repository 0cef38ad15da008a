import { lazily, pages } from '#/navigation/pages/pageTable';

export const helpPages = pages({
  helpCenter: {
    name: 'HelpRoute',
    address: 'helpCenter',
    page: lazily(() => import('./HelpPage'), 'HelpPage'),
  },
});
