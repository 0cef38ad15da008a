import { ConflictException } from '#/core/failures/conflictException';
import { UnresolvedSubmissionException } from '#/core/failures/outcomeUnknownException';
import type { RunExclusive } from '#/platform/lock';
import { type AnySubmission, dedupeKeyOf } from './submission';
import type { SubmissionSender } from './submissionSender';
import {
  type CompletedSubmission,
  type EarlierEdits,
  type SaveRequest,
  type StoredSubmission,
  type SubmissionStore,
  toCompleted,
} from './submissionStore';
import { isTemporary, SERVER_TIMEOUT_MS, sameUserGuard } from './submissionTimeouts';

interface Saving {
  readonly draft?: string | undefined;
  /** The edit of the current page. */
  readonly pending?: StoredSubmission | undefined;
  /** Whether the user may not have seen what others have saved since. */
  readonly isRetry: boolean;
}

/**
 * Saves edits of the same record one at a time, from all pages and tabs. An edit is stored before it is sent,
 * and merged with earlier ones that aren't saved yet. After a lost response, an older request may still arrive
 * and overwrite a newer edit: this is checked once the backend must have finished it.
 */
export class EditQueue {
  constructor(
    private readonly store: SubmissionStore,
    private readonly sender: SubmissionSender,
    private readonly inTurn: RunExclusive,
    private readonly sleep: (milliseconds: number) => Promise<unknown>,
  ) {}

  /**
   * @param isRetry saves what is still unsaved, which may be newer than `given`
   * @returns `undefined` if a later edit includes this one, and reports both
   */
  async save(
    submission: AnySubmission,
    input: unknown,
    { draft, isRetry }: Omit<Saving, 'pending'>,
  ): Promise<CompletedSubmission | undefined> {
    const dedupeKey = dedupeKeyOf(submission, input);
    const next = { kind: submission.kind, thing: dedupeKey, draft, given: input, isPending: true };
    const pending = isRetry ? undefined : this.store.add(next);
    const work = () => this.#send(submission, dedupeKey, { draft, pending, isRetry });
    const made = await this.#saveInTurn(submission, dedupeKey, work);
    return made && { ...made, input };
  }

