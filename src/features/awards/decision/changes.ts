import { change } from '#/core/changes/change';
import { run } from '#/core/operations/run';
import type { MessageKey } from '#/messages/table';
import { text } from '#/messages/text';
import type { Decided } from '#/models/awards/decision';
import {
  approveNomination,
  createRollbackRequest,
  declineNomination,
  fetchNominationDetails,
  nominationPaid,
} from '#/models/awards/operations';
import { type DecisionKind, outcomeOf, type Step } from './decisions';

interface Decision extends Step {
  readonly nomination: Decided;
  /** What the nomination is called. */
  readonly title: string;
  readonly message: string;
  /** Whom or what the decision names, if it names anything. */
  readonly choice?: { readonly is: 'approver' | 'budget'; readonly id: string };
}

export const deciding = change({
  kind: 'decision on a nomination',
  happensOnce: true,
  thing: ({ nomination, kind, level, isRetry }) =>
    `${nomination.id} ${kind === 'revoke' ? kind : level}${isRetry ? ' again' : ''}`,
  name: ({ kind, title }) => `${text(words[kind].title)}: ${title}`,
  send: async (decision: Decision) => {
    await send[decision.kind](decision);
    return { message: text(words[decision.kind].done) };
  },
  verify: async ({ nomination, choice, ...step }) => {
    const outcome = outcomeOf(step, await run(fetchNominationDetails, nomination.id));
    if (!outcome) return undefined;
    if (choice?.is === 'budget') nominationPaid(nomination);
    return { message: text(outcome === 'made' ? words[step.kind].done : 'request_answered') };
  },
});

/** A no pays nobody, so that it is simply sent again. */
export const declining = { ...deciding, kind: 'no to a nomination', isSameTwice: true };

export const words: Record<
  DecisionKind,
  { readonly title: MessageKey; readonly confirm: MessageKey; readonly done: MessageKey }
> = {
  approve: {
    title: 'approve_nomination',
    confirm: 'approve_nomination',
    done: 'nomination_approved_successfully',
  },
  reject: {
    title: 'decline_nomination',
    confirm: 'decline_nomination',
    done: 'nomination_declined_successfully',
  },
  revoke: {
    title: 'revoke_award',
    confirm: 'revoke_requested',
    done: 'revoke_requested_successfully',
  },
};

const send: Record<DecisionKind, (decision: Decision) => Promise<unknown>> = {
  approve: ({ nomination, message, choice: { is, id } = { is: 'approver', id: '' } }) =>
    run(approveNomination, {
      nomination,
      message,
      ...(is === 'budget' ? { budgetId: Number(id) } : { nextApproverId: id }),
    }),
  reject: ({ nomination, message }) => run(declineNomination, { nomination, message }),
  revoke: ({ nomination, message, choice }) =>
    run(createRollbackRequest, {
      nominationId: nomination.id,
      reason: message,
      approverId: choice?.id ?? '',
    }),
};
