/*
 * Turns every path pattern in the route table into a URL and checks that it opens its page, and
 * that the page's own path leads back to an equal page.
 */
import { expect, it } from 'vitest';
import { type PageName, pageTable } from '#/navigation/pages/pageTable';
import { pathSegments, routeForPath, routePath } from '#/navigation/routePaths';
import { routes } from './routes';

const groupId = 'a'.repeat(50);

/**
 * A page may have one pattern, several as the keys of an object, or none, which yields no test.
 */
const patterns = Object.entries(routes).flatMap(([name, { path = {} }]) =>
  (typeof path === 'string' ? [path] : Object.keys(path)).map(
    (pattern) => [pattern, name as PageName] as const,
  ),
);

it.each(patterns)('%s opens %s, whose own path opens it as well', (pattern, name) => {
  pageTable.replace(routes);
  const pageAt = (url: string) => {
    const { pathname, searchParams } = new URL(url, 'https://teams.example');
    return routeForPath(pathSegments(pathname).slice(1), searchParams);
  };
  // Other parameters are filled with their own names, so ":id" becomes "id".
  const page = pageAt(`/home/${pattern.replaceAll(':groupId', groupId).replace(/:(\w+)/g, '$1')}`);
  expect(page?.variant).toBe(name);
  expect(String(pageAt(routePath(page as NonNullable<typeof page>) ?? ''))).toBe(String(page));
});
