/*
 * Stands in for a running page of the app: it sets up the services, sends submissions and passes
 * their outcomes to a reader, who answers like a user. A submission goes from submit through press
 * to a guarded run, and a failure comes back through the reader, whose button decides whether to
 * retry. Sheets, toasts and resumed submissions each have their own queue. Constructing a page
 * replaces global services, so each page that is open at the same time needs its own copy of the
 * modules.
 */
import { resetServices } from '#/core/locator/services';
import { AppPreferences } from '#/core/preferences/appPreferences';
import { preferences } from '#/core/preferences/preferences';
import { sleep } from '#/core/sleep';
import { type FailureReport, type GuardOptions, runGuarded } from '#/core/state/runGuarded';
import { createQueue } from '#/platform/createQueue';
import { backgroundOutcome } from '../backgroundOutcome';
import { type Draft, finishPress } from '../draft';
import { hasOrphanedPresses, orphanedPresses } from '../orphanedPresses';
import type { PressOptions } from '../press';
import { createPress, runSubmission, type SubmitOptions } from '../runSubmission';
import type { Submission, SubmissionResult } from '../submission';
import {
  deleteOtherUsersData,
  deleteUnsentData,
  outbox,
  releaseUnsentData,
  submissionStore,
} from '../unsentData';
import { ClosablePage } from './closablePage';
import { type Button, type FailureMessage, toFailureMessage } from './failureMessage';
import type { SimulatedBrowser } from './simulatedBrowser';
import { createSubmissions } from './simulatedSubmissions';

/** Runs a step while a message is visible. Messages are shown one at a time. */
export type Show = <T>(step: () => Promise<T>) => Promise<T>;

/**
 * Neither waits in a queue nor covers the page, so the user can go on while the message is
 * visible.
 */
export const showAtOnce: Show = (step) => step();

/** The user, or a test that plays the user. */
export interface Reader {
  /** Returns the button that the user taps. */
  readFailure(message: FailureMessage, show: Show): Promise<Button>;
  /**
   * The message consists of a subject, a separator and the result, such as "50 for Tom: done".
   * Readers split it there to find the press that it belongs to.
   */
  readSuccess(message: string, show: Show): Promise<void>;
}

/**
 * The form itself decides when it is open, while the page sets isSending during a press.
 */
interface SimulatedForm {
  readonly isOpen: boolean;
  isSending: boolean;
}

interface FormOptions {
  readonly reader?: Reader;
  readonly draft?: Draft;
  readonly form?: SimulatedForm;
}

type SubmissionOptions = FormOptions &
  SubmitOptions<string, SubmissionResult> &
  Pick<PressOptions, 'before'>;

/** A page of the app without its views. It uses the outbox like the hooks do. */
export class SimulatedPage extends ClosablePage {
  /**
   * Initialized after super(browser) has returned, which matters because createSubmissions reads
   * page.browser at once.
   */
  readonly submissions = createSubmissions(this);
  /** Whether a sheet covers the page. The user must close it before doing anything else. */
  isCovered = false;
  readonly #showSheetsInOrder = createQueue();
  readonly #showToastsInOrder = createQueue();
  readonly #resumeInOrder = createQueue();

