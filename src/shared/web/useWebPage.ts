import { type RefObject, useEffect, useEffectEvent, useRef, useState } from 'react';
import { browser } from '#/core/device';
import { singleton } from '#/core/locator/services';
import { AppLogger } from '#/core/logging/appLogger';
import { text } from '#/messages/text';
import type { WebPage } from '#/platform/webPage';
import { createWebPages } from '#/platform/webPages';
import { useHideWhenCovered } from './useHideWhenCovered';

const openWebPage = singleton(createWebPages);

interface WebPageOptions {
  readonly name: string;
  readonly canZoom: boolean;
  readonly isTrusted: boolean;
  /** The address alone opens something valuable, so it must not get into the log. */
  readonly isSecret: boolean;
  readonly onNavigated: (address: URL) => void;
  readonly onClosed: () => void;
}

type LoadingState = 'loading' | 'shown' | 'failed';

/** Shows a web page in `container` for as long as the view lives. */
export function useWebPage(
  address: URL,
  container: RefObject<HTMLElement | null>,
  { name, canZoom, isTrusted, isSecret, ...options }: WebPageOptions,
) {
  const [progress, setProgress] = useState<LoadingState>('loading');
  const [attempt, setAttempt] = useState(0);
  const [isSent, setSent] = useState(false);
  const [title, setTitle] = useState('');
  const [mayBeHeldBack, setHeldBack] = useState(false);
  // Trying again opens the page that the company's website had reached, not the first one: a form there may
  // have been sent already.
  const reached = useRef(address);
  const webPage = useRef<WebPage>(undefined);
  const onVisited = useEffectEvent((url: URL) => {
    if (isTrusted && url.origin === address.origin) reached.current = url;
    options.onNavigated(url);
  });
  const onClosed = useEffectEvent(options.onClosed);

  // biome-ignore lint/correctness/useExhaustiveDependencies: each attempt opens the page anew
  useEffect(() => {
    if (!container.current) return;
    setProgress('loading');
    const printed = isSecret ? address.origin : address.href;
    AppLogger.info(`New WebViewUri:: ${printed}`, 'AppWebViewPage');
    webPage.current = openWebPage()({
      url: reached.current,
      name,
      container: container.current,
      canZoom,
      isTrusted,
      leaveDialog: {
        title: text('webview_alert_title'),
        text: text('webview_alert_subtitle'),
        leave: text('go_back'),
        stay: text('cancel'),
      },
      onNavigated: (url) => onVisited(url),
      onLoaded(loaded) {
        setTitle(loaded.title ?? '');
        setHeldBack(loaded.mayBeBlocked);
        setProgress('shown');
      },
      onFormSent: setSent,
      onFailed: () => setProgress('failed'),
      onClosed: () => onClosed(),
    });
    return () => webPage.current?.close();
  }, [address, container, canZoom, isTrusted, isSecret, attempt]);

  // The session stays inside the app. A page that opens with it and can't be seen has led elsewhere.
  const isSignedIn = address.searchParams.has('a_t');
  const tryAgain = () => setAttempt((earlier) => earlier + 1);
  useHideWhenCovered(webPage, { isSecret, reopen: tryAgain });
  return {
    progress,
    isSent,
    title,
    tryAgain,
    /** The way to a page that may not show here, where it has none inside the app. */
    openOutside: mayBeHeldBack && !isSignedIn ? () => browser().open(address) : undefined,
  };
}
