import { createStore, type UseStore } from 'idb-keyval';
import { withTimeout } from './withTimeout';

/**
 * A box in the browser's database, for steps that ask all they want at once.
 *
 * Safari freezes a page that the user leaves for another site, so that it can show it again. What that page
 * had under way in the database keeps all later pages waiting, as long as it is frozen. So every step is
 * closed at once, not only after its answer, and nobody waits for one longer than `patience`. A step that
 * was given up still counts, should its turn come.
 */
export function openObjectStore(database: string, name: string, patience = 5000): UseStore {
  const open = createStore(database, name);
  return (mode, step) => {
    const promise = open(mode, (box) => {
      const result = step(box);
      box.transaction.commit();
      return result;
    });
    return withTimeout(promise, patience, 'The browser’s database doesn’t answer');
  };
}
