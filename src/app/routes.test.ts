import { expect, it } from 'vitest';
import { type PageName, pageTable } from '#/navigation/pages/pageTable';
import { pathSegments, routeForPath, routePath } from '#/navigation/routePaths';
import { routes } from './routes';

const groupId = 'a'.repeat(50);

const addresses = Object.entries(routes).flatMap(([name, { address = {} }]) =>
  (typeof address === 'string' ? [address] : Object.keys(address)).map(
    (pattern) => [pattern, name as PageName] as const,
  ),
);

it.each(addresses)('%s opens %s, whose own path opens it as well', (pattern, name) => {
  pageTable.replace(routes);
  const pageAt = (address: string) => {
    const { pathname, searchParams } = new URL(address, 'https://teams.example');
    return routeForPath(pathSegments(pathname).slice(1), searchParams);
  };
  const page = pageAt(`/home/${pattern.replaceAll(':groupId', groupId).replace(/:(\w+)/g, '$1')}`);
  expect(page?.variant).toBe(name);
  expect(String(pageAt(routePath(page as NonNullable<typeof page>) ?? ''))).toBe(String(page));
});