  /** Continues with an edit whose page was closed. */
  resume(
    submission: AnySubmission,
    { id, thing: dedupeKey }: StoredSubmission,
  ): Promise<CompletedSubmission | undefined> {
    return this.#saveInTurn(submission, dedupeKey, async () => {
      const sent = this.store.find(id);
      if (!sent || !this.store.isOrphaned(sent)) return undefined;
      const isUntold = this.store.isUnreported(sent);
      if (!sent.isPending) this.store.claim(id);
      if (!isUntold) return undefined;
      if (sent.result) return toCompleted(sent, sent.result);
      try {
        const made = !sent.isPending && (await this.sender.verify(submission, sent));
        return (
          made || (await this.#send(submission, dedupeKey, { draft: sent.draft, isRetry: true }))
        );
      } catch (failure) {
        const isReported =
          !isTemporary(failure) && !(failure instanceof UnresolvedSubmissionException);
        if (isReported) this.store.update(id, { isTold: true });
        throw failure;
      }
    });
  }

  /** The edits of a record that aren't known to be saved, merged. */
  unsaved(submission: AnySubmission, dedupeKey: string): unknown {
    const pending = this.store.pendingEdits(dedupeKey).map(({ given }) => given);
    return merge(submission, [unsavedIn(this.store.latest(dedupeKey)), ...pending]);
  }

  async #saveInTurn<T>(
    submission: AnySubmission,
    dedupeKey: string,
    work: () => Promise<T>,
  ): Promise<T> {
    try {
      return await this.#inTurn(dedupeKey, work);
    } finally {
      void this.#protect(submission, dedupeKey).catch(() => {});
    }
  }

  /** Throws if the user signs out before or during the work. */
  #inTurn<T>(dedupeKey: string, work: () => Promise<T>): Promise<T> {
    const checkUser = sameUserGuard(this.store.context);
    return this.inTurn(dedupeKey, async () => {
      checkUser();
      try {
        return await work();
      } finally {
        checkUser();
      }
    });
  }

  async #send(submission: AnySubmission, dedupeKey: string, { draft, pending, isRetry }: Saving) {
    const last = this.store.latest(dedupeKey);
    const unsaved = unsavedIn(last);
    const isOlder = ({ at }: StoredSubmission) => !pending || at <= pending.at;
    const orphans = this.store
      .pendingEdits(dedupeKey)
      .filter((one) => this.store.isOrphaned(one) && isOlder(one));
    // Another tab has continued with it, if this one was suspended.
    const current = pending && this.store.find(pending.id) ? [pending] : [];
    const waiting = [...orphans, ...current];
    const given = merge(submission, [unsaved, ...waiting.map((one) => one.given)]);
    if (given === undefined) return last?.result && toCompleted(last, last.result);
    const isOpen = ({ at }: SaveRequest) => at + SERVER_TIMEOUT_MS > Date.now();
    const own = unsaved === undefined ? [] : (last?.openRequests ?? []).filter(isOpen);
    const earlier = unsaved === undefined ? savedIn(submission, last) : last?.earlier;
    const next = { thing: dedupeKey, draft, given, openRequests: own, earlier };
    const known = [last, ...waiting].flatMap((one) => [one?.given, ...(one?.openRequests ?? [])]);
    const versions = isRetry ? known.filter(Boolean) : undefined;
    const checkUser = sameUserGuard(this.store.context);
    const older = [...(earlier?.openRequests ?? []), ...own];
    const end = endOf(older.filter((one) => submission.mustWaitFor?.(given, one)));
    if (end !== undefined) await this.sleep(end - Date.now());
    checkUser();
    for (const { id } of waiting) this.store.remove(id);
    try {
      return await this.sender.send(submission, next, last, (note) =>
        submission.send(given, versions, (request) =>
          note({ openRequests: [...own, { ...request, at: Date.now() }] }),
        ),
      );
    } catch (failure) {
      checkUser();
      if (isTemporary(failure)) for (const one of orphans) this.store.putBack(one);
      return this.#recover(submission, dedupeKey, failure);
    }
  }

  /** Mostly, only the response of an edit is lost. */
  async #recover(
    submission: AnySubmission,
    dedupeKey: string,
    failure: unknown,
  ): Promise<CompletedSubmission | undefined> {
    if (!(failure instanceof UnresolvedSubmissionException)) throw failure;
    const { tab } = this.store.context;
    // The next edit of this page includes this one.
    if (this.store.pendingEdits(dedupeKey).some((one) => one.tab === tab)) return undefined;
    const sent = this.store.find(failure.id);
    const made = sent && (await this.sender.verify(submission, sent).catch(() => undefined));
    if (made) return made;
    throw failure;
  }

  /** Waits until no older request can arrive any more, and restores what they have overwritten. */
  async #protect(submission: AnySubmission, dedupeKey: string): Promise<void> {
    const end = endOf(this.#atRisk(submission, dedupeKey)?.openRequests);
    if (end === undefined) return;
    await this.sleep(end - Date.now());
    const isSentAgain = await this.#inTurn(dedupeKey, () => this.#restore(submission, dedupeKey));
    if (isSentAgain) await this.#protect(submission, dedupeKey);
  }

  /** Returns whether an edit was restored. After a lost connection, the next resume tries again. */
  async #restore(submission: AnySubmission, dedupeKey: string): Promise<boolean> {
    const sent = this.store.latest(dedupeKey);
    const saved = this.#atRisk(submission, dedupeKey);
    const end = endOf(saved?.openRequests);
    // A newer edit has a later check.
    if (!sent || !saved || end === undefined || end > Date.now()) return false;
    const { id, draft } = sent;
    const openRequests = sent.result ? undefined : sent.openRequests;
    try {
      const edit = saved.given && (await submission.restoring?.(saved.given, saved.openRequests));
      if (edit) {
        const given = merge(submission, [edit, unsavedIn(sent)]);
        const unsaved = { result: undefined, isTold: true, isOvertaken: undefined };
        this.store.update(id, { ...unsaved, given, openRequests, earlier: saved });
        await this.#send(submission, dedupeKey, { draft, isRetry: true });
        this.store.update(id, { isUnread: undefined, earlier: undefined });
      } else this.store.update(id, { openRequests, earlier: undefined });
      return edit !== undefined;
    } catch (failure) {
      this.store.release(id);
      if (isTemporary(failure) || failure instanceof UnresolvedSubmissionException) return false;
      // A rejected edit is sent once more, so that the user reads the reason.
      const isTold = failure instanceof ConflictException;
      this.store.update(id, { isTold, openRequests, earlier: undefined });
      return false;
    }
  }

  #atRisk(submission: AnySubmission, dedupeKey: string): EarlierEdits | undefined {
    const sent = this.store.latest(dedupeKey);
    return sent?.result ? savedIn(submission, sent) : sent?.earlier;
  }
}

/** When none of these requests can arrive any more. */
const endOf = (requests: readonly SaveRequest[] | undefined) => {
  const last = requests?.at(-1);
  return last && last.at + SERVER_TIMEOUT_MS;
};

const unsavedIn = (sent: StoredSubmission | undefined) =>
  sent?.result || sent?.isOvertaken ? undefined : sent?.given;

/** What is saved of a record, while older requests may still overwrite it. */
function savedIn(
  submission: AnySubmission,
  sent: StoredSubmission | undefined,
): EarlierEdits | undefined {
  const { earlier, result, given, openRequests = [] } = sent ?? {};
  const all = [...(earlier?.openRequests ?? []), ...openRequests];
  if (all.length === 0) return undefined;
  return { given: merge(submission, [earlier?.given, result && given]), openRequests: all };
}

function merge({ mergeEdits }: AnySubmission, edits: readonly unknown[]): unknown {
  const [first, ...others] = edits.filter((one) => one !== undefined);
  return others.reduce((merged, edit) => mergeEdits?.(merged, edit), first);
}
