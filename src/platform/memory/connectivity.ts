import type { ConnectionKind, Connectivity } from '../connectivity';
import { listeners } from './listeners';

/** A network that a test cuts off and brings back with `change`. */
export function memoryConnectivity() {
  let current: ConnectionKind = 'wifi';
  const changes = listeners<ConnectionKind>();
  return {
    kind: async () => current,
    isReachable: async () => current !== 'none',
    onChange: changes.add,
    change(kind: ConnectionKind) {
      current = kind;
      changes.call(kind);
    },
  } satisfies Connectivity & Record<string, unknown>;
}
