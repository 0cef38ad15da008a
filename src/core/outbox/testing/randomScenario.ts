/*
 * Plays one seeded sequence of user actions on a fake clock and fails the test if the expectations
 * were violated. The run picks a tab and an action, waits, and repeats; then it makes the backend
 * reliable and gives the app time to report what is left. Pages pass their messages to the sender
 * or the editor, which report problems back here. The end of a session starts a restart that runs
 * alongside the main loop, so tabs can be empty at any step.
 */
import { expect, vi } from 'vitest';
import { sleep } from '#/core/sleep';
import type { Button, FailureMessage } from './failureMessage';
import type { OpenPage, Scenario } from './scenario';
import { SimulatedBrowser } from './simulatedBrowser';
import { SimulatedEditor } from './simulatedEditor';
import type { Reader, SimulatedPage } from './simulatedPage';
import { SimulatedSender } from './simulatedSender';
import type { SimulatedTab } from './simulatedTab';
import { randomFrom, UnreliableBackend } from './unreliableBackend';

const DAY = 24 * 60 * 60_000;

/** Two users share a browser with two tabs. They press, wait, reload and sign in at random. */
export class RandomScenario implements Scenario {
  readonly random;
  readonly backend;
  readonly #browser;
  readonly #sender;
  readonly #editor;
  /** The pages of the tabs. A tab is empty while its page is closed. */
  readonly #pages: (OpenPage | undefined)[] = [];
  readonly #lines: string[] = [];
  readonly #problems: string[] = [];
  #count = 0;
  /** The user of the latest sign-in. */
  #user = 'ana';
  /** Whether the users only close messages. */
  #isEnding = false;

  constructor(
    private readonly seed: number,
    private readonly tabs: readonly SimulatedTab[],
  ) {
    // The log starts at 86400 seconds. A press is therefore later than the zero that `reportedAt`
    // holds before the first report.
    vi.setSystemTime(DAY);
    // The backend draws from the same generator as the users, so an additional draw anywhere
    // changes the rest of the scenario for a given seed.
    this.random = randomFrom(seed);
    this.backend = new UnreliableBackend(this.random);
    this.#browser = new SimulatedBrowser(this.backend);
    this.#browser.onSessionEnd = () => void this.#restart();
    this.#sender = new SimulatedSender(this);
    this.#editor = new SimulatedEditor(this);
  }

  readonly createNumber = () => ++this.#count;

  readonly log = (line: string) => void this.#lines.push(`${Date.now() / 1000} ${line}`);

  /**
   * An arrow function, because `SendExpectations` takes it off the scenario and calls it without
   * an object.
   */
  readonly reportProblem = (problem: string): void => {
    this.log(`PROBLEM: ${problem}`);
    this.#problems.push(problem);
  };

  readonly chooseButton = async (
    { buttons, isToast }: FailureMessage,
    page: SimulatedPage,
  ): Promise<Button | undefined> => {
    // Repeated entries are more likely. An hour exceeds `CRASH_TIMEOUT_MS`, so another page may
    // meanwhile report the same outcome.
    const times = [900, 900, 5000, 5000, 20_000, 60_000, 3_600_000];
    if (!isToast) await sleep(this.random(times));
    // The page may have closed during the sleep, and then nobody can tap a button.
    if (!page.isVisible || page.isClosing) return undefined;
    return this.#isEnding ? 'close' : this.random(buttons);
  };

