import type { FirebaseRemoteConfigPlugin } from '@capacitor-firebase/remote-config';
import { appServerUrl } from './appServerUrl';
import { nativePlugin } from './nativePlugin';

export interface RemoteValues {
  /** Fetches the values of these keys. Keys that aren't configured are missing in the result. */
  fetch(keys: readonly string[]): Promise<Readonly<Record<string, string>>>;
}

const REQUEST_TIMEOUT_SECONDS = 60;

export function createRemoteValues(): RemoteValues {
  if (appServerUrl()) return serverValues;
  const plugin = nativePlugin<FirebaseRemoteConfigPlugin>('FirebaseRemoteConfig');
  return plugin ? createFirebaseValues(plugin) : { fetch: async () => ({}) };
}

const createFirebaseValues = (plugin: FirebaseRemoteConfigPlugin): RemoteValues => ({
  async fetch(keys) {
    await plugin.setSettings({
      fetchTimeoutInSeconds: REQUEST_TIMEOUT_SECONDS,
      minimumFetchIntervalInSeconds: 0,
    });
    await plugin.fetchAndActivate();
    const values = await Promise.all(keys.map((key) => plugin.getString({ key })));
    return Object.fromEntries(keys.map((key, index) => [key, values[index]?.value ?? '']));
  },
});

const serverValues: RemoteValues = {
  async fetch() {
    const signal = AbortSignal.timeout(REQUEST_TIMEOUT_SECONDS * 1000);
    const reply = await fetch('/config/remote.json', { signal });
    // No remote configuration exists.
    if (reply.status === 404) return {};
    if (!reply.ok) throw new Error(`No remote configuration: status ${reply.status}`);
    const entries = Object.entries<unknown>(await reply.json());
    return Object.fromEntries(entries.map(([key, value]) => [key, String(value)]));
  },
};
