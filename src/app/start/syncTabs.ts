import { preferences } from '#/core/preferences/preferences';
import { hasTabs } from '#/platform/tab';

/**
 * After a sign-in or sign-out in another tab of this browser, the app starts anew here too. The browser
 * names no key when it has cleared all that it keeps of the site.
 */
export function syncTabs(): void {
  // On a phone, a sign-out clears the web view's storage. A reload would interrupt it.
  if (!hasTabs()) return;
  addEventListener('storage', ({ key, newValue }) => {
    if (key !== null && !key.endsWith('.isLoggedIn')) return;
    if (newValue === 'true') location.reload();
    else restartApp();
  });

  // A page to which the browser goes back as it was has heard nothing meanwhile.
  const user = () => preferences().get('isLoggedIn') && preferences().get('userEmail');
  let last = user();
  addEventListener('pagehide', () => {
    last = user();
  });
  addEventListener('pageshow', ({ persisted }) => {
    if (persisted && user() !== last) restartApp();
  });
}

/** What is open is not for the next user. */
const restartApp = () => location.replace('/');
