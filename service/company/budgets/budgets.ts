/*
 * Holds the special budgets of a company in memory and moves points between the people who share
 * them. Balances aren't stored here: the points ledger keeps them by person and account, and a
 * change of points becomes one or two ledger entries. Where a method checks ownership or expiry,
 * it does so before the points pass through moveBetween or deduct, which check the amount. General
 * budgets aren't in the list either; they are built from a person whenever they are needed.
 */
import { type Company, companyArea } from '../company';
import { people } from '../people/people';
import type { Person } from '../people/person';
import { pointsLedger } from '../points';
import { RuleViolation } from '../rule-violation';
import { type Budget, firstSpecialId, generalBudgetOf, isExpired, isGeneral } from './budget';
import { createSampleBudgets } from './sample-budgets';

export type BudgetForm = Pick<Budget, 'name' | 'description' | 'awardIds' | 'period'>;

class Budgets {
  private readonly special: Budget[];

  constructor(private readonly company: Company) {
    // The list is copied so that create and delete don't change the one that createSampleBudgets
    // keeps for the company. The budgets in it are still the same objects.
    this.special = [...createSampleBudgets(company).budgets];
  }

  /** Finds a budget by its id. The id of a person stands for the general budget of that person. */
  find(id: number): Budget | undefined {
    // An id below firstSpecialId that belongs to no person falls through to the list, where ids
    // start at 100,001, and so gives undefined.
    const owner = id < firstSpecialId ? people(this.company).find(id) : undefined;
    return owner ? generalBudgetOf(owner) : this.special.find((budget) => budget.id === id);
  }

  /** Returns the budgets that a person owns, followed by those that are shared with the person. */
  listFor(person: Person): readonly Budget[] {
    const sharedBudgets = this.special.filter((budget) => budget.coOwnerIds.has(person.id));
    return [...this.special.filter((budget) => budget.ownerId === person.id), ...sharedBudgets];
  }

  /** Returns the budget if the person is its owner or a co-owner. */
  findVisible(person: Person, id: number): Budget | undefined {
    const budget = this.find(id);
    return budget && isOwnerOrCoOwner(budget, person) ? budget : undefined;
  }

  requireHolder(person: Person, id: number): Budget {
    const budget = this.findVisible(person, id);
    if (!budget) throw new RuleViolation('This budget is not yours.');
    return budget;
  }

  balance(budget: Budget, holder: Person): number {
    return pointsLedger(this.company).balance(holder, budget.account);
  }

  create(owner: Person, form: BudgetForm): Budget {
    const id = Math.max(...this.special.map((budget) => budget.id)) + 1;
    // The form is spread first, so that it can't replace the id, the account or the owner. After a
    // highest id of 100,007, the account is "budget-100008".
    const budget: Budget = {
      ...validateForm(form),
      id,
      account: `budget-${id}`,
      ownerId: owner.id,
      coOwnerIds: new Set(),
      isAutomated: false,
    };
    this.special.push(budget);
    return budget;
  }

  update(owner: Person, id: number, form: BudgetForm): Budget {
    const budget = this.requireOwner(owner, id);
    return Object.assign(budget, validateForm(form, budget));
  }

  /** Deletes a budget. Its remaining points go to the general budget of its owner. */
  delete(owner: Person, id: number): void {
    const budget = this.requireOwner(owner, id);
    // Co-owners go first, so that their shares reach the owner before the owner's balance is read:
    // with 100 points of the owner and 40 of a co-owner, 140 move to the general budget. The loop
    // runs over a separate array, so it isn't disturbed when ids leave the set.
    for (const coOwner of this.coOwnersOf(budget)) this.removeCoOwner(owner, budget, coOwner);
    const remainingPoints = this.balance(budget, owner);
    if (remainingPoints > 0)
      this.moveBetween([budget, owner], [generalBudgetOf(owner), owner], remainingPoints);
    this.special.splice(this.special.indexOf(budget), 1);
  }

  coOwnersOf(budget: Budget): readonly Person[] {
    return [...budget.coOwnerIds].map((id) => people(this.company).get(id));
  }

  /** Gives points to a colleague, who becomes a co-owner of the budget. */
  givePoints(giver: Person, budget: Budget, receiver: Person, points: number): void {
    if (receiver === giver) throw new RuleViolation('These points are yours already.');
    // A general budget isn't shared. The receiver gets the points in their own general budget and,
    // as its owner, isn't added as a co-owner by transfer.
    const target = isGeneral(budget) ? generalBudgetOf(receiver) : budget;
    this.transfer([budget, giver], [target, receiver], points);
  }

