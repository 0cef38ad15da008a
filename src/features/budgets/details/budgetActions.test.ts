import { expect, test } from 'vitest';
import { OpenBudget } from '#/models/budgets/openBudget';
import { canManage, incomingPointsAction, outgoingPointsAction } from './budgetActions';

const special = { budgetId: 7, balance: 20 };
const ownBudget = { ...special, editable: 1 };
const companys = { ...special, isCompanyBudget: 2 };
const generalBudget = { ...special, isGeneralBudget: true };
const admin = { isAdmin: true };
const automatedBudget = { isAutomatedBudget: 1 };

test.each([
  ['their own budget', ownBudget, 'add_coins', 'addPoints', 'share_coins', 'sharePoints', true],
  [
    'their own empty budget',
    { ...ownBudget, balance: 0 },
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
    { ...generalBudget, ...admin },
    'add_coins',
    'showWebsiteOnly',
    'share_coins',
    'sharePoints',
    false,
  ],
  [
    'the general budget as a member',
    generalBudget,
    'request_coins',
    'sharePoints',
    'share_coins',
    'sharePoints',
    false,
  ],
  [
    'an empty general budget',
    { ...generalBudget, balance: 0 },
    'request_coins',
    'sharePoints',
    'share_coins',
    'sharePoints',
    false,
  ],
  [
    'an automated budget',
    { ...special, ...automatedBudget },
    'request_coins',
    'showAutomatedBudget',
    'share_coins',
    'sharePoints',
    false,
  ],
  [
    'their own automated budget',
    { ...ownBudget, ...automatedBudget },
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
