import { approversAt } from '../company/awards/approvers';
import { decisionOn } from '../company/awards/nomination';
import { nominations } from '../company/awards/nominations';
import { budgets } from '../company/budgets/budgets';
import { budgetRequests } from '../company/budgets/requests';
import type { Company } from '../company/company';
import { notifications } from '../company/notifications/notifications';
import { orders } from '../company/orders/orders';
import type { Person } from '../company/people/person';
import { surveys } from '../company/surveys/surveys';

interface Place {
  readonly company: Company;
  /** Who looks. */
  readonly user: Person;
}

// One example of each kind in the company, given by its id: for tests, and for the addresses that journeys open.

/** With more than one level, so that another approver decides next. */
export const waitingNomination = ({ company, user }: Place) => {
  const waiting = nominations(company).waitingFor(user);
  return waiting.find(({ award }) => award.levels > 1)?.id ?? '';
};

/** Who may decide on that one next. */
export const nextApprover = ({ company, user }: Place) => {
  const waiting = nominations(company).waitingFor(user);
  const nomination = waiting.find(({ award }) => award.levels > 1);
  return String(nomination && approversAt(company, 2, nomination)[0]?.id);
};

export const givenAward = ({ company, user }: Place) => {
  const own = nominations(company).by(user);
  return own.find((nomination) => decisionOn(nomination) === 'approved')?.id ?? '';
};

export const ownBudget = ({ company, user }: Place) => budgets(company).of(user)[0]?.id ?? 0;

/** A budget of another owner, who can be asked for points. */
export const sharedBudget = ({ company, user }: Place) => {
  const all = budgets(company).of(user);
  return all.find(({ ownerId, isAutomated }) => ownerId !== user.id && !isAutomated)?.id ?? 0;
};

export const budgetRequest = ({ company, user }: Place) =>
  budgetRequests(company).openTo(user)[0]?.id ?? 0;

export const notice = ({ company, user }: Place) => notifications(company).of(user)[0]?.id ?? '';

export const giftCardOrder = ({ company, user }: Place) => {
  const all = orders(company).of(user);
  return all.find(({ cards, isCancelled }) => cards.length > 0 && !isCancelled)?.id ?? '';
};

export const openSurvey = ({ company, user }: Place) => surveys(company).openTo(user)[0]?.id ?? '';
