import type { Edit } from '#/core/records/edit';

/** Every change ends with a word for the person who made it. */
export interface SubmissionResult {
  readonly message: string;
}

/**
 * A change at the backend that is more than a tap, declared once. What is given, what was there before and
 * what came of it are plain data: they are kept until the outcome is known, also beyond the page.
 *
 *     export const pointsRequest = submission({
 *       kind: 'request for points',
 *       dedupeKey: ({ budgetId }) => budgetId,
 *       name: ({ reason }) => text('your_request', reason),
 *       send: (request: PointsRequest) => run(requestPoints, request),
 *       verify: async (request, before) => …,
 *     });
 */
export interface Submission<
  Input,
  Result extends SubmissionResult = SubmissionResult,
  Before = void,
> {
  /** Stands in what is stored, so it stays the same. */
  readonly kind: string;
  /**
   * What it changes, such as the id of a group. Changes of one thing go one after the other. For something
   * new it says what is made: a second one alike is only sent when the user says so.
   */
  readonly dedupeKey: (input: Input) => string;
  /**
   * For something new that people know by its name, which `dedupeKey` gives: what they begin under another name,
   * while the first is still on its way, is a second one. Without this, it is the first one corrected.
   */
  readonly isNewIfKeyChanges?: boolean;
  /** What the person calls it: 50 points for Ana from Buddies. */
  readonly name: (input: Input) => string;
  /** Asked right before sending, for what can be recognised only beside what was there before. */
  readonly prepare?: (input: Input) => Promise<Before>;
  /** @param note for edits: called right before saving, with the whole record before and after it */
  readonly send: (
    input: Input,
    before: Before,
    note?: (request: Edit<unknown>) => void,
  ) => Promise<Result>;
  /**
   * Finds out whether it was made, after its answer got lost. Only what belongs to this change proves that;
   * a balance that others move doesn't. To find nothing proves nothing, since it may still be on its way.
   */
  readonly verify?: (input: Input, before: Before) => Promise<Result | undefined>;
  /** Others can remove it once it has arrived, so if `verify` doesn't find it, it may still have arrived. */
  readonly mayDisappear?: boolean;
  /** Made twice it is the same as once, as with a deletion or an edit: it is simply sent again. */
  readonly isIdempotent?: boolean;
  /**
   * For what can be done only once, such as answering a request. If an earlier submission has arrived, a later
   * one is obsolete, even with other content.
   */
  readonly happensOnce?: boolean;
  /**
   * Has an earlier one of the same thing, which isn't known to be made, go along with this one. So what came
   * last stays. For edits.
   */
  readonly mergeEdits?: (earlier: Input, now: Input) => Input;
  /**
   * For edits: returns an edit that restores the saved fields which one of these older requests has
   * overwritten, and keeps what others have entered since.
   */
  readonly restoring?: (
    saved: Input,
    older: readonly Edit<unknown>[],
  ) => Promise<Input | undefined>;
  /** For edits with a file: whether this older request would overwrite it without a way to restore it. */
  readonly mustWaitFor?: (edit: Input, older: Edit<unknown>) => boolean;
  /** What the user should see when they decide to send it once more, such as the present balance. */
  readonly hint?: (input: Input) => Promise<string>;
}

/** For who keeps changes, it doesn't matter what they are. */
export type AnySubmission = Submission<unknown, SubmissionResult, unknown>;

/** Only for the types: what is given, and what comes of it, follow from the functions. */
export const submission = <
  Input,
  Result extends SubmissionResult = SubmissionResult,
  Before = void,
>(
  declared: Submission<Input, Result, Before>,
) => declared;

/** Identifies what is submitted, among all kinds. */
export const dedupeKeyOf = ({ kind, dedupeKey }: AnySubmission, input: unknown) =>
  `${kind} ${dedupeKey(input)}`;
