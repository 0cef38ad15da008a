import type { Attachment } from '../posts/post';
import type { Award } from './awards';

/** One level of approval; the next begins when this one has been passed. */
export interface Step {
  readonly approverId: number;
  readonly reachedAt: Date;
  decidedAt?: Date;
  decision: 'pending' | 'approved' | 'declined';
  message: string;
}

export interface Nomination {
  readonly id: string;
  readonly award: Award;
  readonly nominatorId: number;
  readonly nomineeIds: readonly number[];
  readonly coreValueId?: string;
  readonly citation: string;
  readonly attachments: readonly Attachment[];
  readonly createdAt: Date;
  readonly steps: Step[];
  /** All have agreed, but the budget held too little: the last of them may choose another one. */
  isUnpaid?: boolean;
  /** A request to take the award back, which a super admin decides on. */
  rollback?: {
    readonly approverId: number;
    readonly reason: string;
    readonly isGranted?: boolean;
  };
}

type Decision = Step['decision'] | 'revoked' | 'failed';

export const levelsPassed = ({ steps }: Nomination) =>
  steps.filter((step) => step.decision === 'approved').length;

export function decisionOn(nomination: Nomination): Decision {
  if (nomination.steps.at(-1)?.decision === 'declined') return 'declined';
  if (levelsPassed(nomination) < nomination.award.levels) return 'pending';
  if (nomination.isUnpaid) return 'failed';
  return nomination.rollback?.isGranted ? 'revoked' : 'approved';
}

/** The level that waits for an answer. */
export const openStep = ({ steps, isUnpaid }: Nomination) =>
  isUnpaid ? steps.at(-1) : steps.find((step) => step.decision === 'pending');

export const changedAt = ({ steps, createdAt }: Nomination) => {
  const last = steps.at(-1);
  return last?.decidedAt ?? last?.reachedAt ?? createdAt;
};
