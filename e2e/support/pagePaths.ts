import { routes } from '../../src/app/routes';

/** The path patterns of all pages, such as ":groupId/members". */
export const pagePaths = Object.values(routes).flatMap(({ path = {} }) =>
  typeof path === 'string' ? [path] : Object.keys(path),
);
