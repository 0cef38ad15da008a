import 'fake-indexeddb/auto';
import { createStore, values } from 'idb-keyval';
import { afterEach, expect, test, vi } from 'vitest';
import { openEncryptedStore } from './browserVault';

afterEach(() => {
  vi.useRealTimers();
});

test('stores secrets encrypted and restores them after a restart', async () => {
  // Two tabs that start together must not lock each other out.
  const [first, second] = await Promise.all([openEncryptedStore(), openEncryptedStore()]);
  await first.write('app_cookie', 'a_t=s3cret');
  await second.write('user_id', '42');
  expect(second.read('app_cookie')).toBeUndefined();
  expect(await second.readFromDevice?.('app_cookie')).toBe('a_t=s3cret');

  const reopenedStore = await openEncryptedStore();
  expect(reopenedStore.read('app_cookie')).toBe('a_t=s3cret');
  expect(reopenedStore.read('user_id')).toBe('42');

  const storedValues = await values(createStore('vault', 'secrets'));
  const key = storedValues.find((value) => value instanceof CryptoKey);
  expect(key?.extractable).toBe(false);
  const bytes = storedValues.filter((value) => value !== key).map(({ content }) => content);
  expect(bytes).toHaveLength(2);
  for (const encryptedBytes of bytes)
    expect(new TextDecoder().decode(encryptedBytes)).not.toContain('s3cret');

  await reopenedStore.remove('app_cookie');
  expect((await openEncryptedStore()).keys()).toEqual(['user_id']);
});

test('does not wait for another page that blocks the database', async () => {
  const vault = await openEncryptedStore();
  let isFrozen = true;
  await createStore('vault', 'secrets')('readonly', (secrets) => {
    const keepTransactionOpen = () => {
      if (isFrozen) secrets.count().onsuccess = keepTransactionOpen;
    };
    keepTransactionOpen();
  });
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
  let isWritten = false;
  const writeCompleted = vault.write('user_id', '43').then(() => {
    isWritten = true;
  });
  await vi.waitFor(() => {
    vi.advanceTimersByTime(1000);
    expect(isWritten).toBe(true);
  });
  await writeCompleted;
  expect(vault.read('user_id')).toBe('43');
  vi.useRealTimers();

  // The delayed write is still completed.
  isFrozen = false;
  await vi.waitFor(async () => expect((await openEncryptedStore()).read('user_id')).toBe('43'));
});
