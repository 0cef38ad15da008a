import type { NominationDetailsDomain } from '#/models/awards/records';
import { openSheet } from '#/navigation/openSheet';
import { DecisionSheet } from './DecisionSheet';
import type { DecisionKind } from './decisions';

interface DecisionOptions {
  readonly kind: DecisionKind;
  readonly nomination: NominationDetailsDomain;
  /** The decision is on its way, or no longer: the sheet may have been put away meanwhile. */
  readonly onSending?: (isSending: boolean) => void;
}

export function openDecision({ onSending = () => {}, ...about }: DecisionOptions): void {
  void openSheet((close) => <DecisionSheet {...about} onSending={onSending} close={close} />);
}
