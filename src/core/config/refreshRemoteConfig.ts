import { AppLogger } from '#/core/logging/appLogger';
import { preferences } from '#/core/preferences/preferences';
import { sleep } from '#/core/sleep';
import type { RemoteConfig } from './remoteConfig';
import { remoteConfigValues } from './remoteConfigValues';
import { hasStoredConfig, loadRemoteConfig, saveRemoteConfig } from './storedConfig';

/** Milliseconds to wait for a configuration if none is stored. */
const FIRST_TIMEOUT_MS = 10_000;
/**
 * Milliseconds to wait for a newer configuration. If it arrives later, it is used at the next
 * start.
 */
const UPDATE_TIMEOUT_MS = 2500;

let prefetchedConfig: Promise<boolean> | undefined;

/** Fetches the configuration before the stores are open. The next refresh uses the result. */
export function prefetchRemoteConfig(): void {
  prefetchedConfig = fetchRemoteConfig();
}

/**
 * Returns the current remote configuration, or the stored one if fetching it fails or takes too
 * long.
 */
export async function refreshRemoteConfig(): Promise<RemoteConfig> {
  const prefetchedValues = prefetchedConfig;
  prefetchedConfig = undefined;
  const response = async () => (await prefetchedValues) || fetchRemoteConfig();
  const timeout = hasStoredConfig(preferences()) ? UPDATE_TIMEOUT_MS : FIRST_TIMEOUT_MS;
  await Promise.race([response(), sleep(timeout)]);
  return loadRemoteConfig(preferences());
}

/** Returns false if the configuration could not be fetched and stored. */
async function fetchRemoteConfig(): Promise<boolean> {
  try {
    const config = await remoteConfigValues().fetch();
    await saveRemoteConfig(await preferences.open(), config);
    return true;
  } catch (error) {
    AppLogger.error('No remote configuration', { name: 'RemoteConfigValues', error });
    return false;
  }
}
