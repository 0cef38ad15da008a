import type { Draft } from '#/core/changes/drafts';
import { useChange } from '#/core/changes/useChange';
import type { AppException } from '#/core/failures/appException';
import { Refusal } from '#/core/failures/refusal';
import { text } from '#/messages/text';
import { refetchNomination } from '#/models/awards/operations';
import { CreateNominationDomain, type NominationDetailsDomain } from '#/models/awards/records';
import { openSheet } from '#/navigation/openSheet';
import { tellAndClose } from '#/navigation/tellAndClose';
import { PeopleSheet } from '#/shared/people/PeopleSheet';
import { nominationTitleOf } from '../nominationTitle';
import { deciding, declining } from './changes';
import { type DecisionKind, neededForApproval, stepOf } from './decisions';

interface DecisionOptions {
  readonly kind: DecisionKind;
  readonly nomination: NominationDetailsDomain;
  readonly draft: Draft;
  readonly close: () => void;
}

/** Sends what was decided, once. Whatever comes of it, all who show the nomination learn where it stands. */
export function useDecision({ kind, nomination, draft, close }: DecisionOptions) {
  const [decide, isDeciding] = useChange(kind === 'reject' ? declining : deciding, {
    draft,
    onError: (failure) => {
      refetchNomination(nomination.id);
      tellOfInactive(failure);
    },
    done: tellAndClose(close, 'showSuccessSnackBar'),
  });
  const start = (message: string, choiceId?: string) => {
    const { id, groupId, isPrivateAward, privacySettingsInfo } = nomination;
    const is = (kind === 'approve' && neededForApproval(nomination)) || 'approver';
    return decide({
      ...stepOf(kind, nomination),
      nomination: { id, groupId, isPrivateAward, privacySettingsInfo },
      title: nominationTitleOf(nomination),
      message,
      ...(choiceId !== undefined && { choice: { is, id: choiceId } }),
    });
  };
  return [start, isDeciding] as const;
}

/** Some nominees keep an approval from being made, because they no longer work here. */
function tellOfInactive(failure: AppException): void {
  const result = failure instanceof Refusal ? failure.result : undefined;
  if (!(result instanceof CreateNominationDomain) || result.disableNomineeList.length === 0) return;
  failure.isTold = true;
  const people = result.disableNomineeList.map((nominee) => ({
    picture: nominee.profileImageDp,
    name: nominee.employeeFullName,
    detail: nominee.employeeEmail,
  }));
  void openSheet(() => <PeopleSheet people={people} reason={text('approval_failed_msg')} />);
}
