/*
 * Registers the web view and the page for links that can't be opened, both loaded on demand.
 */
import { lazyView, pages } from '#/navigation/pages/pageTable';

export const webPages = pages({
  appWebView: {
    name: 'AppWebViewRoute',
    page: lazyView(() => import('./AppWebViewPage'), 'AppWebViewPage'),
  },
  pageNotFound: {
    name: 'ScreenNotFoundRoute',
    page: lazyView(() => import('./ScreenNotFoundPage'), 'ScreenNotFoundPage'),
  },
});
