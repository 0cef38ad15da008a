// @vitest-environment happy-dom
import { beforeAll, describe, expect, test } from 'vitest';
import type { Service } from '#/core/locator/services';
import { preferences } from '#/core/preferences/preferences';

const modules = import.meta.glob<Record<string, unknown>>(
  [
    '/src/{app,core,models,navigation,platform,shared,views}/**/*.ts',
    '!/src/**/*.test.ts',
    // Start-up itself: it asks the operators as soon as it is read.
    '!/src/app/start/openStores.ts',
  ],
  { eager: true },
);
const services = Object.values(modules)
  .flatMap((module) => Object.entries(module))
  .filter((entry): entry is [string, Service<unknown>] => {
    const [, value] = entry;
    return typeof value === 'function' && 'replace' in value;
  });

describe('start-up makes every service available', () => {
  beforeAll(() => preferences.open());

  test.each(services)('%s', (_, service) => {
    expect(service()).toBeDefined();
  });
});
