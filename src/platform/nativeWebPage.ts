import { Capacitor } from '@capacitor/core';
import type { InAppBrowserPlugin, ToolBarType } from '@capgo/capacitor-inappbrowser';
import { isUrlReachable } from './connectivity';
import { awaitFade, registerOverlay, runInOrder } from './nativeOverlays';
import { createStopListening } from './stopListening';
import type { WebPage, WebPageRequest } from './webPage';

/**
 * Opens a web page in a native view that covers the whole app. Only one page has a view at a time,
 * because iOS can show only one view above the app.
 */
export function openNativeWebPage(plugin: InAppBrowserPlugin, request: WebPageRequest): WebPage {
  const { url, leaveDialog } = request;
  registerOverlay(() => handleClosed('replaced'));
  /** The ids of the page's view and of the popup windows above it. */
  let views: readonly string[] = [];
  let state: 'open' | 'hidden' | 'closed' | 'replaced' = 'open';

  const openedView = runInOrder(async () => {
    const { id } = await plugin.openWebView({
      url: url.href,
      toolbarType: 'navigation' as ToolBarType.NAVIGATION,
      // Without a title, iOS shows "New Window".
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
      // On Android, the navigation bar would cover the end of the page. On iOS, the page makes room
      // for the home indicator itself.
      enabledSafeBottomMargin: Capacitor.getPlatform() === 'android',
    });
    views = [id];
  });
  openedView.catch(request.onClosed);
  awaitFade();

  /**
   * Ignores events of other views. The plugin reports those too, even of a view that another page
   * has just closed.
   */
  const forOwnView =
    <ViewEvent extends { readonly id?: string }>(action: (event: ViewEvent) => unknown) =>
    async (event: ViewEvent) => {
      await openedView;
      if (event.id === views[0]) action(event);
    };

  const listeners = [
    plugin.addListener(
      'urlChangeEvent',
      forOwnView(({ url }) => url && request.onNavigated(new URL(url))),
    ),
    plugin.addListener(
      'browserPageLoaded',
      forOwnView(({ id }) => {
        request.onLoaded({ mayBeBlocked: false });
        if (!request.canZoom) void plugin.executeScript({ id, code: DISABLE_ZOOM_SCRIPT });
      }),
    ),
    plugin.addListener(
      'pageLoadError',
      forOwnView(async () => {
        // The plugin also reports failed images, and loads that were replaced by a newer one.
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
      await openedView;
      // Views that the app has closed itself are no longer in the list. They disappear without a
      // fade.
      if (id === undefined || !views.includes(id)) return;
      awaitFade();
      const isMainView = id === views[0];
      views = views.filter((view) => view !== id);
      if (!isMainView) return;
      handleClosed('closed');
      request.onClosed();
    }),
  ].map(createStopListening);

  /** Closes the top view first. If another view covers the given one, iOS closes that instead. */
  function closeViewsFrom(index: number): void {
    void runInOrder(async () => {
      const closingViews = views.slice(index).reverse();
      views = views.slice(0, index);
      for (const id of closingViews) await plugin.close({ id, isAnimated: false }).catch(() => {});
    });
  }

  function handleClosed(newState: 'closed' | 'replaced'): void {
    if (state === 'closed' || state === 'replaced') return;
    state = newState;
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
      return state !== 'replaced';
    },
  };
}

const DISABLE_ZOOM_SCRIPT = `document.querySelector('meta[name=viewport]')?.setAttribute(
  'content', 'width=device-width, initial-scale=1, user-scalable=no')`;
