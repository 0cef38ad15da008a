import type { AnySubmission } from './submission';
import type { SavedEdits, SaveRequest, StoredSubmission } from './submissionStore';
import { SERVER_TIMEOUT_MS } from './submissionTimeouts';

/** Returns the time after which none of these requests can arrive any more. */
export function lastArrivalAt(requests: readonly SaveRequest[] | undefined): number | undefined {
  const lastRequest = requests?.at(-1);
  return lastRequest && lastRequest.at + SERVER_TIMEOUT_MS;
}

/**
 * Returns the edit of a stored submission, unless it is saved, or was dropped because of a
 * conflict.
 */
export const unsavedEdit = (submission: StoredSubmission | undefined): unknown =>
  submission?.result || submission?.isOvertaken ? undefined : submission?.given;

export function mergeAll({ mergeEdits }: AnySubmission, edits: readonly unknown[]): unknown {
  const [first, ...later] = edits.filter((edit) => edit !== undefined);
  return later.reduce((mergedEdit, edit) => mergeEdits?.(mergedEdit, edit), first);
}

/** Returns the saved edits of a record, if older requests may still overwrite them. */
export function savedEditsAtRisk(
  submission: AnySubmission,
  latestEdit: StoredSubmission | undefined,
): SavedEdits | undefined {
  return latestEdit?.result ? addLatest(submission, latestEdit) : latestEdit?.earlier;
}

/** Returns the older requests of a record that may still arrive after its next edit. */
export function openRequestsBefore(
  submission: AnySubmission,
  latestEdit: StoredSubmission | undefined,
): { openRequests: readonly SaveRequest[]; earlier: SavedEdits | undefined } {
  if (unsavedEdit(latestEdit) === undefined)
    return { openRequests: [], earlier: addLatest(submission, latestEdit) };
  const mayArrive = ({ at }: SaveRequest) => at + SERVER_TIMEOUT_MS > Date.now();
  return {
    openRequests: (latestEdit?.openRequests ?? []).filter(mayArrive),
    earlier: latestEdit?.earlier,
  };
}

/**
 * Merges the latest edit with those saved before. Returns `undefined` if all requests have a
 * response.
 */
function addLatest(
  submission: AnySubmission,
  latestEdit: StoredSubmission | undefined,
): SavedEdits | undefined {
  const { earlier, result, given, openRequests = [] } = latestEdit ?? {};
  const allRequests = [...(earlier?.openRequests ?? []), ...openRequests];
  if (allRequests.length === 0) return undefined;
  const savedInput = mergeAll(submission, [earlier?.given, result && given]);
  return { given: savedInput, openRequests: allRequests };
}
