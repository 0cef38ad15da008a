import type { Edit } from '#/core/records/edit';

/** Every change ends with a word for the person who made it. */
export interface Done {
  readonly message: string;
}

/**
 * A change at the backend that is more than a tap, declared once. What is given, what was there before and
 * what came of it are plain data: they are kept until the outcome is known, also beyond the page.
 *
 *     export const pointsRequest = change({
 *       kind: 'request for points',
 *       thing: ({ budgetId }) => budgetId,
 *       name: ({ reason }) => text('your_request', reason),
 *       send: (request: PointsRequest) => run(requestPoints, request),
 *       verify: async (request, before) => …,
 *     });
 */
export interface Change<Given, Result extends Done = Done, Before = void> {
  /** Stands in what is stored, so it stays the same. */
  readonly kind: string;
  /**
   * What it changes, such as the id of a group. Changes of one thing go one after the other. For something
   * new it says what is made: a second one alike is only sent when the user says so.
   */
  readonly thing: (given: Given) => string;
  /**
   * For something new that people know by its name, which `thing` gives: what they begin under another name,
   * while the first is still on its way, is a second one. Without this, it is the first one corrected.
   */
  readonly isNamed?: boolean;
  /** What the person calls it: 50 points for Ana from Buddies. */
  readonly name: (given: Given) => string;
  /** Asked right before sending, for what can be recognised only beside what was there before. */
  readonly prepare?: (given: Given) => Promise<Before>;
  /** @param note for edits: called right before saving, with the whole record before and after it */
  readonly send: (
    given: Given,
    before: Before,
    note?: (request: Edit<unknown>) => void,
  ) => Promise<Result>;
  /**
   * Finds out whether it was made, after its answer got lost. Only what belongs to this change proves that;
   * a balance that others move doesn't. To find nothing proves nothing, since it may still be on its way.
   */
  readonly verify?: (given: Given, before: Before) => Promise<Result | undefined>;
  /** Others can remove it once it has arrived, so if `verify` doesn't find it, it may still have arrived. */
  readonly mayDisappear?: boolean;
  /** Made twice it is the same as once, as with a deletion or an edit: it is simply sent again. */
  readonly isSameTwice?: boolean;
  /**
   * For what can be done only once, such as answering a request. If an earlier submission has arrived, a later
   * one is obsolete, even with other content.
   */
  readonly happensOnce?: boolean;
  /**
   * Has an earlier one of the same thing, which isn't known to be made, go along with this one. So what came
   * last stays. For edits.
   */
  readonly join?: (earlier: Given, now: Given) => Given;
  /**
   * For edits: returns an edit that restores the saved fields which one of these older requests has
   * overwritten, and keeps what others have entered since.
   */
  readonly restoring?: (
    saved: Given,
    older: readonly Edit<unknown>[],
  ) => Promise<Given | undefined>;
  /** For edits with a file: whether this older request would overwrite it without a way to restore it. */
  readonly mustWaitFor?: (edit: Given, older: Edit<unknown>) => boolean;
  /** What the user should see when they decide to send it once more, such as the present balance. */
  readonly hint?: (given: Given) => Promise<string>;
}

/** For who keeps changes, it doesn't matter what they are. */
export type AnyChange = Change<unknown, Done, unknown>;

/** Only for the types: what is given, and what comes of it, follow from the functions. */
export const change = <Given, Result extends Done = Done, Before = void>(
  declared: Change<Given, Result, Before>,
) => declared;

/** Identifies what is submitted, among all kinds. */
export const thingOf = ({ kind, thing }: AnyChange, given: unknown) => `${kind} ${thing(given)}`;
