import { Unsettled } from '#/core/failures/outcomeUnknown';
import { Refusal } from '#/core/failures/refusal';
import { refetchEverywhere } from '#/core/state/freshness';
import type { Turns } from '#/platform/turns';
import type { AnyChange, Change, Done } from './change';
import { type Made, madeOf, type Sent, type SentChanges } from './sentChanges';
import {
  ASK_AGAIN_AFTER,
  isSame,
  LONGEST_WAY,
  noAnswer,
  USUAL_WAY,
  whileSignedIn,
} from './waiting';

/** What is known of a change beside what is given. */
interface About<Before = unknown> extends Pick<Sent, 'draft'> {
  /** What is tried again. */
  readonly unsettled?: string;
  /** What the page knows of how it was before, in place of `prepare`. */
  readonly before?: () => Before | undefined;
}

/** The home of changes that are on their way. Each outlives its page, and goes once its outcome is known. */
export class Outbox {
  /** The edits that were pressed in this page, the latest last, until their turn is over. */
  #presses: readonly Pick<Sent, 'thing' | 'given'>[] = [];

  constructor(
    private readonly sent: SentChanges,
    private readonly inTurn: Turns,
    private readonly pause: (milliseconds: number) => Promise<unknown>,
  ) {}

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
    const made = change.join ? this.#joined(any, given, about) : this.#once(any, given, about);
    return made as Promise<Made<Given, Result> | undefined>;
  }

  /** What has been changed in a thing, and isn't known to be saved. */
  wishFor<Given, Before>(change: Change<Given, Done, Before>, id: string): Given | undefined {
    const { kind, join } = change as AnyChange;
    const thing = `${kind} ${id}`;
    const pressed = this.#presses.filter((one) => one.thing === thing).map(({ given }) => given);
    return joinedBy(join, [unsavedIn(this.sent.latest(thing)), ...pressed]) as Given | undefined;
  }

  /** Finds out what has become of such a change, without sending anything. */
  async recall(change: AnyChange, { id, thing, at, result }: Sent): Promise<Made | undefined> {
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
        const made = await step(this.sent.prove(change, sent));
        if (made) return made;
        if (Date.now() >= end) throw this.sent.unsettled(change, sent, sent.given, noAnswer());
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
        if (!mayRepeat) throw this.sent.unsettled(change, one, given, noAnswer());
      }
      // The draft was corrected. Keep the record of its first version, which may still arrive.
      for (const { id } of earlier.filter((one) => one.thing !== thing))
        this.sent.change(id, { draft: undefined });
      const before = await step(about.before ? about.before() : change.prepare?.(given));
      const same = earlier.findLast((one) => one.thing === thing);
      const sending = this.sent.send(change, { thing, draft, given, before }, same);
      return step(sending.catch((failure) => this.#explain(change, earlier.at(-1), failure)));
    });
  }

  /** What has become of an earlier one, if that ends the matter. */
  async #findOut(change: AnyChange, earlier: Sent): Promise<Made | undefined> {
    if (!earlier.result) return this.sent.prove(change, earlier);
    // Another tab has made it: here, nothing that shows knows of that.
    refetchEverywhere();
    return madeOf(earlier, earlier.result);
  }

  /** An earlier call may have arrived meanwhile, and be the reason for a refusal. */
  async #explain(change: AnyChange, earlier: Sent | undefined, failure: unknown): Promise<Made> {
    const isReason = earlier && failure instanceof Refusal;
    const made = isReason && (await this.sent.prove(change, earlier));
    if (made) return made;
    throw failure;
  }

  /** Edits of one thing are one wish, whichever page or tab they come from. So what was saved last stays. */
  #joined(change: AnyChange, given: unknown, about: About): Promise<Made | undefined> {
    const { draft, unsettled } = about;
    const thing = thingOf(change, given);
    const step = whileSignedIn(this.sent.place);
    // Tried again, it saves what is still unsaved by then: the user may have changed the same anew.
    const press = { thing, given: unsettled ? undefined : given };
    this.#presses = [...this.#presses, press];
    return this.inTurn(thing, async () => {
      const last = await step(this.sent.latest(thing));
      const wish = joinedBy(change.join, [unsavedIn(last), press.given]);
      if (!wish) return last?.result && madeOf(last, last.result);
      const earlier = await step(this.#outlast(change, thing, wish));
      // Whoever tries again hasn't seen what others have changed since.
      const before = unsettled && earlier?.before;
      const sending = this.sent.send(change, { thing, draft, given: wish, before }, earlier);
      const made = await step(sending.catch((failure) => this.#recover(change, thing, failure)));
      return made && { ...made, given };
    }).finally(() => {
      this.#presses = this.#presses.filter((one) => one !== press);
    });
  }

  /** Until nothing else of this thing can arrive any more, and undo what is sent now. */
  async #outlast(change: AnyChange, thing: string, wish: unknown): Promise<Sent | undefined> {
    for (;;) {
      const last = this.sent.latest(thing);
      if (!last?.calls || isSame(last.given, wish)) return last;
      const hasArrived = last.calls === 1 && (await this.sent.prove(change, last));
      if (hasArrived) continue;
      if (Date.now() > last.at + LONGEST_WAY) this.sent.change(last.id, { calls: 0 });
      else await this.pause(ASK_AGAIN_AFTER);
    }
  }

  /** Of an edit that got lost, mostly only the answer is missing. */
  async #recover(change: AnyChange, thing: string, failure: unknown): Promise<Made | undefined> {
    if (!(failure instanceof Unsettled)) throw failure;
    // The next press waits for this one, and takes it along.
    if (this.#presses.filter((one) => one.thing === thing).length > 1) return undefined;
    const sent = this.sent.find(failure.id);
    const made = sent && (await this.sent.prove(change, sent).catch(() => undefined));
    if (made) return made;
    throw failure;
  }
}

const thingOf = ({ kind, thing }: AnyChange, given: unknown) => `${kind} ${thing(given)}`;

const unsavedIn = (sent: Sent | undefined) =>
  sent?.result || sent?.isOvertaken ? undefined : sent?.given;

/** Some of them have nothing new. */
function joinedBy(join: AnyChange['join'], edits: readonly unknown[]): unknown {
  const [first, ...others] = edits.filter((one) => one !== undefined);
  return others.reduce((wish, edit) => join?.(wish, edit), first);
}
