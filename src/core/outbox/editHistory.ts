import type { AnySubmission } from './submission';
import type { SavedEdits, SaveRequest, StoredSubmission } from './submissionStore';
import { SERVER_TIMEOUT_MS } from './submissionTimeouts';

/** Returns the time after which none of these requests can arrive any more. */
export function lastArrivalAt(requests: readonly SaveRequest[] | undefined): number | undefined {
  const latest = requests?.at(-1);
  return latest && latest.at + SERVER_TIMEOUT_MS;
}

/**
 * Returns the edit of a stored submission, unless it is saved, or was dropped because of a
 * conflict.
 */
export const unsavedEdit = (stored: StoredSubmission | undefined): unknown =>
  stored?.result || stored?.isOvertaken ? undefined : stored?.given;

export function mergeAll({ mergeEdits }: AnySubmission, edits: readonly unknown[]): unknown {
  const [first, ...later] = edits.filter((edit) => edit !== undefined);
  return later.reduce((merged, edit) => mergeEdits?.(merged, edit), first);
}

/** Returns the saved edits of a record, if older requests may still overwrite them. */
export function savedEditsAtRisk(
  submission: AnySubmission,
  latest: StoredSubmission | undefined,
): SavedEdits | undefined {
  return latest?.result ? addLatest(submission, latest) : latest?.earlier;
}

/** Returns the older requests of a record that may still arrive after its next edit. */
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
 * Merges the latest edit with those saved before. Returns `undefined` if all requests have a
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
