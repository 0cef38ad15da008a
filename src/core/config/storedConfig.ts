/*
 * Keeps a `RemoteConfig` in the preferences, one entry for each field, and rebuilds it from them.
 * `storageKeys` drives both directions, so saving and loading cover the same fields.
 */
import type { AppPreferences, PreferenceKey } from '#/core/preferences/appPreferences';
import { RemoteConfig } from './remoteConfig';

/**
 * The values are the names under which devices already hold data, so changing one makes the stored
 * value unreachable.
 */
const storageKeys = {
  currentVersion: 'current_version',
  minVersion: 'min_version',
  whatIsNewMessage: 'whatsNew',
  helpCenterUrl: 'helpCenterUrl',
  loginEndpoint: 'loginEndpoint',
  signUpEndpoint: 'signUpEndpoint',
  isAwardsEnable: 'isAwardsEnable',
  isBudgetEnable: 'isBudgetEnable',
  isBrowserAdfsEnable: 'isBrowserAdfsEnable',
  deeplinkUrlPattern: 'deeplinkUrlPattern',
  disableBudgetMessage: 'disable_budget_message',
  disableAwardMessage: 'disable_award_message',
  isLoginFromApp: 'is_login_from_app',
  isLogEnabled: 'is_log_enabled',
  isLoginFromAppVersion: 'is_login_from_app_version',
} as const satisfies Partial<Record<keyof RemoteConfig, PreferenceKey>>;

export async function saveRemoteConfig(
  preferences: AppPreferences,
  config: RemoteConfig,
): Promise<void> {
  const values = {
    ...config,
    deeplinkUrlPattern: [...config.deeplinkUrlPattern],
    // These two settings belong to an older sign-in method, which is always off.
    isLoginFromApp: false,
    isLoginFromAppVersion: '',
  };
  for (const field of Object.keys(storageKeys) as (keyof typeof storageKeys)[]) {
    await preferences.set(storageKeys[field], values[field] as never);
  }
}

/**
 * An empty version means that nothing was saved, because a configuration from `RemoteConfigValues`
 * starts with '-1'.
 */
export const hasStoredConfig = (preferences: AppPreferences) =>
  preferences.get(storageKeys.currentVersion) !== '';

export function loadRemoteConfig(preferences: AppPreferences): RemoteConfig {
  const values = Object.entries(storageKeys).map(([field, key]) => [field, preferences.get(key)]);
  // The set must come after the spread, because it replaces the array that saving made of
  // `deeplinkUrlPattern`.
  return new RemoteConfig({
    ...Object.fromEntries(values),
    deeplinkUrlPattern: new Set(preferences.get('deeplinkUrlPattern')),
  });
}
