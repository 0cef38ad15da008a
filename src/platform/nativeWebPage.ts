import type { InAppBrowserPlugin, ToolBarType } from '@capgo/inappbrowser';
import { isUrlReachable } from './connectivity';
import { awaitFade, registerOverlay, runInOrder } from './nativeOverlays';
import { createStopListening } from './stopListening';
import type { WebPage, WebPageRequest } from './webPage';

/**
 * A phone lays a view of its own over the whole app. Only one page has one: an iPhone shows nothing above
 * a view that is hidden.
 */
export function openNativeWebPage(plugin: InAppBrowserPlugin, request: WebPageRequest): WebPage {
  const { url, leaveDialog } = request;
  registerOverlay(() => handleClosed('without room'));
  /** The page's own view, and above it those that its links have opened. */
  let views: readonly string[] = [];
  let state: 'open' | 'hidden' | 'closed' | 'without room' = 'open';

  const opened = runInOrder(async () => {
    const { id } = await plugin.openWebView({
      url: url.href,
      toolbarType: 'navigation' as ToolBarType.NAVIGATION,
      // An iPhone would call each page "New Window".
      title: '',
      visibleTitle: false,
      showArrow: true,
      closeModal: true,
      closeModalTitle: leaveDialog.title,
      closeModalDescription: leaveDialog.text,
      closeModalOk: leaveDialog.leave,
      closeModalCancel: leaveDialog.stay,
      disableGoBackOnNativeApplication: true,
      enableZoom: request.canZoom,
    });
    views = [id];
  });
  opened.catch(request.onClosed);
  awaitFade();

  /** The plugin tells of all views, also of one that another page has just closed. */
  const ofThis =
    <Told extends { readonly id?: string }>(action: (told: Told) => unknown) =>
    async (told: Told) => {
      await opened;
      if (told.id === views[0]) action(told);
    };

  const listeners = [
    plugin.addListener(
      'urlChangeEvent',
      ofThis(({ url }) => url && request.onNavigated(new URL(url))),
    ),
    plugin.addListener(
      'browserPageLoaded',
      ofThis(({ id }) => {
        request.onLoaded({ mayBeBlocked: false });
        if (!request.canZoom) void plugin.executeScript({ id, code: DISABLE_ZOOM_SCRIPT });
      }),
    ),
    plugin.addListener(
      'pageLoadError',
      ofThis(async () => {
        // It also tells of single pictures on the page, and of loads that another one overtook.
        if ((await isUrlReachable(url.href)) || state === 'closed') return;
        handleClosed('closed');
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
      handleClosed('closed');
      request.onClosed();
    }),
  ].map(createStopListening);

  /** From the uppermost down: an iPhone closes what lies above a view instead of the view. */
  function closeViewsFrom(from: number): void {
    void runInOrder(async () => {
      const closing = views.slice(from).reverse();
      views = views.slice(0, from);
      for (const id of closing) await plugin.close({ id, isAnimated: false }).catch(() => {});
    });
  }

  function handleClosed(as: 'closed' | 'without room'): void {
    if (state === 'closed' || state === 'without room') return;
    state = as;
    for (const stop of listeners) stop();
    closeViewsFrom(0);
  }

  return {
    close: () => handleClosed('closed'),
    hide() {
      if (state !== 'open') return;
      state = 'hidden';
      closeViewsFrom(1);
      void runInOrder(async () => views[0] && plugin.hide({ id: views[0] })).catch(() => {});
    },
    show() {
      if (state === 'hidden') {
        state = 'open';
        void runInOrder(async () => views[0] && plugin.show({ id: views[0] })).catch(() => {});
      }
      return state !== 'without room';
    },
  };
}

const DISABLE_ZOOM_SCRIPT = `document.querySelector('meta[name=viewport]')?.setAttribute(
  'content', 'width=device-width, initial-scale=1, user-scalable=no')`;
