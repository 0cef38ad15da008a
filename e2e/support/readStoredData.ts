/*
 * Collects local storage, session storage and the IndexedDB stores of the page's origin in one
 * text, with a line for each, so that a value can be searched for.
 */
import type { Page } from '@playwright/test';

export function readStoredData(page: Page): Promise<string> {
  return page.evaluate(async () => {
    const toPromise = <T>(request: IDBRequest<T>) =>
      new Promise<T>((resolve, reject) => {
        request.onsuccess = () => resolve(request.result);
        request.onerror = () => reject(request.error);
      });
    const lines = [localStorage, sessionStorage].map((storage) => JSON.stringify(storage));
    for (const { name = '' } of await indexedDB.databases()) {
      const database = await toPromise(indexedDB.open(name));
      for (const store of database.objectStoreNames) {
        const objects = database.transaction(store).objectStore(store);
        const keys = await toPromise(objects.getAllKeys());
        // This request must directly follow the previous one, because the transaction ends once it
        // has nothing pending. `String` would turn bytes into a list of numbers.
        const values = (await toPromise(objects.getAll())).map((value) =>
          value instanceof Uint8Array ? new TextDecoder().decode(value) : String(value),
        );
        lines.push(`${name}/${store}: ${keys.join()} ${values.join()}`);
      }
      database.close();
    }
    return lines.join('\n');
  });
}
