import type { Attachment } from '../posts/post';
import type { Award } from './awards';

/** One level of approval. The next one starts when this one is approved. */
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
  /**
   * Whether all have approved, but the budget was too small. The last approver can then choose
   * another budget.
   */
  isUnpaid?: boolean;
  /** A request to revoke the award. A super admin decides on it. */
  rollback?: {
    readonly approverId: number;
    readonly reason: string;
    readonly isGranted?: boolean;
  };
}

type Decision = Step['decision'] | 'revoked' | 'failed';

export const countApprovedLevels = ({ steps }: Nomination) =>
  steps.filter((step) => step.decision === 'approved').length;

export function getDecision(nomination: Nomination): Decision {
  if (nomination.steps.at(-1)?.decision === 'declined') return 'declined';
  if (countApprovedLevels(nomination) < nomination.award.levels) return 'pending';
  if (nomination.isUnpaid) return 'failed';
  return nomination.rollback?.isGranted ? 'revoked' : 'approved';
}

export const getOpenStep = ({ steps, isUnpaid }: Nomination) =>
  isUnpaid ? steps.at(-1) : steps.find((step) => step.decision === 'pending');

export const lastChangeDate = ({ steps, createdAt }: Nomination) => {
  const lastStep = steps.at(-1);
  return lastStep?.decidedAt ?? lastStep?.reachedAt ?? createdAt;
};
