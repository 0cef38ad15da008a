import { prefetchRemoteConfig } from '#/core/config/refreshRemoteConfig';
import { preferences } from '#/core/preferences/preferences';
import { readBeforeStart } from '#/platform/preferences';

// `start` waits for the preferences as well, and shows the error if they can't be opened.
preferences.open().catch(() => {});
prefetchRemoteConfig();
// The main page is large. Load it in parallel with the rest of the app.
if (readBeforeStart('isLoggedIn') === 'true') import('../mainPages').catch(() => {});
