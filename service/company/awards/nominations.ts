import { budgets, type Part } from '../budgets/budgets';
import { area, type Company } from '../company';
import { NotPossible } from '../not-possible';
import { away } from '../people/away';
import type { Person } from '../people/person';
import { ledger } from '../points';
import type { Random } from '../random';
import { announce } from '../recognition';
import { approversAt } from './approvers';
import type { Award } from './awards';
import { firstNominations } from './first-nominations';
import {
  changedAt,
  decisionOn,
  levelsPassed,
  type Nomination,
  openStep,
  type Step,
} from './nomination';

class Nominations {
  private readonly nominations: Nomination[];

  constructor(
    private readonly company: Company,
    private readonly random: Random,
  ) {
    this.nominations = [...firstNominations(company)];
  }

  /**
   * Returns the nominations that a person may see: approved ones, and those that the person has
   * submitted or decides on. Super admins see all. Those that wait for the person come first.
   */
  visibleTo({ id, role }: Person): readonly Nomination[] {
    const waits = (nomination: Nomination) => Number(openStep(nomination)?.approverId === id);
    return this.nominations
      .filter(
        (nomination) =>
          role === 'Super Admin' ||
          decisionOn(nomination) === 'approved' ||
          nomination.nominatorId === id ||
          nomination.steps.some((step) => step.approverId === id),
      )
      .sort((a, b) => waits(b) - waits(a) || changedAt(b).getTime() - changedAt(a).getTime());
  }

  find(visitor: Person, id: string): Nomination | undefined {
    return this.visibleTo(visitor).find((nomination) => nomination.id === id);
  }

  by({ id }: Person): readonly Nomination[] {
    return this.nominations.filter(({ nominatorId }) => nominatorId === id);
  }

  waitingFor({ id }: Person): readonly Nomination[] {
    return this.nominations.filter((nomination) => openStep(nomination)?.approverId === id);
  }

  nominate(
    nominator: Person,
    award: Award,
    nominees: readonly Person[],
    about: Pick<Nomination, 'citation' | 'coreValueId'>,
  ): Nomination {
    if (nominees.length === 0) throw new NotPossible('Please choose whom you want to nominate.');
    if (nominees.includes(nominator)) throw new NotPossible('You can’t nominate yourself.');
    if (about.citation.trim() === '') throw new NotPossible('Please say what the award is for.');
    const nomination: Nomination = {
      ...about,
      id: this.random.hex(24),
      award,
      nominatorId: nominator.id,
      nomineeIds: nominees.map(({ id }) => id),
      attachments: [],
      createdAt: new Date(),
      steps: [],
    };
    this.nominations.push(nomination);
    this.goOn(nomination);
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
    const [nomination, step] = this.decidedBy(approver, id);
    const missing = away(this.company).filter(({ id }) => nomination.nomineeIds.includes(id));
    if (missing.length > 0) return missing;
    const isLast = levelsPassed(nomination) + 1 >= nomination.award.levels;
    if (isLast) {
      if (!budgetId) throw new NotPossible('Please select a budget to proceed.');
      this.pay(nomination, [budgets(this.company).heldBy(approver, budgetId), approver]);
    }
    const next = isLast ? undefined : this.nextApprover(nomination, nextId);
    decide(step, 'approved', message);
    nomination.isUnpaid = false;
    if (next) this.goOn(nomination, next);
    else this.celebrate(nomination);
    return [];
  }

  decline(approver: Person, id: string, message: string): void {
    const [nomination, step] = this.decidedBy(approver, id);
    decide(step, 'declined', message);
    nomination.isUnpaid = false;
  }

  requestRollback(asking: Person, id: string, reason: string, approver?: Person): void {
    const nomination = this.find(asking, id);
    const isInvolved =
      asking.role === 'Super Admin' ||
      nomination?.nominatorId === asking.id ||
      nomination?.steps.some((step) => step.approverId === asking.id);
    if (!nomination || !isInvolved) throw new NotPossible('Only those involved can ask for that.');
    if (decisionOn(nomination) !== 'approved') throw new NotPossible('Nothing was given yet.');
    if (nomination.rollback) throw new NotPossible('Somebody has asked for that already.');
    if (approver?.role !== 'Super Admin') throw new NotPossible('Please select a super admin.');
    nomination.rollback = { approverId: approver.id, reason };
  }

  private decidedBy({ id: approverId }: Person, id: string): [Nomination, Step] {
    const nomination = this.nominations.find((each) => each.id === id);
    const step = nomination && openStep(nomination);
    if (step?.approverId === approverId) return [nomination as Nomination, step];
    throw new NotPossible('This nomination does not wait for your answer.');
  }

  private nextApprover(nomination: Nomination, id?: number): Person {
    const candidates = approversAt(this.company, levelsPassed(nomination) + 2, nomination);
    const next = candidates.find((person) => person.id === id);
    if (!next) throw new NotPossible('Please select an approver to proceed.');
    return next;
  }

  private goOn(nomination: Nomination, approver?: Person): void {
    const level = nomination.steps.length + 1;
    const next = approver ?? approversAt(this.company, level, nomination)[0];
    if (!next) throw new NotPossible('Nobody is left to decide on this.');
    const reachedAt = new Date();
    nomination.steps.push({ approverId: next.id, reachedAt, decision: 'pending', message: '' });
  }

  private celebrate({ award, nominatorId, nomineeIds, citation, ...about }: Nomination): void {
    const { coreValueId, attachments } = about;
    announce(this.company, {
      kind: 'awards',
      authorId: nominatorId,
      people: nomineeIds,
      points: award.points,
      text: citation,
      coreValueId,
      attachments,
    });
  }

  private pay({ award, nomineeIds }: Nomination, [budget, approver]: Part): void {
    if (budget.awardIds.length > 0 && !budget.awardIds.includes(award.id)) {
      throw new NotPossible(`“${budget.name}” is not meant for this award.`);
    }
    budgets(this.company).spend(approver, budget, award.points * nomineeIds.length, award.name);
    const { points: amount, name: reason } = award;
    for (const personId of nomineeIds) {
      ledger(this.company).add({ pot: 'earned', personId, amount, reason });
    }
  }
}

function decide(step: Step, decision: Step['decision'], message: string): void {
  Object.assign(step, { decision, message, decidedAt: new Date() });
}

export const nominations = area(
  'nominations',
  (company, random) => new Nominations(company, random),
);
