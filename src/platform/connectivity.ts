import type { ConnectionStatus, NetworkPlugin } from '@capacitor/network';
import { type StopListening, stopLater } from './listening';
import { nativePlugin } from './nativePlugin';

export type ConnectionKind = 'wifi' | 'mobile' | 'other' | 'none';

export interface Connectivity {
  kind(): Promise<ConnectionKind>;
  onChange(listener: (kind: ConnectionKind) => void): StopListening;
  /** Whether anything answers at the address, be it with a refusal. */
  reaches(address: string): Promise<boolean>;
}

export function createConnectivity(): Connectivity {
  const plugin = nativePlugin<NetworkPlugin>('Network');
  return plugin ? ofPhone(plugin) : ofBrowser;
}

/** How long to wait for an answer, since some networks drop requests silently, in milliseconds. */
const PATIENCE = 10_000;

export function reaches(address: string): Promise<boolean> {
  const signal = AbortSignal.timeout(PATIENCE);
  return fetch(address, { method: 'HEAD', mode: 'no-cors', cache: 'no-store', signal }).then(
    () => true,
    () => false,
  );
}

const ofPhone = (plugin: NetworkPlugin): Connectivity => ({
  kind: async () => kindOf(await plugin.getStatus()),
  onChange: (listener) =>
    stopLater(plugin.addListener('networkStatusChange', (status) => listener(kindOf(status)))),
  reaches,
});

function kindOf({ connected, connectionType }: ConnectionStatus): ConnectionKind {
  if (!connected) return 'none';
  if (connectionType === 'cellular') return 'mobile';
  return connectionType === 'wifi' ? 'wifi' : 'other';
}

/** A browser only tells whether there is a network at all. */
const ofBrowser: Connectivity = {
  kind: async () => (navigator.onLine ? 'wifi' : 'none'),
  onChange(listener) {
    const listening = new AbortController();
    const { signal } = listening;
    addEventListener('online', () => listener('wifi'), { signal });
    addEventListener('offline', () => listener('none'), { signal });
    return () => listening.abort();
  },
  reaches,
};
