import type { Edit } from '#/core/records/edit';

/** Every result has a message for the user. */
export interface SubmissionResult {
  readonly message: string;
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
   * Identifies what is edited or created, such as the id of a group or the text of a post.
   * Submissions with the same key run one at a time, and a second one is only sent if the user
   * agrees.
   */
  readonly dedupeKey: (input: Input) => string;
  /**
   * For forms that create something with a name, such as a group: whether a submission with another
   * name creates a second item while the first one is in flight. By default, it counts as a
   * correction of the first.
   */
  readonly isNewIfKeyChanges?: boolean;
  /** The name for messages, such as "50 points for Ana from Buddies". */
  readonly name: (input: Input) => string;
  /**
   * Runs right before `send`. Loads the previous state that `verify` needs to recognize the
   * submission.
   */
  readonly prepare?: (input: Input) => Promise<Before>;
  /**
   * @param onSaving for edits: called right before saving, with the whole record before and after
   * it
   */
  readonly send: (
    input: Input,
    before: Before,
    onSaving?: (request: Edit<unknown>) => void,
  ) => Promise<Result>;
  /**
   * Checks after a lost response whether the backend has processed the submission. It must look for
   * something that only this submission creates, not for a balance that others change too.
   * `undefined` means that it wasn't found so far, but may still arrive.
   */
  readonly verify?: (input: Input, before: Before) => Promise<Result | undefined>;
  /** Others can remove the created item. If `verify` doesn't find it, it may still have arrived. */
  readonly mayDisappear?: boolean;
  /** The submission is idempotent, such as a deletion or an edit, and can be retried. */
  readonly isIdempotent?: boolean;
  /**
   * For what can be done only once, such as answering a request. If an earlier submission has
   * arrived, a later one is obsolete, even with other content.
   */
  readonly happensOnce?: boolean;
  /**
   * For edits: merges an unsaved edit with a later one of the same record. The later values win.
   */
  readonly mergeEdits?: (earlierEdit: Input, laterEdit: Input) => Input;
  /**
   * For edits: returns an edit that restores the saved fields which one of these older requests has
   * overwritten, and keeps what others have entered since.
   */
  readonly findOverwritten?: (
    savedEdit: Input,
    olderRequests: readonly Edit<unknown>[],
  ) => Promise<Input | undefined>;
  /**
   * For edits with a file: whether to wait until this older request can't arrive any more. It would
   * overwrite the file, which can't be restored.
   */
  readonly mustWaitFor?: (edit: Input, olderRequest: Edit<unknown>) => boolean;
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
