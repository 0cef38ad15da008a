import { UnresolvedSubmissionException } from '#/core/failures/outcomeUnknownException';
import type { RunExclusive } from '#/platform/lock';
import { lastArrivalAt, mergeAll, openRequestsBefore, unsavedEdit } from './editHistory';
import { EditRestorer } from './editRestorer';
import { isTemporary } from './requestFailures';
import { exclusiveForSameUser, sameUserGuard } from './signOutGuard';
import { type AnySubmission, dedupeKeyOf } from './submission';
import type { SubmissionSender } from './submissionSender';
import {
  type CompletedSubmission,
  type StoredSubmission,
  type SubmissionStore,
  toCompleted,
} from './submissionStore';

interface SaveOptions {
  readonly draft?: string;
  /**
   * On a retry, others may have edited the record since the user saw it, so conflicts are detected.
   */
  readonly isRetry: boolean;
}

interface SendOptions extends SaveOptions {
  /** The edit that the page has just stored. A retry has none, since its edit is already stored. */
  readonly pending?: StoredSubmission;
}

/**
 * Saves edits of the same record one at a time, from all pages and tabs:
 *
 * 1. `save` stores the edit as pending, and waits for earlier ones of the record.
 * 2. `#send` merges it with all edits that aren't saved yet, and sends them as one.
 * 3. `EditRestorer` checks later whether an older request has overwritten it.
 */
export class EditQueue {
  readonly #runExclusive: RunExclusive;
  readonly #restorer: EditRestorer;