  async run(): Promise<void> {
    this.#openAll();
    for (let count = 0; count < 15; count++) {
      await this.#act(this.random([0, 1]));
      await this.#wait(this.random([1, 50, 700, 3000, 20_000, 40_000, 15 * 60_000]));
    }
    await this.#end();
    vi.clearAllTimers();
    if (this.#problems.length === 0) return;
    const problems = this.#problems.join('\n');
    expect.fail(`${problems}\n(scenario ${this.seed})\n${this.#lines.join('\n')}`);
  }

  /** The users close all messages, and return until the app has nothing left to report. */
  async #end(): Promise<void> {
    // `chooseButton` reads this after its sleep, so messages that are already open are closed too.
    this.#isEnding = true;
    this.backend.isReliable = true;
    this.#browser.isSessionExpired = false;
    // Half a day also covers a restart in progress, which sleeps for at most 5 seconds plus one
    // hour.
    await this.#wait(DAY / 2);
    await this.#closeAll();
    this.#openAll();
    // Each round lasts 10 minutes, longer than the 8 minutes of `CRASH_TIMEOUT_MS`, and then
    // resumes the pages.
    for (let count = 0; count < 4; count++) {
      await this.#wait(600_000);
      for (const openPage of this.#pages) void openPage?.page.resume();
    }
    const openPages = this.#pages.flatMap((openPage) => openPage ?? []);
    this.#sender.checkEnd(openPages);
    this.#editor.checkEnd(openPages);
  }

  readonly #wait = (time: number) => vi.advanceTimersByTimeAsync(time);

  #open(index: number): void {
    const tab = this.tabs[index] as SimulatedTab;
    const readerOf = (name: string) =>
      (name.startsWith('{') ? this.#editor : this.#sender).createReader(page);
    // The reader looks up `page` only when a message arrives. Reading one inside the page's
    // constructor would throw, because `page` isn't assigned yet.
    const reader: Reader = {
      readFailure: (message, show) => readerOf(message.subject).readFailure(message, show),
      readSuccess: (message, show) => readerOf(message).readSuccess(message, show),
    };
    const page: SimulatedPage = new tab.SimulatedPage(this.#browser, reader);
    this.#pages[index] = { tab, page };
    void page.resume();
  }

  #openAll(): void {
    for (const index of this.tabs.keys()) this.#open(index);
  }

  async #close(index: number, hasCrashed?: boolean): Promise<void> {
    const openPage = this.#pages[index];
    // The tab is emptied first, so that nothing acts on the page while it closes.
    this.#pages[index] = undefined;
    void openPage?.page.close(hasCrashed);
    await this.#wait(2);
  }

  async #closeAll(): Promise<void> {
    for (const index of this.tabs.keys()) await this.#close(index);
  }

  async #act(index: number): Promise<void> {
    const openPage = this.#pages[index];
    if (!openPage?.page.isVisible) return;
    // These methods are called without their objects, so they must not depend on `this` being
    // passed.
    const { pay, payAgain, vote, write, leave } = this.#sender;
    const { edit, refresh, editAsColleague, leave: leaveEditor } = this.#editor;
    const formActions = [
      ...[pay, pay, payAgain, payAgain, vote, write, write, write, leave],
      ...[edit, edit, edit, refresh, leaveEditor],
    ];
    const tabActions = [
      ...[this.#reload, this.#reload, this.#crash, this.#resume, this.#resume],
      ...[this.#closeForDays, this.#expireSession, this.#signOut],
    ];
    // Half of the entries are form actions. The colleague has an entry of its own, so those edits
    // also happen while a message covers the page.
    const actions = this.random([formActions, formActions, tabActions, [editAsColleague]]);
    if (actions === formActions && openPage.page.isCovered) return;
    const action = this.random<(openPage: OpenPage, index: number) => unknown>(actions);
    this.log(`${this.#user}, tab ${index}: ${action.name}`);
    await action(openPage, index);
  }

  readonly #reload = async (_: OpenPage, index: number) => {
    await this.#close(index);
    this.#open(index);
  };

  readonly #crash = async (_: OpenPage, index: number) => {
    await this.#close(index, true);
    this.#open(index);
  };

  readonly #resume = ({ page }: OpenPage) => void page.resume();

  /**
   * One or three days exceed the 20 hours of `SAME_DAY_MS`, so an equal submission afterwards can
   * count as a deliberate repetition.
   */
  readonly #closeForDays = async () => {
    await this.#closeAll();
    await this.#wait(this.random([1, 3]) * DAY);
    this.#editor.editAsColleague();
    this.#openAll();
  };

  readonly #expireSession = () => {
    this.#browser.isSessionExpired = true;
  };

  readonly #signOut = async ({ page }: OpenPage) => {
    // The app waits for running submissions, but for at most 5 seconds.
    await this.#wait(this.random([1, 300, 5000]));
    // The session may have ended or the page may have closed during the wait.
    if (!page.isVisible) return;
    this.#forget();
    page.signOut();
  };

  /** After the end of a session, the app restarts, and somebody signs in. */
  async #restart(): Promise<void> {
    this.log('the session ends');
    // Sleeps instead of calling `#wait`, because the main loop is advancing the clock at the same
    // time.
    await sleep(this.random([1, 300, 5000]));
    for (const openPage of this.#pages) void openPage?.page.close();
    this.#pages.fill(undefined);
    await sleep(this.random([300, 20_000, 3_600_000]));
    const user = this.random(['ana', 'ana', 'ana', 'ben']);
    // If the same user returns, unsent submissions must still be reported. For another user, the
    // earlier presses no longer need an explanation.
    if (user !== this.#user) this.#forget();
    this.#user = user;
    this.log(`${user} signs in`);
    this.#browser.signIn(user);
    this.#openAll();
  }

  #forget(): void {
    this.#sender.forget();
    this.#editor.forget();
  }
}
