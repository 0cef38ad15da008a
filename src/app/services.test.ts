// @vitest-environment happy-dom
import { beforeAll, describe, expect, test } from 'vitest';
import type { Service } from '#/core/locator/services';
import { preferences } from '#/core/preferences/preferences';

const modules = import.meta.glob<Record<string, unknown>>(
  ['/src/{app,core,navigation,platform,views}/**/*.ts', '!/src/**/*.test.ts'],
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
