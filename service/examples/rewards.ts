import { approversAt } from '../company/awards/approvers';
import { decisionOn } from '../company/awards/nomination';
import { nominations } from '../company/awards/nominations';
import { budgets } from '../company/budgets/budgets';
import { budgetRequests } from '../company/budgets/requests';
import { notifications } from '../company/notifications/notifications';
import { orders } from '../company/orders/orders';
import { surveys } from '../company/surveys/surveys';
import type { Scene } from './scene';

// Functions that return the id of a suitable example, for tests and for the routes that end-to-end tests open.

/** A nomination that waits for the user and needs another approval afterwards. */
const waiting = ({ company, user }: Scene) =>
  nominations(company)
    .waitingFor(user)
    .find(({ award }) => award.levels > 1);

export const waitingNomination = (scene: Scene) => waiting(scene)?.id ?? '';

/** Returns a person who can approve this nomination next. */
export const nextApprover = (scene: Scene) => {
  const nomination = waiting(scene);
  return String(nomination && approversAt(scene.company, 2, nomination)[0]?.id);
};

export const givenAward = ({ company, user }: Scene) => {
  const own = nominations(company).by(user);
  return own.find((nomination) => decisionOn(nomination) === 'approved')?.id ?? '';
};

export const ownBudget = ({ company, user }: Scene) => budgets(company).of(user)[0]?.id ?? 0;

/** Returns a budget of another owner, from whom the user can request points. */
export const sharedBudget = ({ company, user }: Scene) => {
  const all = budgets(company).of(user);
  return all.find(({ ownerId, isAutomated }) => ownerId !== user.id && !isAutomated)?.id ?? 0;
};

export const budgetRequest = ({ company, user }: Scene) =>
  budgetRequests(company).openTo(user)[0]?.id ?? 0;

export const notice = ({ company, user }: Scene) => notifications(company).of(user)[0]?.id ?? '';

export const giftCardOrder = ({ company, user }: Scene) => {
  const all = orders(company).of(user);
  return all.find(({ cards, isCancelled }) => cards.length > 0 && !isCancelled)?.id ?? '';
};

export const openSurvey = ({ company, user }: Scene) => surveys(company).openTo(user)[0]?.id ?? '';
