/*
 * Registers the statement page under its path and loads its code on demand.
 */
import { lazyView, pages } from '#/navigation/pages/pageTable';

export const statementPages = pages({
  accountStatementPage: {
    name: 'AccountStatementRoute',
    path: 'accountStatement',
    page: lazyView(() => import('./AccountStatementPage'), 'AccountStatementPage'),
  },
});
