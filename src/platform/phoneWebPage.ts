import type { InAppBrowserPlugin, ToolBarType } from '@capgo/inappbrowser';
import { reaches } from './connectivity';
import { stopLater } from './listening';
import { awaitFade, inOrder, takeScreen } from './phoneScreen';
import type { WebPage, WebPageRequest } from './webPage';

/**
 * A phone lays a view of its own over the whole app. Only one page has one: an iPhone shows nothing above
 * a view that is hidden.
 */
export function openOnPhone(plugin: InAppBrowserPlugin, request: WebPageRequest): WebPage {
  const { address, leaving } = request;
  takeScreen(() => end('without room'));
  /** The page's own view, and above it those that its links have opened. */
  let views: readonly string[] = [];
  let state: 'open' | 'hidden' | 'closed' | 'without room' = 'open';

  const opened = inOrder(async () => {
    const { id } = await plugin.openWebView({
      url: address.href,
      toolbarType: 'navigation' as ToolBarType.NAVIGATION,
      // An iPhone would call each page "New Window".
      title: '',
      visibleTitle: false,
      showArrow: true,
      closeModal: true,
      closeModalTitle: leaving.title,
      closeModalDescription: leaving.text,
      closeModalOk: leaving.leave,
      closeModalCancel: leaving.stay,
      disableGoBackOnNativeApplication: true,
      enableZoom: request.canZoom,
    });
    views = [id];
  });
  opened.catch(request.onClosed);
  awaitFade();

  /** The plugin tells of all views, also of one that another page has just closed. */
  const ofThis =
    <Told extends { readonly id?: string }>(act: (told: Told) => unknown) =>
    async (told: Told) => {
      await opened;
      if (told.id === views[0]) act(told);
    };

  const listeners = [
    plugin.addListener(
      'urlChangeEvent',
      ofThis(({ url }) => url && request.onVisited(new URL(url))),
    ),
    plugin.addListener(
      'browserPageLoaded',
      ofThis(({ id }) => {
        request.onLoaded({ mayBeHeldBack: false });
        if (!request.canZoom) void plugin.executeScript({ id, code: holdSize });
      }),
    ),
    plugin.addListener(
      'pageLoadError',
      ofThis(async () => {
        // It also tells of single pictures on the page, and of loads that another one overtook.
        if ((await reaches(address.href)) || state === 'closed') return;
        end('closed');
        request.onFailed();
      }),
    ),
    plugin.addListener('popupWindowOpened', ({ id, parentId = '' }) => {
      if (!views.includes(parentId)) return;
      views = [...views, id];
      awaitFade();
    }),
    plugin.addListener('closeEvent', async ({ id }) => {
      await opened;
      // Those that the app closes are no longer in the list, and don't fade.
      if (id === undefined || !views.includes(id)) return;
      awaitFade();
      const isOwn = id === views[0];
      views = views.filter((view) => view !== id);
      if (!isOwn) return;
      end('closed');
      request.onClosed();
    }),
  ].map(stopLater);

  /** From the uppermost down: an iPhone closes what lies above a view instead of the view. */
  function closeViews(from: number): void {
    void inOrder(async () => {
      const closing = views.slice(from).reverse();
      views = views.slice(0, from);
      for (const id of closing) await plugin.close({ id, isAnimated: false }).catch(() => {});
    });
  }

  function end(as: 'closed' | 'without room'): void {
    if (state === 'closed' || state === 'without room') return;
    state = as;
    for (const stop of listeners) stop();
    closeViews(0);
  }

  return {
    close: () => end('closed'),
    hide() {
      if (state !== 'open') return;
      state = 'hidden';
      closeViews(1);
      void inOrder(async () => views[0] && plugin.hide({ id: views[0] })).catch(() => {});
    },
    show() {
      if (state === 'hidden') {
        state = 'open';
        void inOrder(async () => views[0] && plugin.show({ id: views[0] })).catch(() => {});
      }
      return state !== 'without room';
    },
  };
}

const holdSize = `document.querySelector('meta[name=viewport]')?.setAttribute(
  'content', 'width=device-width, initial-scale=1, user-scalable=no')`;
