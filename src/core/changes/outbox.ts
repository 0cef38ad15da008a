import { OutcomeUnknown, Unsettled } from '#/core/failures/outcomeUnknown';
import { Refusal } from '#/core/failures/refusal';
import type { RemoteException } from '#/core/failures/remoteException';
import { WORK } from '#/core/preferences/appPreferences';
import { refetchEverywhere } from '#/core/state/freshness';
import type { Change, Done } from './change';
import { type Kept, Shelf } from './shelf';
import {
  ASK_AGAIN_AFTER,
  isSame,
  LONGEST_DOUBT,
  noAnswer,
  type Surroundings,
  USUAL_WAY,
  unlessEmpty,
  whileSignedIn,
} from './waiting';

const DAY = 24 * 60 * 60_000;

/** A change that was sent. */
export interface Sent extends Kept {
  readonly kind: string;
  readonly thing: string;
  /** The draft that it was made of. */
  readonly draft?: string;
  readonly given: unknown;
  readonly before?: unknown;
  /** What came of it, for others who wait for that. */
  readonly result?: Done;
  /** The user knows that its outcome is unknown. */
  readonly isTold?: boolean;
  /** The user has allowed to send it once more. */
  readonly isAllowedAgain?: boolean;
  /** The earlier attempts that it was sent in place of. */
  readonly insteadOf?: readonly string[];
}

/** What is known of a change beside what is given. */
interface About<Before> extends Pick<Sent, 'draft'> {
  /** The attempt that is tried again. */
  readonly unsettled?: string;
  /** In place of what `prepare` would ask for. */
  readonly known?: { readonly before: Before | undefined };
}

export interface Made<Given, Result> {
  readonly result: Result;
  /** What has been made: after a lost answer it may differ from what was given now. */
  readonly given: Given;
}

/**
 * The home of changes that are on their way. Each outlives its page, and goes once its outcome is known. The
 * same change, whatever page or tab begins it anew, is not made twice unless the user says so.
 */
export class Outbox {
  readonly #sent: Shelf<Sent>;

  constructor(private readonly around: Surroundings) {
    this.#sent = new Shelf<Sent>(`${WORK}sent.`, around.place, LONGEST_DOUBT);
  }

  /**
   * Makes a change, or finds out that it has been made already.
   * @param about with its draft: changed since an answer got lost, it is still the same change
   */
  make<Given, Result extends Done, Before>(
    change: Change<Given, Result, Before>,
    given: Given,
    { draft, unsettled, known: page }: About<Before> = {},
  ): Promise<Made<Given, Result>> {
    const thing = `${change.kind} ${change.thing(given)}`;
    const step = whileSignedIn(this.around.place);
    this.#tidy();
    const isRecent = ({ at }: Sent) => Date.now() - at < LONGEST_DOUBT;
    const isIt = (one: Sent) => one.thing === thing || (draft !== undefined && one.draft === draft);
    /** The same question may have been open in two tabs, and answered with "Send Again" in the other one. */
    const isSentAgain = (one: Sent) =>
      unsettled !== undefined && one.insteadOf?.includes(unsettled) && isSame(one.given, given);
    const all = () =>
      this.#sent.all.filter(
        (one) => one.id === unsettled || isSentAgain(one) || (isIt(one) && isRecent(one)),
      );
    /** What came of any others, the user doesn't know yet. */
    const isTriedAgain = (one: Sent) =>
      one.id === unsettled || isSentAgain(one) || (draft !== undefined && one.draft === draft);
    const known = all().flatMap((one) => (one.result && !isTriedAgain(one) ? one.id : []));

