import type { RequestedByYouModel } from '#/models/budgets/records';
import type { CloseFunction } from '#/navigation/pages/pageTable';

/** What each sheet gets that leads to an answer. */
export interface OpenRequest {
  readonly request: RequestedByYouModel;
  readonly close: CloseFunction;
}
