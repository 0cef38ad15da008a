import { area, type Company } from '../company';
import { NotPossible } from '../not-possible';
import { people } from '../people/people';
import type { Person } from '../people/person';
import { ledger } from '../points';
import { type Budget, firstSpecialId, generalBudgetOf, isExpired, isGeneral } from './budget';
import { firstBudgets } from './first-budgets';

export type BudgetForm = Pick<Budget, 'name' | 'description' | 'awardIds' | 'period'>;

class Budgets {
  private readonly special: Budget[];

  constructor(private readonly company: Company) {
    this.special = [...firstBudgets(company).budgets];
  }

  /** Also finds the general budget of a person, by the id of that person. */
  find(id: number): Budget | undefined {
    const owner = id < firstSpecialId ? people(this.company).find(id) : undefined;
    return owner ? generalBudgetOf(owner) : this.special.find((budget) => budget.id === id);
  }

  /** Returns the budgets that a person owns, followed by those that are shared with the person. */
  of(person: Person): readonly Budget[] {
    const shared = this.special.filter((budget) => budget.coOwnerIds.has(person.id));
    return [...this.special.filter((budget) => budget.ownerId === person.id), ...shared];
  }

  /** Returns the budget if the person is its owner or a co-owner. */
  seenBy(person: Person, id: number): Budget | undefined {
    const budget = this.find(id);
    return budget && isHolder(budget, person) ? budget : undefined;
  }

  heldBy(person: Person, id: number): Budget {
    const budget = this.seenBy(person, id);
    if (!budget) throw new NotPossible('This budget is not yours.');
    return budget;
  }

  balance(budget: Budget, holder: Person): number {
    return ledger(this.company).balance(holder, budget.pot);
  }

  create(owner: Person, form: BudgetForm): Budget {
    const id = Math.max(...this.special.map((budget) => budget.id)) + 1;
    const budget: Budget = {
      ...checked(form),
      id,
      pot: `budget-${id}`,
      ownerId: owner.id,
      coOwnerIds: new Set(),
      isAutomated: false,
    };
    this.special.push(budget);
    return budget;
  }

  update(owner: Person, id: number, form: BudgetForm): Budget {
    const budget = this.ownedBy(owner, id);
    return Object.assign(budget, checked(form, budget));
  }

  /** Deletes a budget. Its remaining points go to the general budget of its owner. */
  delete(owner: Person, id: number): void {
    const budget = this.ownedBy(owner, id);
    for (const coOwner of this.coOwnersOf(budget)) this.removeCoOwner(owner, budget, coOwner);
    const left = this.balance(budget, owner);
    if (left > 0) this.move([budget, owner], [generalBudgetOf(owner), owner], left);
    this.special.splice(this.special.indexOf(budget), 1);
  }

  coOwnersOf(budget: Budget): readonly Person[] {
    return [...budget.coOwnerIds].map((id) => people(this.company).get(id));
  }

  /** Gives points to a colleague, who becomes a co-owner of the budget. */
  give(giver: Person, budget: Budget, receiver: Person, points: number): void {
    if (receiver === giver) throw new NotPossible('These points are yours already.');
    const target = isGeneral(budget) ? generalBudgetOf(receiver) : budget;
    this.pass([budget, giver], [target, receiver], points);
  }

  /** Moves points from the person's general budget to this one. */
  fill(holder: Person, budget: Budget, points: number): void {
    this.pass([generalBudgetOf(holder), holder], [budget, holder], points);
  }

  pass(from: Part, to: Part, points: number): void {
    const [budget, receiver] = to;
    for (const [each] of [from, to]) refuseExpired(each);
    this.move(from, to, points);
    if (!isHolder(budget, receiver)) budget.coOwnerIds.add(receiver.id);
  }

  takeBack(owner: Person, budget: Budget, coOwner: Person, points: number): void {
    this.move([this.ownedBy(owner, budget.id), coOwner], [budget, owner], points);
  }

  removeCoOwner(owner: Person, budget: Budget, coOwner: Person): void {
    const left = this.balance(budget, coOwner);
    if (left > 0) this.takeBack(owner, budget, coOwner, left);
    this.ownedBy(owner, budget.id).coOwnerIds.delete(coOwner.id);
  }

  spend(holder: Person, budget: Budget, points: number, reason: string): void {
    refuseExpired(budget);
    this.take([budget, holder], points, reason);
  }

  private move([from, giver]: Part, [to, receiver]: Part, points: number): void {
    const isSelf = receiver === giver;
    this.take([from, giver], points, `To ${isSelf ? to.name : receiver.fullName}`);
    const reason = `From ${isSelf ? from.name : giver.fullName}`;
    ledger(this.company).add({ pot: to.pot, personId: receiver.id, amount: points, reason });
  }

  private take([budget, holder]: Part, points: number, reason: string): void {
    if (!Number.isInteger(points) || points < 1) throw new NotPossible('Please enter an amount.');
    const balance = this.balance(budget, holder);
    if (balance < points) {
      throw new NotPossible(`“${budget.name}” holds only ${balance.toLocaleString('en')} points.`);
    }
    ledger(this.company).add({ pot: budget.pot, personId: holder.id, amount: -points, reason });
  }

  private ownedBy(owner: Person, id: number): Budget {
    const budget = this.special.find((each) => each.id === id);
    if (budget?.ownerId === owner.id) return budget;
    throw new NotPossible('Only the owner of a budget can do that.');
  }
}

/** The share of an owner or co-owner, with a separate balance. */
export type Part = readonly [budget: Budget, holder: Person];

const isHolder = ({ ownerId, coOwnerIds }: Budget, { id }: Person) =>
  ownerId === id || coOwnerIds.has(id);

function refuseExpired(budget: Budget): void {
  if (isExpired(budget)) throw new NotPossible(`“${budget.name}” has expired.`);
}

function checked(form: BudgetForm, before?: Budget): BudgetForm {
  if (form.name.trim() === '') throw new NotPossible('A budget needs a name.');
  const { period } = form;
  if (period && period.to < period.from)
    throw new NotPossible('A budget can’t end before it starts.');
  // An expired budget can still be renamed.
  if (period?.to !== before?.period?.to && isExpired(form))
    throw new NotPossible('A budget can’t end in the past.');
  return form;
}

export const budgets = area('budgets', (company) => new Budgets(company));
