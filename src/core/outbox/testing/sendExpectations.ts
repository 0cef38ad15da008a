import type { Button, FailureMessage } from './failureMessage';
import type { Scenario } from './scenario';
import type { SimulatedPage } from './simulatedPage';

/** Milliseconds after which an equal submission counts as a second one. */
const SAME_DAY_MS = 20 * 60 * 60_000;
/** A page that still shows a message after this time may have crashed. Another one repeats it. */
export const CRASH_TIMEOUT_MS = 8 * 60_000;

const isOverdue = (claimedAt: number) => Date.now() - claimedAt > CRASH_TIMEOUT_MS;

export interface SendPress {
  readonly user: string;
  readonly content: string;
  readonly pressedAt: number;
  /** The page that reports the outcome, since `claimedAt`. */
  page: SimulatedPage;
  claimedAt: number;
  /** Whether the user has read that the submission may have arrived. */
  isUnknown: boolean;
  /** Whether two pages report the outcome, because the first message was open for long. */
  isReportedTwice: boolean;
  /** Whether the user has closed the message about the outcome. */
  isRead: boolean;
  /** Whether the user has since read about this content, or found it in a form. */
  isExplained: boolean;
  /** The time of the last message about the outcome. */
  reportedAt: number;
}

const unknownOutcomes = new Set<string>(['beyond_proof', 'outcome_unknown', 'still_unknown']);

/** Votes can be repeated, because only the first one counts. */
export const isVote = (content: string) => content.startsWith('vote');

/** Checks what users may expect when they send payments and posts. */
export class SendExpectations {
  readonly #presses: SendPress[] = [];
  /** The results that users have read, with the number of equal items in the backend at that time. */
  readonly #results: { content: string; readAt: number; count: number }[] = [];
  /** The contents that users have repeated on purpose, with one entry for each repetition. */
  readonly #repetitions: string[] = [];
  /** The time of the last message that a user has read about each content. */
  readonly #readAt = new Map<string, number>();

  constructor(private readonly scenario: Scenario) {}

  press(content: string, page: SimulatedPage): SendPress {
    const now = Date.now();
    if (now - (this.#readAt.get(content) ?? now) > SAME_DAY_MS) this.#repetitions.push(content);
    const state = {
      page,
      claimedAt: now,
      isUnknown: false,
      isReportedTwice: false,
      isRead: false,
      isExplained: false,
      reportedAt: 0,
    };
    const press = { user: page.browser.user, content, pressedAt: now, ...state };
    this.#presses.push(press);
    return press;
  }

  #pressesOf = (content: string) => this.#presses.filter((press) => press.content === content);

  #countArrivals = (content: string) =>
    this.scenario.backend.items.filter((item) => item.hasArrived && item.content === content)
      .length;

  /**
   * Returns the press whose outcome a page reports although its form has closed.
   * @param reason the reason of a failure
   */
  findPress(
    content: string,
    page: SimulatedPage,
    reason?: FailureMessage['reason'],
  ): SendPress | undefined {
    const unreadPresses = this.#pressesOf(content).filter(({ isRead }) => !isRead);
    // Earlier presses may have been sent, so the message is probably about the last one.
    if (reason === 'not_sent')
      unreadPresses.reverse().sort((a, b) => Number(a.isUnknown) - Number(b.isUnknown));
    // The first failure of a press is shown in its form.
    const isUnreported = ({ pressedAt, claimedAt, reportedAt }: SendPress) =>
      reportedAt < claimedAt && !(reason && claimedAt === pressedAt);
    const press =
      unreadPresses.find((press) => press.page === page && isUnreported(press)) ??
      unreadPresses.find(({ page, claimedAt }) => page.isClosing || isOverdue(claimedAt));
    if (press) {
      press.isReportedTwice ||= press.page !== page && !press.page.isClosing;
      const now = Date.now();
      return Object.assign(press, { page, claimedAt: now, reportedAt: now });
    }
    // The earlier message may only have said that the outcome is unknown.
    const earlierPress = this.#pressesOf(content).findLast(
      ({ isReportedTwice, isUnknown }) => isReportedTwice || (isUnknown && !reason),
    );
    if (!earlierPress) this.scenario.reportProblem(`${content} was reported again`);
    return earlierPress;
  }

  /** A message says that the submission has arrived. */
  showResult(press: SendPress): void {
    const { content } = press;
    const count = isVote(content) ? 1 : this.#countBefore(press) + 1;
    const arrivalCount = this.#countArrivals(content);
    if (arrivalCount < count)
      this.scenario.reportProblem(`${content} arrived ${arrivalCount} times instead of ${count}`);
  }

  readResult(press: SendPress): void {
    this.#addResult(press);
    press.isRead = true;
    this.#explain(press.content);
  }

  /** An editor shows the new text as a change of an earlier version, which has arrived. */
  continueEditing(press: SendPress, earlierContent: string): void {
    this.#showArrival(earlierContent);
    this.#readArrival(earlierContent);
    press.isRead = true;
    this.#explain(press.content);
  }

  #showArrival(content: string): void {
    if (this.#countArrivals(content) === 0)
      this.scenario.reportProblem(`${content} was reported as sent, but hasn't arrived`);
  }

  #readArrival(content: string): void {
    const lastPress = this.#pressesOf(content).at(-1);
    if (lastPress) this.#addResult(lastPress);
    this.#explain(content);
  }

