import { findApprovers } from '../company/awards/approvers';
import { getDecision } from '../company/awards/nomination';
import { nominations } from '../company/awards/nominations';
import { budgets } from '../company/budgets/budgets';
import { budgetRequests } from '../company/budgets/requests';
import { notifications } from '../company/notifications/notifications';
import { orders } from '../company/orders/orders';
import { surveys } from '../company/surveys/surveys';
import type { ExampleContext } from './example-context';

// Functions that return the id of a suitable example, for tests and for the routes that end-to-end tests open.

/** A nomination that waits for the user and needs another approval afterwards. */
const findPendingNomination = ({ company, user }: ExampleContext) =>
  nominations(company)
    .awaitingApprovalBy(user)
    .find(({ award }) => award.levels > 1);

export const pendingNominationId = (context: ExampleContext) =>
  findPendingNomination(context)?.id ?? '';

/** Returns a person who can approve this nomination next. */
export const nextApprover = (context: ExampleContext) => {
  const nomination = findPendingNomination(context);
  return String(nomination && findApprovers(context.company, 2, nomination)[0]?.id);
};

export const givenAward = ({ company, user }: ExampleContext) => {
  const ownNominations = nominations(company).nominatedBy(user);
  return ownNominations.find((nomination) => getDecision(nomination) === 'approved')?.id ?? '';
};

export const ownBudget = ({ company, user }: ExampleContext) =>
  budgets(company).listFor(user)[0]?.id ?? 0;

/** Returns a budget of another owner, from whom the user can request points. */
export const sharedBudget = ({ company, user }: ExampleContext) => {
  const userBudgets = budgets(company).listFor(user);
  return (
    userBudgets.find(({ ownerId, isAutomated }) => ownerId !== user.id && !isAutomated)?.id ?? 0
  );
};

export const budgetRequest = ({ company, user }: ExampleContext) =>
  budgetRequests(company).openRequestsTo(user)[0]?.id ?? 0;

export const notice = ({ company, user }: ExampleContext) =>
  notifications(company).listFor(user)[0]?.id ?? '';

export const giftCardOrder = ({ company, user }: ExampleContext) => {
  const userOrders = orders(company).listFor(user);
  return userOrders.find(({ cards, isCancelled }) => cards.length > 0 && !isCancelled)?.id ?? '';
};

export const openSurvey = ({ company, user }: ExampleContext) =>
  surveys(company).openTo(user)[0]?.id ?? '';