  constructor(
    browser: SimulatedBrowser,
    private readonly reader: Reader,
  ) {
    super(browser);
    resetServices();
    const userData = { listUserDetails: async () => [], clearUserDetails: async () => {} };
    const store = this.whileOpenStore(browser.plainStore);
    // Must come before the outbox is replaced: submissionStore() takes its store from
    // preferences() when it is created, and would otherwise not use the store of this page.
    preferences.replace(new AppPreferences(store, browser.secureStore, userData));
    // These steps bypass the tracking of the default outbox, so whenSubmissionsSettled doesn't
    // wait for them.
    outbox.replace({
      store: submissionStore(),
      runExclusive: this.runExclusive,
      sleep: (milliseconds) => this.whileOpen(sleep(milliseconds)),
    });
    backgroundOutcome().subscribe(() => this.#showBackgroundOutcome());
    deleteOtherUsersData();
  }

  /** Like the function that `useSubmission` returns. */
  submit<Before>(
    submission: Submission<string, SubmissionResult, Before>,
    input: string,
    { form, reader, before, ...options }: SubmissionOptions,
  ): Promise<void> {
    // Without a form, as for payments and votes, the submission counts as open. These are
    // functions because a form may close while its press is running.
    const isOpen = () => form?.isOpen !== false;
    const canContinue = () => options.continueEditing !== undefined && isOpen();
    return this.press(
      createPress(submission, { before, canContinue }),
      (press) => runSubmission(press, submission, input, options, isOpen),
      { form, reader, draft: options.draft },
    );
  }

  /** Like the function that `usePress` returns. */
  async press<P extends { close(): void }>(
    press: P,
    send: (press: P) => Promise<void>,
    { draft, reader, form }: FormOptions,
  ): Promise<void> {
    // A form sends one press at a time, and a second call returns without sending. Presses without
    // a form may overlap.
    if (form?.isSending) return;
    const setSending = (isSending: boolean) => {
      if (form) form.isSending = isSending;
    };
    // Not awaited here, because finishPress takes the promise of the run together with the press
    // and its draft.
    const isFinished = this.#run(() => send(press), reader, {
      onStart: () => setSending(true),
      onComplete: () => setSending(false),
    });
    await finishPress(press, isFinished, draft);
  }

  #run(action: () => Promise<void>, reader = this.reader, options?: GuardOptions): Promise<void> {
    const commonBloc = {
      showLoading() {},
      hideLoading() {},
      reportException: (report: FailureReport) => this.#showFailure(report, reader),
    };
    return runGuarded({ name: 'Page', commonBloc }, action, { isUserWaiting: true, ...options });
  }

  async #showFailure(report: FailureReport, reader: Reader): Promise<void> {
    if (!this.browser.user) return;
    // Nobody reads the failures of a page that is closing.
    if (this.isClosing) await new Promise(() => {});
    const message = toFailureMessage(report);
    // A toast doesn't wait for the user.
    if (message.isToast) return void reader.readFailure(message, showAtOnce);
    const button = await reader.readFailure(message, this.#showSheet);
    if (button === 'try again') void report.doOnRetry?.();
    if (button === 'send again') void report.sendAnyway?.();
  }

  readonly #showSheet: Show = (step) =>
    this.#showSheetsInOrder(async () => {
      // Set only when the sheet gets its turn, not while it waits behind another one.
      this.isCovered = true;
      const result = await this.whileOpen(step());
      this.isCovered = false;
      return result;
    });

  /** Like `showBackgroundOutcome`. */
  #showBackgroundOutcome(): void {
    // An outcome with a message is a success, and one without is shown as not sent. Edits whose
    // form has closed set no id, so there is nothing to claim or to mark as read for them.
    const { id, name = '', message } = backgroundOutcome().value ?? {};
    if (id) submissionStore().claim(id);
    const showToast: Show = (step) =>
      this.#showToastsInOrder(() => {
        // Claimed at once but marked as read only when the toast gets its turn, so an outcome that
        // is still waiting in the queue isn't marked yet.
        if (id) submissionStore().markAsRead(id);
        return this.whileOpen(step());
      });
    if (message) return void this.reader.readSuccess(`${name}: ${message}`, showToast);
    const failure = { reason: 'not_sent', subject: name, next: '', isToast: true } as const;
    void this.reader.readFailure({ ...failure, buttons: ['close'] }, showToast);
  }

  /** Like `resumeSubmissions`. */
  resume(): Promise<void> {
    return this.#resumeInOrder(async () => {
      // Checked inside the queued step, so that a call sees what the calls before it have left to
      // do.
      if (!hasOrphanedPresses()) return;
      const presses = orphanedPresses(Object.values(this.submissions));
      await Promise.all(
        presses.map((press) => finishPress(press, this.#run(press.run), press.draft)),
      );
    });
  }

  /** @param hasCrashed whether the page can't release its drafts and submissions */
  close(hasCrashed = false): Promise<void> {
    // Comes before stop, while the store that whileOpenStore wraps still belongs to an open page.
    if (!hasCrashed) releaseUnsentData();
    return this.stop(hasCrashed);
  }

  signOut(): void {
    deleteUnsentData();
    this.browser.endSession();
  }
}
