/*
 * Keeps a company's nominations and takes them through their approval. Submitting one opens its
 * first step. Each approval then either opens the next step or, at the last level, charges a
 * budget, credits the nominees and announces the award, while a decline ends it. Status is not
 * stored but derived from the steps and flags, so changes to those must happen in the right order.
 * Checks throw a `RuleViolation`.
 */
import { type BudgetShare, budgets } from '../budgets/budgets';
import { type Company, companyArea } from '../company';
import { getInactivePeople } from '../people/inactive-people';
import type { Person } from '../people/person';
import { pointsLedger } from '../points';
import type { Random } from '../random';
import { announceRecognition } from '../recognition';
import { RuleViolation } from '../rule-violation';
import { findApprovers } from './approvers';
import type { Award } from './awards';
import {
  countApprovedLevels,
  getDecision,
  getOpenStep,
  lastChangeDate,
  type Nomination,
  type Step,
} from './nomination';
import { createSampleNominations } from './sample-nominations';

class Nominations {
  private readonly nominations: Nomination[];

  constructor(
    private readonly company: Company,
    private readonly random: Random,
  ) {
    // The copy keeps additions out of the sample list. The nominations themselves are shared, so
    // decisions on them change the sample objects too.
    this.nominations = [...createSampleNominations(company)];
  }

  /**
   * Returns the nominations that a person may see: approved ones, and those that the person has
   * submitted or decides on. Super admins see all. Those that wait for the person come first.
   */
  visibleTo({ id, role }: Person): readonly Nomination[] {
    // Gives 1 or 0, so that the difference sorts waiting nominations first. A difference of 0
    // falls through to the dates, newest first.
    const waits = (nomination: Nomination) => Number(getOpenStep(nomination)?.approverId === id);
    return this.nominations
      .filter(
        (nomination) =>
          role === 'Super Admin' ||
          getDecision(nomination) === 'approved' ||
          nomination.nominatorId === id ||
          nomination.steps.some((step) => step.approverId === id),
      )
      .sort(
        (a, b) => waits(b) - waits(a) || lastChangeDate(b).getTime() - lastChangeDate(a).getTime(),
      );
  }

  find(visitor: Person, id: string): Nomination | undefined {
    // Searches only what the visitor may see, so a hidden nomination looks the same as an unknown
    // id.
    return this.visibleTo(visitor).find((nomination) => nomination.id === id);
  }

  nominatedBy({ id }: Person): readonly Nomination[] {
    return this.nominations.filter(({ nominatorId }) => nominatorId === id);
  }

  awaitingApprovalBy({ id }: Person): readonly Nomination[] {
    // Includes fully approved but unpaid nominations, whose last step counts as open.
    return this.nominations.filter((nomination) => getOpenStep(nomination)?.approverId === id);
  }

  nominate(
    nominator: Person,
    award: Award,
    nominees: readonly Person[],
    nominationFields: Pick<Nomination, 'citation' | 'coreValueId'>,
  ): Nomination {
    if (nominees.length === 0) throw new RuleViolation('Please choose whom you want to nominate.');
    if (nominees.includes(nominator)) throw new RuleViolation('You can’t nominate yourself.');
    if (nominationFields.citation.trim() === '')
      throw new RuleViolation('Please say what the award is for.');
    const nomination: Nomination = {
      ...nominationFields,
      id: this.random.hex(24),
      award,
      nominatorId: nominator.id,
      nomineeIds: nominees.map(({ id }) => id),
      attachments: [],
      createdAt: new Date(),
      steps: [],
    };
    this.nominations.push(nomination);
    this.startNextStep(nomination);
    return nomination;
  }

  /**
   * Approves a nomination. The last approver chooses the budget, all others the next approver. If
   * some nominees are away, the award can't be given, and the result lists them.
   */
  approve(
    approver: Person,
    id: string,
    message: string,
    { budgetId, nextId }: { readonly budgetId?: number; readonly nextId?: number },
  ): readonly Person[] {
    const [nomination, step] = this.findOpenStep(approver, id);
    const inactiveNominees = getInactivePeople(this.company).filter(({ id }) =>
      nomination.nomineeIds.includes(id),
    );
    // Leaves the step open, so the same approver can try again later.
    if (inactiveNominees.length > 0) return inactiveNominees;
    // For two levels, the first approval gives 0 + 1 < 2, and the second 1 + 1 = 2. An unpaid
    // nomination has its last level counted already, for example 1 + 1 against 1 level, which is
    // why this is not a test for equality.
    const isLast = countApprovedLevels(nomination) + 1 >= nomination.award.levels;
    if (isLast) {
      if (!budgetId) throw new RuleViolation('Please select a budget to proceed.');
      // Payment comes before the decision is recorded: if the budget is refused, the error leaves
      // the step open.
      this.pay(nomination, [budgets(this.company).requireHolder(approver, budgetId), approver]);
    }
    // Must run before `setDecision`, because the level is computed from the approvals so far: 0 +
    // 2 asks for level 2 while the first step is still pending. Afterwards it would ask for level
    // 3.
    const nextApprover = isLast ? undefined : this.nextApprover(nomination, nextId);
    setDecision(step, 'approved', message);
    // While this flag is set, `getOpenStep` keeps returning the last step, and the nomination
    // could be decided again.
    nomination.isUnpaid = false;
    if (nextApprover) this.startNextStep(nomination, nextApprover);
    else this.celebrate(nomination);
    return [];
  }

