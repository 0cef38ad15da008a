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
  /** Whether the URL alone gives access to something valuable. It is not logged. */
  readonly isSecret: boolean;
  readonly onNavigated: (url: URL) => void;
  readonly onClosed: () => void;
}

type LoadingState = 'loading' | 'shown' | 'failed';

export function useWebPage(
  url: URL,
  container: RefObject<HTMLElement | null>,
  { name, canZoom, isTrusted, isSecret, ...options }: WebPageOptions,
) {
  const [progress, setProgress] = useState<LoadingState>('loading');
  const [attempt, setAttempt] = useState(0);
  const [isSent, setSent] = useState(false);
  const [title, setTitle] = useState('');
  const [mayBeBlocked, setMayBeBlocked] = useState(false);
  // A retry opens the last page of the company's website, not the first one, because a form there may
  // already have been sent.
  const lastUrl = useRef(url);
  const webPage = useRef<WebPage>(undefined);
  const onVisited = useEffectEvent((visitedUrl: URL) => {
    if (isTrusted && visitedUrl.origin === url.origin) lastUrl.current = visitedUrl;
    options.onNavigated(visitedUrl);
  });
  const onClosed = useEffectEvent(options.onClosed);

  // biome-ignore lint/correctness/useExhaustiveDependencies: each attempt opens the page again
  useEffect(() => {
    if (!container.current) return;
    setProgress('loading');
    const loggedUrl = isSecret ? url.origin : url.href;
    AppLogger.info(`New WebViewUri:: ${loggedUrl}`, 'AppWebViewPage');
    webPage.current = openWebPage()({
      url: lastUrl.current,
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
      onLoaded(loadedPage) {
        setTitle(loadedPage.title ?? '');
        setMayBeBlocked(loadedPage.mayBeBlocked);
        setProgress('shown');
      },
      onFormSent: setSent,
      onFailed: () => setProgress('failed'),
      onClosed: () => onClosed(),
    });
    return () => webPage.current?.close();
  }, [url, container, canZoom, isTrusted, isSecret, attempt]);

  // The session token must not leave the app. If a page that opened with it is blocked, it has redirected
  // to another site.
  const isSignedIn = url.searchParams.has('a_t');
  const tryAgain = () => setAttempt((attemptCount) => attemptCount + 1);
  useHideWhenCovered(webPage, { isSecret, reopen: tryAgain });
  return {
    progress,
    isSent,
    title,
    tryAgain,
    /** Opens the page in the browser. Only set if the page may be blocked inside the app. */
    openOutside: mayBeBlocked && !isSignedIn ? () => browser().open(url) : undefined,
  };
}
