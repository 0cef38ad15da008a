/*
 * Keeps the requests for points of a company, from the question to its answer. A request is open
 * as long as it has no answer, and only the person who was asked can give one, once. Approving
 * moves points through the budgets area, while declining only records the answer.
 */
import { type Company, companyArea } from '../company';
import { people } from '../people/people';
import type { Person } from '../people/person';
import { RuleViolation } from '../rule-violation';
import { type AnsweredRequest, type Budget, type BudgetRequest, generalBudgetOf } from './budget';
import { budgets } from './budgets';
import { createSampleBudgets } from './sample-budgets';

class BudgetRequests {
  private readonly requests: BudgetRequest[];

  constructor(private readonly company: Company) {
    this.requests = [...createSampleBudgets(company).requests];
  }

  /** Returns the pending requests to a person, newest first. */
  openRequestsTo(person: Person): readonly BudgetRequest[] {
    return this.openRequests.filter((request) => request.askedId === person.id);
  }

  /**
   * Covers the requests that a person has made and that nobody has answered yet, in the same order
   * as openRequestsTo.
   */
  openRequestsBy(person: Person): readonly BudgetRequest[] {
    return this.openRequests.filter((request) => request.requesterId === person.id);
  }

  answeredRequestsOf(person: Person): readonly AnsweredRequest[] {
    const ownRequests = this.requests.filter(({ requesterId }) => requesterId === person.id);
    return ownRequests.filter(
      (request): request is AnsweredRequest => request.answer !== undefined,
    );
  }

  createRequest(requester: Person, budget: Budget, owner: Person, reason: string): void {
    if (reason.trim() === '') throw new RuleViolation('Please say what the points are for.');
    if (owner === requester) throw new RuleViolation('You can’t ask yourself.');
    if (budget.isAutomated) throw new RuleViolation('This budget is filled by the company.');
    const [budgetId, requesterId, askedId] = [budget.id, requester.id, owner.id];
    // Requests are never removed from the list, so its length plus one is a free id. The samples
    // are numbered from 1 in the same way.
    const id = this.requests.length + 1;
    const date = new Date();
    this.requests.push({ id, budgetId, requesterId, askedId, reason, at: date });
  }

  /** Approves a request, and takes the points from any budget of the person who was asked. */
  approve(owner: Person, id: number, source: Budget, points: number): void {
    const request = this.findOpenRequest(owner, id);
    const requester = people(this.company).get(request.requesterId);
    // If the budget has been deleted since the request, the points go to the general budget of the
    // requester.
    const target = budgets(this.company).find(request.budgetId) ?? generalBudgetOf(requester);
    // The transfer comes before the answer: if it throws, for example because the owner holds too
    // few points in the source, the request stays open. It also refuses 0 points, which would read
    // as declined.
    budgets(this.company).transfer([source, owner], [target, requester], points);
    request.answer = { points, message: '', at: new Date() };
  }

  decline(owner: Person, id: number, message: string): void {
    this.findOpenRequest(owner, id).answer = { points: 0, message, at: new Date() };
  }

  private get openRequests() {
    return this.requests
      .filter(({ answer }) => !answer)
      .sort((a, b) => b.at.getTime() - a.at.getTime());
  }

  private findOpenRequest(owner: Person, id: number): BudgetRequest {
    const request = this.requests.find(
      (request) => request.id === id && request.askedId === owner.id,
    );
    if (!request) throw new RuleViolation('Nobody has asked you for that.');
    if (request.answer) throw new RuleViolation('This request has been answered already.');
    return request;
  }
}

export const budgetRequests = companyArea(
  'budget requests',
  (company) => new BudgetRequests(company),
);
