import type { RequestedByYouModel } from '#/models/budgets/records';
import type { CloseFunction } from '#/navigation/pages/pageTable';

/** The props of the sheets that show, accept or decline a request. */
export interface RequestSheetProps {
  readonly request: RequestedByYouModel;
  readonly close: CloseFunction;
}