  /** Moves points from the person's general budget to this one. */
  topUp(holder: Person, budget: Budget, points: number): void {
    this.transfer([generalBudgetOf(holder), holder], [budget, holder], points);
  }

  /**
   * Neither budget may have expired. The receiver joins as a co-owner only after the points have
   * moved, so a transfer that fails for lack of points doesn't open the budget to them.
   */
  transfer(source: BudgetShare, target: BudgetShare, points: number): void {
    const [budget, receiver] = target;
    for (const [each] of [source, target]) rejectExpired(each);
    this.moveBetween(source, target, points);
    if (!isOwnerOrCoOwner(budget, receiver)) budget.coOwnerIds.add(receiver.id);
  }

  /**
   * Takes points back from the share of a co-owner. Expiry isn't checked, so that an owner can
   * still collect points, or delete the budget, after its last day.
   */
  withdraw(owner: Person, budget: Budget, coOwner: Person, points: number): void {
    this.moveBetween([this.requireOwner(owner, budget.id), coOwner], [budget, owner], points);
  }

  removeCoOwner(owner: Person, budget: Budget, coOwner: Person): void {
    const remainingPoints = this.balance(budget, coOwner);
    if (remainingPoints > 0) this.withdraw(owner, budget, coOwner, remainingPoints);
    this.requireOwner(owner, budget.id).coOwnerIds.delete(coOwner.id);
  }

  spend(holder: Person, budget: Budget, points: number, reason: string): void {
    rejectExpired(budget);
    this.deduct([budget, holder], points, reason);
  }

  private moveBetween(
    [source, giver]: BudgetShare,
    [target, receiver]: BudgetShare,
    points: number,
  ): void {
    // Persons are compared by identity, so both must be the same object to count as one. The
    // reasons then name the budgets instead of the people.
    const isSelf = receiver === giver;
    // The deduction comes first because it can throw; the receiver is then not credited.
    this.deduct([source, giver], points, `To ${isSelf ? target.name : receiver.fullName}`);
    const reason = `From ${isSelf ? source.name : giver.fullName}`;
    pointsLedger(this.company).add({
      account: target.account,
      personId: receiver.id,
      amount: points,
      reason,
    });
  }

  private deduct([budget, holder]: BudgetShare, points: number, reason: string): void {
    // Refuses zero, negative numbers, fractions and NaN. A negative amount would otherwise add
    // points to the giver.
    if (!Number.isInteger(points) || points < 1) throw new RuleViolation('Please enter an amount.');
    const balance = this.balance(budget, holder);
    if (balance < points) {
      throw new RuleViolation(
        `“${budget.name}” holds only ${balance.toLocaleString('en')} points.`,
      );
    }
    pointsLedger(this.company).add({
      account: budget.account,
      personId: holder.id,
      amount: -points,
      reason,
    });
  }

  /**
   * Searches the special budgets only. General budgets and unknown ids therefore fail with the
   * same message as the budget of somebody else.
   */
  private requireOwner(owner: Person, id: number): Budget {
    const budget = this.special.find((budget) => budget.id === id);
    if (budget?.ownerId === owner.id) return budget;
    throw new RuleViolation('Only the owner of a budget can do that.');
  }
}

/** The share of an owner or co-owner, with a separate balance. */
export type BudgetShare = readonly [budget: Budget, holder: Person];

const isOwnerOrCoOwner = ({ ownerId, coOwnerIds }: Budget, { id }: Person) =>
  ownerId === id || coOwnerIds.has(id);

function rejectExpired(budget: Budget): void {
  if (isExpired(budget)) throw new RuleViolation(`“${budget.name}” has expired.`);
}

function validateForm(form: BudgetForm, existingBudget?: Budget): BudgetForm {
  if (form.name.trim() === '') throw new RuleViolation('A budget needs a name.');
  const { period } = form;
  // Days such as "2024-03-05" sort as text in the order of time. Equal days pass, which allows a
  // budget for a single day.
  if (period && period.to < period.from)
    throw new RuleViolation('A budget can’t end before it starts.');
  // An expired budget can still be renamed.
  if (period?.to !== existingBudget?.period?.to && isExpired(form))
    throw new RuleViolation('A budget can’t end in the past.');
  return form;
}

export const budgets = companyArea('budgets', (company) => new Budgets(company));
