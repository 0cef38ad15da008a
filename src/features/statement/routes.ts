import { lazily, pages } from '#/navigation/pages/pageTable';

export const statementPages = pages({
  accountStatementPage: {
    name: 'AccountStatementRoute',
    address: 'accountStatement',
    page: lazily(() => import('./AccountStatementPage'), 'AccountStatementPage'),
  },
});
