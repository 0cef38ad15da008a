import { beforeEach, expect, test } from 'vitest';
import { fresh, opened, resetServices, single } from './services';

const made: string[] = [];
const make = (name: string) => {
  made.push(name);
  return { name };
};

const holder = fresh(() => make('holder'));
const navigator = single(() => make('navigator'));
let isDiskFull = false;
const store = opened(async () => {
  if (isDiskFull) throw new Error('The disk is full');
  return make('store');
});

beforeEach(() => {
  resetServices();
  made.length = 0;
});

test('each lifetime makes as many instances as it promises, and none before it is asked', async () => {
  expect(() => store()).toThrow('before start-up had opened it');
  const [first, second] = await Promise.all([store.open(), store.open()]);
  expect(new Set([holder(), holder()]).size).toBe(2);
  expect(new Set([navigator(), navigator()]).size).toBe(1);
  expect(new Set([first, second, store()]).size).toBe(1);
  expect(made).toEqual(['store', 'holder', 'holder', 'navigator']);
});

test('a store that failed to open may be opened again', async () => {
  isDiskFull = true;
  await expect(store.open()).rejects.toThrow('The disk is full');
  isDiskFull = false;
  expect(await store.open()).toBe(store());
});

test('a test replaces a service for everybody, start-up included, until the next one', async () => {
  const fake = { name: 'fake' };
  for (const service of [holder, navigator, store]) service.replace(fake);
  expect([holder(), navigator(), store(), await store.open()]).toEqual([fake, fake, fake, fake]);
  expect(made).toEqual([]);
  resetServices();
  expect(holder().name).toBe('holder');
  expect(() => store()).toThrow();
});
