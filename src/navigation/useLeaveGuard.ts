import { use, useEffectEvent, useLayoutEffect } from 'react';
import { text } from '#/messages/text';
import { PageContext } from '#/views/frame/PageContext';
import { confirm, DESTRUCTIVE_COLOR } from './confirm';

/**
 * Has the page or the sheet around a form ask before what was entered there gets lost:
 *
 *     useLeaveGuard(formState.isDirty);
 *
 * A page may have a question of its own; it says whether the user means it.
 */
export function useLeaveGuard(hasEntries: boolean, guard = confirmLeave): void {
  const { setLeaveGuard } = use(PageContext);
  const latest = useEffectEvent(guard);
  // As soon as the change shows: on a busy device the usual effects come noticeably later.
  useLayoutEffect(() => {
    if (!hasEntries) return;
    const cleanups = [setLeaveGuard(() => latest()), disableSwipeBack(), guardBrowser()];
    return () => {
      for (const stop of cleanups) stop();
    };
  }, [hasEntries, setLeaveGuard]);
}

const confirmLeave = () =>
  confirm({
    title: text('webview_alert_title'),
    message: text('webview_alert_subtitle'),
    mainButtonTitle: text('go_back'),
    mainButtonColor: DESTRUCTIVE_COLOR,
  });

/** How many forms have something to lose: a sheet may hold one above that of its page. */
let guardCount = 0;

/** Switches the swipe back off: it closes the page before a question can be asked. */
function disableSwipeBack(): () => void {
  const count = (change: 1 | -1) => {
    guardCount += change;
    const pages = document.querySelector<HTMLIonNavElement>('ion-app > ion-nav');
    if (pages) pages.swipeGesture = guardCount === 0;
  };
  count(1);
  return () => count(-1);
}

/** The browser asks in its own words before it closes the app or loads it anew. */
function guardBrowser(): () => void {
  const hold = (event: Event) => event.preventDefault();
  window.addEventListener('beforeunload', hold);
  return () => window.removeEventListener('beforeunload', hold);
}
