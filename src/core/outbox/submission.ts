/** Milliseconds until the backend has surely finished a request that timed out. */
export const SERVER_TIMEOUT_MS = 70_000;
/** Milliseconds after which a request without a response fails in the app. */
export const CLIENT_TIMEOUT_MS = 30_000;
/**
 * Milliseconds for which a submission is stored after the user has seen its outcome, or that this
 * is unknown. Less than a day, so that the same post on the next morning counts as a new one.
 */
export const DEDUPE_WINDOW_MS = 20 * 60 * 60_000;
export const VERIFY_INTERVAL_MS = 3000;

/** Every result has a message for the user. */
export interface SubmissionResult {
  readonly message: string;
}

export interface CompletedSubmission<Input = unknown, Result = SubmissionResult> {
  readonly id: string;
  readonly result: Result;
  /** The input that has arrived. It may be an earlier version. */
  readonly input: Input;
}

/**
 * Something that the user sends and that is more than a tap, such as a payment or a post. The
 * input, `Before` and the result are plain data: they are stored until the user has seen the
 * outcome, also after a reload.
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
  /** The name of this kind in stored data. It must never change. */
  readonly kind: string;
  /**
   * Identifies what is created or changed, such as the text of a post. Submissions with the same
   * key are sent one after the other.
   */
  readonly dedupeKey: (input: Input) => string;
  /** The name for messages, such as "50 points for Ana from Buddies". */
  readonly name: (input: Input) => string;
  /**
   * Runs right before `send`. Loads the previous state that `verify` needs to recognize the
   * submission.
   */
  readonly prepare?: (input: Input) => Promise<Before>;
  readonly send: (input: Input, before: Before) => Promise<Result>;
  /**
   * Checks after a lost response whether the backend has processed the submission. It must look for
   * something that only this submission creates, not for a balance that others change too.
   * `undefined` means that it wasn't found so far, but may still arrive.
   */
  readonly verify?: (input: Input, before: Before) => Promise<Result | undefined>;
  /** Others can remove the created item. If `verify` doesn't find it, it may still have arrived. */
  readonly mayDisappear?: boolean;
  /** The submission is idempotent, such as a deletion, and can be retried. */
  readonly isIdempotent?: boolean;
  /**
   * For what can be done only once, such as answering a request. If an earlier submission has
   * arrived, a later one is obsolete, even with other content.
   */
  readonly happensOnce?: boolean;
  /**
   * Loads what the user should see when deciding whether to send it again, such as the current
   * balance.
   */
  readonly hint?: (input: Input) => Promise<string>;
}

export type AnySubmission = Submission<unknown, SubmissionResult, unknown>;

/**
 * Declares a submission. TypeScript infers the types of the input and the result from its
 * functions.
 */
export const submission = <
  Input,
  Result extends SubmissionResult = SubmissionResult,
  Before = void,
>(
  declaration: Submission<Input, Result, Before>,
) => declaration;

/** The `dedupeKey` with the kind, which makes it unique among all submissions. */
export const dedupeKeyOf = ({ kind, dedupeKey }: AnySubmission, input: unknown) =>
  `${kind} ${dedupeKey(input)}`;
