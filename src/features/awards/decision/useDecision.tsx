/*
 * Connects the decision views to the outbox. `useDecision` picks the submission for the kind, and
 * returns a function that completes the user's input with the current step and the title, together
 * with a flag for the running submission. A success shows a message and closes the view. A failure
 * keeps it open, and may list the nominees who blocked the approval.
 */
import type { AppException } from '#/core/failures/appException';
import { RejectedException } from '#/core/failures/rejectedException';
import type { Draft } from '#/core/outbox/draft';
import { useSubmission } from '#/core/outbox/useSubmission';
import { text } from '#/messages/text';
import { fetchUpdatedNomination } from '#/models/awards/operations';
import { CreateNominationDomain, type NominationDetailsDomain } from '#/models/awards/records';
import { openSheet } from '#/navigation/openSheet';
import { showMessageAndClose } from '#/navigation/showMessageAndClose';
import { PeopleSheet } from '#/shared/people/PeopleSheet';
import { nominationTitle } from '../nominationTitle';
import { currentStep, type DecisionKind, getApprovalChoice } from './decisions';
import { nominationDecision, nominationRejection } from './submissions';

interface DecisionOptions {
  readonly kind: DecisionKind;
  readonly nomination: NominationDetailsDomain;
  readonly draft: Draft;
  readonly close: () => void;
}

/**
 * Submits a decision. If that fails, refetches the nomination and updates all views that show it.
 */
export function useDecision({ kind, nomination, draft, close }: DecisionOptions) {
  // Rejections use the idempotent variant, and the other kinds the plain one.
  const [decide, isDeciding] = useSubmission(
    kind === 'reject' ? nominationRejection : nominationDecision,
    {
      draft,
      onError: (failure) => {
        fetchUpdatedNomination(nomination.id);
        showInactiveNominees(failure);
      },
      onSuccess: showMessageAndClose(close, 'showSuccessSnackBar'),
    },
  );
  // `choiceId` is the selected approver or budget. Without it, the decision has no `choice` at
  // all.
  const submitDecision = (message: string, choiceId?: string) => {
    // The submission holds these four fields instead of the whole nomination.
    const { id, groupId, isPrivateAward, privacySettingsInfo } = nomination;
    // Approvals ask the nomination which choice it needs. Without an answer, and for the other
    // kinds, an id stands for an approver.
    const choiceKind = (kind === 'approve' && getApprovalChoice(nomination)) || 'approver';
    return decide({
      ...currentStep(kind, nomination),
      nomination: { id, groupId, isPrivateAward, privacySettingsInfo },
      title: nominationTitle(nomination),
      message,
      ...(choiceId !== undefined && { choice: { is: choiceKind, id: choiceId } }),
    });
  };
  return [submitDecision, isDeciding] as const;
}

/**
 * Lists the nominees who have left the company, if the backend rejected an approval because of
 * them.
 */
function showInactiveNominees(failure: AppException): void {
  const result = failure instanceof RejectedException ? failure.result : undefined;
  // Other failures pass through unmarked, including rejections with an empty list.
  if (!(result instanceof CreateNominationDomain) || result.disableNomineeList.length === 0) return;
  // Marks the failure object itself, so that code holding the same object can tell that the sheet
  // below already reports it.
  failure.isHandled = true;
  const people = result.disableNomineeList.map((nominee) => ({
    picture: nominee.profileImageDp,
    name: nominee.employeeFullName,
    detail: nominee.employeeEmail,
  }));
  void openSheet(() => <PeopleSheet people={people} reason={text('approval_failed_msg')} />);
}
