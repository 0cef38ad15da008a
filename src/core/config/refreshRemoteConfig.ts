import { AppLogger } from '#/core/logging/appLogger';
import { pause } from '#/core/pause';
import { preferences } from '#/core/preferences/preferences';
import { isConfigKnown, loadRemoteConfig, saveRemoteConfig } from './keptConfig';
import type { RemoteConfig } from './remoteConfig';
import { remoteConfigValues } from './remoteConfigValues';

/** Milliseconds to wait for a configuration if none is stored. */
const FIRST_TIMEOUT_MS = 10_000;
/** Milliseconds to wait for a newer one. If it comes later, the next start uses it. */
const UPDATE_TIMEOUT_MS = 2500;

let begun: Promise<boolean> | undefined;

/** Asks early, before the stores are open: the next refresh takes the answer. */
export function beginRemoteConfig(): void {
  begun = askOperators();
}

/** The operators' switches as they are now, or as last heard when they can't be asked. */
export async function refreshRemoteConfig(): Promise<RemoteConfig> {
  const early = begun;
  begun = undefined;
  const answer = async () => (await early) || askOperators();
  const timeout = isConfigKnown(preferences()) ? UPDATE_TIMEOUT_MS : FIRST_TIMEOUT_MS;
  await Promise.race([answer(), pause(timeout)]);
  return loadRemoteConfig(preferences());
}

/** Keeps what they say; tells whether they have said anything. */
async function askOperators(): Promise<boolean> {
  try {
    const config = await remoteConfigValues().fetch();
    await saveRemoteConfig(await preferences.open(), config);
    return true;
  } catch (error) {
    AppLogger.error('No remote configuration', { name: 'RemoteConfigValues', error });
    return false;
  }
}