  #addResult({ content }: SendPress): void {
    // An earlier press may have arrived instead of the last one.
    const count = Math.min(this.#countWanted(content), this.#countArrivals(content));
    this.#results.push({ content, readAt: Date.now(), count });
  }

  /** Returns how many equal items had arrived as far as the user knew at the press. */
  #countBefore({ content, pressedAt }: SendPress): number {
    const results = this.#results.filter(
      (result) => result.content === content && result.readAt <= pressedAt,
    );
    return Math.max(0, ...results.map(({ count }) => count));
  }

  /** Returns how many equal items the presses may cause without a question. */
  #countWanted = (content: string) =>
    Math.max(...this.#pressesOf(content).map((press) => this.#countBefore(press) + 1));

  showFailure({ reason, subject, next }: FailureMessage, press: SendPress): void {
    const { content } = press;
    const { backend, reportProblem } = this.scenario;
    press.reportedAt = Date.now();
    const possibleArrivals = backend.items.filter(
      (item) => item.content === content && !item.hasFailed,
    );
    if (unknownOutcomes.has(reason) && !next) {
      press.isUnknown = true;
      if (possibleArrivals.length === 0)
        reportProblem(`${content} was reported as unknown, but wasn't sent`);
      return;
    }
    if (reason === 'already_went_through') {
      this.showResult(press);
      return;
    }
    if (reason === 'earlier_version_arrived') this.#showArrival(subject);
    const otherCount = this.#pressesOf(content).length - 1 + this.#countRepetitions(content);
    if (!press.isUnknown && possibleArrivals.length > otherCount)
      reportProblem(`${content} was reported as not sent, but may have arrived`);
  }

  #countRepetitions = (content: string) =>
    this.#repetitions.filter((repetition) => repetition === content).length;

  /** The user taps a button of a message. */
  answer(
    { reason, subject, next }: FailureMessage,
    press: SendPress,
    button: Button,
    page: SimulatedPage,
  ): void {
    if (reason === 'already_went_through') this.#addResult(press);
    if (reason === 'earlier_version_arrived') this.#readArrival(subject);
    // A question also names the earlier submission, which isn't reported again.
    if (subject) this.#explain(subject);
    for (const earlier of next ? this.#pressesOf(subject) : []) {
      if (earlier.claimedAt > press.reportedAt) continue;
      earlier.isRead ||= earlier.page.isClosed;
      earlier.isUnknown ||= reason !== 'earlier_version_arrived';
    }
    if (button !== 'close') {
      // If the message was open for long, another page may report it as well.
      const claimedAt = isOverdue(press.claimedAt) ? press.claimedAt : Date.now();
      Object.assign(press, { page, claimedAt, isRead: false });
    } else {
      press.isRead ||= press.page === page;
      this.#explain(press.content);
    }
    const isRepetition = button === 'send again' && !next && reason !== 'not_sent_yet';
    const isVoteRepetition = button === 'try again' && isVote(press.content);
    if (isRepetition || isVoteRepetition) this.#repetitions.push(press.content);
  }

  /** The user finds the text in a form, and can send it from there. */
  findDraft = (content: string) => this.#explain(content);

  #explain(content: string): void {
    this.#readAt.set(content, Date.now());
    for (const press of this.#pressesOf(content)) press.isExplained = true;
  }

  /** The user has signed out, which deletes everything that wasn't sent. */
  forget(): void {
    for (const press of this.#presses) press.isExplained = true;
  }

  checkEnd(): void {
    const { backend, reportProblem } = this.scenario;
    for (const { user, content, hasArrived } of backend.items)
      if (hasArrived && !this.#pressesOf(content).some((press) => press.user === user))
        reportProblem(`${content} was sent as ${user}`);
    for (const content of new Set(this.#presses.map((press) => press.content))) {
      const presses = this.#pressesOf(content);
      const wantedCount = this.#countWanted(content) + this.#countRepetitions(content);
      const arrivalCount = this.#countArrivals(content);
      if (arrivalCount > wantedCount && !isVote(content))
        reportProblem(`${content} arrived ${arrivalCount} times, but was wanted ${wantedCount}`);
      if (presses.some(({ isExplained }) => !isExplained))
        reportProblem(`${content} was never reported`);
    }
  }
}
