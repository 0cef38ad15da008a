import { preferences } from '#/core/preferences/preferences';
import { text } from '#/messages/text';
import { hasTabs } from '#/platform/tab';
import { isReloading } from './isReloading';
import { restartApp } from './restartApp';

/**
 * Restarts the app after a sign-in or sign-out in another tab. If a browser clears all stored data, the event
 * has no key.
 */
export function syncTabs(): void {
  // On phones, a sign-out clears the web view's storage. A reload would interrupt it.
  if (!hasTabs()) return;
  addEventListener('storage', ({ key, newValue }) => {
    if (key !== null && !key.endsWith('.isLoggedIn')) return;
    if (newValue === 'true') location.reload();
    else leaveSession(text('session_ended'));
  });

  // A page in the back/forward cache doesn't receive storage events. If it has restarted the app, it only shows
  // the launch screen.
  const currentUser = () => preferences().get('isLoggedIn') && preferences().get('userEmail');
  let lastUser = currentUser();
  addEventListener('pagehide', () => {
    lastUser = currentUser();
  });
  addEventListener('pageshow', ({ persisted }) => {
    if (persisted && (isReloading().value || currentUser() !== lastUser)) leaveSession();
  });
}

/** Restarts the app, and hides the pages of the last user until it has loaded. */
function leaveSession(message?: string): void {
  document.documentElement.hidden = true;
  restartApp(message);
}