  constructor(
    private readonly store: SubmissionStore,
    private readonly sender: SubmissionSender,
    runExclusive: RunExclusive,
    private readonly sleep: (milliseconds: number) => Promise<unknown>,
  ) {
    this.#runExclusive = exclusiveForSameUser(runExclusive, store.context);
    this.#restorer = new EditRestorer(
      store,
      this.#runExclusive,
      sleep,
      (submission, dedupeKey, draft) => this.#send(submission, dedupeKey, { draft, isRetry: true }),
    );
  }

  /**
   * Saves an edit. A retry saves all that is still unsaved, which may be newer than `input`.
   * @returns `undefined` if a later edit includes this one, and reports both
   */
  async save(
    submission: AnySubmission,
    input: unknown,
    { draft, isRetry }: SaveOptions,
  ): Promise<CompletedSubmission | undefined> {
    const dedupeKey = dedupeKeyOf(submission, input);
    const entry = { kind: submission.kind, thing: dedupeKey, draft, given: input, isPending: true };
    const pending = isRetry ? undefined : this.store.add(entry);
    const completedEdit = await this.#saveExclusively(submission, dedupeKey, () =>
      this.#send(submission, dedupeKey, { draft, pending, isRetry }),
    );
    return completedEdit && { ...completedEdit, input };
  }

  /** Continues with an edit whose page was closed. */
  resume(
    submission: AnySubmission,
    { id, thing: dedupeKey }: StoredSubmission,
  ): Promise<CompletedSubmission | undefined> {
    return this.#saveExclusively(submission, dedupeKey, async () => {
      const checkUser = sameUserGuard(this.store.context);
      const storedEdit = this.store.find(id);
      if (!storedEdit || !this.store.isOrphaned(storedEdit)) return undefined;
      const isUnreported = this.store.isUnreported(storedEdit);
      // A pending edit must stay orphaned, so that `#send` finds it.
      if (!storedEdit.isPending) this.store.claim(id);
      if (!isUnreported) return undefined;
      if (storedEdit.result) return toCompleted(storedEdit, storedEdit.result);
      try {
        const completedEdit =
          !storedEdit.isPending && (await this.sender.verify(submission, storedEdit));
        if (completedEdit) return completedEdit;
        return await this.#send(submission, dedupeKey, { draft: storedEdit.draft, isRetry: true });
      } catch (failure) {
        // If the session has expired, the edit continues after the next sign-in.
        checkUser();
        const isFinal =
          !isTemporary(failure) && !(failure instanceof UnresolvedSubmissionException);
        if (isFinal) this.store.update(id, { isTold: true });
        throw failure;
      }
    });
  }

  /** Returns the merged edits of a record that aren't known to be saved. */
  unsaved(submission: AnySubmission, dedupeKey: string): unknown {
    const pending = this.store.pendingEdits(dedupeKey).map(({ given }) => given);
    return mergeAll(submission, [unsavedEdit(this.store.latest(dedupeKey)), ...pending]);
  }

  async #saveExclusively<T>(
    submission: AnySubmission,
    dedupeKey: string,
    action: () => Promise<T>,
  ): Promise<T> {
    try {
      return await this.#runExclusive(dedupeKey, action);
    } finally {
      void this.#restorer.protect(submission, dedupeKey).catch(() => {});
    }
  }

  /** Sends all unsaved edits of the record as one. */
  async #send(
    submission: AnySubmission,
    dedupeKey: string,
    { draft, pending, isRetry }: SendOptions,
  ): Promise<CompletedSubmission | undefined> {
    const { context } = this.store;
    const checkUser = sameUserGuard(context);
    const signOutCount = context.signOutCount();
    const latestEdit = this.store.latest(dedupeKey);
    const orphans = this.#orphansBefore(pending, dedupeKey);
    // If this tab was suspended, another one may have sent its edit.
    const ownEdits = pending && this.store.find(pending.id) ? [pending] : [];
    const queue = [...orphans, ...ownEdits];
    const edit = mergeAll(submission, [
      unsavedEdit(latestEdit),
      ...queue.map(({ given }) => given),
    ]);
    if (edit === undefined) return latestEdit?.result && toCompleted(latestEdit, latestEdit.result);

    const { openRequests, earlier } = openRequestsBefore(submission, latestEdit);
    // An overwritten file can't be restored. So wait while an older upload may still arrive.
    const blockingRequests = [...(earlier?.openRequests ?? []), ...openRequests].filter((request) =>
      submission.mustWaitFor?.(edit, request),
    );
    const blockedUntil = lastArrivalAt(blockingRequests);
    if (blockedUntil !== undefined) await this.sleep(blockedUntil - Date.now());
    checkUser();

    for (const { id } of queue) this.store.remove(id);
    const entry = { thing: dedupeKey, draft, given: edit, openRequests, earlier };
    // On a retry, any other version in the backend is a conflict.
    const knownVersions = [latestEdit, ...queue]
      .flatMap((storedEdit) => [storedEdit?.given, ...(storedEdit?.openRequests ?? [])])
      .filter(Boolean);
    try {
      return await this.sender.send(submission, entry, latestEdit, (updateEntry) =>
        submission.send(edit, isRetry ? knownVersions : undefined, (request) =>
          updateEntry({ openRequests: [...openRequests, { ...request, at: Date.now() }] }),
        ),
      );
    } catch (failure) {
      // If the session has expired, the same user may sign in again.
      const canContinue = isTemporary(failure) || !context.owner();
      if (canContinue && context.signOutCount() === signOutCount)
        for (const orphan of orphans) this.store.putBack(orphan);
      checkUser();
      return this.#recover(submission, dedupeKey, failure);
    }
  }

  /** Returns the pending edits of closed pages that are older than this edit. */
  #orphansBefore(pending: StoredSubmission | undefined, dedupeKey: string) {
    return this.store
      .pendingEdits(dedupeKey)
      .filter((edit) => this.store.isOrphaned(edit) && (!pending || edit.at <= pending.at));
  }

  /** Verifies the outcome after a lost response. Mostly, the edit is saved nevertheless. */
  async #recover(
    submission: AnySubmission,
    dedupeKey: string,
    failure: unknown,
  ): Promise<CompletedSubmission | undefined> {
    if (!(failure instanceof UnresolvedSubmissionException)) throw failure;
    const { tab } = this.store.context;
    // The next edit in this tab includes this one, and reports both.
    if (this.store.pendingEdits(dedupeKey).some((edit) => edit.tab === tab)) return undefined;
    const storedEdit = this.store.find(failure.id);
    const completedEdit =
      storedEdit && (await this.sender.verify(submission, storedEdit).catch(() => undefined));
    if (completedEdit) return completedEdit;
    throw failure;
  }
}
