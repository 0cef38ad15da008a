import { UNSENT_DATA_PREFIX } from '#/core/preferences/appPreferences';
import { isSameJson } from '#/core/records/isSameJson';
import type { Drafts } from './drafts';
import {
  PersistentCollection,
  type StorageContext,
  type StoredEntry,
} from './persistentCollection';
import { DEDUPE_WINDOW_MS, type SubmissionResult } from './submission';

/** Milliseconds after which a tab that crashed counts as closed. */
const TAB_TIMEOUT_MS = 10 * 60_000;
/** Milliseconds for which a message must be visible to count as read. */
const READING_TIME_MS = 1000;

/** A submission, stored since the user has pressed the button (`createdAt`). */
export interface StoredSubmission extends StoredEntry {
  readonly kind: string;
  /** The `dedupeKey` of the declaration, with the kind. */
  readonly dedupeKey: string;
  readonly input: unknown;
  /** The id of the draft that was submitted. */
  readonly draft?: string;
  /** The previous state, which `verify` needs. */
  readonly before?: unknown;
  /** The time of the last request that may have arrived. */
  readonly sentAt?: number;
  /** The result, if the submission is known to have arrived. */
  readonly result?: SubmissionResult;
  /** The time when the user read the message about the outcome, even if that was unknown. */
  readonly readAt?: number;
}

/**
 * Stores submissions until the user has read the outcome, and then for 20 hours to recognize
 * repetitions.
 */
export class SubmissionStore extends PersistentCollection<StoredSubmission> {
  constructor(
    context: StorageContext,
    private readonly drafts: Pick<Drafts, 'find' | 'isOpen'>,
  ) {
    super(`${UNSENT_DATA_PREFIX}sent.`, context, TAB_TIMEOUT_MS);
  }

  /** Submissions of closed pages whose outcome the user hasn't read. */
  get unread(): readonly StoredSubmission[] {
    this.deleteExpired();
    return this.all.filter((submission) => {
      const { sentAt, draft, readAt } = submission;
      // The user sees an unsent submission in its form.
      const isVisible = sentAt === undefined && draft !== undefined && this.drafts.isOpen(draft);
      return !isVisible && readAt === undefined && this.isOrphaned(submission);
    });
  }

  /**
   * Returns the sent submission that this one may repeat: the last one with the same content, the
   * same key or the same draft. If the user had already read its result when pressing the button,
   * this one is new.
   */
  findRepeated(submission: StoredSubmission): StoredSubmission | undefined {
    const { dedupeKey, draft, input, createdAt } = submission;
    const sent = this.all
      .filter(({ sentAt }) => sentAt !== undefined)
      .sort((a, b) => Number(a.sentAt) - Number(b.sentAt));
    const sameKey = sent.filter((other) => other.dedupeKey === dedupeKey);
    const candidates = [
      sameKey.findLast((other) => isSameJson(other.input, input)),
      sameKey.at(-1),
      sent.findLast((other) => draft !== undefined && other.draft === draft),
    ];
    const isKnown = ({ result, readAt }: StoredSubmission) =>
      result !== undefined && readAt !== undefined && readAt <= createdAt;
    return candidates.find((candidate) => candidate && !isKnown(candidate));
  }

  /** Stores a new result, which the user hasn't read yet. */
  complete(id: string, result: SubmissionResult): void {
    if (!this.find(id)?.result) this.update(id, { result, before: undefined, readAt: undefined });
  }

  /** Marks a result as read once its message has been visible for a moment. */
  markAsRead(id: string): void {
    this.claim(id);
    setTimeout(() => this.close(id), READING_TIME_MS);
  }

  /**
   * Marks a submission as read, or deletes it if it was never sent. Does nothing after the end of
   * the session, because nobody has read the message then.
   */
  close(id: string): void {
    const submission = this.find(id);
    if (!submission || !this.isOwn(submission)) return;
    const { sentAt, result, readAt } = submission;
    if (sentAt === undefined) this.remove(id);
    // Keep the time of the first message about a result. Presses after it are new.
    else if (!result || !readAt) this.update(id, { readAt: Date.now() });
  }

  /**
   * Deletes submissions that are no longer needed to recognize repetitions, and unsent ones whose
   * draft the user has sent or discarded since.
   */
  deleteExpired(): void {
    const { all } = this;
    const unsent = all.filter(({ sentAt }) => sentAt === undefined);
    // An unsent submission may repeat an older one.
    const unsentKeys = new Set(unsent.map(({ dedupeKey }) => dedupeKey));
    const isExpired = (submission: StoredSubmission) => {
      const { draft, dedupeKey, sentAt, readAt = Infinity } = submission;
      if (draft !== undefined && this.drafts.find(draft)) return false;
      if (sentAt === undefined) return draft !== undefined && this.isOrphaned(submission);
      return Date.now() - readAt > DEDUPE_WINDOW_MS && !unsentKeys.has(dedupeKey);
    };
    for (const submission of all) if (isExpired(submission)) this.remove(submission.id);
  }
}
