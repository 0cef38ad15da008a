import { type RefObject, use, useEffect, useEffectEvent } from 'react';
import { appNavigator } from '#/navigation/appNavigator';
import { onAppVisibilityChange } from '#/platform/appVisibility';
import type { WebPage } from '#/platform/webPage';
import { PageContext } from '#/views/frame/PageContext';

interface HideWhenCoveredOptions {
  /** It is not to be seen in a phone's picture of the app, either. */
  readonly isSecret: boolean;
  readonly reopen: () => void;
}

/**
 * A phone's view of a web page would hide whatever opens above the page, such as what a tapped message
 * names. It steps aside for that, and comes back with all that was entered.
 */
export function useHideWhenCovered(
  webPage: RefObject<WebPage | undefined>,
  { isSecret, reopen }: HideWhenCoveredOptions,
): void {
  const { isTopEntry } = use(PageContext);
  const comeBack = useEffectEvent(() => {
    if (webPage.current?.show() === false) reopen();
  });
  useEffect(() => {
    let isHere = true;
    const update = () => {
      if (isTopEntry() && isHere) comeBack();
      else webPage.current?.hide();
    };
    const cleanups = [
      appNavigator().onChange(update),
      onAppVisibilityChange((is) => {
        isHere = is || !isSecret;
        update();
      }),
    ];
    return () => {
      for (const stop of cleanups) stop();
    };
  }, [isTopEntry, webPage, isSecret]);
}
