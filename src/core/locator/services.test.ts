import { beforeEach, expect, test } from 'vitest';
import { asyncSingleton, resetServices, singleton } from './services';

const made: string[] = [];
const make = (name: string) => {
  made.push(name);
  return { name };
};

const navigator = singleton(() => make('navigator'));
let isDiskFull = false;
const store = asyncSingleton(async () => {
  if (isDiskFull) throw new Error('The disk is full');
  return make('store');
});

beforeEach(() => {
  resetServices();
  made.length = 0;
});

test('a service is made once, and not before it is asked', async () => {
  expect(() => store()).toThrow('before start-up had opened it');
  const [first, second] = await Promise.all([store.open(), store.open()]);
  expect(new Set([navigator(), navigator()]).size).toBe(1);
  expect(new Set([first, second, store()]).size).toBe(1);
  expect(made).toEqual(['store', 'navigator']);
});

test('a store that failed to open may be opened again', async () => {
  isDiskFull = true;
  await expect(store.open()).rejects.toThrow('The disk is full');
  isDiskFull = false;
  expect(await store.open()).toBe(store());
});

test('a test replaces a service for everybody, start-up included, until the next one', async () => {
  const fake = { name: 'fake' };
  for (const service of [navigator, store]) service.replace(fake);
  expect([navigator(), store(), await store.open()]).toEqual([fake, fake, fake]);
  expect(made).toEqual([]);
  resetServices();
  expect(navigator().name).toBe('navigator');
  expect(() => store()).toThrow();
});
