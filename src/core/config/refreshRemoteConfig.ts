import { AppLogger } from '#/core/logging/appLogger';
import { preferences } from '#/core/preferences/preferences';
import { loadRemoteConfig, saveRemoteConfig } from './keptConfig';
import type { RemoteConfig } from './remoteConfig';
import { remoteConfigValues } from './remoteConfigValues';

/** The operators' switches as they are now, or as last heard when they can't be asked. */
export async function refreshRemoteConfig(): Promise<RemoteConfig> {
  try {
    await saveRemoteConfig(preferences(), await remoteConfigValues().fetch());
  } catch (error) {
    AppLogger.error('No remote configuration', { name: 'RemoteConfigValues', error });
  }
  return loadRemoteConfig(preferences());
}
