import { type RefObject, use, useEffect, useEffectEvent } from 'react';
import { appNavigator } from '#/navigation/appNavigator';
import { onAppVisibilityChange } from '#/platform/appVisibility';
import type { WebPage } from '#/platform/webPage';
import { PageContext } from '#/views/frame/PageContext';

interface HideWhenCoveredOptions {
  /** Whether to hide the page in the app switcher of the device. */
  readonly isSecret: boolean;
  readonly reopen: () => void;
}

/**
 * On phones, a web page is a native view, which would cover other pages and popups of the app. This hides
 * it while something else is open, and keeps what the user has entered.
 */
export function useHideWhenCovered(
  webPage: RefObject<WebPage | undefined>,
  { isSecret, reopen }: HideWhenCoveredOptions,
): void {
  const { isTopEntry } = use(PageContext);
  const showAgain = useEffectEvent(() => {
    if (webPage.current?.show() === false) reopen();
  });
  useEffect(() => {
    let isAppVisible = true;
    const update = () => {
      if (isTopEntry() && isAppVisible) showAgain();
      else webPage.current?.hide();
    };
    const cleanups = [
      appNavigator().onChange(update),
      onAppVisibilityChange((isVisible) => {
        isAppVisible = isVisible || !isSecret;
        update();
      }),
    ];
    return () => {
      for (const stop of cleanups) stop();
    };
  }, [isTopEntry, webPage, isSecret]);
}
