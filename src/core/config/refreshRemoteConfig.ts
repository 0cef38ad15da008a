import { AppLogger } from '#/core/logging/appLogger';
import { preferences } from '#/core/preferences/preferences';
import { sleep } from '#/core/sleep';
import type { RemoteConfig } from './remoteConfig';
import { remoteConfigValues } from './remoteConfigValues';
import { hasStoredConfig, loadRemoteConfig, saveRemoteConfig } from './storedConfig';

/** Milliseconds to wait for a configuration if none is stored. */
const FIRST_TIMEOUT_MS = 10_000;
/** Milliseconds to wait for a newer one. If it comes later, the next start uses it. */
const UPDATE_TIMEOUT_MS = 2500;

let prefetchedConfig: Promise<boolean> | undefined;

/** Asks early, before the stores are open: the next refresh takes the answer. */
export function prefetchRemoteConfig(): void {
  prefetchedConfig = fetchRemoteConfig();
}

/** The operators' switches as they are now, or as last heard when they can't be asked. */
export async function refreshRemoteConfig(): Promise<RemoteConfig> {
  const early = prefetchedConfig;
  prefetchedConfig = undefined;
  const response = async () => (await early) || fetchRemoteConfig();
  const timeout = hasStoredConfig(preferences()) ? UPDATE_TIMEOUT_MS : FIRST_TIMEOUT_MS;
  await Promise.race([response(), sleep(timeout)]);
  return loadRemoteConfig(preferences());
}

/** Keeps what they say; tells whether they have said anything. */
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
