import { createStore, type UseStore } from 'idb-keyval';
import { withTimeout } from './withTimeout';

/**
 * Opens an object store in IndexedDB. Each operation must send all its requests at once.
 *
 * Safari suspends pages in the back/forward cache. An open transaction of such a page blocks the
 * database for all other pages. So transactions are committed at once, and operations reject after
 * `timeoutMs`. After that, they may still complete.
 */
export function openObjectStore(database: string, name: string, timeoutMs = 5000): UseStore {
  const open = createStore(database, name);
  return (mode, operation) => {
    const promise = open(mode, (objectStore) => {
      const result = operation(objectStore);
      objectStore.transaction.commit();
      return result;
    });
    return withTimeout(promise, timeoutMs, 'The browser’s database doesn’t answer');
  };
}
