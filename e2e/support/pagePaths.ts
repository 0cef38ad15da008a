import { routes } from '../../src/app/routes';

/** The path patterns of all pages, such as ":groupId/members". */
export const pagePaths = Object.values(routes).flatMap(({ address = {} }) =>
  typeof address === 'string' ? [address] : Object.keys(address),
);
