/*
 * Registers the help page, whose code is loaded through a dynamic import.
 */
import { lazyView, pages } from '#/navigation/pages/pageTable';

export const helpPages = pages({
  helpCenter: {
    name: 'HelpRoute',
    path: 'helpCenter',
    page: lazyView(() => import('./HelpPage'), 'HelpPage'),
  },
});
