import { type RefObject, useEffect, useEffectEvent, useState } from 'react';
import { single } from '#/core/locator/services';
import { AppLogger } from '#/core/logging/appLogger';
import { text } from '#/messages/text';
import { createWebPages } from '#/platform/webPage';

const openWebPage = single(createWebPages);

interface WebPageOptions {
  readonly canZoom: boolean;
  readonly isTrusted: boolean;
  readonly onVisited: (address: URL) => void;
  readonly onClosed: () => void;
}

/** Shows a web page in `place` for as long as the view lives. Tells whether it still loads. */
export function useWebPage(
  address: URL,
  place: RefObject<HTMLElement | null>,
  { canZoom, isTrusted, ...options }: WebPageOptions,
): boolean {
  const [isLoading, setLoading] = useState(true);
  const onVisited = useEffectEvent(options.onVisited);
  const onClosed = useEffectEvent(options.onClosed);

  useEffect(() => {
    if (!place.current) return;
    AppLogger.info(`New WebViewUri:: ${address}`, 'AppWebViewPage');
    const page = openWebPage()({
      address,
      place: place.current,
      canZoom,
      isTrusted,
      leaving: {
        title: text('webview_alert_title'),
        text: text('webview_alert_subtitle'),
        leave: text('continue_title'),
        stay: text('cancel'),
      },
      onVisited: (visited) => onVisited(visited),
      onLoaded: () => setLoading(false),
      onClosed: () => onClosed(),
    });
    return () => page.close();
  }, [address, place, canZoom, isTrusted]);

  return isLoading;
}
