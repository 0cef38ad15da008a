import type { NominationDetailsDomain } from '#/models/awards/records';
import { openSheet } from '#/navigation/openSheet';
import { DecisionSheet } from './DecisionSheet';
import type { DecisionKind } from './decisions';

/**
 * `kind` picks the texts and the request. The sheet gets its own `close`, and the promise of
 * `openSheet` is dropped.
 */
export function openDecision(kind: DecisionKind, nomination: NominationDetailsDomain): void {
  void openSheet((close) => <DecisionSheet kind={kind} nomination={nomination} close={close} />);
}
