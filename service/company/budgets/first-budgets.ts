/*
 * Builds budgets for a company together with the requests for more points and the movements that
 * explain each balance. One object with three empty lists passes through openAwardBudgets and then
 * openPlanned, which append to it. Both create their budgets with open, which numbers them by
 * their place in the list, so the order of these calls decides the ids. Movements refer to a
 * budget by its pot, requests by its id.
 */
import { dayText } from '#/core/format/dates';
import { awards } from '../awards/awards';
import { area, type Company, daysBefore } from '../company';
import { monthStarts } from '../months';
import type { Movement } from '../movement';
import { departments } from '../people/departments';
import { people } from '../people/people';
import type { Person } from '../people/person';
import { holderOf } from '../people/positions';
import { posts } from '../posts/posts';
import { type Budget, type BudgetRequest, firstSpecialId } from './budget';
import { plans } from './table';

interface FirstBudgets {
  readonly budgets: Budget[];
  readonly requests: BudgetRequest[];
  readonly movements: Movement[];
}

/** The sample budgets, with all their earlier transactions. */
export const firstBudgets = area('first budgets', (company): FirstBudgets => {
  const first: FirstBudgets = { budgets: [], requests: [], movements: [] };
  openAwardBudgets(company, first);
  openPlanned(company, first);
  return first;
});

/**
 * Fields in "about" replace the defaults above them but not the id, pot, owner or co-owners below.
 * Co-owners have to be added to the returned budget afterwards. The push makes the next id one
 * higher: 100,001, then 100,002.
 */
function open({ budgets }: FirstBudgets, owner: Person, about: Partial<Budget>): Budget {
  const id = firstSpecialId + budgets.length;
  const budget: Budget = {
    name: '',
    description: '',
    awardIds: awards.map((award) => award.id),
    isAutomated: false,
    ...about,
    id,
    pot: `budget-${id}`,
    ownerId: owner.id,
    coOwnerIds: new Set(),
  };
  budgets.push(budget);
  return budget;
}

/** Creates a budget for awards in each department. Its points cover all awards that were given. */
function openAwardBudgets(company: Company, first: FirstBudgets): void {
  const staff = people(company);
  const given = posts(company).all.filter((post) => post.kind === 'awards');
  for (const { name, head } of departments) {
    const owner = holderOf(company, head);
    const budget = open(first, owner, {
      name: `Awards, ${name}`,
      description: `For the awards of ${name}. The company fills it on the first of each month.`,
      isAutomated: true,
    });
    const move = (personId: number, amount: number, reason: string, at: Date) =>
      first.movements.push({ pot: budget.pot, personId, amount, reason, at });

    let spent = 0;
    for (const { people: winners, points = 0, writtenAt } of given) {
      // An award can have winners in several departments, and each budget pays only for its own.
      // With 200 points and two winners here, the owner is charged 400, whatever the others cost.
      const here = winners.filter((id) => staff.get(id).department === name);
      if (here.length === 0) continue;
      move(owner.id, -points * here.length, 'Award', writtenAt);
      spent += points * here.length;
    }
    const months = monthStarts(company, 7);
    // Spreads the spent points over the months, adds 2,000 a month to spare and rounds up to full
    // thousands. For 9,000 points in 6 months, that is 1.5 + 2 = 3.5, rounded up to 4, so 4,000 a
    // month.
    const allocation = 1000 * Math.ceil(spent / months.length / 1000 + 2);
    for (const at of months) move(owner.id, allocation, 'Monthly allocation', at);
    for (const { id, role } of staff.reportsOf(owner)) {
      if (role !== 'Manager') continue;
      budget.coOwnerIds.add(id);
      move(owner.id, -500, 'Shared', daysBefore(company, 20));
      move(id, 500, 'Shared', daysBefore(company, 20));
    }
  }
}

function openPlanned(company: Company, first: FirstBudgets): void {
  for (const { owner: position, points, shares = {}, requests = {}, days, ...about } of plans) {
    const owner = holderOf(company, position);
    // Without days, the period stays undefined and the budget never expires. "Research week"
    // starts 12 days back and, because of the minus sign, ends 45 days ahead.
    const period = days && {
      from: dayText(daysBefore(company, days.since)),
      to: dayText(daysBefore(company, -days.left)),
    };
    const budget = open(first, owner, { ...about, period });
    const { movements } = first;
    const at = daysBefore(company, 40);
    const share = { pot: budget.pot, reason: 'Shared', at: daysBefore(company, 30) };
    movements.push({
      pot: budget.pot,
      personId: owner.id,
      amount: points,
      reason: 'Approved for the quarter',
      at,
    });
    // Each share is a pair of movements that add up to zero. "Launch thank-yous" starts with 3,000
    // points, and after shares of 400 and 150 its owner holds 2,450.
    for (const [holder, amount] of Object.entries(shares)) {
      const { id: personId } = holderOf(company, holder);
      budget.coOwnerIds.add(personId);
      movements.push({ ...share, personId: owner.id, amount: -amount });
      movements.push({ ...share, personId, amount });
    }
    for (const [requester, reason] of Object.entries(requests)) {
      first.requests.push({
        id: first.requests.length + 1,
        budgetId: budget.id,
        requesterId: holderOf(company, requester).id,
        askedId: owner.id,
        reason,
        at: daysBefore(company, 1.3 + first.requests.length),
      });
    }
  }
}
