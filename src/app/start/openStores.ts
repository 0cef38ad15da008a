import { beginRemoteConfig } from '#/core/config/refreshRemoteConfig';
import { preferences } from '#/core/preferences/preferences';

// Start-up waits for them, and says so if they can't be opened.
preferences.open().catch(() => {});
beginRemoteConfig();
