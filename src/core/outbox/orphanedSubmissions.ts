import { backgroundOutcome } from './backgroundOutcome';
import { annotateFailure, runSubmission, type SubmitAttempt } from './runSubmission';
import type { AnySubmission } from './submission';
import { drafts, outbox, submissionStore } from './unsentData';

/**
 * Returns a function for each submission whose page was closed or reloaded before its outcome was
 * known. The function verifies the outcome and reports it. If that fails and the user retries, it
 * sends the submission again.
 * @param declarations all submissions of the app
 */
export function orphanedSubmissions(
  declarations: readonly unknown[],
): readonly (() => Promise<void>)[] {
  return submissionStore().orphaned.map((stored) => {
    const isMatch = (declaration: unknown): declaration is AnySubmission =>
      (declaration as AnySubmission).kind === stored.kind;
    const declaration = declarations.find(isMatch);
    const attempt: SubmitAttempt = { isOpen: () => false };
    return async () => {
      if (!declaration) return;
      if (attempt.unresolvedId) return runSubmission(declaration, stored.given, {}, attempt);
      const completedSubmission = await annotateFailure(
        attempt,
        declaration.name(stored.given),
        outbox().resume(declaration, stored),
      );
      if (!completedSubmission) return;
      const isReported = stored.draft && drafts().complete(stored.draft, completedSubmission);
      const message = `${declaration.name(completedSubmission.input)}: ${completedSubmission.result.message}`;
      if (isReported) submissionStore().markAsRead(completedSubmission.id);
      else backgroundOutcome().set({ id: completedSubmission.id, message });
    };
  });
}
