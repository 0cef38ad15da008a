/*
 * Turns a decision on a nomination into an outbox submission. The kind of the decision selects
 * both the texts in `decisionTexts` and the request in `decisionRequests`, so a new kind needs an
 * entry in each. `send` makes the request, while `verify` refetches the nomination to find out
 * what became of the decision.
 */
import { run } from '#/core/operations/run';
import { submission } from '#/core/outbox/submission';
import type { MessageKey } from '#/messages/messageTable';
import { text } from '#/messages/text';
import type { DecidedNomination } from '#/models/awards/decision';
import {
  approveNomination,
  createRollbackRequest,
  declineNomination,
  fetchNominationDetails,
  publishNominationPayment,
} from '#/models/awards/operations';
import { type DecisionKind, findDecisionOutcome, type Step } from './decisions';

/**
 * Carries all that `send`, `verify` and `name` need, so that none of them depends on the view that
 * made the decision.
 */
interface Decision extends Step {
  readonly nomination: DecidedNomination;
  readonly title: string;
  readonly message: string;
  /** The selected approver or budget, if the decision needs one. */
  readonly choice?: { readonly is: 'approver' | 'budget'; readonly id: string };
}

export const nominationDecision = submission({
  kind: 'decision on a nomination',
  happensOnce: true,
  // Approving and rejecting at one level share a key, because they answer the same request: id 17
  // at level 2 gives `17 2` for both. A revocation gives `17 revoke`, and a retry adds ` again` to
  // get a key of its own.
  dedupeKey: ({ nomination, kind, level, isRetry }) =>
    `${nomination.id} ${kind === 'revoke' ? kind : level}${isRetry ? ' again' : ''}`,
  name: ({ kind, title }) => `${text(decisionTexts[kind].title)}: ${title}`,
  send: async (decision: Decision) => {
    await decisionRequests[decision.kind](decision);
    return { message: text(decisionTexts[decision.kind].successMessage) };
  },
  // `undefined` means that the refetched nomination shows no outcome for this step. `applied`
  // gives the same message as `send`, and any other outcome says that the request was already
  // answered.
  verify: async ({ nomination, choice, ...step }) => {
    const outcome = findDecisionOutcome(step, await run(fetchNominationDetails, nomination.id));
    if (!outcome) return undefined;
    if (choice?.is === 'budget') publishNominationPayment(nomination);
    return {
      message: text(
        outcome === 'applied' ? decisionTexts[step.kind].successMessage : 'request_answered',
      ),
    };
  },
});

/** Rejections are idempotent, because they pay nothing. */
export const nominationRejection = {
  ...nominationDecision,
  kind: 'no to a nomination',
  isIdempotent: true,
};

export const decisionTexts: Record<
  DecisionKind,
  {
    readonly title: MessageKey;
    readonly confirmLabel: MessageKey;
    readonly successMessage: MessageKey;
  }
> = {
  approve: {
    title: 'approve_nomination',
    confirmLabel: 'approve_nomination',
    successMessage: 'nomination_approved_successfully',
  },
  reject: {
    title: 'decline_nomination',
    confirmLabel: 'decline_nomination',
    successMessage: 'nomination_declined_successfully',
  },
  revoke: {
    title: 'revoke_award',
    confirmLabel: 'revoke_requested',
    successMessage: 'revoke_requested_successfully',
  },
};

const decisionRequests: Record<DecisionKind, (decision: Decision) => Promise<unknown>> = {
  // `choice.id` is a string for both kinds of choice, but a budget id is sent as a number. Exactly
  // one of `budgetId` and `nextApproverId` is part of the request.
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
