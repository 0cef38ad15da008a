import { Unsettled } from '#/core/failures/outcomeUnknown';
import { Overtaken } from '#/core/failures/overtaken';
import type { Turns } from '#/platform/turns';
import { type AnyChange, thingOf } from './change';
import {
  type EarlierEdits,
  type Made,
  madeOf,
  type SaveRequest,
  type Sent,
  type SentChanges,
} from './sentChanges';
import type { SubmissionSender } from './submissionSender';
import { isTemporary, LONGEST_WAY, sameUserGuard } from './waiting';

interface Saving {
  readonly draft?: string | undefined;
  /** The edit of the current page. */
  readonly pending?: Sent | undefined;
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
    private readonly sent: SentChanges,
    private readonly sender: SubmissionSender,
    private readonly inTurn: Turns,
    private readonly pause: (milliseconds: number) => Promise<unknown>,
  ) {}

  /**
   * @param isRetry saves what is still unsaved, which may be newer than `given`
   * @returns `undefined` if a later edit includes this one, and reports both
   */
  async save(
    change: AnyChange,
    given: unknown,
    { draft, isRetry }: Omit<Saving, 'pending'>,
  ): Promise<Made | undefined> {
    const thing = thingOf(change, given);
    const next = { kind: change.kind, thing, draft, given, isPending: true };
    const pending = isRetry ? undefined : this.sent.add(next);
    const work = () => this.#send(change, thing, { draft, pending, isRetry });
    const made = await this.#saveInTurn(change, thing, work);
    return made && { ...made, given };
  }

  /** Continues with an edit whose page was closed. */
  resume(change: AnyChange, { id, thing }: Sent): Promise<Made | undefined> {
    return this.#saveInTurn(change, thing, async () => {
      const sent = this.sent.find(id);
      if (!sent || !this.sent.isLeft(sent)) return undefined;
      const isUntold = this.sent.isUntold(sent);
      if (!sent.isPending) this.sent.hold(id);
      if (!isUntold) return undefined;
      if (sent.result) return madeOf(sent, sent.result);
      try {
        const made = !sent.isPending && (await this.sender.verify(change, sent));
        return made || (await this.#send(change, thing, { draft: sent.draft, isRetry: true }));
      } catch (failure) {
        const isReported = !isTemporary(failure) && !(failure instanceof Unsettled);
        if (isReported) this.sent.change(id, { isTold: true });
        throw failure;
      }
    });
  }

  /** The edits of a record that aren't known to be saved, merged. */
  unsaved(change: AnyChange, thing: string): unknown {
    const pending = this.sent.pendingEdits(thing).map(({ given }) => given);
    return merge(change, [unsavedIn(this.sent.latest(thing)), ...pending]);
  }

  async #saveInTurn<T>(change: AnyChange, thing: string, work: () => Promise<T>): Promise<T> {
    try {
      return await this.#inTurn(thing, work);
    } finally {
      void this.#protect(change, thing).catch(() => {});
    }
  }

  /** Throws if the user signs out before or during the work. */
  #inTurn<T>(thing: string, work: () => Promise<T>): Promise<T> {
    const checkUser = sameUserGuard(this.sent.place);
    return this.inTurn(thing, async () => {
      checkUser();
      try {
        return await work();
      } finally {
        checkUser();
      }
    });
  }

  async #send(change: AnyChange, thing: string, { draft, pending, isRetry }: Saving) {
    const last = this.sent.latest(thing);
    const unsaved = unsavedIn(last);
    const isOlder = ({ at }: Sent) => !pending || at <= pending.at;
    const orphans = this.sent
      .pendingEdits(thing)
      .filter((one) => this.sent.isLeft(one) && isOlder(one));
    // Another tab has continued with it, if this one was suspended.
    const current = pending && this.sent.find(pending.id) ? [pending] : [];
    const waiting = [...orphans, ...current];
    const given = merge(change, [unsaved, ...waiting.map((one) => one.given)]);
    if (given === undefined) return last?.result && madeOf(last, last.result);
    const isOpen = ({ at }: SaveRequest) => at + LONGEST_WAY > Date.now();
    const own = unsaved === undefined ? [] : (last?.openRequests ?? []).filter(isOpen);
    const earlier = unsaved === undefined ? savedIn(change, last) : last?.earlier;
    const next = { thing, draft, given, openRequests: own, earlier };
    const known = [last, ...waiting].flatMap((one) => [one?.given, ...(one?.openRequests ?? [])]);
    const versions = isRetry ? known.filter(Boolean) : undefined;
    const checkUser = sameUserGuard(this.sent.place);
    const older = [...(earlier?.openRequests ?? []), ...own];
    const end = endOf(older.filter((one) => change.mustWaitFor?.(given, one)));
    if (end !== undefined) await this.pause(end - Date.now());
    checkUser();
    for (const { id } of waiting) this.sent.remove(id);
    try {
      return await this.sender.send(change, next, last, (note) =>
        change.send(given, versions, (request) =>
          note({ openRequests: [...own, { ...request, at: Date.now() }] }),
        ),
      );
    } catch (failure) {
      checkUser();
      if (isTemporary(failure)) for (const one of orphans) this.sent.putBack(one);
      return this.#recover(change, thing, failure);
    }
  }

  /** Mostly, only the response of an edit is lost. */
  async #recover(change: AnyChange, thing: string, failure: unknown): Promise<Made | undefined> {
    if (!(failure instanceof Unsettled)) throw failure;
    const { tab } = this.sent.place;
    // The next edit of this page includes this one.
    if (this.sent.pendingEdits(thing).some((one) => one.tab === tab)) return undefined;
    const sent = this.sent.find(failure.id);
    const made = sent && (await this.sender.verify(change, sent).catch(() => undefined));
    if (made) return made;
    throw failure;
  }

  /** Waits until no older request can arrive any more, and restores what they have overwritten. */
  async #protect(change: AnyChange, thing: string): Promise<void> {
    const end = endOf(this.#atRisk(change, thing)?.openRequests);
    if (end === undefined) return;
    await this.pause(end - Date.now());
    const isSentAgain = await this.#inTurn(thing, () => this.#restore(change, thing));
    if (isSentAgain) await this.#protect(change, thing);
  }

  /** Returns whether an edit was restored. After a lost connection, the next resume tries again. */
  async #restore(change: AnyChange, thing: string): Promise<boolean> {
    const sent = this.sent.latest(thing);
    const saved = this.#atRisk(change, thing);
    const end = endOf(saved?.openRequests);
    // A newer edit has a later check.
    if (!sent || !saved || end === undefined || end > Date.now()) return false;
    const { id, draft } = sent;
    const openRequests = sent.result ? undefined : sent.openRequests;
    try {
      const edit = saved.given && (await change.restoring?.(saved.given, saved.openRequests));
      if (edit) {
        const given = merge(change, [edit, unsavedIn(sent)]);
        const unsaved = { result: undefined, isTold: true, isOvertaken: undefined };
        this.sent.change(id, { ...unsaved, given, openRequests, earlier: saved });
        await this.#send(change, thing, { draft, isRetry: true });
        this.sent.change(id, { isUnread: undefined, earlier: undefined });
      } else this.sent.change(id, { openRequests, earlier: undefined });
      return edit !== undefined;
    } catch (failure) {
      this.sent.letGo(id);
      if (isTemporary(failure) || failure instanceof Unsettled) return false;
      // A rejected edit is sent once more, so that the user reads the reason.
      const isTold = failure instanceof Overtaken;
      this.sent.change(id, { isTold, openRequests, earlier: undefined });
      return false;
    }
  }

  #atRisk(change: AnyChange, thing: string): EarlierEdits | undefined {
    const sent = this.sent.latest(thing);
    return sent?.result ? savedIn(change, sent) : sent?.earlier;
  }
}

/** When none of these requests can arrive any more. */
const endOf = (requests: readonly SaveRequest[] | undefined) => {
  const last = requests?.at(-1);
  return last && last.at + LONGEST_WAY;
};

const unsavedIn = (sent: Sent | undefined) =>
  sent?.result || sent?.isOvertaken ? undefined : sent?.given;

/** What is saved of a record, while older requests may still overwrite it. */
function savedIn(change: AnyChange, sent: Sent | undefined): EarlierEdits | undefined {
  const { earlier, result, given, openRequests = [] } = sent ?? {};
  const all = [...(earlier?.openRequests ?? []), ...openRequests];
  if (all.length === 0) return undefined;
  return { given: merge(change, [earlier?.given, result && given]), openRequests: all };
}

function merge({ join }: AnyChange, edits: readonly unknown[]): unknown {
  const [first, ...others] = edits.filter((one) => one !== undefined);
  return others.reduce((merged, edit) => join?.(merged, edit), first);
}
