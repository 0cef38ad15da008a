import { area, type Company } from '../company';
import { NotPossible } from '../not-possible';
import { people } from '../people/people';
import type { Person } from '../people/person';
import { type AnsweredRequest, type Budget, type BudgetRequest, generalBudgetOf } from './budget';
import { budgets } from './budgets';
import { firstBudgets } from './first-budgets';

class BudgetRequests {
  private readonly requests: BudgetRequest[];

  constructor(private readonly company: Company) {
    this.requests = [...firstBudgets(company).requests];
  }

  /** Returns the pending requests to a person, newest first. */
  openTo(person: Person): readonly BudgetRequest[] {
    return this.open.filter((request) => request.askedId === person.id);
  }

  openBy(person: Person): readonly BudgetRequest[] {
    return this.open.filter((request) => request.requesterId === person.id);
  }

  answeredFor(person: Person): readonly AnsweredRequest[] {
    const own = this.requests.filter(({ requesterId }) => requesterId === person.id);
    return own.filter((request): request is AnsweredRequest => request.answer !== undefined);
  }

  ask(requester: Person, budget: Budget, asked: Person, reason: string): void {
    if (reason.trim() === '') throw new NotPossible('Please say what the points are for.');
    if (asked === requester) throw new NotPossible('You can’t ask yourself.');
    if (budget.isAutomated) throw new NotPossible('This budget is filled by the company.');
    const [budgetId, requesterId, askedId] = [budget.id, requester.id, asked.id];
    const id = this.requests.length + 1;
    const at = new Date();
    this.requests.push({ id, budgetId, requesterId, askedId, reason, at });
  }

  /** Approves a request, and takes the points from any budget of the person who was asked. */
  approve(asked: Person, id: number, source: Budget, points: number): void {
    const request = this.decidedBy(asked, id);
    const requester = people(this.company).get(request.requesterId);
    const target = budgets(this.company).find(request.budgetId) ?? generalBudgetOf(requester);
    budgets(this.company).pass([source, asked], [target, requester], points);
    request.answer = { points, message: '', at: new Date() };
  }

  decline(asked: Person, id: number, message: string): void {
    this.decidedBy(asked, id).answer = { points: 0, message, at: new Date() };
  }

  private get open() {
    return this.requests
      .filter(({ answer }) => !answer)
      .sort((a, b) => b.at.getTime() - a.at.getTime());
  }

  private decidedBy(asked: Person, id: number): BudgetRequest {
    const request = this.requests.find((each) => each.id === id && each.askedId === asked.id);
    if (!request) throw new NotPossible('Nobody has asked you for that.');
    if (request.answer) throw new NotPossible('This request has been answered already.');
    return request;
  }
}

export const budgetRequests = area('budget requests', (company) => new BudgetRequests(company));
