import type { ConnectionStatus, NetworkPlugin } from '@capacitor/network';
import { nativePlugin } from './nativePlugin';
import { createStopListening, type StopListening } from './stopListening';

export type ConnectionKind = 'wifi' | 'mobile' | 'other' | 'none';

export interface Connectivity {
  kind(): Promise<ConnectionKind>;
  onChange(listener: (kind: ConnectionKind) => void): StopListening;
  /** Whether any response arrives from the URL, even an error. */
  isReachable(url: string): Promise<boolean>;
}

export function createConnectivity(): Connectivity {
  const plugin = nativePlugin<NetworkPlugin>('Network');
  return plugin ? createNativeConnectivity(plugin) : browserConnectivity;
}

/** The timeout of a connection test. Some networks drop requests silently. */
const REQUEST_TIMEOUT_MS = 10_000;

export function isUrlReachable(url: string): Promise<boolean> {
  const signal = AbortSignal.timeout(REQUEST_TIMEOUT_MS);
  return fetch(url, { method: 'HEAD', mode: 'no-cors', cache: 'no-store', signal }).then(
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

/** Browsers only report whether there is a network, not its kind. */
const browserConnectivity: Connectivity = {
  kind: async () => (navigator.onLine ? 'wifi' : 'none'),
  onChange(listener) {
    const listenerController = new AbortController();
    const { signal } = listenerController;
    addEventListener('online', () => listener('wifi'), { signal });
    addEventListener('offline', () => listener('none'), { signal });
    return () => listenerController.abort();
  },
  isReachable: isUrlReachable,
};
