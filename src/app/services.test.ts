// @vitest-environment happy-dom
import { beforeAll, describe, expect, test } from 'vitest';
import type { Service } from '#/core/locator/services';
import { preferences } from '#/core/preferences/preferences';

const modules = import.meta.glob<Record<string, unknown>>(
  [
    '/src/{app,core,models,navigation,platform,shared,views}/**/*.ts',
    '!/src/**/*.test.ts',
    // This module requests the remote configuration as soon as it is imported.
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

describe('all services are available after start-up', () => {
  beforeAll(() => preferences.open());

  test.each(services)('%s', (_, service) => {
    expect(service()).toBeDefined();
  });
});
