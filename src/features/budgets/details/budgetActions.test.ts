import { expect, test } from 'vitest';
import { OpenBudget } from '#/models/budgets/openBudget';
import { canManage, incomingPointsAction, outgoingPointsAction } from './budgetActions';

const special = { budgetId: 7, balance: 20 };
const own = { ...special, editable: 1 };
const companys = { ...special, isCompanyBudget: 2 };
const general = { ...special, isGeneralBudget: true };
const admin = { isAdmin: true };
const automated = { isAutomatedBudget: 1 };

test.each([
  ['one’s own', own, 'add_coins', 'adding', 'share_coins', 'sharing', true],
  [
    'one’s own that is empty',
    { ...own, balance: 0 },
    'add_coins',
    'adding',
    'share_coins',
    'nothing',
    true,
  ],
  ['a colleague’s', special, 'request_coins', 'requesting', 'share_coins', 'sharing', false],
  [
    'a colleague’s that is empty',
    { ...special, balance: 0 },
    'request_coins',
    'requesting',
    'share_coins',
    'sharing',
    false,
  ],
  [
    'the company’s, for an admin',
    { ...companys, ...admin },
    'add_coins',
    'adding',
    'share_points',
    'sharing',
    false,
  ],
  [
    'the company’s, for others',
    companys,
    'request_coins',
    'requesting',
    'share_coins',
    'sharing',
    false,
  ],
  [
    'the general one, for an admin',
    { ...general, ...admin },
    'add_coins',
    'website',
    'share_coins',
    'sharing',
    false,
  ],
  [
    'the general one, for others',
    general,
    'request_coins',
    'sharing',
    'share_coins',
    'sharing',
    false,
  ],
  [
    'an empty general one',
    { ...general, balance: 0 },
    'request_coins',
    'sharing',
    'share_coins',
    'sharing',
    false,
  ],
  [
    'one that the company fills',
    { ...special, ...automated },
    'request_coins',
    'waiting',
    'share_coins',
    'sharing',
    false,
  ],
  [
    'one’s own that the company fills',
    { ...own, ...automated },
    'add_coins',
    'waiting',
    'share_coins',
    'sharing',
    true,
  ],
])('what can be done with %s', (_, values, first, leadsTo, share, shareLeadsTo, isManaged) => {
  const budget = new OpenBudget(values);
  expect(incomingPointsAction(budget)).toEqual({ label: first, leadsTo });
  expect(outgoingPointsAction(budget)).toEqual({ label: share, leadsTo: shareLeadsTo });
  expect(canManage(budget)).toBe(isManaged);
});
