/*
 * Simulates the network connection in memory: it starts as wifi, and `change` switches it and
 * informs the listeners.
 */
import type { ConnectionKind, Connectivity } from '../connectivity';
import { listeners } from './listeners';

export function memoryConnectivity() {
  let current: ConnectionKind = 'wifi';
  const changeListeners = listeners<ConnectionKind>();
  return {
    kind: async () => current,
    isReachable: async () => current !== 'none',
    onChange: changeListeners.add,
    change(kind: ConnectionKind) {
      // Set before the call, so that a listener that asks for `kind` gets the new value.
      current = kind;
      changeListeners.call(kind);
    },
  } satisfies Connectivity & Record<string, unknown>;
}
