import { Refusal } from '#/core/failures/refusal';
import { run } from '#/core/operations/run';
import type { Change } from '#/core/state/change';
import { useChange } from '#/core/state/useChange';
import type { MessageKey } from '#/messages/table';
import { text } from '#/messages/text';
import {
  approveNomination,
  createRollbackRequest,
  declineNomination,
  fetchNominationDetails,
  nominationPaid,
  refetchNomination,
} from '#/models/awards/operations';
import { CreateNominationDomain, type NominationDetailsDomain } from '#/models/awards/records';
import { appNavigator } from '#/navigation/appNavigator';
import { openSheet } from '#/navigation/openSheet';
import { type DecisionKind, hasArrived, neededForApproval } from './decisions';
import { InactiveNominees } from './InactiveNominees';

interface Reasons {
  readonly message: string;
  /** The person or the budget that the decision names, if it names one. */
  readonly choiceId: string;
}

interface DecisionOptions {
  readonly kind: DecisionKind;
  readonly nomination: NominationDetailsDomain;
  /** The decision is on its way, or no longer. */
  readonly onSending: (isSending: boolean) => void;
  readonly onDone: () => void;
}

/** Where the reasons wait that could not be sent. */
export const draftOf = (kind: DecisionKind, { id }: NominationDetailsDomain) => `${kind} ${id}`;

/** Sends what was decided, once. Whatever comes of it, all who show the nomination learn where it stands. */
export function useDecision({ kind, nomination, onSending, onDone }: DecisionOptions) {
  const change: Change<Reasons, CreateNominationDomain['disableNomineeList']> = {
    send: async (reasons) => {
      try {
        await send[kind](nomination, reasons);
        return [];
      } catch (failure) {
        const inactive = kind === 'approve' ? inactiveNominees(failure) : [];
        if (inactive.length === 0) throw failure;
        return inactive;
      }
    },
    lookAfter: async () => {
      const isDone = hasArrived(kind, nomination, await run(fetchNominationDetails, nomination.id));
      if (!isDone) return undefined;
      if (kind === 'approve' && neededForApproval(nomination) === 'budget')
        nominationPaid(nomination);
      return [];
    },
    done: (inactive) => {
      if (inactive.length > 0) {
        void openSheet(() => <InactiveNominees nominees={inactive} />);
        return;
      }
      onDone();
      appNavigator().showSuccessSnackBar(text(told[kind]));
    },
  };
  const name = draftOf(kind, nomination);
  return useChange(change, {
    name,
    draft: name,
    onStart: () => onSending(true),
    onError: () => refetchNomination(nomination.id),
    onComplete: () => onSending(false),
  });
}

const told: Record<DecisionKind, MessageKey> = {
  approve: 'nomination_approved_successfully',
  reject: 'nomination_declined_successfully',
  revoke: 'revoke_requested_successfully',
};

type Send = (nomination: NominationDetailsDomain, reasons: Reasons) => Promise<unknown>;

const send: Record<DecisionKind, Send> = {
  approve: (nomination, { message, choiceId }) =>
    run(approveNomination, {
      nomination,
      message,
      ...(neededForApproval(nomination) === 'budget'
        ? { budgetId: Number(choiceId) }
        : { nextApproverId: choiceId }),
    }),
  reject: (nomination, { message }) => run(declineNomination, { nomination, message }),
  revoke: ({ id }, { message, choiceId }) =>
    run(createRollbackRequest, { nominationId: id, reason: message, approverId: choiceId }),
};

/** Those who keep an approval from being made, because they no longer work here. */
function inactiveNominees(failure: unknown) {
  const result = failure instanceof Refusal ? failure.result : undefined;
  return result instanceof CreateNominationDomain ? result.disableNomineeList : [];
}
