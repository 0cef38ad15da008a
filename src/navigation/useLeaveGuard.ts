import { use, useEffectEvent, useLayoutEffect } from 'react';
import { text } from '#/messages/text';
import { PageContext } from '#/views/frame/PageContext';
import { confirm, DESTRUCTIVE_COLOR } from './confirm';

/**
 * Asks the user to confirm before unsaved changes on a page or sheet are lost:
 *
 *     useLeaveGuard(formState.isDirty);
 *
 * A custom `guard` returns whether the user may leave.
 */
export function useLeaveGuard(hasUnsavedChanges: boolean, guard = confirmLeave): void {
  const { setLeaveGuard } = use(PageContext);
  const latestGuard = useEffectEvent(guard);
  // On busy devices, a normal effect runs noticeably later than the change is visible.
  useLayoutEffect(() => {
    if (!hasUnsavedChanges) return;
    const cleanups = [setLeaveGuard(() => latestGuard()), disableSwipeBack(), guardBrowser()];
    return () => {
      for (const stop of cleanups) stop();
    };
  }, [hasUnsavedChanges, setLeaveGuard]);
}

const confirmLeave = () =>
  confirm({
    title: text('webview_alert_title'),
    message: text('webview_alert_subtitle'),
    mainButtonTitle: text('go_back'),
    mainButtonColor: DESTRUCTIVE_COLOR,
  });

/** The number of forms with unsaved changes. A sheet may cover a page that has one. */
let guardCount = 0;

/** Disables Ionic's swipe back, which closes a page without asking. */
function disableSwipeBack(): () => void {
  const count = (change: 1 | -1) => {
    guardCount += change;
    const pages = document.querySelector<HTMLIonNavElement>('ion-app > ion-nav');
    if (pages) pages.swipeGesture = guardCount === 0;
  };
  count(1);
  return () => count(-1);
}

/** Lets the browser ask the user before it closes or reloads the app. */
function guardBrowser(): () => void {
  const preventUnload = (event: Event) => {
    // After the end of a session, the app hides all pages and restarts without asking.
    if (!document.documentElement.hidden) event.preventDefault();
  };
  window.addEventListener('beforeunload', preventUnload);
  return () => window.removeEventListener('beforeunload', preventUnload);
}