  decline(approver: Person, id: string, message: string): void {
    const [nomination, step] = this.findOpenStep(approver, id);
    setDecision(step, 'declined', message);
    nomination.isUnpaid = false;
  }

  requestRollback(requester: Person, id: string, reason: string, approver?: Person): void {
    const nomination = this.find(requester, id);
    // Being able to find the nomination is not enough, since approved ones are visible to
    // everybody.
    const isInvolved =
      requester.role === 'Super Admin' ||
      nomination?.nominatorId === requester.id ||
      nomination?.steps.some((step) => step.approverId === requester.id);
    if (!nomination || !isInvolved)
      throw new RuleViolation('Only those involved can ask for that.');
    if (getDecision(nomination) !== 'approved') throw new RuleViolation('Nothing was given yet.');
    if (nomination.rollback) throw new RuleViolation('Somebody has asked for that already.');
    if (approver?.role !== 'Super Admin') throw new RuleViolation('Please select a super admin.');
    // Without `isGranted`, the award still counts as approved.
    nomination.rollback = { approverId: approver.id, reason };
  }

  private findOpenStep({ id: approverId }: Person, id: string): [Nomination, Step] {
    const nomination = this.nominations.find((nomination) => nomination.id === id);
    const step = nomination && getOpenStep(nomination);
    // A step exists only if the nomination was found, which makes the cast valid.
    if (step?.approverId === approverId) return [nomination as Nomination, step];
    throw new RuleViolation('This nomination does not wait for your answer.');
  }

  private nextApprover(nomination: Nomination, id?: number): Person {
    const candidates = findApprovers(this.company, countApprovedLevels(nomination) + 2, nomination);
    const nextApprover = candidates.find((person) => person.id === id);
    if (!nextApprover) throw new RuleViolation('Please select an approver to proceed.');
    return nextApprover;
  }

  private startNextStep(nomination: Nomination, approver?: Person): void {
    const level = nomination.steps.length + 1;
    // Without a chosen approver, as for a new nomination, the first candidate for the level
    // decides.
    const nextApprover = approver ?? findApprovers(this.company, level, nomination)[0];
    if (!nextApprover) throw new RuleViolation('Nobody is left to decide on this.');
    const reachedAt = new Date();
    nomination.steps.push({
      approverId: nextApprover.id,
      reachedAt,
      decision: 'pending',
      message: '',
    });
  }

  private celebrate({ award, nominatorId, nomineeIds, citation, ...about }: Nomination): void {
    const { coreValueId, attachments } = about;
    announceRecognition(this.company, {
      kind: 'awards',
      authorId: nominatorId,
      people: nomineeIds,
      points: award.points,
      text: citation,
      coreValueId,
      attachments,
    });
  }

  private pay({ award, nomineeIds }: Nomination, [budget, approver]: BudgetShare): void {
    // An empty list of awards means that the budget is open to all of them.
    if (budget.awardIds.length > 0 && !budget.awardIds.includes(award.id)) {
      throw new RuleViolation(`“${budget.name}” is not meant for this award.`);
    }
    // Each nominee gets the full points, so 1000 points for three people cost 3000. Spending comes
    // first, so that an error there credits nobody.
    budgets(this.company).spend(approver, budget, award.points * nomineeIds.length, award.name);
    const { points: amount, name: reason } = award;
    for (const personId of nomineeIds) {
      pointsLedger(this.company).add({ account: 'earned', personId, amount, reason });
    }
  }
}

function setDecision(step: Step, decision: Step['decision'], message: string): void {
  Object.assign(step, { decision, message, decidedAt: new Date() });
}

export const nominations = companyArea(
  'nominations',
  (company, random) => new Nominations(company, random),
);
