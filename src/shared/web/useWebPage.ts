import { type RefObject, useEffect, useEffectEvent, useRef, useState } from 'react';
import { browser } from '#/core/device';
import { single } from '#/core/locator/services';
import { AppLogger } from '#/core/logging/appLogger';
import { text } from '#/messages/text';
import type { WebPage } from '#/platform/webPage';
import { createWebPages } from '#/platform/webPages';
import { useStepAside } from './useStepAside';

const openWebPage = single(createWebPages);

interface WebPageOptions {
  readonly name: string;
  readonly canZoom: boolean;
  readonly isTrusted: boolean;
  /** The address alone opens something valuable, so it must not get into the log. */
  readonly isSecret: boolean;
  readonly onVisited: (address: URL) => void;
  readonly onClosed: () => void;
}

type Progress = 'loading' | 'shown' | 'failed';

/** Shows a web page in `place` for as long as the view lives. */
export function useWebPage(
  address: URL,
  place: RefObject<HTMLElement | null>,
  { name, canZoom, isTrusted, isSecret, ...options }: WebPageOptions,
) {
  const [progress, setProgress] = useState<Progress>('loading');
  const [attempt, setAttempt] = useState(0);
  const [isSent, setSent] = useState(false);
  const [title, setTitle] = useState('');
  const [mayBeHeldBack, setHeldBack] = useState(false);
  // Trying again opens the page that the company's website had reached, not the first one: a form there may
  // have been sent already.
  const reached = useRef(address);
  const opened = useRef<WebPage>(undefined);
  const onVisited = useEffectEvent((visited: URL) => {
    if (isTrusted && visited.origin === address.origin) reached.current = visited;
    options.onVisited(visited);
  });
  const onClosed = useEffectEvent(options.onClosed);

  // biome-ignore lint/correctness/useExhaustiveDependencies: each attempt opens the page anew
  useEffect(() => {
    if (!place.current) return;
    setProgress('loading');
    const printed = isSecret ? address.origin : address.href;
    AppLogger.info(`New WebViewUri:: ${printed}`, 'AppWebViewPage');
    opened.current = openWebPage()({
      address: reached.current,
      name,
      place: place.current,
      canZoom,
      isTrusted,
      leaving: {
        title: text('webview_alert_title'),
        text: text('webview_alert_subtitle'),
        leave: text('go_back'),
        stay: text('cancel'),
      },
      onVisited: (visited) => onVisited(visited),
      onLoaded(loaded) {
        setTitle(loaded.title ?? '');
        setHeldBack(loaded.mayBeHeldBack);
        setProgress('shown');
      },
      onSent: setSent,
      onFailed: () => setProgress('failed'),
      onClosed: () => onClosed(),
    });
    return () => opened.current?.close();
  }, [address, place, canZoom, isTrusted, isSecret, attempt]);

  // The session stays inside the app. A page that opens with it and can't be seen has led elsewhere.
  const isSignedIn = address.searchParams.has('a_t');
  const tryAgain = () => setAttempt((earlier) => earlier + 1);
  useStepAside(opened, { isSecret, openAnew: tryAgain });
  return {
    progress,
    isSent,
    title,
    tryAgain,
    /** The way to a page that may not show here, where it has none inside the app. */
    openOutside: mayBeHeldBack && !isSignedIn ? () => browser().open(address) : undefined,
  };
}
