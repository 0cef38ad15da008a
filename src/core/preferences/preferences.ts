import { asyncSingleton } from '#/core/locator/services';
import { localObjectStore } from '#/core/store/localObjectStore';
import { openPreferences } from '#/platform/preferences';
import { openSecureStorage } from '#/platform/secureStorage';
import { AppPreferences } from './appPreferences';

export const preferences = asyncSingleton(async () => {
  const [plain, secure] = await Promise.all([openPreferences(), openSecureStorage()]);
  return AppPreferences.open(plain, secure, localObjectStore());
});
