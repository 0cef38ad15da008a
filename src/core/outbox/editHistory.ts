import type { AnySubmission } from './submission';
import type { SavedEdits, SaveRequest, StoredSubmission } from './submissionStore';
import { SERVER_TIMEOUT_MS } from './submissionTimeouts';

/** The time from which on none of these requests can arrive any more. */
export function lastArrivalAt(requests: readonly SaveRequest[] | undefined): number | undefined {
  const latest = requests?.at(-1);
  return latest && latest.at + SERVER_TIMEOUT_MS;
}

/**
 * The edit of a stored submission, unless it is saved or lost a conflict with an edit by others.
 */
export const unsavedEdit = (stored: StoredSubmission | undefined): unknown =>
  stored?.result || stored?.isOvertaken ? undefined : stored?.given;

export function mergeAll({ mergeEdits }: AnySubmission, edits: readonly unknown[]): unknown {
  const [first, ...later] = edits.filter((edit) => edit !== undefined);
  return later.reduce((merged, edit) => mergeEdits?.(merged, edit), first);
}

/** The saved edits of a record, if older requests may still overwrite them. */
export function savedEditsAtRisk(
  submission: AnySubmission,
  latest: StoredSubmission | undefined,
): SavedEdits | undefined {
  return latest?.result ? addLatest(submission, latest) : latest?.earlier;
}

/** The requests without a response that the next edit of the record must take into account. */
export function openRequestsBefore(
  submission: AnySubmission,
  latest: StoredSubmission | undefined,
): { openRequests: readonly SaveRequest[]; earlier: SavedEdits | undefined } {
  if (unsavedEdit(latest) === undefined)
    return { openRequests: [], earlier: addLatest(submission, latest) };
  const mayArrive = ({ at }: SaveRequest) => at + SERVER_TIMEOUT_MS > Date.now();
  return {
    openRequests: (latest?.openRequests ?? []).filter(mayArrive),
    earlier: latest?.earlier,
  };
}

/**
 * Adds the latest edit to the earlier ones. Returns `undefined` if no request is left without a
 * response.
 */
function addLatest(
  submission: AnySubmission,
  latest: StoredSubmission | undefined,
): SavedEdits | undefined {
  const { earlier, result, given, openRequests = [] } = latest ?? {};
  const allRequests = [...(earlier?.openRequests ?? []), ...openRequests];
  if (allRequests.length === 0) return undefined;
  const savedInput = mergeAll(submission, [earlier?.given, result && given]);
  return { given: savedInput, openRequests: allRequests };
}
