import { RemoteException } from '#/core/failures/remoteException';
import { backgroundOutcome } from './backgroundOutcome';
import { type Draft, EditDraft } from './draft';
import type { StoredDraft, StoredEdit } from './drafts';
import { EditPress } from './editPress';
import { Press } from './press';
import type { EditSubmission } from './recordEdits';
import { addSubject } from './runSubmission';
import type { AnySubmission } from './submission';
import type { StoredSubmission } from './submissionStore';
import { drafts, outbox, submissionStore } from './unsentData';

/** A press whose page was closed or reloaded before the user had read the outcome. */
interface OrphanedPress {
  /** Reports the outcome. After a failure, the user can run it again. */
  readonly run: () => Promise<void>;
  /** Must be called after `run`, when the user has closed its message. */
  readonly close: () => void;
  /** The draft that contains the edit. */
  readonly draft?: Draft;
}

export const hasOrphanedPresses = () =>
  submissionStore().unread.length > 0 || drafts().submittedEdits.length > 0;

/** @param declarations all submissions of the app */
export function orphanedPresses(declarations: readonly unknown[]): readonly OrphanedPress[] {
  const findDeclaration = (kind: string | undefined, isEdit: boolean) =>
    declarations.find((declaration) => {
      const submission = declaration as Partial<EditSubmission<object>> | undefined;
      return submission?.kind === kind && (submission?.save !== undefined) === isEdit;
    });
  return [
    ...submissionStore().unread.flatMap((stored) => {
      const submission = findDeclaration(stored.kind, false);
      return submission ? resumeSubmission(submission as AnySubmission, stored) : [];
    }),
    ...drafts().submittedEdits.flatMap((draft) => {
      const submission = findDeclaration(draft.edit?.kind, true);
      return submission ? resumeEdit(submission as EditSubmission<object>, draft) : [];
    }),
  ];
}

/** Verifies the outcome, but sends the submission only if the user agrees. */
function resumeSubmission(submission: AnySubmission, stored: StoredSubmission): OrphanedPress {
  const { id, input, draft, createdAt, sentAt } = stored;
  const press = new Press(outbox(), submission);
  return createOrphanedPress(press, submission.name(input), async (isRetry) => {
    // The user can send the draft from its form.
    if (draft && sentAt === undefined)
      return backgroundOutcome().set({ id, name: submission.name(input) });
    const completed = isRetry ? await press.submit(input) : await press.resume(stored);
    if (!completed) return;
    const name = submission.name(completed.input);
    if (draft && drafts().complete(draft, createdAt, completed))
      submissionStore().markAsRead(completed.id);
    else backgroundOutcome().set({ id: completed.id, name, message: completed.result.message });
  });
}

function resumeEdit(submission: EditSubmission<object>, stored: StoredDraft): OrphanedPress {
  const edit = stored.edit as StoredEdit;
  const press = new EditPress(drafts(), outbox(), submission, stored);
  const name = submission.name(edit.versions.at(-1) as object, edit.id);
  const orphanedPress = createOrphanedPress(press, name, async (isRetry) => {
    const result = await press.save(!isRetry);
    if (result) backgroundOutcome().set({ name, message: result.message });
  });
  return { ...orphanedPress, draft: new EditDraft(drafts(), edit, stored) };
}

function createOrphanedPress(
  press: { close(): void },
  name: string,
  run: (isRetry: boolean) => Promise<void>,
): OrphanedPress {
  let hasFailed = false;
  return {
    async run() {
      try {
        await addSubject(run(hasFailed), name, () => false);
      } catch (failure) {
        // The press is resumed again when the app resumes or reconnects.
        if (!hasFailed && failure instanceof RemoteException && failure.isTemporary) return;
        hasFailed = true;
        throw failure;
      }
    },
    close() {
      if (hasFailed) press.close();
    },
  };
}
