import { UNSENT_DATA_PREFIX } from '#/core/preferences/appPreferences';
import type { Edit } from '#/core/records/edit';
import {
  PersistentCollection,
  type StorageContext,
  type StoredEntry,
} from './persistentCollection';
import type { SubmissionResult } from './submission';
import { DEDUPE_WINDOW_MS } from './submissionTimeouts';

/** After this time, a tab that was killed counts as closed. */
const TAB_TIMEOUT_MS = 10 * 60_000;
/** An outcome that was visible for a shorter time before a reload counts as unread. */
const READING_TIME_MS = 1000;

/** A request that saves an edit, with the whole record before and after it. */
export interface SaveRequest extends Edit<unknown> {
  readonly at: number;
}

/** What was saved of a record before its latest edit. */
export interface EarlierEdits {
  /** All saved edits, merged. */
  readonly given?: unknown;
  /** Requests without a response, which may still arrive and overwrite newer edits. */
  readonly openRequests: readonly SaveRequest[];
}

/** A submission that was sent, perhaps more than once. */
export interface StoredSubmission extends StoredEntry {
  readonly kind: string;
  readonly thing: string;
  /** The draft that it was made of. */
  readonly draft?: string;
  readonly given: unknown;
  readonly before?: unknown;
  /** For edits: it hasn't been sent yet. */
  readonly isPending?: boolean;
  /** For edits: its own requests without a response. */
  readonly openRequests?: readonly SaveRequest[];
  readonly earlier?: EarlierEdits;
  /** The result, also for other tabs that wait for it. */
  readonly result?: SubmissionResult;
  /** The user hasn't seen the result yet. */
  readonly isUnread?: boolean;
  /** The user knows that its outcome is unknown. */
  readonly isTold?: boolean;
  /** Others have edited the same field since, and the user knows that their version stays. */
  readonly isOvertaken?: boolean;
  /** The user has agreed to send it again. */
  readonly isAllowedAgain?: boolean;
}

export interface CompletedSubmission<Input = unknown, Result = SubmissionResult> {
  readonly id: string;
  readonly result: Result;
  /** The input that was sent. After a lost response, it may differ from the current input. */
  readonly input: Input;
}

/** Stores submissions until their outcome is known and no second attempt has to be recognized. */
export class SubmissionStore extends PersistentCollection<StoredSubmission> {
  constructor(
    context: StorageContext,
    private readonly hasDraft: (id: string) => boolean,
  ) {
    super(`${UNSENT_DATA_PREFIX}sent.`, context, TAB_TIMEOUT_MS);
  }

  /** Submissions of closed pages that aren't finished. */
  get orphaned(): readonly StoredSubmission[] {
    this.deleteExpired();
    return this.all.filter(
      (submission) =>
        this.isUnreported(submission) || (this.isOrphaned(submission) && mayBeUndone(submission)),
    );
  }

  /** Whether its page has closed before the user saw the outcome. */
  isUnreported(submission: StoredSubmission): boolean {
    return this.isOrphaned(submission) && !isReported(submission);
  }

  /** Marks the result as read once it has been visible for a moment. */
  markAsRead(id: string): void {
    this.claim(id);
    setTimeout(() => this.update(id, { isUnread: undefined }), READING_TIME_MS);
  }

  /** The latest submission with this key that was sent. */
  latest(dedupeKey: string): StoredSubmission | undefined {
    return this.all.findLast(
      (submission) => submission.thing === dedupeKey && !submission.isPending,
    );
  }

  /** Edits of this record that wait for earlier ones, oldest first. */
  pendingEdits(dedupeKey: string): readonly StoredSubmission[] {
    return this.all.filter((submission) => submission.thing === dedupeKey && submission.isPending);
  }

  /**
   * After a reload, a form still shows the draft of a submission in flight. If its key changes, it is a new
   * submission.
   */
  detachFromDraft(draft: string | undefined, dedupeKey: string): void {
    for (const submission of this.all) {
      const isAnother =
        submission.draft === draft && submission.thing !== dedupeKey && !submission.isTold;
      if (isAnother) this.update(submission.id, { draft: undefined });
    }
  }

  /** Deletes submissions that no longer help to recognize a second attempt. */
  deleteExpired(): void {
    const mine = this.context.owner();
    this.removeAll((submission) => {
      if (mine && submission.owner !== mine) return true;
      // The form still offers to send its draft.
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
