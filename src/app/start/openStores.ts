import { prefetchRemoteConfig } from '#/core/config/refreshRemoteConfig';
import { preferences } from '#/core/preferences/preferences';
import { readBeforeStart } from '#/platform/preferences';

// Start-up waits for them, and says so if they can't be opened.
preferences.open().catch(() => {});
prefetchRemoteConfig();
// The main page is large: the browser fetches and compiles it while the rest of the app still runs in.
if (readBeforeStart('isLoggedIn') === 'true') import('../mainPages').catch(() => {});
