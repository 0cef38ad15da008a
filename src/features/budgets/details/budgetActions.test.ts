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
  ['their own budget', own, 'add_coins', 'addPoints', 'share_coins', 'sharePoints', true],
  [
    'their own empty budget',
    { ...own, balance: 0 },
    'add_coins',
    'addPoints',
    'share_coins',
    'showEmptyBudget',
    true,
  ],
  [
    "a colleague's budget",
    special,
    'request_coins',
    'requestPoints',
    'share_coins',
    'sharePoints',
    false,
  ],
  [
    "a colleague's empty budget",
    { ...special, balance: 0 },
    'request_coins',
    'requestPoints',
    'share_coins',
    'sharePoints',
    false,
  ],
  [
    'a company budget as an admin',
    { ...companys, ...admin },
    'add_coins',
    'addPoints',
    'share_points',
    'sharePoints',
    false,
  ],
  [
    'a company budget as a member',
    companys,
    'request_coins',
    'requestPoints',
    'share_coins',
    'sharePoints',
    false,
  ],
  [
    'the general budget as an admin',
    { ...general, ...admin },
    'add_coins',
    'showWebsiteOnly',
    'share_coins',
    'sharePoints',
    false,
  ],
  [
    'the general budget as a member',
    general,
    'request_coins',
    'sharePoints',
    'share_coins',
    'sharePoints',
    false,
  ],
  [
    'an empty general budget',
    { ...general, balance: 0 },
    'request_coins',
    'sharePoints',
    'share_coins',
    'sharePoints',
    false,
  ],
  [
    'an automated budget',
    { ...special, ...automated },
    'request_coins',
    'showAutomatedBudget',
    'share_coins',
    'sharePoints',
    false,
  ],
  [
    'their own automated budget',
    { ...own, ...automated },
    'add_coins',
    'showAutomatedBudget',
    'share_coins',
    'sharePoints',
    true,
  ],
])(
  'offers the right actions to users with %s',
  (_, values, first, action, share, shareAction, isManaged) => {
    const budget = new OpenBudget(values);
    expect(incomingPointsAction(budget)).toEqual({ label: first, action });
    expect(outgoingPointsAction(budget)).toEqual({ label: share, action: shareAction });
    expect(canManage(budget)).toBe(isManaged);
  },
);
