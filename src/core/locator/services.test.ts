import { beforeEach, expect, test } from 'vitest';
import { asyncSingleton, resetServices, singleton } from './services';

const createdNames: string[] = [];
const create = (name: string) => {
  createdNames.push(name);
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
  createdNames.length = 0;
});

test('creates a service once, on the first call', async () => {
  expect(() => store()).toThrow('before start-up had opened it');
  const [first, second] = await Promise.all([store.open(), store.open()]);
  expect(new Set([navigator(), navigator()]).size).toBe(1);
  expect(new Set([first, second, store()]).size).toBe(1);
  expect(createdNames).toEqual(['store', 'navigator']);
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
  expect(createdNames).toEqual([]);
  resetServices();
  expect(navigator().name).toBe('navigator');
  expect(() => store()).toThrow();
});
