import { routes } from '../../src/app/routes';

/** The address of every page that has one, as the table of pages writes it: ":groupId/members". */
export const pagePaths = Object.values(routes).flatMap(({ address = {} }) =>
  typeof address === 'string' ? [address] : Object.keys(address),
);
