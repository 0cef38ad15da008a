import { UNSENT_DATA_PREFIX } from '#/core/preferences/appPreferences';
import type { Edit } from '#/core/records/edit';
import {
  PersistentCollection,
  type StorageContext,
  type StoredEntry,
} from './persistentCollection';
import type { SubmissionResult } from './submission';
import { DEDUPE_WINDOW_MS } from './submissionTimeouts';

/** Milliseconds after which a tab that crashed counts as closed. */
const TAB_TIMEOUT_MS = 10 * 60_000;
/** Milliseconds for which a message must be visible to count as read. */
const READING_TIME_MS = 1000;

/** A request that saves an edit, with the whole record before and after it. */
export interface SaveRequest extends Edit<unknown> {
  readonly at: number;
}

/** The saved edits of a record that older requests may still overwrite. */
export interface SavedEdits {
  /** The merged input of the saved edits. */
  readonly given?: unknown;
  /** The older requests, which may still arrive since they have no response. */
  readonly openRequests: readonly SaveRequest[];
}

/** A submission with the state of its latest attempt. */
export interface StoredSubmission extends StoredEntry {
  readonly kind: string;
  /** The `dedupeKey` with the kind. */
  readonly thing: string;
  /** The id of the draft that was submitted. */
  readonly draft?: string;
  /** The input of the submission. */
  readonly given: unknown;
  /** The previous state, which `verify` needs. */
  readonly before?: unknown;
  /** For edits: whether the submission is still waiting to be sent. */
  readonly isPending?: boolean;
  /** For edits: the requests of this submission that have no response. */
  readonly openRequests?: readonly SaveRequest[];
  /** For edits: earlier edits of the record that are saved, but still at risk. */
  readonly earlier?: SavedEdits;
  /** The result, if it has arrived. Other tabs may wait for it. */
  readonly result?: SubmissionResult;
  readonly isUnread?: boolean;
  /** Whether the user has read that the outcome is unknown. */
  readonly isTold?: boolean;
  /** For edits: whether others have edited the same field since, so that this edit was dropped. */
  readonly isOvertaken?: boolean;
  readonly isAllowedAgain?: boolean;
}

export interface CompletedSubmission<Input = unknown, Result = SubmissionResult> {
  readonly id: string;
  readonly result: Result;
  /** The input that was sent. After a lost response, it may differ from the current input. */
  readonly input: Input;
}

/**
 * Stores submissions until the user knows the outcome, and then for 20 hours to recognize
 * duplicates.
 */
export class SubmissionStore extends PersistentCollection<StoredSubmission> {
  constructor(
    context: StorageContext,
    private readonly hasDraft: (id: string) => boolean,
  ) {
    super(`${UNSENT_DATA_PREFIX}sent.`, context, TAB_TIMEOUT_MS);
  }

  /** Submissions of closed pages that `Outbox.resume` must continue. */
  get orphaned(): readonly StoredSubmission[] {
    this.deleteExpired();
    return this.all.filter(
      (submission) =>
        this.isUnreported(submission) || (this.isOrphaned(submission) && mayBeUndone(submission)),
    );
  }

  /** Whether the page of the submission has closed before the user saw the outcome. */
  isUnreported(submission: StoredSubmission): boolean {
    return this.isOrphaned(submission) && !isReported(submission);
  }

  /** Marks the result as read once it has been visible for a moment. */
  markAsRead(id: string): void {
    this.claim(id);
    setTimeout(() => this.update(id, { isUnread: undefined }), READING_TIME_MS);
  }

  /** Returns the latest submission with this key, without edits that are still waiting. */
  latest(dedupeKey: string): StoredSubmission | undefined {
    return this.all.findLast(
      (submission) => submission.thing === dedupeKey && !submission.isPending,
    );
  }

  pendingEdits(dedupeKey: string): readonly StoredSubmission[] {
    return this.all.filter((submission) => submission.thing === dedupeKey && submission.isPending);
  }

  /**
   * Separates submissions with another key from the draft. After a reload, a form still shows the
   * draft of a submission in flight. If the user then enters another name, the form creates a
   * second item.
   */
  detachFromDraft(draft: string | undefined, dedupeKey: string): void {
    for (const submission of this.all) {
      const hasOtherKey =
        submission.draft === draft && submission.thing !== dedupeKey && !submission.isTold;
      if (hasOtherKey) this.update(submission.id, { draft: undefined });
    }
  }

  /**
   * Deletes submissions that are no longer needed to recognize duplicates, and those of other
   * users.
   */
  deleteExpired(): void {
    const currentUser = this.context.owner();
    this.removeAll((submission) => {
      if (currentUser && submission.owner !== currentUser) return true;
      // The form still shows the draft, which the user may send again.
      const isInForm = submission.draft !== undefined && this.hasDraft(submission.draft);
      if (!isReported(submission) || isInForm || mayBeUndone(submission)) return false;
      return Date.now() - submission.at > DEDUPE_WINDOW_MS;
    });
  }
}

const isReported = ({ result, isUnread, isTold }: StoredSubmission) =>
  result ? !isUnread : isTold === true;

/** Whether an older request may still overwrite a saved edit. */
const mayBeUndone = ({ result, openRequests, earlier }: StoredSubmission) =>
  Boolean(earlier?.openRequests.length || (result && openRequests?.length));

export const toCompleted = (
  { id, given }: StoredSubmission,
  result: SubmissionResult,
): CompletedSubmission => ({ id, result, input: given });
