import { legacyApp } from '#/core/device';
import { preferences } from '#/core/preferences/preferences';

/** What the older app kept, under its own names and ours. */
const legacyKeys = {
  defaultGroupId: 'groupID',
  defaultGroupName: 'groupName',
  userId: 'user_id',
} as const;

/** Takes the session over that the older app left on this phone, once. What is known already stays. */
export async function migrateLegacySession(): Promise<void> {
  const stored = preferences();
  if (stored.get('migration_completed')) return;
  const older = legacyApp();
  if (await older.getBoolean('isLogin')) await stored.set('isLoggedIn', true);
  const baseUrl = await older.getString('api_base_url');
  if (baseUrl) await stored.set('baseURL', baseUrl);
  for (const [theirs, ours] of Object.entries(legacyKeys)) {
    const value = await older.getString(theirs);
    if (value && !stored.get(ours)) await stored.set(ours, value);
  }
  const cookies = (await older.getStringSet('APP_COOKIE')) ?? [];
  const present = [...new Set(cookies.filter((cookie) => cookie !== null))];
  if (present.length > 0 && stored.get('app_cookie').length === 0) {
    await stored.set('app_cookie', present);
  }
  await stored.set('migration_completed', true);
}
