import { backgroundOutcome } from './backgroundOutcome';
import { recordFailure, runSubmission, type SubmitAttempt } from './runSubmission';
import type { AnySubmission } from './submission';
import { drafts, outbox, submissionStore } from './unsentData';

/**
 * Work for each change that was left without its outcome, as when the page was loaded again: it finds out
 * what has become of it. Tried again, it makes the change.
 * @param declarations all that can be changed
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
      const completed = await recordFailure(
        attempt,
        declaration.name(stored.given),
        outbox().resume(declaration, stored),
      );
      if (!completed) return;
      const isReported = stored.draft && drafts().complete(stored.draft, completed);
      const message = `${declaration.name(completed.input)}: ${completed.result.message}`;
      if (isReported) submissionStore().markAsRead(completed.id);
      else backgroundOutcome().set({ id: completed.id, message });
    };
  });
}
