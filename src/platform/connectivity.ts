import type { ConnectionStatus, NetworkPlugin } from '@capacitor/network';
import { nativePlugin } from './nativePlugin';
import { createStopListening, type StopListening } from './stopListening';

export type ConnectionKind = 'wifi' | 'mobile' | 'other' | 'none';

export interface Connectivity {
  kind(): Promise<ConnectionKind>;
  onChange(listener: (kind: ConnectionKind) => void): StopListening;
  /** Whether anything answers at the address, be it with a refusal. */
  isReachable(address: string): Promise<boolean>;
}

export function createConnectivity(): Connectivity {
  const plugin = nativePlugin<NetworkPlugin>('Network');
  return plugin ? createNativeConnectivity(plugin) : browserConnectivity;
}

/** How long to wait for an answer, since some networks drop requests silently, in milliseconds. */
const REQUEST_TIMEOUT_MS = 10_000;

export function isUrlReachable(address: string): Promise<boolean> {
  const signal = AbortSignal.timeout(REQUEST_TIMEOUT_MS);
  return fetch(address, { method: 'HEAD', mode: 'no-cors', cache: 'no-store', signal }).then(
    () => true,
    () => false,
  );
}

const createNativeConnectivity = (plugin: NetworkPlugin): Connectivity => ({
  kind: async () => toConnectionKind(await plugin.getStatus()),
  onChange: (listener) =>
    createStopListening(
      plugin.addListener('networkStatusChange', (status) => listener(toConnectionKind(status))),
    ),
  isReachable: isUrlReachable,
});

function toConnectionKind({ connected, connectionType }: ConnectionStatus): ConnectionKind {
  if (!connected) return 'none';
  if (connectionType === 'cellular') return 'mobile';
  return connectionType === 'wifi' ? 'wifi' : 'other';
}

/** A browser only tells whether there is a network at all. */
const browserConnectivity: Connectivity = {
  kind: async () => (navigator.onLine ? 'wifi' : 'none'),
  onChange(listener) {
    const listening = new AbortController();
    const { signal } = listening;
    addEventListener('online', () => listener('wifi'), { signal });
    addEventListener('offline', () => listener('none'), { signal });
    return () => listening.abort();
  },
  isReachable: isUrlReachable,
};
