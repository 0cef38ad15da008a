import { Refusal } from '#/core/failures/refusal';
import { refetchEverywhere } from '#/core/state/freshness';
import type { Turns } from '#/platform/turns';
import { type AnyChange, type Change, type Done, thingOf } from './change';
import { EditQueue } from './editQueue';
import { type Made, madeOf, type Sent, type SentChanges } from './sentChanges';
import { SubmissionSender } from './submissionSender';
import { ASK_AGAIN_AFTER, isTemporary, noAnswer, USUAL_WAY, whileSignedIn } from './waiting';

/** What is known of a change beside what is given. */
interface About<Before = unknown> extends Pick<Sent, 'draft'> {
  /** What is tried again. */
  readonly unsettled?: string;
  /** What the page knows of how it was before, in place of `prepare`. */
  readonly before?: () => Before | undefined;
}

/** The home of changes that are on their way. Each outlives its page, and goes once its outcome is known. */
export class Outbox {
  readonly #sender: SubmissionSender;
  readonly #edits: EditQueue;

  constructor(
    private readonly sent: SentChanges,
    private readonly inTurn: Turns,
    private readonly pause: (milliseconds: number) => Promise<unknown>,
  ) {
    this.#sender = new SubmissionSender(sent);
    this.#edits = new EditQueue(sent, this.#sender, inTurn, pause);
  }

  /**
   * Makes a change, or finds out that it has been made already.
   * @param about with its draft: changed since an answer got lost, it is still the same change
   * @returns nothing if a later edit takes this one along, and tells of both
   */
  make<Given, Result extends Done, Before>(
    change: Change<Given, Result, Before>,
    given: Given,
    about: About<Before> = {},
  ): Promise<Made<Given, Result> | undefined> {
    this.sent.tidy();
    const any = change as AnyChange;
    const { draft, unsettled } = about;
    const made = change.join
      ? this.#edits.save(any, given, { draft, isRetry: unsettled !== undefined })
      : this.#once(any, given, about);
    return made as Promise<Made<Given, Result> | undefined>;
  }

  /** What has been changed in a thing, and isn't known to be saved. */
  wishFor<Given, Before>(change: Change<Given, Done, Before>, id: string): Given | undefined {
    const any = change as AnyChange;
    return this.#edits.unsaved(any, `${change.kind} ${id}`) as Given | undefined;
  }

  /**
   * Continues with a submission whose page was closed. Edits are sent; of all others, only the outcome is
   * verified.
   * @returns `undefined` if there is nothing to report yet
   */
  async recall(change: AnyChange, sent: Sent): Promise<Made | undefined> {
    try {
      return await (change.join
        ? this.#edits.resume(change, sent)
        : this.#verifyLeft(change, sent));
    } catch (failure) {
      if (!isTemporary(failure)) throw failure;
      // Continues as soon as the app or the network returns.
      this.sent.letGo(sent.id);
      return undefined;
    }
  }

  async #verifyLeft(change: AnyChange, { id, thing, at, result }: Sent): Promise<Made | undefined> {
    const step = whileSignedIn(this.sent.place);
    // The balance that the user will read is to be that of afterwards. Whoever begins anew is asked at once.
    if (!change.verify && !result) await step(this.pause(at + USUAL_WAY - Date.now()));
    return this.inTurn(thing, async () => {
      const sent = this.sent.find(id);
      // Another tab has asked already.
      if (!sent || !this.sent.isUntold(sent)) return undefined;
      this.sent.hold(id);
      if (sent.result) return madeOf(sent, sent.result);
      const end = sent.at + USUAL_WAY;
      for (;;) {
        const made = await step(this.#sender.verify(change, sent));
        if (made) return made;
        if (Date.now() >= end) throw this.#sender.unresolved(change, sent, sent.given, noAnswer());
        await step(this.pause(ASK_AGAIN_AFTER));
      }
    });
  }

  /** The same change, whatever page or tab begins it anew, is not made twice unless the user says so. */
  #once(change: AnyChange, given: unknown, about: About): Promise<Made> {
    const { draft, unsettled } = about;
    const thing = thingOf(change, given);
    const step = whileSignedIn(this.sent.place);
    if (change.isNamed) this.sent.partFrom(draft, thing);
    const isTriedAgain = (one: Sent) =>
      one.id === unsettled || (draft !== undefined && one.draft === draft);
    const isIt = (one: Sent) => isTriedAgain(one) || one.thing === thing;
    /** What came of any others, the user knows. */
    const isKnown = (one: Sent) => one.result && !isTriedAgain(one) && !this.sent.isUntold(one);
    const known = this.sent.all.filter(isKnown).map(({ id }) => id);

    return this.inTurn(thing, async () => {
      const all = await step(this.sent.all);
      const earlier = all.filter((one) => isIt(one) && !known.includes(one.id));
      for (const one of earlier) {
        const made = await step(this.#findOut(change, one));
        if (made) return made;
        const mayRepeat = change.isSameTwice || (one.isAllowedAgain && isTriedAgain(one));
        if (!mayRepeat) throw this.#sender.unresolved(change, one, given, noAnswer());
      }
      // The draft was corrected. Keep the record of its first version, which may still arrive.
      for (const { id } of earlier.filter((one) => one.thing !== thing))
        this.sent.change(id, { draft: undefined });
      const before = await step(about.before ? about.before() : change.prepare?.(given));
      const same = earlier.findLast((one) => one.thing === thing);
      const sending = this.#sender.send(change, { thing, draft, given, before }, same);
      return step(sending.catch((failure) => this.#explain(change, earlier.at(-1), failure)));
    });
  }

  /** What has become of an earlier one, if that ends the matter. */
  async #findOut(change: AnyChange, earlier: Sent): Promise<Made | undefined> {
    if (!earlier.result) return this.#sender.verify(change, earlier);
    // Another tab has made it: here, nothing that shows knows of that.
    refetchEverywhere();
    return madeOf(earlier, earlier.result);
  }

  /** An earlier call may have arrived meanwhile, and be the reason for a refusal. */
  async #explain(change: AnyChange, earlier: Sent | undefined, failure: unknown): Promise<Made> {
    const isReason = earlier && failure instanceof Refusal;
    const made = isReason && (await this.#sender.verify(change, earlier));
    if (made) return made;
    throw failure;
  }
}
