import { lazily, pages } from '#/navigation/pages/pageTable';

export const webPages = pages({
  appWebView: {
    name: 'AppWebViewRoute',
    page: lazily(() => import('./AppWebViewPage'), 'AppWebViewPage'),
  },
  pageNotFound: {
    name: 'ScreenNotFoundRoute',
    page: lazily(() => import('./ScreenNotFoundPage'), 'ScreenNotFoundPage'),
  },
});
