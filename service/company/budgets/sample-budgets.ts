/*
 * Creates the budgets that a company starts with, along with their requests and past movements of
 * points. The result is built on first use and then kept for the company, so that the budgets and
 * the requests, which are read from it separately, agree on the ids. Award budgets are created
 * before the planned ones, and as ids follow the position in the list, changing that order would
 * renumber them. No balance is stored: it is the sum of the movements for an account and a person.
 */
import { isoDay } from '#/core/format/dates';
import { awards } from '../awards/awards';
import { type Company, companyArea, daysBeforeStart } from '../company';
import { monthStarts } from '../month-starts';
import { departments } from '../people/departments';
import { findByPosition } from '../people/find-by-position';
import { people } from '../people/people';
import type { Person } from '../people/person';
import type { PointMovement } from '../point-movement';
import { posts } from '../posts/posts';
import { type Budget, type BudgetRequest, firstSpecialId } from './budget';
import { budgetPlans } from './budget-plans';

interface SampleBudgets {
  readonly budgets: Budget[];
  readonly requests: BudgetRequest[];
  readonly movements: PointMovement[];
}

/** The sample budgets, with all their earlier movements of points. */
export const createSampleBudgets = companyArea('first budgets', (company): SampleBudgets => {
  const samples: SampleBudgets = { budgets: [], requests: [], movements: [] };
  createAwardBudgets(company, samples);
  createPlannedBudgets(company, samples);
  return samples;
});

/**
 * Adds a budget to the samples and returns it, so that the caller can add co-owners. The id comes
 * from the length of the list, which makes the first one 100,001. Id, account, owner and co-owners
 * are set after the given fields and can't be replaced by them.
 */
function createBudget(
  { budgets }: SampleBudgets,
  owner: Person,
  budgetFields: Partial<Budget>,
): Budget {
  const id = firstSpecialId + budgets.length;
  const budget: Budget = {
    name: '',
    description: '',
    awardIds: awards.map((award) => award.id),
    isAutomated: false,
    ...budgetFields,
    id,
    account: `budget-${id}`,
    ownerId: owner.id,
    coOwnerIds: new Set(),
  };
  budgets.push(budget);
  return budget;
}

/** Creates a budget for awards in each department. Its points cover all awards that were given. */
function createAwardBudgets(company: Company, samples: SampleBudgets): void {
  const employees = people(company);
  const awardPosts = posts(company).all.filter((post) => post.kind === 'awards');
  for (const { name, head } of departments) {
    const owner = findByPosition(company, head);
    const budget = createBudget(samples, owner, {
      name: `Awards, ${name}`,
      description: `For the awards of ${name}. The company fills it on the first of each month.`,
      isAutomated: true,
    });
    const transferPoints = (personId: number, amount: number, reason: string, date: Date) =>
      samples.movements.push({ account: budget.account, personId, amount, reason, at: date });

    let spentPoints = 0;
    for (const { people: winners, points = 0, writtenAt } of awardPosts) {
      // Winners from other departments are left out, as the budgets of their own departments pay
      // for them. An award of 300 points with three winners, one of them here, costs this budget
      // 300.
      const localWinners = winners.filter((id) => employees.get(id).department === name);
      if (localWinners.length === 0) continue;
      transferPoints(owner.id, -points * localWinners.length, 'Award', writtenAt);
      spentPoints += points * localWinners.length;
    }
    const months = monthStarts(company, 7);
    // The monthly amount is the average spent, plus 2,000, rounded up to full thousands, so the
    // total exceeds the spent points by at least 2,000 a month. For 10,500 points in 7 months, 1.5
    // + 2 = 3.5 becomes 4, so 4,000 a month. If nothing was spent, it is 2,000.
    const allocation = 1000 * Math.ceil(spentPoints / months.length / 1000 + 2);
    for (const date of months) transferPoints(owner.id, allocation, 'Monthly allocation', date);
    for (const { id, role } of employees.reportsOf(owner)) {
      if (role !== 'Manager') continue;
      budget.coOwnerIds.add(id);
      // The two movements cancel out, so sharing changes who holds the points but not the total of
      // the budget.
      transferPoints(owner.id, -500, 'Shared', daysBeforeStart(company, 20));
      transferPoints(id, 500, 'Shared', daysBeforeStart(company, 20));
    }
  }
}

function createPlannedBudgets(company: Company, samples: SampleBudgets): void {
  for (const {
    owner: position,
    points,
    shares = {},
    requests = {},
    days,
    ...about
  } of budgetPlans) {
    const owner = findByPosition(company, position);
    // The days are counted from the start of the backend, and a negative number lies ahead of it:
    // 45 days left gives a date 45 days later.
    const period = days && {
      from: isoDay(daysBeforeStart(company, days.since)),
      to: isoDay(daysBeforeStart(company, -days.left)),
    };
    const budget = createBudget(samples, owner, { ...about, period });
    const { movements } = samples;
    // The points arrive 40 days back and the shares follow 30 days back, so the owner holds the
    // points before passing them on.
    const date = daysBeforeStart(company, 40);
    const share = { account: budget.account, reason: 'Shared', at: daysBeforeStart(company, 30) };
    movements.push({
      account: budget.account,
      personId: owner.id,
      amount: points,
      reason: 'Approved for the quarter',
      at: date,
    });
    for (const [holder, amount] of Object.entries(shares)) {
      const { id: personId } = findByPosition(company, holder);
      budget.coOwnerIds.add(personId);
      movements.push({ ...share, personId: owner.id, amount: -amount });
      movements.push({ ...share, personId, amount });
    }
    for (const [requester, reason] of Object.entries(requests)) {
      // Both the id and the time use the length before the push, across all budgets. The first
      // request gets id 1 and is 1.3 days old, the second gets id 2 and is 2.3 days old, so a
      // higher id means an older sample.
      samples.requests.push({
        id: samples.requests.length + 1,
        budgetId: budget.id,
        requesterId: findByPosition(company, requester).id,
        askedId: owner.id,
        reason,
        at: daysBeforeStart(company, 1.3 + samples.requests.length),
      });
    }
  }
}
