import { routes } from '../../src/app/routes';
import { notBuiltYet } from '../../src/navigation/pages/pageTable';

/** The address of every page that has one, as the table of pages writes it: ":groupId/members". */
export const pageAddresses = Object.values(routes).flatMap(({ address = {}, page }) => {
  if (page === notBuiltYet) return [];
  return typeof address === 'string' ? [address] : Object.keys(address);
});
