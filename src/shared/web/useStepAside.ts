import { type RefObject, use, useEffect, useEffectEvent } from 'react';
import { appNavigator } from '#/navigation/appNavigator';
import { onPresence } from '#/platform/presence';
import type { WebPage } from '#/platform/webPage';
import { PageContext } from '#/views/frame/PageContext';

interface StepAsideOptions {
  /** It is not to be seen in a phone's picture of the app, either. */
  readonly isSecret: boolean;
  readonly openAnew: () => void;
}

/**
 * A phone's view of a web page would hide whatever opens above the page, such as what a tapped message
 * names. It steps aside for that, and comes back with all that was entered.
 */
export function useStepAside(
  opened: RefObject<WebPage | undefined>,
  { isSecret, openAnew }: StepAsideOptions,
): void {
  const { isOnTop } = use(PageContext);
  const comeBack = useEffectEvent(() => {
    if (opened.current?.show() === false) openAnew();
  });
  useEffect(() => {
    let isHere = true;
    const follow = () => {
      if (isOnTop() && isHere) comeBack();
      else opened.current?.hide();
    };
    const stops = [
      appNavigator().onChange(follow),
      onPresence((is) => {
        isHere = is || !isSecret;
        follow();
      }),
    ];
    return () => {
      for (const stop of stops) stop();
    };
  }, [isOnTop, opened, isSecret]);
}