    return this.around.inTurn(thing, async () => {
      const earlier = await step(all().filter(({ id }) => !known.includes(id)));
      for (const one of earlier) {
        const made = await step(this.#findOut(change, one, given));
        if (made) return made;
      }
      const before = (page ? page.before : await step(change.prepare?.(given))) as Before;
      const insteadOf = earlier.flatMap((one) => [one.id, ...(one.insteadOf ?? [])]);
      const sent = this.#sent.add({ kind: change.kind, thing, draft, given, before, insteadOf });
      return step(this.#send(change, sent, earlier));
    });
  }

  /** What this tab has sent before it was loaded again, or another one that has closed. */
  get left(): readonly Sent[] {
    this.#tidy();
    return this.#sent.all.filter((one) => !one.result && !one.isTold && this.#sent.isLeft(one));
  }

  /** Finds out what has become of such a change, without sending anything. */
  async recall<Given, Result extends Done, Before>(
    change: Change<Given, Result, Before>,
    { id, thing, at }: Sent,
  ): Promise<Made<Given, Result> | undefined> {
    const step = whileSignedIn(this.around.place);
    // The balance that the user will read is to be that of afterwards. Whoever begins anew is asked at once.
    if (!change.verify) await step(this.around.pause(at + USUAL_WAY - Date.now()));
    return this.around.inTurn(thing, async () => {
      const sent = this.#sent.find(id);
      // Another tab has asked already.
      if (!sent || sent.result || sent.isTold || !this.#sent.isLeft(sent)) return undefined;
      this.#sent.hold(id);
      const end = sent.at + USUAL_WAY;
      for (;;) {
        const made = await step(this.#prove(change, sent));
        if (made) return made;
        const given = sent.given as Given;
        if (Date.now() >= end) throw await this.#unsettled(change, sent, given, noAnswer());
        await step(this.around.pause(ASK_AGAIN_AFTER));
      }
    });
  }

  /** The page is about to close: whoever comes next looks after what it has sent. */
  leave(): void {
    this.#sent.letGoOfAll();
  }

  /** Nothing of this user stays. */
  forget(): void {
    this.#sent.forget();
  }

  /** What has become of an earlier one, if that ends the matter. */
  async #findOut<Given, Result extends Done, Before>(
    change: Change<Given, Result, Before>,
    earlier: Sent,
    now: Given,
  ): Promise<Made<Given, Result> | undefined> {
    if (earlier.result) {
      // Another tab has made it: here, nothing that shows knows of that.
      refetchEverywhere();
      return madeOf(earlier, earlier.result as Result);
    }
    const made = await this.#prove(change, earlier);
    if (made || change.isSameTwice || earlier.isAllowedAgain) return made;
    throw await this.#unsettled(change, earlier, now, noAnswer());
  }

  async #send<Given, Result extends Done, Before>(
    change: Change<Given, Result, Before>,
    sent: Sent,
    earlier: readonly Sent[],
  ): Promise<Made<Given, Result>> {
    const { given, before } = sent;
    /** The user has agreed that they may arrive as well. */
    const forgetEarlier = () => {
      for (const { id } of earlier) this.#sent.remove(id);
    };
    try {
      const result = await change.send(given as Given, before as Before);
      forgetEarlier();
      return this.#end(sent, result);
    } catch (failure) {
      if (failure instanceof OutcomeUnknown) {
        forgetEarlier();
        throw await this.#unsettled(change, sent, given as Given, failure);
      }
      this.#sent.remove(sent.id);
      // An earlier attempt may have arrived meanwhile, and be the reason for the refusal.
      for (const one of failure instanceof Refusal ? earlier : []) {
        const made = await this.#prove(change, one);
        if (made) return made;
      }
      throw failure;
    }
  }

  async #prove<Given, Result extends Done, Before>(
    { verify }: Change<Given, Result, Before>,
    sent: Sent,
  ): Promise<Made<Given, Result> | undefined> {
    const found = await unlessEmpty(verify?.(sent.given as Given, sent.before as Before));
    return found && this.#end(sent, found);
  }

  #end<Given, Result extends Done>(sent: Sent, result: Result): Made<Given, Result> {
    this.#sent.change(sent.id, { result, before: undefined, at: Date.now() });
    setTimeout(() => this.#tidy(), LONGEST_DOUBT + 1000);
    return madeOf(sent, result);
  }

  async #unsettled<Given, Result extends Done, Before>(
    { verify, isSameTwice, name, hint }: Change<Given, Result, Before>,
    sent: Sent,
    now: Given,
    failure: RemoteException,
  ): Promise<Unsettled> {
    // The question is asked on this page now.
    this.#sent.hold(sent.id);
    const subject = name(sent.given as Given);
    const mayFindOut = isSameTwice || (verify && failure instanceof OutcomeUnknown);
    const decision = mayFindOut
      ? undefined
      : {
          isBeyondProof: !verify,
          hint: (await hint?.(now).catch(() => '')) ?? '',
          next: isSame(sent.given, now) ? '' : name(now),
          allow: () => this.#sent.change(sent.id, { isAllowedAgain: true }),
        };
    const unsettled = new Unsettled(failure, subject, sent.id, decision);
    unsettled.onRead = () => this.#sent.change(sent.id, { isTold: true });
    return unsettled;
  }

  #tidy(): void {
    const { owner } = this.around.place;
    const mine = owner();
    this.#sent.forget((one) => {
      if (mine && one.owner !== mine) return true;
      // Another tab may still ask about the one in whose place it was sent.
      if (Date.now() - one.at < (one.insteadOf?.length ? DAY : LONGEST_DOUBT)) return false;
      // As long as its page is open, it can be tried again there.
      return one.result !== undefined || (one.isTold === true && this.#sent.isLeft(one));
    });
  }
}

const madeOf = <Given, Result>({ given }: Sent, result: Result): Made<Given, Result> => ({
  result,
  given: given as Given,
});
