import { lazyView, pages } from '#/navigation/pages/pageTable';

export const statementPages = pages({
  accountStatementPage: {
    name: 'AccountStatementRoute',
    address: 'accountStatement',
    page: lazyView(() => import('./AccountStatementPage'), 'AccountStatementPage'),
  },
});
