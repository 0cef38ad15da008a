import { beforeEach, expect, test } from 'vitest';
import { asyncSingleton, resetServices, singleton } from './services';

const created: string[] = [];
const create = (name: string) => {
  created.push(name);
  return { name };
};

const navigator = singleton(() => create('navigator'));
let isDiskFull = false;
const store = asyncSingleton(async () => {
  if (isDiskFull) throw new Error('The disk is full');
  return create('store');
});

beforeEach(() => {
  resetServices();
  created.length = 0;
});

test('creates a service once, on the first call', async () => {
  expect(() => store()).toThrow('before start-up had opened it');
  const [first, second] = await Promise.all([store.open(), store.open()]);
  expect(new Set([navigator(), navigator()]).size).toBe(1);
  expect(new Set([first, second, store()]).size).toBe(1);
  expect(created).toEqual(['store', 'navigator']);
});

test('can open a service again after a failure', async () => {
  isDiskFull = true;
  await expect(store.open()).rejects.toThrow('The disk is full');
  isDiskFull = false;
  expect(await store.open()).toBe(store());
});

test('replaces a service everywhere until the next reset', async () => {
  const fake = { name: 'fake' };
  for (const service of [navigator, store]) service.replace(fake);
  expect([navigator(), store(), await store.open()]).toEqual([fake, fake, fake]);
  expect(created).toEqual([]);
  resetServices();
  expect(navigator().name).toBe('navigator');
  expect(() => store()).toThrow();
});
